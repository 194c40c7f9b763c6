using System.Numerics;

namespace Tumbloo;

/// <summary>Throws up everybody who stands on it whenever somebody arrives.</summary>
public sealed class Trampoline : InteractiveElement
{
    const float IMMEDIATE_FORCE = 10;

    // Whoever went straight up would come down on it for ever; so slow, it leaves after some jumps.
    const float SlowestSideways = 0.5f;

    const string ejectionTrigger = "Ejection";
    const string EjectionState = "TrampolineEjection";

    bool m_somebodyArrived;

    public Animator? Animator { get; init; }

    public IReadOnlyList<Particles> EjectionParticles { get; init; } = [];

    public override void OnGlubTouched(GlubCollision glubCollision)
    {
        base.OnGlubTouched(glubCollision);
        m_somebodyArrived = true;
        if (Animator is not { State: not EjectionState }) return;
        Animator.Trigger(ejectionTrigger);
        foreach (var particles in EjectionParticles) particles.Play();
        GlubSounds.Play("Boing", Object.Position);
    }

    /// <summary>Throws once, however many arrived together: else they would fly out of the arena.</summary>
    public override void InteractiveElementFixedUpdate()
    {
        // Who stands still in a pause would glide away.
        if (!m_somebodyArrived || GameManager.Instance is { IsPaused: true }) return;
        m_somebodyArrived = false;
        foreach (var touching in m_touchingGlubs)
        {
            if (!touching.Exists || touching.Object.Find<GlubPhysics>() is not { } physics) continue;
            var sideways = physics.Body.Velocity.X;
            if (Math.Abs(sideways) < SlowestSideways) sideways = touching.Object.Position.X < Object.Position.X ? -SlowestSideways : SlowestSideways;
            physics.Freeze();
            physics.SetVelocity(new Vector2(sideways, 0));
            physics.QueueAddForce(new(0, IMMEDIATE_FORCE), relative: false);
        }
    }
}
