using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>Throws up everybody who stands on it whenever somebody arrives.</summary>
public sealed class Trampoline : InteractiveElement
{
    const float IMMEDIATE_FORCE = 10;
    const string ejectionTrigger = "Ejection";
    const string EjectionState = "TrampolineEjection";

    public Animator? Animator { get; init; }

    public IReadOnlyList<Particles> EjectionParticles { get; init; } = [];

    public override void OnGlubTouched(GlubCollision glubCollision)
    {
        base.OnGlubTouched(glubCollision);
        if (Animator is { State: not EjectionState })
        {
            Animator.Trigger(ejectionTrigger);
            foreach (var particles in EjectionParticles) particles.Play();
        }

        foreach (var touching in m_touchingGlubs)
        {
            if (!touching.Exists || touching.Object.Find<GlubPhysics>() is not { } physics) continue;
            var sideways = physics.Body.Velocity.X;
            physics.Freeze();
            physics.SetVelocity(new Vector2(sideways, 0));
            physics.QueueAddForce(new(0, IMMEDIATE_FORCE), relative: false);
        }
    }
}
