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
        Assert.Null(World.At(new(-4, 1)));
        Assert.Equal("ground", World.At(new(-4, -1))?.Object.Name);
        var found = new Collider?[8];
        Assert.Equal(2, World.Overlapping(new(3, 1.4f), 1.5f, uint.MaxValue, found));
        Assert.Equal("box", found[0]?.Object.Name);
        Assert.Equal(1, World.Sweeping(new(-5, 0.7f), new(5, 0.7f), 0.3f, uint.MaxValue, found));
    }

    [Fact]
    public void Touches_come_in_pairs_whatever_their_handlers_do()
    {
        AddGround();
        var dice = new RandomSource(7);
        var logs = new List<TouchLog>();
        for (var i = 0; i < 60; i++)
        {
            var body = AddBox(new(dice.Range(-8f, 8f), dice.Range(1f, 12f)));
            var log = new TouchLog { OnBegan = () => Disturb(body.Object, dice) };
            body.Object.Components.Add(log);
            logs.Add(log);
        }

        m_game.Play(10);
        Assert.All(logs, log => Assert.Null(log.Fault));
        Assert.InRange(logs.Sum(log => log.Calls.Count), 1000, int.MaxValue);
        logs.RemoveAll(log => !log.Exists);
        foreach (var log in logs) log.Object.Active = false;
        m_game.Play(0.1);
        Assert.All(logs, log => Assert.Empty(log.Touching));
    }

    void Disturb(SceneObject item, RandomSource dice)
    {
        var body = item.Get<Body>();
        switch (dice.Range(0, 150))
        {
            case 0: item.Destroy(); break;
            case 1: item.Active = false; item.Active = true; break;
            case 2: body.Kind = BodyKind.Kinematic; break;
            case 3: body.Kind = BodyKind.Dynamic; break;
            case 4: item.Position = new(dice.Range(-8f, 8f), 10); break;
            case 5: item.Get<BoxCollider>().Enabled ^= true; break;
            case 6: item.DestroyNow(); break;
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
        public Action? OnBegan;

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
            OnBegan?.Invoke();
        }

        void End(string call, Touch touch)
        {
            Calls.Add($"{call} {touch.OtherObject.Name}");
            if (!Touching.Remove(touch.Other)) Fault ??= $"{touch.OtherObject.Name} ended without a begin.";
        }
    }
}
