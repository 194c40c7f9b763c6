using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Core = nkast.Aether.Physics2D.Dynamics.Body;

namespace Engine;

public enum BodyKind
{
    /// <summary>Moved by forces and touches.</summary>
    Dynamic,
    /// <summary>Moved by its velocity alone; pushes others and isn't pushed.</summary>
    Kinematic,
}

/// <summary>Makes its object move by the laws of physics. The colliders on the object and below it give it a shape.</summary>
public sealed class Body : Component, IBlendedPose
{
    // The solver lets nothing go farther in one step; what has to is set down there.
    const float FarthestMove = 1.9f;
    const float FarthestTurn = 85;

    Core? m_core;
    BodyKind m_kind;
    float m_mass = 1;
    float m_gravityScale = 1;
    bool m_rotationLocked;

    // The pose as physics knows it, and as it was one step earlier, for drawing in between.
    Vector2 m_position;
    float m_rotation;
    Vector2 m_localPosition;
    float m_localRotation;
    Vector2 m_previousLocalPosition;
    float m_previousLocalRotation;

    // As physics reported it last, which can differ by a rounding from what the object says.
    Vector2 m_corePosition;
    float m_coreRotation;

    Vector2? m_targetPosition;
    float? m_targetRotation;
    (Vector2 velocity, float drag) m_beforeMove;
    (float spin, float drag) m_beforeTurn;

    public BodyKind Kind
    {
        get => m_kind;
        set
        {
            if (m_kind == value) return;
            m_kind = value;
            Core.BodyType = CoreKind;
            RestoreMass();
        }
    }

    /// <summary>Stays as set, whatever happens to shape and size.</summary>
    public float Mass
    {
        get => m_mass;
        set
        {
            m_mass = value;
            RestoreMass();
        }
    }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity
    {
        get => Core.LinearVelocity.FromPhysics();
        set => Core.LinearVelocity = Checked(value).ToPhysics();
    }

    /// <summary>In degrees per second, counter-clockwise.</summary>
    public float Spin
    {
        get => Core.AngularVelocity * PhysicsMath.RadiansToDegrees;
        set => Core.AngularVelocity = Checked(value) * PhysicsMath.DegreesToRadians;
    }

    /// <summary>The part of its velocity that it loses each second, roughly.</summary>
    public float Drag
    {
        get => Core.LinearDamping;
        set => Core.LinearDamping = value;
    }

    public float SpinDrag
    {
        get => Core.AngularDamping;
        set => Core.AngularDamping = value;
    }

    public float GravityScale
    {
        get => m_gravityScale;
        set
        {
            m_gravityScale = value;
            Core.IgnoreGravity = value != 1;
        }
    }

    public bool RotationLocked
    {
        get => m_rotationLocked;
        set
        {
            if (m_rotationLocked == value) return;
            m_rotationLocked = value;
            Core.FixedRotation = value;
            RestoreMass();
        }
    }

    // A force acts for one step: it changes the velocity by force / mass × step.

    public void AddForce(Vector2 force) => Core.ApplyForce(Checked(force).ToPhysics(), Core.WorldCenter);

    /// <summary>In the body's own frame: upwards is where its head points.</summary>
    public void AddRelativeForce(Vector2 force) => Core.ApplyForce(Core.GetWorldVector(Checked(force).ToPhysics()), Core.WorldCenter);

    public void AddTorque(float torque) => Core.ApplyTorque(Checked(torque));

    public void AddImpulse(Vector2 impulse) => Core.ApplyLinearImpulse(Checked(impulse).ToPhysics());

    /// <summary>Goes there in the next step, pushing what stands in the way, and then has the velocity it had before.</summary>
    public void MoveTo(Vector2 position) => m_targetPosition = Checked(position);

    /// <summary>Turns there in the next step, the short way round, and then has the spin it had before.</summary>
    public void TurnTo(float rotation) => m_targetRotation = Checked(rotation);

    public void MoveTo(Vector2 position, float rotation)
    {
        MoveTo(position);
        TurnTo(rotation);
    }

    internal Core Core
    {
        get
        {
            if (m_core != null) return m_core;
            m_core = new Core
            {
                BodyType = CoreKind,
                // Asleep it would miss sensors and changes of gravity.
                SleepingAllowed = false,
                FixedRotation = m_rotationLocked,
                LinearDamping = 0,
                AngularDamping = 0.05f,
                // What hangs fixed would else be checked for tunnelling against every creature near it.
                IgnoreCCD = true,
            };
            return m_core;
        }
    }

    protected internal override void Created()
    {
        Runtime.Current.Physics.Add(this);
        TakePose();
        RestoreMass();
    }

    protected internal override void OnEnabled()
    {
        Core.Enabled = true;
        TakePose();
        Object.BlendedPose = this;
    }

    protected internal override void OnDisabled()
    {
        Core.Enabled = false;
        Object.BlendedPose = null;
    }

    protected internal override void Destroyed() => Runtime.Current.Physics.Remove(this);

    /// <summary>The library takes the mass from the area of the shapes, again after each change; only their resistance to spin should follow them.</summary>
    internal void RestoreMass()
    {
        if (m_kind != BodyKind.Dynamic) return;
        Core.ResetMassData();
        var inertia = Core.Inertia / Core.Mass;
        Core.Mass = m_mass;
        Core.Inertia = inertia * m_mass;
    }

    /// <summary>Before a step: what the game moved by hand stands there at once.</summary>
    internal void BeginStep(Vector2 gravity, float seconds)
    {
        if (Object.Position != m_position || Object.Rotation != m_rotation) TakePose();
        if (m_gravityScale != 1 && m_kind == BodyKind.Dynamic && m_targetPosition == null) AddForce(gravity * (m_gravityScale * m_mass));
        if (m_targetPosition is { } position) StartMove(position, seconds);
        if (m_targetRotation is { } rotation) StartTurn(rotation, seconds);
    }

    /// <summary>After a step: the object stands where its body is.</summary>
    internal void EndStep()
    {
        if (m_targetPosition != null)
        {
            m_targetPosition = null;
            (Velocity, Drag) = m_beforeMove;
            Core.IgnoreGravity = m_gravityScale != 1;
        }

        if (m_targetRotation != null)
        {
            m_targetRotation = null;
            (Spin, SpinDrag) = m_beforeTurn;
        }

        m_previousLocalPosition = m_localPosition;
        m_previousLocalRotation = m_localRotation;
        var position = Core.Position.FromPhysics();
        var rotation = Core.Rotation * PhysicsMath.RadiansToDegrees;
        if (position == m_corePosition && rotation == m_coreRotation) return;
        (m_corePosition, m_coreRotation) = (position, rotation);
        Object.Position = position;
        Object.Rotation = rotation;
        RememberPose();
    }

    bool IBlendedPose.TryGet(out Vector2 position, out float rotation)
    {
        position = m_localPosition;
        rotation = m_localRotation;
        if (Object.LocalPosition != m_localPosition || Object.LocalRotation != m_localRotation) return false;
        var blend = Runtime.Current.Clock.Blend;
        position = Vector2.Lerp(m_previousLocalPosition, m_localPosition, blend);
        rotation = m_previousLocalRotation + (m_localRotation - m_previousLocalRotation) * blend;
        return true;
    }

    BodyType CoreKind => m_kind == BodyKind.Dynamic ? BodyType.Dynamic : BodyType.Kinematic;

    // One wrong division would else spread from body to body, until nothing is anywhere.
    static Vector2 Checked(Vector2 value) => new(Checked(value.X), Checked(value.Y));

    static float Checked(float value) => float.IsFinite(value) ? value : throw new ArgumentException($"A body can't be moved by {value}.");

    void StartMove(Vector2 position, float seconds)
    {
        m_beforeMove = (Velocity, Drag);
        Drag = 0;
        Core.IgnoreGravity = true;
        var way = position - m_position;
        if (way.Length() > FarthestMove)
        {
            Core.SetTransform(position.ToPhysics(), Core.Rotation);
            way = Vector2.Zero;
        }

        Velocity = way / seconds;
    }

    void StartTurn(float rotation, float seconds)
    {
        m_beforeTurn = (Spin, SpinDrag);
        SpinDrag = 0;
        var way = MathF.IEEERemainder(rotation - m_rotation, 360);
        if (Math.Abs(way) > FarthestTurn)
        {
            Core.SetTransform(Core.Position, (m_rotation + way) * PhysicsMath.DegreesToRadians);
            way = 0;
        }

        Spin = way / seconds;
    }

    void TakePose()
    {
        Core.SetTransform(Object.Position.ToPhysics(), Object.Rotation * PhysicsMath.DegreesToRadians);
        m_corePosition = Core.Position.FromPhysics();
        m_coreRotation = Core.Rotation * PhysicsMath.RadiansToDegrees;
        RememberPose();
        m_previousLocalPosition = m_localPosition;
        m_previousLocalRotation = m_localRotation;
    }

    void RememberPose()
    {
        (m_position, m_rotation) = (Object.Position, Object.Rotation);
        (m_localPosition, m_localRotation) = (Object.LocalPosition, Object.LocalRotation);
    }
}
