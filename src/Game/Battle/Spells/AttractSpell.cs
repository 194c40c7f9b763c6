/*
 * Gives each target a point effector that pulls and freezes that target for the same time, then
 * plays one effect at the middle of the cast.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Holds its targets in their places, where they pull the others' creatures towards them.</summary>
public sealed class AttractSpell : Spell
{
    const float attractForce = 10;
    const float attractTime = 4;
    const float attractRadius = 1.5f;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var glub in targets)
        {
            // The minus sign turns the push into a pull, and the mask comes from the target's own
            // player, so each attractor is limited to that player's otherGlubsLayer.
            var attractor = new SceneObject("Attract")
            {
                LocalScale = new(scale),
                Components = { new PointEffector { Force = -attractForce, Radius = attractRadius, Mask = glub.playerManager.otherGlubsLayer } },
            };
            Runtime.Current.Scenes.Add(attractor, glub.Object).DestroyAfter(attractTime);
            glub.FreezeDuring(attractTime);
        }

        Effects.Play("Effects/ParticleEffectAttract", castCenter, attractTime, scale: scale);
    }
}
