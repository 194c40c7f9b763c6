/*
 * Repeats one scene: a parent throws a slow child, gets its upgrade and throws three faster ones.
 * The speeds are set here by hand and don't come from UpgradeImpulse, so a change of the spell's
 * strength doesn't show here.
 */
using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>A child lands beside its parent; after the spell, the next ones fly far.</summary>
public sealed class TutorialAnimationImpulseScript : BaseTutorialAnimation
{
    const float Start = -3;

    protected override void Started() => Run(TutorialRoutine());

    IEnumerator<Wait> TutorialRoutine()
    {
        while (true)
        {
            var parent = Spawn(GlubColorPreset.Origin, Start);
            List<Glub> children = [];
            Feel(parent, GlubMoodKind.Glad, Vector2.UnitX);
            yield return Wait.Seconds(0.5);
            children.Add(SpawnChild(parent, new(1.4f, 4)));
            yield return Wait.Seconds(1.4);
            parent.UpgradeImpulse();
            yield return Wait.Seconds(0.7);
            for (var i = 0; i < 3; i++)
            {
                // Sideways speeds of 4, 4.8 and 5.6, so that the three spread out.
                children.Add(SpawnChild(parent, new(4 + 0.8f * i, 5.6f)));
                yield return Wait.Seconds(0.35);
            }

            yield return Wait.Seconds(2);
            DestroyAll(children);
            parent.Object.Destroy();
        }
    }
}
