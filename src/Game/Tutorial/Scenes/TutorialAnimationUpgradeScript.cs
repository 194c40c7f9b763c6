/*
 * Repeats one scene: a hero of size 0.7 between two of 1.2 grows Levels times, 0.7 seconds a step,
 * and its neighbours' gaze turns from calm to afraid.
 */
using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>The player's creature is the smallest of three. It grows level by level, until the others look up to it.</summary>
public sealed class TutorialAnimationUpgradeScript : BaseTutorialAnimation
{
    const int Levels = 4;
    const float Neighbour = 2.7f;

    protected override void Started() => Run(TutorialRoutine());

    IEnumerator<Wait> TutorialRoutine()
    {
        while (true)
        {
            var hero = Spawn(GlubColorPreset.Origin, 0, 0.7f);
            // The order counts: LookAtHero takes 1 as the left neighbour and 2 as the right one.
            // The hero is in it for DestroyAll.
            List<Glub> all = [hero, Spawn(Pink, -Neighbour, 1.2f), Spawn(Blue, Neighbour, 1.2f)];
            Feel(hero, GlubMoodKind.Calm, Vector2.UnitY);
            LookAtHero(GlubMoodKind.Calm, -0.5f);
            yield return Wait.Seconds(0.9);
            for (var i = 0; i < Levels; i++)
            {
                hero.UpgradeSize(playVFX: true);
                GlubSounds.Play("Pop", hero.Object.Position);
                Feel(hero, GlubMoodKind.Glad, default);
                yield return Wait.Seconds(0.7);
            }

            LookAtHero(GlubMoodKind.Afraid, 0.6f);
            yield return Wait.Seconds(2.6);
            DestroyAll(all);

            // Both look inwards, the left one to +1 and the right one to -1; a height of -0.5
            // points down at the small hero, 0.6 up at the grown one.
            void LookAtHero(GlubMoodKind mood, float height)
            {
                Feel(all[1], mood, new(1, height));
                Feel(all[2], mood, new(-1, height));
            }
        }
    }
}
