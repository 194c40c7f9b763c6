using System.Numerics;

namespace Tumbloo;

/// <summary>Moves a creature: pushes queued by others, the drift and spin of a jump, glides, its owner's extra gravity, and water.</summary>
public class GlubPhysics : Component
{
    // Queued accelerations are given for one step of 1/50 second.
    const float StepsPerSecond = (float)(1 / Clock.StepSeconds);

    // Faster than any spell throws: who is slammed by a neighbour that glides would else fly right through the ground.
    const float FastestSpeed = 30;

    readonly List<QueuedForceData> m_queuedForces = new(2);
    MatchInfo.PlayerInfo? m_playerInfo;
    Collider m_collider2d = null!;
    float m_airborneAcceleration;
    float m_angularAcceleration;

    // How it moved before the match was paused.
    (BodyKind kind, Vector2 velocity, float spin)? m_paused;
    bool m_isFloating;
    Glub.ArrangeProcedure? m_arrangeProcedure;

    public Body Body { get; private set; } = null!;

    /// <summary>From the push of a jump until the creature touches anything.</summary>
    public bool isJumping { get; private set; }

    /// <summary>On its way to a place above the ground, perhaps through a hill.</summary>
    public bool isGliding => m_arrangeProcedure != null;

    protected int PlayerIndex => m_playerInfo?.index ?? -1;

    public void Init(MatchInfo.PlayerInfo playerInfo) => m_playerInfo = playerInfo;

    /// <summary>Acts in the next step; a relative push follows the body's own upright, any other goes straight up.</summary>
    public void QueueAddForce(Vector2 acceleration, bool relative) => m_queuedForces.Add(new(acceleration, relative));

    /// <summary>Positive angles lean to the left.</summary>
    public void Jump(float delay, float acceleration, float angle, float airborneAcceleration, float angularAcceleration)
    {
        if (Object.IsActive) Run(JumpRoutine(delay, acceleration, angle, airborneAcceleration, angularAcceleration));
    }

    public void SetFriction(float friction) => m_collider2d.Surface.Friction = friction;

    public Surface GetPhysicsMaterial() => m_collider2d.Surface;

    public State GetState() => new(m_collider2d.Surface.Friction, Body.Velocity, Body.Spin);

    public void TakeAfter(State state, bool mimic)
    {
        SetFriction(state.friction);
        if (!mimic) return;
        Body.Velocity = state.velocity;
        Body.Spin = state.angularVelocity;
    }

    public void SetVelocity(Vector2 velocity) => Body.Velocity = velocity;

    /// <summary>Stands still at once, and spins without drag from then on.</summary>
    public void Freeze()
    {
        Body.Spin = 0;
        Body.SpinDrag = 0;
        Body.Velocity = Vector2.Zero;
    }

    public void SetKinematic(bool kinematic)
    {
        Body.Kind = kinematic ? BodyKind.Kinematic : BodyKind.Dynamic;
        if (kinematic) Freeze();
    }

    public void Pause()
    {
        // A second pause would remember that it stands still.
        if (m_paused != null) return;
        m_paused = (Body.Kind, Body.Velocity, Body.Spin);
        SetKinematic(true);
    }

    public void Resume()
    {
        if (m_paused is not { } before) return;
        m_paused = null;
        (Body.Kind, Body.Velocity, Body.Spin) = before;
    }

    public void StartFloating()
    {
        if (m_isFloating) Game.Log.Warn("Already floating!");
        m_isFloating = true;
    }

    public void StopFloating() => m_isFloating = false;

    /// <summary>Starts a glide. One that still runs ends first, or its creature would stay made for gliding.</summary>
    public void SetArrangeProcedure(Glub.ArrangeProcedure procedure)
    {
        if (m_arrangeProcedure is { } running) EndArranging(running);
        m_arrangeProcedure = procedure;
    }

    public Rect GetBounds() => m_collider2d.Bounds;

    /// <summary>For races that weigh more when they are bigger; none does yet.</summary>
    public virtual void OnSizeChanged(float diff) { }

    /// <summary>Somebody cast a spell on it.</summary>
    public virtual void OnSpellCasted() { }

    /// <summary>For races that can't always be met: from now on it can.</summary>
    public virtual void ReturnFromVoidAndStopFading() { }

    /// <summary>Once a step, by its creature.</summary>
    public void PhysicsFixedUpdate()
    {
        BeforePushes();
        // What pushes it now waits until it can move again.
        if (m_paused != null) return;
        if (m_arrangeProcedure is { } procedure) Arrange(procedure);
        else if (Body.Velocity.Length() is > FastestSpeed and var speed) Body.Velocity *= FastestSpeed / speed;
        if (isJumping)
        {
            Body.AddForce(new(Body.Mass * m_airborneAcceleration * (float)Clock.StepSeconds, 0));
            Body.AddTorque(m_angularAcceleration * (float)Clock.StepSeconds);
        }

        foreach (var (acceleration, relative) in m_queuedForces)
        {
            var force = acceleration * (Body.Mass * StepsPerSecond);
            if (relative) Body.AddRelativeForce(force);
            else Body.AddForce(force with { X = 0 });
        }

        if (m_playerInfo is { gravityModifier: not 0 } info) Body.AddForce(Game.Physics.Gravity * info.gravityModifier);
        if (m_isFloating && m_playerInfo?.suddenDeathWater is { } water) Body.AddForce(new(0, water.floatingForce * (float)Clock.StepSeconds));
        m_queuedForces.Clear();
    }

    /// <summary>For what a race does in each step, also while the match is paused.</summary>
    protected virtual void BeforePushes() { }

    protected sealed override void Created()
    {
        Body = Object.Get<Body>();
        m_collider2d = Object.Get<Collider>();
        // Friction changes touch this creature only.
        m_collider2d.Surface = m_collider2d.Surface.Copy();
    }

    protected override void TouchBegan(Touch touch) => isJumping = false;

    IEnumerator<Wait> JumpRoutine(float delay, float acceleration, float angle, float airborneAcceleration, float angularAcceleration)
    {
        // Also without a delay: the cast first frees whoever sticks to the ground.
        yield return Wait.Seconds(delay);
        var force = RotateVector(Vector2.UnitY, angle) * (Body.Mass * acceleration);
        Body.AddForce(force);
        Effects.Play("Effects/ParticleEffectJump", Object.Position, 10);
        var direction = force.X > 0 ? 1 : -1;
        m_airborneAcceleration = airborneAcceleration * direction;
        m_angularAcceleration = angularAcceleration * direction;
        isJumping = true;
    }

    void Arrange(Glub.ArrangeProcedure procedure)
    {
        if (procedure.timer <= 0)
        {
            EndArranging(procedure);
            return;
        }

        procedure.timer -= (float)Clock.StepSeconds;
        var part = procedure.duration > 0 ? Math.Min(1, 1 - procedure.timer / procedure.duration) : 1;
        // A hill on the way may have held it back, but in the end it stands where it was sent.
        if (procedure.timer <= 0) Object.Position = procedure.arrangedPos;
        else Body.MoveTo(Vector2.Lerp(procedure.originalPos, procedure.arrangedPos, part));
        var sine = float.Lerp(procedure.originalRotation, procedure.arrangedRotation, part);
        var cosine = MathF.Cos(float.DegreesToRadians(Object.Rotation) / 2);
        Body.TurnTo(float.RadiansToDegrees(MathF.Atan2(sine, cosine)) * 2);
    }

    void EndArranging(Glub.ArrangeProcedure procedure)
    {
        if (procedure.useKinematics) SetKinematic(false);
        else Object.Layer = procedure.layer;
        m_arrangeProcedure = null;
    }

    /// <summary>The sine of half an angle in degrees, which glides count in.</summary>
    public static float HalfSine(float rotation) => MathF.Sin(float.DegreesToRadians(rotation) / 2);

    /// <summary>Counter-clockwise, in degrees.</summary>
    public static Vector2 RotateVector(Vector2 vector, float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    readonly record struct QueuedForceData(Vector2 acceleration, bool relative);

    /// <summary>What an offspring takes over from its parent's movement.</summary>
    public readonly record struct State(float friction, Vector2 velocity, float angularVelocity);
}
