using System.Numerics;

namespace Tumbloo;

/// <summary>Throws up everybody who stands on it whenever somebody arrives.</summary>
public sealed class Trampoline : InteractiveElement
{
    const float IMMEDIATE_FORCE = 10;

    // Creatures thrown straight up would land on it for ever. This little push sideways leads them off after some jumps.
    const float SlowestSideways = 0.5f;

    const string ejectionTrigger = "Ejection";
    const string EjectionState = "TrampolineEjection";

    bool m_somebodyArrived;

    public Animator? Animator { get; init; }

    public IReadOnlyList<Particles> EjectionParticles { get; init; } = [];

    public override void OnGlubTouched(GlubCollision glubCollision)
    {
        m_somebodyArrived = true;
        if (Animator is not { State: not EjectionState }) return;
        Animator.Trigger(ejectionTrigger);
        foreach (var particles in EjectionParticles) particles.Play();
        GlubSounds.Play("Boing", Object.Position);
    }

    /// <summary>Throws once, however many arrived together: several throws at once would send them out of the arena.</summary>
    public override void InteractiveElementFixedUpdate()
    {
        // Thrown while the match is paused, creatures would glide away as soon as it goes on.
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
