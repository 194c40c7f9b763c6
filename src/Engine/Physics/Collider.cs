using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Core = nkast.Aether.Physics2D.Dynamics.Body;
using Vector2 = System.Numerics.Vector2;

namespace Engine;

/// <summary>A shape that can be touched. It belongs to the nearest body on its object or above; without one it stands still.</summary>
public abstract class Collider : Component
{
    readonly List<Fixture> m_fixtures = [];
    Core? m_core;
    Core? m_ownCore;
    PhysicsWorld? m_world;
    Matrix3x2 m_toBody;
    int m_layer = -1;
    int m_layersVersion;
    float m_friction;
    float m_bounce;
    bool m_isSensor;
    bool m_shapeChanged;

    public Body? Body { get; private set; }

    public Surface Surface { get; set; } = new();

    /// <summary>Notices what enters and leaves, and stops nothing.</summary>
    public bool IsSensor
    {
        get => m_isSensor;
        set
        {
            m_isSensor = value;
            foreach (var fixture in m_fixtures) fixture.IsSensor = value;
        }
    }

    /// <summary>The upright rectangle around it in the world; empty while it is switched off.</summary>
    public Rect Bounds
    {
        get
        {
            if (m_fixtures.Count == 0) return default;
            m_fixtures[0].GetAABB(out var all, 0);
            for (var i = 1; i < m_fixtures.Count; i++)
            {
                m_fixtures[i].GetAABB(out var box, 0);
                all.Combine(ref box);
            }

            return new(all.LowerBound.FromPhysics(), (all.UpperBound - all.LowerBound).FromPhysics());
        }
    }

    /// <summary>Tells the two sides of a pair apart, always in the same way.</summary>
    internal int Number { get; private set; }

    internal IReadOnlyList<Fixture> Fixtures => m_fixtures;

    protected internal override void OnEnabled()
    {
        m_world = Runtime.Current.Physics;
        if (Number == 0) Number = m_world.NextColliderNumber();
        Body = Object.FindAbove<Body>();
        m_core = Body?.Core ?? (m_ownCore ??= m_world.AddStill());
        Build();
        m_world.Add(this);
    }

    protected internal override void OnDisabled()
    {
        m_world!.Remove(this);
        Clear();
    }

    protected internal override void Destroyed()
    {
        if (m_ownCore != null) m_world!.RemoveStill(m_ownCore);
    }

    /// <summary>The shapes in the body's frame; each at most eight corners, convex and counter-clockwise.</summary>
    private protected abstract void MakeShapes(Matrix3x2 toBody, List<Shape> shapes);

    /// <summary>Changes existing shapes in place, which keeps touches alive; false when they must be made anew.</summary>
    private protected virtual bool ReshapeInPlace(Matrix3x2 toBody, IReadOnlyList<Fixture> fixtures) => false;

    protected void ShapeChanged() => m_shapeChanged = true;

    /// <summary>Before a step: takes over what changed about size, place, layer and surface.</summary>
    internal void BeginStep(Layers layers)
    {
        var toBody = ToBody();
        if (m_shapeChanged || !IsNearly(toBody, m_toBody)) Reshape(toBody);
        if (m_layer != Object.Layer || m_layersVersion != layers.Version) TakeLayer(layers);
        if (m_friction != Surface.Friction || m_bounce != Surface.Bounce) TakeSurface();
    }

    void Build()
    {
        m_toBody = ToBody();
        m_shapeChanged = false;
        List<Shape> shapes = [];
        MakeShapes(m_toBody, shapes);
        foreach (var shape in shapes)
        {
            var fixture = new Fixture(shape) { IsSensor = m_isSensor, Tag = this };
            (fixture.Friction, fixture.Restitution) = (Surface.Friction, Surface.Bounce);
            m_core!.Add(fixture);
            m_fixtures.Add(fixture);
        }

        TakeLayer(m_world!.Layers);
        (m_friction, m_bounce) = (Surface.Friction, Surface.Bounce);
        // A new fixture makes the mass follow the area again.
        Body?.RestoreMass();
    }

    void Clear()
    {
        foreach (var fixture in m_fixtures) m_core!.Remove(fixture);
        m_fixtures.Clear();
        Body?.RestoreMass();
    }

    void Reshape(Matrix3x2 toBody)
    {
        if (m_fixtures.Count > 0 && ReshapeInPlace(toBody, m_fixtures))
        {
            (m_toBody, m_shapeChanged) = (toBody, false);
            m_core!.Awake = true;
            return;
        }

        Clear();
        Build();
    }

    void TakeLayer(Layers layers)
    {
        (m_layer, m_layersVersion) = (Object.Layer, layers.Version);
        foreach (var fixture in m_fixtures)
        {
            fixture.CollisionCategories = (Category)(1 << m_layer);
            fixture.CollidesWith = (Category)layers.MaskOfThoseMeeting(m_layer);
        }
    }

    void TakeSurface()
    {
        (m_friction, m_bounce) = (Surface.Friction, Surface.Bounce);
        foreach (var fixture in m_fixtures) (fixture.Friction, fixture.Restitution) = (m_friction, m_bounce);
        for (var edge = m_core!.ContactList; edge != null; edge = edge.Next)
        {
            edge.Contact.ResetFriction();
            edge.Contact.ResetRestitution();
        }
    }

    /// <summary>From the collider's coordinates to those of the body, which knows place and rotation but no scale.</summary>
    Matrix3x2 ToBody()
    {
        if (Body == null) return Object.WorldMatrix;
        if (Body.Object == Object)
        {
            var world = Object.WorldMatrix;
            return Matrix3x2.CreateScale(
                new Vector2(world.M11, world.M12).Length(),
                new Vector2(world.M21, world.M22).Length());
        }

        var body = SceneObject.MatrixOf(Body.Object.Position, Body.Object.Rotation, Vector2.One);
        Matrix3x2.Invert(body, out var toBody);
        return Object.WorldMatrix * toBody;
    }

    static bool IsNearly(Matrix3x2 a, Matrix3x2 b)
    {
        const float tolerance = 1e-3f;
        return Math.Abs(a.M11 - b.M11) < tolerance && Math.Abs(a.M12 - b.M12) < tolerance
            && Math.Abs(a.M21 - b.M21) < tolerance && Math.Abs(a.M22 - b.M22) < tolerance
            && Math.Abs(a.M31 - b.M31) < tolerance && Math.Abs(a.M32 - b.M32) < tolerance;
    }

    private protected static Vertices Corners(ReadOnlySpan<Vector2> corners, Matrix3x2 toBody)
    {
        var vertices = new Vertices(corners.Length);
        foreach (var corner in corners) vertices.Add(Vector2.Transform(corner, toBody).ToPhysics());
        return vertices;
    }
}
