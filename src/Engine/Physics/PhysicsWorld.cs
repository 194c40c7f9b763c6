using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Core = nkast.Aether.Physics2D.Dynamics.Body;
using Vector2 = System.Numerics.Vector2;

namespace Engine;

/// <summary>The bodies and colliders of the running game, what pulls at them, and questions about what lies where.</summary>
public sealed class PhysicsWorld
{
    readonly World m_world;
    readonly TouchBook m_touches;
    readonly List<Body> m_bodies = [];
    readonly List<Collider> m_colliders = [];
    readonly List<PointEffector> m_effectors = [];
    readonly List<(Collider collider, float distance)> m_found = [];
    int m_colliderNumber;

    // What the running query looks for; the library asks back for each fixture near it.
    readonly QueryReportFixtureDelegate m_reportOverlap;
    readonly RayCastReportFixtureDelegate m_reportRay;
    uint m_mask;
    Shape? m_probe;
    Transform m_probePlace;
    Vector2 m_probeCenter;
    RayHit? m_hit;
    float m_rayLength;

    public PhysicsWorld(Action<Exception> report)
    {
        m_touches = new(report);
        m_world = new World();
        m_world.ContactManager.BeginContact = m_touches.Begin;
        m_world.ContactManager.EndContact = m_touches.End;
        m_reportOverlap = ReportOverlap;
        m_reportRay = ReportRay;
        Gravity = new(0, -9.81f);
    }

    public Layers Layers { get; } = new();

    public Vector2 Gravity { get; set; }

    public IReadOnlyList<Body> Bodies => m_bodies;

    // Questions. They see colliders where they were after the last step. A sensor is never an answer.

    /// <summary>Some collider of these layers at this point, or none.</summary>
    public Collider? At(Vector2 point, uint mask = uint.MaxValue)
    {
        Span<Collider?> found = [null];
        return Overlapping(point, 0.001f, mask, found) > 0 ? found[0] : null;
    }

    /// <summary>Fills the buffer with the colliders that a circle meets, the nearest first, and answers how many there are room for.</summary>
    public int Overlapping(Vector2 center, float radius, uint mask, Span<Collider?> buffer) =>
        Overlapping(new CircleShape(radius, 1), center, new(center - new Vector2(radius), new Vector2(radius * 2)), mask, buffer);

    /// <summary>The same for a circle that moves straight from one place to another.</summary>
    public int Sweeping(Vector2 from, Vector2 to, float radius, uint mask, Span<Collider?> buffer)
    {
        var way = to - from;
        if (way.Length() < 1e-4f) return Overlapping(from, radius, mask, buffer);
        // Eight corners are the most a shape can have: both ends are half of an octagon.
        var along = Vector2.Normalize(way) * radius;
        var across = new Vector2(-along.Y, along.X);
        const float slant = 0.41421356f;
        var corners = new Vertices(8)
        {
            (way + along - across * slant).ToPhysics(), (way + along + across * slant).ToPhysics(),
            (way + along * slant + across).ToPhysics(), (-along * slant + across).ToPhysics(),
            (-along + across * slant).ToPhysics(), (-along - across * slant).ToPhysics(),
            (-along * slant - across).ToPhysics(), (way + along * slant - across).ToPhysics(),
        };
        var low = Vector2.Min(from, to) - new Vector2(radius);
        return Overlapping(new PolygonShape(corners, 1), from, new(low, Vector2.Max(from, to) + new Vector2(radius) - low), mask, buffer);
    }

    /// <summary>The first collider that a ray meets. One that starts inside a collider passes out of it unnoticed.</summary>
    public RayHit? Ray(Vector2 from, Vector2 direction, float length = 1000, uint mask = uint.MaxValue)
    {
        (m_mask, m_hit, m_rayLength) = (mask, null, length);
        var to = from + Vector2.Normalize(direction) * length;
        m_world.RayCast(m_reportRay, from.ToPhysics(), to.ToPhysics());
        return m_hit;
    }

    internal void Step(float seconds)
    {
        m_world.Gravity = Gravity.ToPhysics();
        // Effectors push where things are now, and what they push was perhaps just moved by hand.
        foreach (var body in m_bodies)
        {
            if (body.IsLive) body.BeginStep(Gravity, seconds);
        }

        foreach (var collider in m_colliders) collider.BeginStep(Layers);
        foreach (var effector in m_effectors) effector.Push(this);
        m_world.Step(seconds);
        foreach (var body in m_bodies)
        {
            if (body.IsLive) body.EndStep();
        }
    }

    /// <summary>Tells both sides of every touch that began or ended.</summary>
    internal void DeliverTouches() => m_touches.Deliver();

    internal int NextColliderNumber() => ++m_colliderNumber;

    internal void Add(Body body)
    {
        m_world.Add(body.Core);
        m_bodies.Add(body);
    }

    internal void Remove(Body body)
    {
        m_world.Remove(body.Core);
        m_bodies.Remove(body);
    }

    /// <summary>A place in the world for a collider without a body.</summary>
    internal Core AddStill()
    {
        // Without this, every moving creature would be checked against all ground for tunnelling.
        var core = new Core { BodyType = BodyType.Static, IgnoreCCD = true };
        m_world.Add(core);
        return core;
    }

    internal void RemoveStill(Core core) => m_world.Remove(core);

    internal void Add(Collider collider) => m_colliders.Add(collider);
    internal void Remove(Collider collider) => m_colliders.Remove(collider);

    internal void Add(PointEffector effector) => m_effectors.Add(effector);
    internal void Remove(PointEffector effector) => m_effectors.Remove(effector);

    internal void Add(nkast.Aether.Physics2D.Dynamics.Joints.Joint joint) => m_world.Add(joint);

    internal void Remove(nkast.Aether.Physics2D.Dynamics.Joints.Joint joint)
    {
        // A joint goes by itself with either of its bodies.
        foreach (var known in m_world.JointList)
        {
            if (known != joint) continue;
            m_world.Remove(joint);
            return;
        }
    }

    int Overlapping(Shape probe, Vector2 at, Rect around, uint mask, Span<Collider?> buffer)
    {
        (m_probe, m_mask, m_probeCenter) = (probe, mask, at);
        m_probePlace = Transform.Identity;
        m_probePlace.p = at.ToPhysics();
        m_found.Clear();
        m_world.QueryAABB(m_reportOverlap, new AABB(around.Min.ToPhysics(), around.Max.ToPhysics()));
        m_found.Sort(static (a, b) => a.distance.CompareTo(b.distance));
        var count = Math.Min(m_found.Count, buffer.Length);
        for (var i = 0; i < count; i++) buffer[i] = m_found[i].collider;
        return count;
    }

    bool ReportOverlap(Fixture fixture)
    {
        var collider = (Collider)fixture.Tag;
        if (fixture.IsSensor || (m_mask & (uint)fixture.CollisionCategories) == 0) return true;
        for (var i = 0; i < m_found.Count; i++)
        {
            if (m_found[i].collider == collider) return true;
        }

        fixture.Body.GetTransform(out var place);
        if (!Collision.TestOverlap(fixture.Shape, 0, m_probe!, 0, ref place, ref m_probePlace)) return true;
        fixture.GetAABB(out var box, 0);
        var nearest = Vector2.Clamp(m_probeCenter, box.LowerBound.FromPhysics(), box.UpperBound.FromPhysics());
        m_found.Add((collider, Vector2.Distance(nearest, m_probeCenter)));
        return true;
    }

    float ReportRay(Fixture fixture, nkast.Aether.Physics2D.Common.Vector2 point, nkast.Aether.Physics2D.Common.Vector2 normal, float part)
    {
        if (fixture.IsSensor || (m_mask & (uint)fixture.CollisionCategories) == 0) return -1;
        m_hit = new((Collider)fixture.Tag, point.FromPhysics(), normal.FromPhysics(), part * m_rayLength);
        return part;
    }
}
