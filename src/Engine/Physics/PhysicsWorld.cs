using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;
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
    Vector2 m_center;
    float m_radius;
    RayHit? m_hit;
    Vector2 m_rayDirection;
    float m_rayLength;

    public PhysicsWorld(Action<Exception> report)
    {
        m_touches = new(report);
        m_world = new World();
        m_world.ContactManager.BeginContact = m_touches.Begin;
        m_world.ContactManager.EndContact = m_touches.End;
        m_world.ContactManager.ContactFilter = MayMeet;
        // The library's own sensors know no points of contact and cost memory in each step: ours are solid and let everything through.
        m_world.ContactManager.PreSolve = static (Contact contact, ref Manifold _) => contact.Enabled = !IsSensing(contact.FixtureA, contact.FixtureB);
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
    public int Overlapping(Vector2 center, float radius, uint mask, Span<Collider?> buffer)
    {
        (m_mask, m_center, m_radius) = (mask, center, radius);
        m_found.Clear();
        var corner = new Vector2(radius);
        m_world.QueryAABB(m_reportOverlap, new AABB((center - corner).ToPhysics(), (center + corner).ToPhysics()));
        m_found.Sort(static (a, b) => a.distance.CompareTo(b.distance));
        var count = Math.Min(m_found.Count, buffer.Length);
        for (var i = 0; i < count; i++) buffer[i] = m_found[i].collider;
        return count;
    }

    /// <summary>The first collider that a ray meets. One that starts inside a collider passes out of it unnoticed.</summary>
    public RayHit? Ray(Vector2 from, Vector2 direction, float length = 1000, uint mask = uint.MaxValue)
    {
        (m_mask, m_hit, m_rayDirection, m_rayLength) = (mask, null, Vector2.Normalize(direction), length);
        m_world.RayCast(m_reportRay, from.ToPhysics(), (from + m_rayDirection * length).ToPhysics());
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
        var core = new Core { IgnoreCCD = true, IgnoreGravity = true, SleepingAllowed = false };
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

    static bool IsSensing(Fixture one, Fixture other) => ((Collider)one.Tag).IsSensor || ((Collider)other.Tag).IsSensor;

    static bool MayMeet(Fixture one, Fixture other)
    {
        var (a, b) = ((Collider)one.Tag, (Collider)other.Tag);
        return (!a.IsSensor && !b.IsSensor) || (a.IsSensor && b.Body != null) || (b.IsSensor && a.Body != null);
    }

    bool ReportOverlap(Fixture fixture)
    {
        var collider = (Collider)fixture.Tag;
        if (!IsAskedFor(fixture)) return true;
        var distance = Vector2.Distance(PhysicsMath.ClosestPoint(fixture, m_center), m_center);
        if (distance > m_radius) return true;
        for (var i = 0; i < m_found.Count; i++)
        {
            if (m_found[i].collider != collider) continue;
            m_found[i] = (collider, Math.Min(distance, m_found[i].distance));
            return true;
        }

        m_found.Add((collider, distance));
        return true;
    }

    float ReportRay(Fixture fixture, nkast.Aether.Physics2D.Common.Vector2 point, nkast.Aether.Physics2D.Common.Vector2 normal, float part)
    {
        const float ignore = -1;
        if (!IsAskedFor(fixture)) return ignore;
        var collider = (Collider)fixture.Tag;
        // Where two pieces of one collider join there is no surface.
        if (collider.Contains(point.FromPhysics() - m_rayDirection * 0.01f)) return ignore;
        m_hit = new(collider, point.FromPhysics(), normal.FromPhysics(), part * m_rayLength);
        return part;
    }

    bool IsAskedFor(Fixture fixture) => (m_mask & (uint)fixture.CollisionCategories) != 0 && !((Collider)fixture.Tag).IsSensor;
}
