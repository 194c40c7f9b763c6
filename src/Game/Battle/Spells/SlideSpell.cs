/*
 * Lowers each target's friction by a fixed step from its present value, which is why casts add up,
 * and plays an effect on it.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Makes its targets more slippery with each cast.</summary>
public sealed class SlideSpell : Spell
{
    const float m_minimumFriction = 0;
    const float m_frictionStep = 0.4f;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets)
        {
            // Stops at zero: from 0.6, one cast leaves 0.2 and the next 0.
            glub.GetPhysics.SetFriction(Math.Max(m_minimumFriction, glub.GetPhysics.GetPhysicsMaterial().Friction - m_frictionStep));
            glub.GetVisual.PlayEffect(PoolLocator.EffectType.Upgrade, color: SpellEffects.Ice);
        }
    }
}
