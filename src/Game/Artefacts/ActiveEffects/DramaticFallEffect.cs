using System.Numerics;

namespace Tumbloo;

/// <summary>Lets its object land once with a thump: the picture shakes, and dust flies or fire.</summary>
public sealed class DramaticFallEffect : Component
{
    int m_terrainLayerId;

    /// <summary>None where nobody should feel it.</summary>
    public (float duration, float amplitude, Curve curve)? Shake { get; init; }

    /// <summary>0 for none.</summary>
    public float DustScale { get; init; }

    /// <summary>0 for none.</summary>
    public float ExplosionScale { get; init; }

    /// <summary>What else happens then, and where.</summary>
    public Action<Vector2>? Landed { get; init; }

    /// <summary>Softer landings don't count.</summary>
    public float MinVelocity { get; init; }

    /// <summary>Until it gives up waiting.</summary>
    public float SecondsLeft { get; set; } = float.PositiveInfinity;

    protected override void Created() => m_terrainLayerId = Game.Physics.Layers.Number(PhysicsLayers.Terrain);

    protected override void Frame(float seconds)
    {
        if (GameManager.Instance is { IsPaused: true }) return;
        SecondsLeft -= seconds;
        if (SecondsLeft <= 0) Destroy();
    }

    protected override void TouchBegan(Touch touch)
    {
        if (!Exists || touch.Other.Object.Layer != m_terrainLayerId || touch.OwnVelocity.Length() < MinVelocity) return;
        if (Shake is var (duration, amplitude, curve))
        {
            CamController.instance?.Shake(duration, amplitude, curve);
            GlubSounds.Play(ExplosionScale > 0 ? "Boom" : "Land", touch.Point, ExplosionScale > 0 ? 0.9f : 0.7f);
        }

        if (DustScale > 0) Effects.Play("Effects/ParticleEffectLanding", touch.Point, 5, scale: DustScale * Object.LocalScale.X);
        if (ExplosionScale > 0) Effects.Play("Effects/ParticleEffectExplosion", touch.Point, 6, scale: ExplosionScale);
        Landed?.Invoke(touch.Point);
        Destroy();
    }
}
