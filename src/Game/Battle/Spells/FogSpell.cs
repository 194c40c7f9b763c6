using System.Numerics;

namespace Tumbloo;

/// <summary>Hides a part of the arena from the player, or from the opponents: who casts it can look through.</summary>
public sealed class FogSpell : Spell
{
    public float playerAlpha { get; set; } = 0.2f;

    /// <summary>In seconds.</summary>
    public float timeAlive { get; set; } = 10;
    public float m_scale { get; set; } = 3;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        // The little clouds of some races have no targets, and hide nobody.
        if (isHuman && targets.Count > 0) GameManager.Instance?.PlayersFog.Add(castCenter, m_scale, timeAlive);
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
}
