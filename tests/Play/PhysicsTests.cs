/*
 * Checks the physics the game rests on: falling and resting, forces, moves by hand, changes of
 * size and friction, springs, explosions, parents and queries. The tests place boxes of side 1,
 * usually in the basin from AddGround, play some time and compare positions and speeds with values
 * that can be worked out from gravity 9.81, mass 1 and steps of 0.02 seconds. Where falling would
 * disturb the result, gravity is switched off first.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

public sealed class PhysicsTests : PhysicsScene
{
    [Fact]
    public void A_body_falls_onto_hollow_ground_and_rests_there()
    {
        AddGround();
        var box = AddBox(new(0, 5));
        m_game.Play(3);
        // Half the box's side above the floor at 0. The drawn position is checked as well, since
        // it is kept apart from the physical one.
        Assert.Equal(0.5f, box.Object.Position.Y, 0.03f);
        Assert.Equal(0, box.Velocity.Length(), 0.05f);
        Assert.Equal(0.5f, box.Object.DrawnPosition.Y, 0.03f);
    }

    [Fact]
    public void Nobody_falls_through_the_edge_of_a_terrace()
    {
        // Between 10.3 and 16.9 the terrace is nearly flat, rising about one degree. Below the
        // boxes at x = 10.74 its surface is at 0.88, so a box resting there has its centre near
        // 1.38.
        Vector2[] terrace = [new(8.1f, -0.43f), new(9.2f, 0.75f), new(9.97f, 0.86f), new(10.299893f, 0.8722481f), new(16.900108f, 0.9877519f), new(17.9f, 1.54f), new(17.9f, -8)];
        // The boxes start in the same spot and would push each other apart if their layer met
        // itself.
        World.Layers.SetMeeting("Alone", "Alone", false);
        List<Body> landing = [];
        // About twenty leanings in hundredths of a degree, since a corner may slip past an edge at
        // one angle and not at the next.
        for (var lean = 1.6f; lean < 1.8f; lean += 0.01f)
        {
            var box = AddBox(new(10.74f, 1.3643f));
            (box.Object.Rotation, box.Object.Layer, box.Object.Get<BoxCollider>().Cut) = (lean, World.Layers.Number("Alone"), 0.13f);
            box.Velocity = new(0.02f, -0.68f);
            landing.Add(box);
        }

        m_game.Add(new SceneObject("ground") { Components = { new PolygonCollider { Outlines = [terrace] } } });
        m_game.Play(0.3);
        Assert.All(landing, box => Assert.Equal(1.37f, box.Object.Position.Y, 0.05f));
    }

    [Theory]
    [InlineData(200, 0.8)] // How high an offspring is thrown.
    [InlineData(550, 6.2)] // How high a creature jumps.
    public void A_force_acts_for_one_step(float force, double height)
    {
        var box = AddBox(Vector2.Zero);
        m_game.Frame();
        var start = box.Object.Position.Y;
        // The first frame has already made the box fall a little; the throw is to start from rest,
        // at the height just read.
        box.Velocity = Vector2.Zero;
        box.AddForce(new(0, force));
        var top = 0f;
        for (var i = 0; i < 100; i++)
        {
            m_game.Frame();
            top = Math.Max(top, box.Object.Position.Y - start);
        }

        // A force of 550 over one step of 0.02 s gives a speed of 11, and 11² / (2 × 9.81) is 6.2.
        // For 200 it is a speed of 4 and a height of 0.8.
        Assert.Equal(height, top, 0.15);
    }

    [Fact]
    public void What_the_game_moves_by_hand_stands_there_at_once()
    {
        var box = AddBox(new(0, 5));
        m_game.Play(0.5);
        box.Object.Position = new(30, 1);
        // Asked before any frame runs: a box moved by hand must not be drawn gliding over from its
        // old place.
        Assert.Equal(new(30, 1), box.Object.DrawnPosition);
        box.Velocity = Vector2.Zero;
        m_game.Frame();
        Assert.Equal(30, box.Object.Position.X, 0.001f);
        // One step of falling costs just 0.004, well within the tolerance; a jump back to the old
        // place would not be.
        Assert.Equal(1, box.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void A_wall_stops_creatures_where_it_was_moved_to()
    {
        AddGround();
        var wall = m_game.Add(new SceneObject("wall") { LocalPosition = new(-7, 1), Components = { new BoxCollider { Size = new(1, 2) } } });
        var box = AddBox(new(0, 0.5f));
        m_game.Play(0.5);
        // The wall has no body. Its collider has to follow the object, leaving its left face at 3
        // - 0.5 = 2.5.
        wall.Position = new(3, 1);
        box.Velocity = new(8, 0);
        m_game.Play(1);
        // Stopped by that face, the box's centre can't get past 2 by more than the tolerance;
        // reaching 1 shows that it did move.
        Assert.InRange(box.Object.Position.X, 1, 2.1f);
        Assert.Equal(2.5f, wall.Get<BoxCollider>().Bounds.Min.X, 0.001f);
    }

    [Fact]
    public void Growing_keeps_touches_and_mass()
    {
        AddGround();
        var log = new TouchLog();
        var box = AddBox(new(0, 0.5f));
        box.Object.Components.Add(log);
        m_game.Play(0.5);
        // A size of zero is the hard case: the shape all but vanishes and has to come back with
        // its touches in order.
        box.Object.LocalScale = Vector2.Zero;
        m_game.Play(0.5);
        box.Object.LocalScale = new(2);
        m_game.Play(1);
        Assert.Equal("began ground", log.Calls[^1]);
        Assert.Single(log.Touching);
        Assert.Equal(1, box.Object.Position.Y, 0.05f);
        box.AddForce(new(0, 500));
        m_game.Frame();
        // Force 500 for one step gives a speed of 10 at mass 1. At double the size the box has
        // four times the area, so a mass taken from the area would give far less.
        Assert.Equal(10, box.Velocity.Y, 0.3f);
    }

    [Fact]
    public void Less_friction_reaches_a_body_that_already_lies_there()
    {
        AddGround(slope: 0.15f);
        var box = AddBox(new(0, 0.6f));
        m_game.Play(1);
        var before = box.Object.Position.X;
        m_game.Play(1);
        Assert.Equal(before, box.Object.Position.X, 0.05f);
        // Changed on the collider while it lies in contact, so the contact must take up the new
        // friction without being made again. The floor falls towards lower x, hence the slide that
        // way.
        box.Object.Get<BoxCollider>().Surface.Friction = 0;
        m_game.Play(1);
        Assert.True(box.Object.Position.X < before - 0.3f, $"It slid from {before} to {box.Object.Position.X}.");
    }

    [Fact]
    public void A_body_turns_to_a_rotation_while_it_falls_on()
    {
        var box = AddBox(Vector2.Zero);
        box.Object.Rotation = 350;
        box.Velocity = new(3, 0);
        m_game.Play(1);
        box.TurnTo(0);
        m_game.Frame();
        // From 350 to 0 the short way is 10 degrees forward, so the rotation goes on to 360
        // instead of back to 0.
        Assert.Equal(360, box.Object.Rotation, 0.01f);
        Assert.Equal(0, box.Spin, 0.01f);
        // A second at speed 3 and one more step of 0.06: turning doesn't stop the flight.
        Assert.Equal(3.06f, box.Object.Position.X, 0.01f);
        Assert.Equal(-10, box.Velocity.Y, 0.1f);
        (box.Drag, box.SpinDrag) = (2, 2);
        box.MoveTo(box.Object.Position + Vector2.One, 45);
        m_game.Frame();
        // Angles keep counting from where the body is: 360 + 45, and later 450 for 90.
        Assert.Equal(405, box.Object.Rotation, 0.01f);
        Assert.Equal(4.06f, box.Object.Position.X, 0.01f);
        box.MoveTo(new(-20, 7), 90);
        m_game.Frame();
        Assert.Equal(0, Vector2.Distance(new(-20, 7), box.Object.Position), 0.001f);
        Assert.Equal(450, box.Object.Rotation, 0.01f);
        // The speed from the start outlasts both moves, despite the drag of 2; MoveTo leaves none
        // of its own behind.
        Assert.Equal(3, box.Velocity.X, 0.01f);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(60)]
    [InlineData(144)]
    public void An_explosion_throws_those_it_reaches_and_whose_layer_it_knows_equally_far_on_every_screen(int framesPerSecond)
    {
        World.Gravity = Vector2.Zero;
        var (near, far, ghost) = (AddBox(new(1, 0)), AddBox(new(4, 0)), AddBox(new(-1, 0)));
        ghost.Object.Layer = World.Layers.Number("Ghosts");
        m_game.Frame();
        // Of the three boxes, one is in reach, one is too far away at 4, and the ghost is near
        // enough but on a layer that the mask leaves out.
        var blast = m_game.Add(new SceneObject("blast") { LocalScale = new(2), Components = { new PointEffector { Force = 250, Mask = 1, Seconds = 0.05 } } });
        // About a tenth of a second at the given frame rate, twice as long as the blast lasts, so
        // it must be gone afterwards.
        for (var i = 0; i < framesPerSecond / 10; i++) m_game.Runtime.Frame(1.0 / framesPerSecond);
        Assert.False(blast.Exists);
        // The 0.05 seconds are covered by three steps of 0.02, each adding 250 × 0.02 = 5,
        // whatever the frame rate.
        Assert.Equal(new(15, 0), near.Velocity);
        Assert.Equal(Vector2.Zero, far.Velocity + ghost.Velocity);
    }

    [Fact]
    public void A_spring_holds_until_either_end_is_gone()
    {
        World.Gravity = Vector2.Zero;
        var (one, other) = (AddBox(Vector2.Zero), AddBox(new(2, 0)));
        var spring = new Spring { Other = other, Damping = 1 };
        one.Object.Components.Add(spring);
        other.Velocity = new(3, 0);
        m_game.Play(4);
        // Damped, the pair settles at the distance of 2 it had when the spring was added.
        Assert.Equal(2, other.Object.Position.X - one.Object.Position.X, 0.05f);
        other.Object.DestroyNow();
        one.Velocity = new(-1, 0);
        m_game.Play(1);
        // With the other end gone, the spring must not pull any more; the destroyed spring itself
        // then has to go without trouble as well.
        Assert.Equal(-1, one.Velocity.X, 0.001f);
        spring.Destroy();
        m_game.Frame();
    }

    [Fact]
    public void A_body_below_a_moved_and_scaled_parent_falls_as_any_other()
    {
        AddGround();
        var parent = m_game.Add(new SceneObject("parent") { LocalPosition = new(3, 2), LocalRotation = 90, LocalScale = new(0.5f) });
        var body = new Body();
        // The parent's turn and scale take the local (4, 0) to (0, 2), so the child starts at (3,
        // 4) in the world. Its box is scaled to half and rests at 0.25.
        parent.Children.Add(new SceneObject("child") { LocalPosition = new(4, 0), Components = { body, new BoxCollider() } });
        m_game.Frame();
        Assert.Equal(3, body.Object.Position.X, 0.001f);
        m_game.Play(2);
        Assert.Equal(0.25f, body.Object.Position.Y, 0.03f);
        // Moving the parent takes the body along, although physics has been moving it by itself.
        parent.Position = new(5, 2);
        m_game.Frame();
        Assert.Equal(5, body.Object.Position.X, 0.03f);
        Assert.Equal(body.Object.Position.X, body.Object.DrawnPosition.X, 0.01f);
    }

    [Fact]
    public void A_collider_follows_the_body_that_comes_and_goes()
    {
        AddGround();
        var item = m_game.Add(new SceneObject("item") { LocalPosition = new(0, 3), Components = { new BoxCollider() } });
        m_game.Play(0.5);
        // Without a body the collider stands fixed in the air, so the height is compared exactly.
        Assert.Equal(3, item.Position.Y);
        var body = item.Components.Add<Body>();
        m_game.Play(2);
        Assert.Equal(0.5f, item.Position.Y, 0.05f);
        body.Destroy();
        m_game.Frame();
        item.Active = false;
        item.Active = true;
        var above = AddBox(new(0, 4));
        m_game.Play(2);
        // The item is fixed ground again at 0.5 after losing its body and being switched off and
        // on, and a box on top of it rests at 0.5 + 1.
        Assert.Equal(1.5f, above.Object.Position.Y, 0.05f);
    }

    [Fact]
    public void Questions_find_what_lies_there()
    {
        AddGround();
        AddBox(new(3, 0.5f));
        m_game.Frame();
        var hit = World.Ray(new(-4, 5), -Vector2.UnitY);
        Assert.Equal("ground", hit?.Collider.Object.Name);
        Assert.Equal(0, hit!.Value.Point.Y, 0.01f);
        Assert.Equal(1, hit.Value.Normal.Y, 0.01f);
        Assert.Equal(5, hit.Value.Distance, 0.01f);
        // The ground is made of many pieces, but a ray that starts inside it meets nothing before it comes out.
        Assert.Null(World.Ray(new(-10.5f, 5), -Vector2.UnitY));
        // Both starting points lie inside the outline, in the left wall and below the floor.
        Assert.Null(World.Ray(new(-11.5f, -3.5f), Vector2.UnitX));
        Assert.Null(World.At(new(-4, 1)));
        Assert.Equal("ground", World.At(new(-4, -1))?.Object.Name);
        var found = new Collider?[8];
        // From y = 1.4 a radius of 1.5 reaches the floor and the box; 1.3 reaches the box alone.
        // The caller supplies the array, and the result tells how many of its places count.
        Assert.Equal(2, World.Overlapping(new(3, 1.4f), 1.5f, uint.MaxValue, found));
        Assert.Equal("box", found[0]?.Object.Name);
        Assert.Equal(1, World.Overlapping(new(3, 1.4f), 1.3f, uint.MaxValue, found));
    }
}
