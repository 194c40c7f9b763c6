/*
 * Repeats one scene: two creatures start at size 2, the eater grows three times and leaps, and the
 * prey is killed when the leap ends. Both objects are destroyed before the next round, so they
 * don't pile up.
 */
using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>A creature grows, and eats the one that was as large as it.</summary>
public sealed class TutorialAnimationEatingScript : BaseTutorialAnimation
{
    const float Distance = 4.4f;
    const float LeapSeconds = 0.6f;

    protected override void Started() => Run(TutorialRoutine());

    IEnumerator<Wait> TutorialRoutine()
    {
        while (true)
        {
            var prey = Spawn(Pink, Distance / 2, 2, "CurrentPink");
            var eater = Spawn(GlubColorPreset.Origin, -Distance / 2, 2, "CurrentBlue");
            Feel(eater, GlubMoodKind.Calm, Vector2.UnitX);
            Feel(prey, GlubMoodKind.Calm, -Vector2.UnitX);
            yield return Wait.Seconds(1.5);
            for (var i = 0; i < 3; i++) eater.UpgradeSize(playVFX: true);
            Leap(eater, Distance);
            Feel(prey, GlubMoodKind.Afraid, new(-1, 0.6f));
            yield return Wait.Seconds(LeapSeconds);
            prey.Kill();
            // The leap ends at the prey's place; without this the eater would keep its speed.
            eater.SetVelocity(default);
            eater.GetVisual.OnMeal();
            Feel(eater, GlubMoodKind.Glad, default);
            yield return Wait.Seconds(1.5);
            prey.Object.Destroy();
            eater.Object.Destroy();
        }
    }

    void Leap(Glub glub, float way)
    {
        Feel(glub, GlubMoodKind.Fierce, Vector2.UnitX);
        glub.Object.Get<GlubFace>().Mouth = GlubMouth.Open;
        // Gravity brings it back to its starting height after LeapSeconds: the upward speed is
        // gravity times 0.3 seconds, and 4.4 / 0.6 gives about 7.3 sideways.
        glub.SetVelocity(new(way / LeapSeconds, -Game.Physics.Gravity.Y * LeapSeconds / 2));
    }
}
