/*
 * Treats all particles below one object as a single effect that can be started, tinted, turned and
 * asked whether it still plays. The pool sets it up, calls Play, and takes it back once IsPlaying
 * turns false. HaltParticleSystemAfter can stretch that time through SetDelay.
 */
namespace Tumbloo;

/// <summary>An effect of a pool, made of all particles below its object.</summary>
public sealed class VisualEffect : Component
{
    Particles[]? m_fx;
    SceneObject? m_transformToFollow;
    float m_delayBeforeRemove;

    /// <summary>
    /// Searched for on first use and then kept, so particles added to the object later are not
    /// reached.
    /// </summary>
    Particles[] Fx => m_fx ??= [.. Object.All<Particles>()];

    public void Play()
    {
        // A delay left over from an earlier use would keep the effect out of the pool for too
        // long.
        m_delayBeforeRemove = 0;
        foreach (var particles in Fx) particles.Play();
    }

    public bool IsPlaying()
    {
        if (m_delayBeforeRemove > 0) return true;
        foreach (var particles in Fx)
        {
            if (particles.IsPlaying) return true;
        }

        return false;
    }

    /// <summary>Particles of two colours get this one and a paler one.</summary>
    public void SetColor(Color color, Gradient? gradient)
    {
        foreach (var particles in Fx)
        {
            particles.StartColor = color;
            // The alpha of the given colour is put back after blending, so both start colours are
            // equally transparent.
            if (particles.OtherStartColor != null) particles.OtherStartColor = Color.Blend(color, Color.White, 0.45f).WithAlpha(color.A);
            if (gradient != null) particles.ColorOverLife = gradient;
        }
    }

    public void SetStartRotation(float degrees)
    {
        foreach (var particles in Fx) particles.StartRotation = degrees;
    }

    public Particles? GetBaseParticleSystem()
    {
        if (Fx.Length > 0) return Fx[0];
        Game.Log.Error($"can't get base particle system for {Object.Name}");
        return null;
    }

    /// <summary>It counts as playing for so long, whatever is seen.</summary>
    public void SetDelay(float seconds) => m_delayBeforeRemove = seconds;

    public void SetTransformToFollow(SceneObject? transform) => m_transformToFollow = transform;

    public void SetupLifetime(float seconds) => Object.Find<HaltParticleSystemAfter>()?.Setup(seconds);

    protected override void Frame(float seconds)
    {
        // When the leader no longer exists, the effect stays where it last was.
        if (m_transformToFollow is { Exists: true } leader) Object.Position = leader.DrawnPosition;
        if (m_delayBeforeRemove > 0) m_delayBeforeRemove -= seconds;
    }
}
