using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

public sealed class PhysicsTests : IDisposable
{
    readonly TestGame m_game = new();

    PhysicsWorld World => m_game.Runtime.Physics;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_body_falls_onto_hollow_ground_and_rests_there()
    {
        AddGround();
        var box = AddBox(new(0, 5));
        m_game.Play(3);
        Assert.Equal(0.5f, box.Object.Position.Y, 0.03f);
        Assert.Equal(0, box.Velocity.Length(), 0.05f);
        Assert.Equal(0.5f, box.Object.DrawnPosition.Y, 0.03f);
    }

    [Theory]
    [InlineData(200, 0.8)] // How high an offspring is thrown.
    [InlineData(550, 6.2)] // How high a creature jumps.
    public void A_force_acts_for_one_step(float force, double height)
    {
        var box = AddBox(Vector2.Zero);
        m_game.Frame();
        var start = box.Object.Position.Y;
        box.Velocity = Vector2.Zero;
        box.AddForce(new(0, force));
        var top = 0f;
        for (var i = 0; i < 100; i++)
        {
            m_game.Frame();
            top = Math.Max(top, box.Object.Position.Y - start);
        }

        Assert.Equal(height, top, 0.15);
    }

    [Fact]
    public void What_the_game_moves_by_hand_stands_there_at_once()
    {
        var box = AddBox(new(0, 5));
        m_game.Play(0.5);
        box.Object.Position = new(30, 1);
        Assert.Equal(new(30, 1), box.Object.DrawnPosition);
        box.Velocity = Vector2.Zero;
        m_game.Frame();
        Assert.Equal(30, box.Object.Position.X, 0.001f);
        Assert.Equal(1, box.Object.Position.Y, 0.01f);
    }

    [Theory]
    [InlineData(BodyKind.Dynamic)]
    [InlineData(BodyKind.Kinematic)]
    public void A_sensor_moved_over_a_resting_body_notices_it_and_its_leaving(BodyKind kind)
    {
        AddGround();
        var box = AddBox(new(5, 0.5f));
        m_game.Play(1);
        box.Kind = kind;
        var log = new TouchLog();
        var circle = m_game.Add(new SceneObject("circle")
        {
            LocalPosition = new(-5, 1),
            Components = { new Body { GravityScale = 0 }, new CircleCollider { IsSensor = true, Radius = 1 }, log },
        });
        m_game.Play(0.1);
        circle.Position = new(5, 1);
        m_game.Play(0.1);
        Assert.Equal(["entered box"], log.Of("box"));
        circle.Active = false;
        m_game.Play(0.1);
        Assert.Equal(["entered box", "left box"], log.Of("box"));
        Assert.Empty(log.Touching);
    }

    [Fact]
    public void A_sensor_without_a_body_notices_creatures_that_hang_fixed_and_only_what_has_a_body()
    {
        AddGround();
        var log = new TouchLog();
        var area = m_game.Add(new SceneObject("area") { LocalPosition = new(-5, 0), Components = { new CircleCollider { IsSensor = true }, log } });
        var box = AddBox(new(5, 0.5f));
        box.Kind = BodyKind.Kinematic;
        m_game.Play(0.1);
        Assert.Empty(log.Calls);
        area.Position = new(5, 0);
        m_game.Play(0.1);
        area.Position = new(-5, 0);
        m_game.Play(0.1);
        Assert.Equal(["entered box", "left box"], log.Calls);
    }

    [Fact]
    public void A_wall_stops_creatures_where_it_was_moved_to()
    {
        AddGround();
        var wall = m_game.Add(new SceneObject("wall") { LocalPosition = new(-7, 1), Components = { new BoxCollider { Size = new(1, 2) } } });
        var box = AddBox(new(0, 0.5f));
        m_game.Play(0.5);
        wall.Position = new(3, 1);
        box.Velocity = new(8, 0);
        m_game.Play(1);
        Assert.InRange(box.Object.Position.X, 1, 2.1f);
        Assert.Equal(2.5f, wall.Get<BoxCollider>().Bounds.Min.X, 0.001f);
    }

    [Fact]
    public void Layers_decide_who_meets_also_when_they_change()
    {
        World.Layers.SetMeeting("Ghosts", "Default", false);
        AddGround();
        var log = new TouchLog();
        var box = AddBox(new(0, 0.5f));
        box.Object.Components.Add(log);
        m_game.Play(0.5);
        Assert.Single(log.Touching);
        box.Object.Layer = World.Layers.Number("Ghosts");
        m_game.Play(1);
        Assert.Empty(log.Touching);
        Assert.True(box.Object.Position.Y < -1);
    }

    [Fact]
    public void Growing_keeps_touches_and_mass()
    {
        AddGround();
        var log = new TouchLog();
        var box = AddBox(new(0, 0.5f));
        box.Object.Components.Add(log);
        m_game.Play(0.5);
        box.Object.LocalScale = new(2);
        m_game.Play(1);
        Assert.Equal(["began ground"], log.Calls);
        Assert.Equal(1, box.Object.Position.Y, 0.05f);
        box.AddForce(new(0, 500));
        m_game.Frame();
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
        Assert.Equal(360, box.Object.Rotation, 0.01f);
        Assert.Equal(0, box.Spin, 0.01f);
        Assert.Equal(3.06f, box.Object.Position.X, 0.01f);
        Assert.Equal(-10, box.Velocity.Y, 0.1f);
        box.MoveTo(new(-20, 7), 90);
        m_game.Frame();
        Assert.Equal(0, Vector2.Distance(new(-20, 7), box.Object.Position), 0.001f);
        Assert.Equal(450, box.Object.Rotation, 0.01f);
        Assert.Equal(3, box.Velocity.X, 0.01f);
    }

    [Fact]
    public void A_collider_follows_the_body_that_comes_and_goes()
    {
        AddGround();
        var item = m_game.Add(new SceneObject("item") { LocalPosition = new(0, 3), Components = { new BoxCollider() } });
        m_game.Play(0.5);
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
        Assert.Null(World.Ray(new(-11.5f, -3.5f), Vector2.UnitX));
        Assert.Null(World.At(new(-4, 1)));
        Assert.Equal("ground", World.At(new(-4, -1))?.Object.Name);
        var found = new Collider?[8];
        Assert.Equal(2, World.Overlapping(new(3, 1.4f), 1.5f, uint.MaxValue, found));
        Assert.Equal("box", found[0]?.Object.Name);
        Assert.Equal(0, Vector2.Distance(new(3.5f, 0.7f), found[0]!.ClosestPoint(new(5, 0.7f))), 0.02f);
        Assert.Equal(1, World.Overlapping(new(3, 1.4f), 1.3f, uint.MaxValue, found));
    }

    [Fact]
    public void Touches_come_in_pairs_whatever_their_handlers_do()
    {
        var logs = Storm(seconds: 10);
        Assert.All(logs, log => Assert.Null(log.Fault));
        Assert.InRange(logs.Sum(log => log.Calls.Count), 1000, int.MaxValue);
        logs.RemoveAll(log => !log.Exists);
        foreach (var log in logs) log.Object.Active = false;
        m_game.Play(0.1);
        Assert.All(logs, log => Assert.Empty(log.Touching));
    }

    [Fact]
    public void Games_on_two_threads_play_the_same()
    {
        var results = new Vector2[2][];
        Thread[] threads = [.. results.Select((_, i) => new Thread(() =>
        {
            using var test = new PhysicsTests();
            test.Storm(seconds: 4);
            results[i] = [.. test.World.Bodies.Select(body => body.Object.Position)];
        }))];
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        Assert.InRange(results[0].Length, 20, int.MaxValue);
        Assert.Equal(results[0], results[1]);
    }

    /// <summary>Boxes that do something rash to themselves or to each other whenever they touch.</summary>
    List<TouchLog> Storm(double seconds)
    {
        AddGround();
        World.Layers.SetMeeting("Ghosts", "Ghosts", false);
        var dice = new RandomSource(7);
        var logs = new List<TouchLog>();
        for (var i = 0; i < 60; i++)
        {
            var body = AddBox(new(dice.Range(-8f, 8f), dice.Range(1f, 12f)));
            var log = new TouchLog { OnBegan = touch => Disturb(dice.Range(0, 2) == 0 ? body.Object : touch.OtherObject, dice) };
            body.Object.Components.Add(log);
            logs.Add(log);
        }

        m_game.Play(seconds);
        return logs;
    }

    void Disturb(SceneObject item, RandomSource dice)
    {
        if (item.Find<Body>() is not { } body) return;
        switch (dice.Range(0, 150))
        {
            case 0: item.Destroy(); break;
            case 1: item.Active = false; item.Active = true; break;
            case 2: body.Kind = BodyKind.Kinematic; break;
            case 3: body.Kind = BodyKind.Dynamic; break;
            case 4: item.Position = new(dice.Range(-8f, 8f), 10); break;
            case 5: item.Get<BoxCollider>().Enabled ^= true; break;
            case 6: item.DestroyNow(); break;
            case 7: item.Layer = World.Layers.Number("Ghosts"); break;
            case 8: item.Layer = 0; break;
            case 9: item.Get<BoxCollider>().IsSensor ^= true; break;
            case 10: AddBox(item.Position + Vector2.UnitY); break;
            default: body.AddForce(new(dice.Range(-100f, 100f), 300)); break;
        }
    }

    void AddGround(float slope = 0)
    {
        // A basin with an overhang, drawn clockwise.
        var outline = new Vector2[]
        {
            new(-12, -4), new(-12, 6), new(-9, 6), new(-10, -10 * slope), new(10, 10 * slope), new(9, 6), new(12, 6), new(12, -4),
        };
        m_game.Add(new SceneObject("ground") { Components = { new PolygonCollider { Outlines = [outline] } } });
    }

    Body AddBox(Vector2 position)
    {
        var body = new Body();
        m_game.Add(new SceneObject("box") { LocalPosition = position, Components = { body, new BoxCollider { Cut = 0.2f } } });
        return body;
    }

    sealed class TouchLog : Component
    {
        public readonly List<string> Calls = [];
        public readonly List<Collider> Touching = [];
        public string? Fault;
        public Action<Touch>? OnBegan;

        public IEnumerable<string> Of(string name) => Calls.Where(call => call.EndsWith(name, StringComparison.Ordinal));

        protected override void TouchBegan(Touch touch) => Begin("began", touch);
        protected override void TouchEnded(Touch touch) => End("ended", touch);
        protected override void SensorEntered(Touch touch) => Begin("entered", touch);
        protected override void SensorLeft(Touch touch) => End("left", touch);

        void Begin(string call, Touch touch)
        {
            Calls.Add($"{call} {touch.OtherObject.Name}");
            if (Touching.Contains(touch.Other)) Fault ??= $"{touch.OtherObject.Name} began twice.";
            Touching.Add(touch.Other);
            OnBegan?.Invoke(touch);
        }

        void End(string call, Touch touch)
        {
            Calls.Add($"{call} {touch.OtherObject.Name}");
            if (!Touching.Remove(touch.Other)) Fault ??= $"{touch.OtherObject.Name} ended without a begin.";
        }
    }
}
