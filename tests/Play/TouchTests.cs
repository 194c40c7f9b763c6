/*
 * Checks which touches the physics world reports as bodies and sensors move, change layer, get
 * switched off or are destroyed. A test places things in the world, adds a TouchLog to one of
 * them, plays on, and compares what the log holds. The last two tests share Storm, which fills the
 * world with boxes whose touch handlers call Disturb and so change the world while it reports
 * touches. Its dice have a fixed seed, so a run can be repeated.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

public sealed class TouchTests : PhysicsScene
{
    [Theory]
    [InlineData(BodyKind.Dynamic)]
    [InlineData(BodyKind.Kinematic)]
    public void A_sensor_moved_over_a_resting_body_notices_it_and_its_leaving(BodyKind kind)
    {
        AddGround();
        var box = AddBox(new(5, 0.5f));
        // The box comes to rest before its kind is set, so the sensor later meets a body that does
        // not move by itself.
        m_game.Play(1);
        box.Kind = kind;
        var log = new TouchLog();
        var circle = m_game.Add(new SceneObject("circle")
        {
            LocalPosition = new(-5, 1),
            Components = { new Body { GravityScale = 0 }, new CircleCollider { IsSensor = true, Radius = 1 }, log },
        });
        m_game.Play(0.1);
        // The circle jumps ten units in one go, from beside the box to over it, so the touch must
        // be found from the new place and not from movement along the way.
        circle.Position = new(5, 1);
        m_game.Play(0.1);
        Assert.Equal(["entered box"], log.Of("box"));
        // Switching the sensor off counts as leaving, so "left box" is expected without either of
        // them moving apart.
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
        // Calls holds touches with anything, not just the box, so an empty list also shows that
        // the ground went unreported.
        Assert.Empty(log.Calls);
        area.Position = new(5, 0);
        m_game.Play(0.1);
        area.Position = new(-5, 0);
        m_game.Play(0.1);
        Assert.Equal(["entered box", "left box"], log.Calls);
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
        // The layer changes while the box lies on the ground. The touch has to end, and the box
        // has to fall through: a second is enough to get well below -1.
        box.Object.Layer = World.Layers.Number("Ghosts");
        m_game.Play(1);
        Assert.Empty(log.Touching);
        Assert.True(box.Object.Position.Y < -1);
    }

    [Fact]
    public void A_touch_tells_what_held_when_they_met()
    {
        AddGround();
        var touches = new List<Touch>();
        var box = AddBox(new(2, 5));
        box.Object.Components.Add(new TouchLog { OnBegan = touches.Add });
        m_game.Play(2);
        var touch = touches[0];
        // The box falls from a centre height of 5 to 0.5, so it lands at about the root of 2 *
        // 9.81 * 4.5, which is 9.4. The speed must be the one from before the impact, as the box
        // is stopped by it.
        Assert.Equal(-9.4f, touch.RelativeVelocity.Y, 0.3f);
        Assert.Equal(-1, touch.Normal.Y, 0.01f);
        Assert.Equal(0, touch.Point.Y, 0.2f);
        // It falls flat on its lower side, whose corners are cut.
        Assert.Equal([1.7f, 2.3f], new[] { touch.Point.X, touch.SecondPoint.X }.Order(), (a, b) => Math.Abs(a - b) < 0.02f);
    }

    [Fact]
    public void Touches_come_in_pairs_whatever_their_handlers_do()
    {
        var logs = Storm(seconds: 10);
        Assert.All(logs, log => Assert.Null(log.Fault));
        // A storm with hardly any touches would prove nothing, so at least a thousand calls are
        // demanded.
        Assert.InRange(logs.Sum(log => log.Calls.Count), 1000, int.MaxValue);
        // Destroyed boxes have no object left to switch off. For the others, switching off must
        // end whatever touches are still open.
        logs.RemoveAll(log => !log.Exists);
        foreach (var log in logs) log.Object.Active = false;
        m_game.Play(0.1);
        Assert.All(logs, log => Assert.Empty(log.Touching));
    }

    [Fact]
    public void Games_on_two_threads_play_the_same()
    {
        // The two empty slots only give the numbers 0 and 1. Each thread builds its own game and
        // writes its own slot, and the slots are read after both threads have been joined.
        var results = new Vector2[2][];
        Thread[] threads = [.. results.Select((_, i) => new Thread(() =>
        {
            using var test = new TouchTests();
            test.Storm(seconds: 4);
            results[i] = [.. test.World.Bodies.Select(body => body.Object.Position)];
        }))];
        foreach (var thread in threads) thread.Start();
        foreach (var thread in threads) thread.Join();
        Assert.InRange(results[0].Length, 20, int.MaxValue);
        // Positions are compared exactly and in order, so the smallest difference in the sums or
        // in the order of handlers shows.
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
            // A draw of 0 picks the box itself, another the one it met. Draws happen in the order
            // of touches, so a changed order changes the rest of the run.
            var log = new TouchLog { OnBegan = touch => Disturb(dice.Range(0, 2) == 0 ? body.Object : touch.OtherObject, dice) };
            body.Object.Components.Add(log);
            logs.Add(log);
        }

        m_game.Play(seconds);
        return logs;
    }

    void Disturb(SceneObject item, RandomSource dice)
    {
        // What has no body is left alone.
        if (item.Find<Body>() is not { } body) return;
        // Eleven numbers do something rash. The rest push the item upwards, so that it comes down
        // again and touches anew. A box added by case 10 gets no log: it starts nothing itself,
        // but can be picked as the other one.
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
}
