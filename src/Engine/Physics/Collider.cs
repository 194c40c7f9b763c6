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
    const float SmallestScale = 0.02f;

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

    /// <summary>Notices bodies that enter and leave, and stops nothing. Never notices what has no body, like the ground.</summary>
    public bool IsSensor
    {
        get => m_isSensor;
        set
        {
            if (m_isSensor == value) return;
            m_isSensor = value;
            if (m_fixtures.Count > 0) Rebuild();
        }
    }

    /// <summary>The upright rectangle around it in the world, where its object stands now; empty while it is switched off.</summary>
    public Rect Bounds
    {
        get
        {
            if (m_fixtures.Count == 0) return default;
            TakeShape();
            var place = Body == null
                ? Transform.Identity
                : new Transform(Body.Object.Position.ToPhysics(), Body.Object.Rotation * PhysicsMath.DegreesToRadians);
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var fixture in m_fixtures)
            {
                fixture.Shape.ComputeAABB(out var box, ref place, 0);
                // Polygons wear a thin skin, which isn't theirs.
                var skin = new Vector2(fixture.Shape is PolygonShape ? fixture.Shape.Radius : 0);
                min = Vector2.Min(min, box.LowerBound.FromPhysics() + skin);
                max = Vector2.Max(max, box.UpperBound.FromPhysics() - skin);
            }

            return new(min, max - min);
        }
    }

    /// <summary>Tells the two sides of a pair apart, always in the same way.</summary>
    internal int Number { get; private set; }

    protected internal override void OnEnabled()
    {
        m_world = Runtime.Current.Physics;
        if (Number == 0) Number = m_world.NextColliderNumber();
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

    internal bool Contains(Vector2 point)
    {
        var at = point.ToPhysics();
        foreach (var fixture in m_fixtures)
        {
            if (fixture.TestPoint(ref at)) return true;
        }

        return false;
    }

    /// <summary>Before a step: takes over what changed about body, size, place, layer and surface.</summary>
    internal void BeginStep(Layers layers)
    {
        if (Object.FindAbove<Body>() != Body) Rebuild();
        else TakeShape();
        if (m_layer != Object.Layer || m_layersVersion != layers.Version) TakeLayer(layers);
        if (m_friction != Surface.Friction || m_bounce != Surface.Bounce) TakeSurface();
    }

    void Build()
    {
        Body = Object.FindAbove<Body>();
        m_core = Body?.Core ?? (m_ownCore ??= m_world!.AddStill());
        // Two bodies that don't move never meet, but a sensor must also notice creatures that hang fixed.
        if (Body == null) m_core.BodyType = m_isSensor ? BodyType.Dynamic : BodyType.Static;
        m_toBody = ToBody();
        m_shapeChanged = false;
        List<Shape> shapes = [];
        MakeShapes(m_toBody, shapes);
        foreach (var shape in shapes)
        {
            // What stops nothing doesn't resist being turned either.
            shape.Density = m_isSensor ? 0 : 1;
            var fixture = new Fixture(shape) { Tag = this };
            (fixture.Friction, fixture.Restitution) = (Surface.Friction, Surface.Bounce);
            m_core.Add(fixture);
            m_fixtures.Add(fixture);
        }

        TakeLayer(m_world!.Layers);
        (m_friction, m_bounce) = (Surface.Friction, Surface.Bounce);
        Body?.RestoreMass();
    }

    void Clear()
    {
        foreach (var fixture in m_fixtures)
        {
            // Fixtures of a body that is gone went with it.
            if (m_core!.World != null) m_core.Remove(fixture);
        }

        m_fixtures.Clear();
        Body?.RestoreMass();
    }

    void Rebuild()
    {
        Clear();
        Build();
    }

    void TakeShape()
    {
        var toBody = ToBody();
        if (!m_shapeChanged && IsNearly(toBody, m_toBody)) return;
        if (m_fixtures.Count == 0 || !ReshapeInPlace(toBody, m_fixtures))
        {
            Rebuild();
            return;
        }

        (m_toBody, m_shapeChanged) = (toBody, false);
        Body?.RestoreMass();
        // Tells the world where it is now; what doesn't move would never do so by itself.
        m_core!.SetTransform(m_core.Position, m_core.Rotation);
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
        var world = Object.WorldMatrix;
        var toBody = world;
        if (Body?.Object == Object)
        {
            toBody = Matrix3x2.CreateScale(new Vector2(world.M11, world.M12).Length(), new Vector2(world.M21, world.M22).Length());
        }
        else if (Body != null)
        {
            Matrix3x2.Invert(SceneObject.MatrixOf(Body.Object.Position, Body.Object.Rotation, Vector2.One), out var fromWorld);
            toBody = world * fromWorld;
        }

        // Things may shrink to nothing, shapes may not.
        return Math.Abs(toBody.GetDeterminant()) > SmallestScale * SmallestScale
            ? toBody
            : Matrix3x2.CreateScale(SmallestScale) * Matrix3x2.CreateTranslation(toBody.Translation);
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
