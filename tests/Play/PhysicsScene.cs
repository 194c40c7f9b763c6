/*
 * Gives physics tests a game of their own, a basin to fall into, boxes of side 1 and a log of
 * touches. Tests derive from PhysicsScene, add what they need, play time and read positions or the
 * log. The game lives as long as the test's instance and ends with Dispose.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Play;

/// <summary>A game with nothing in it but physics.</summary>
public abstract class PhysicsScene : IDisposable
{
    protected readonly TestGame m_game = new();

    protected PhysicsWorld World => m_game.Runtime.Physics;

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// The floor climbs by the slope for each unit of x: 0.15 puts it at -1.5 on the left and 1.5
    /// on the right. The side walls lean inwards, from 10 to 9.
    /// </summary>
    protected void AddGround(float slope = 0)
    {
        // A basin with an overhang, drawn clockwise.
        var outline = new Vector2[]
        {
            new(-12, -4), new(-12, 6), new(-9, 6), new(-10, -10 * slope), new(10, 10 * slope), new(9, 6), new(12, 6), new(12, -4),
        };
        m_game.Add(new SceneObject("ground") { Components = { new PolygonCollider { Outlines = [outline] } } });
    }

    protected Body AddBox(Vector2 position)
    {
        var body = new Body();
        m_game.Add(new SceneObject("box") { LocalPosition = position, Components = { body, new BoxCollider { Cut = 0.2f } } });
        return body;
    }

    /// <summary>
    /// Records touches and sensor contacts alike, and keeps the first breach of the rule that each
    /// begin is followed by one end.
    /// </summary>
    protected sealed class TouchLog : Component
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
            // Checked before adding, or the first touch would already look like a second.
            if (Touching.Contains(touch.Other)) Fault ??= $"{touch.OtherObject.Name} began twice.";
            Touching.Add(touch.Other);
            // Called last, so a handler that destroys or moves things finds the log up to date.
            OnBegan?.Invoke(touch);
        }

        void End(string call, Touch touch)
        {
            Calls.Add($"{call} {touch.OtherObject.Name}");
            if (!Touching.Remove(touch.Other)) Fault ??= $"{touch.OtherObject.Name} ended without a begin.";
        }
    }
}
