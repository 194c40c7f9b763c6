/*
 * Puts one short-lived point effector at the middle of the cast and plays the effect there; the
 * target list is not read, so the effector's mask decides whom the push can reach.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Throws everybody away from the middle.</summary>
public sealed class ExplosionSpell : Spell
{
    const float explosionForce = 250;
    const float explosionTime = 0.05f;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        var game = Runtime.Current;
        // No Radius is given, so the effector's default applies.
        var explosion = new SceneObject("Explosion")
        {
            LocalPosition = castCenter,
            LocalScale = new(scale),
            Components = { new PointEffector { Force = explosionForce, Mask = PhysicsLayers.SeenGlubs(game.Physics.Layers), Seconds = explosionTime } },
        };
        game.Scenes.Add(explosion);
        Effects.Play("Effects/ParticleEffectExplosion", castCenter, 5, scale: scale);
    }
}
