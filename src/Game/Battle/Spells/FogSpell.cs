using System.Numerics;

namespace Tumbloo;

/// <summary>Hides a part of the arena from the player. Its own fog lets the player look through.</summary>
public sealed class FogSpell : Spell
{
    public float playerAlpha { get; set; } = 0.2f;

    /// <summary>In seconds.</summary>
    public float timeAlive { get; set; } = 10;
    public float m_scale { get; set; } = 3;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman) =>
        PoolLocator.Play(PoolLocator.EffectType.Fog, new()
        {
            position = castCenter,
            applyScale = true,
            scale = m_scale,
            applyColor = true,
            color = Color.White.WithAlpha(isHuman ? playerAlpha : 1),
            maxTime = timeAlive,
        });
}
