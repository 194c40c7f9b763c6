namespace Tumbloo.Tutorial;

/// <summary>The player's creature and two others look forward to what comes.</summary>
public sealed class TutorialAnimationWelcomeScript : BaseTutorialAnimation
{
    protected override void Started()
    {
        foreach (var (colors, x, size) in new[] { (Pink, -2.4f, 1f), (Blue, 2.4f, 1f), (GlubColorPreset.Origin, 0f, 1.5f) })
        {
            var glub = Spawn(colors, x, size);
            Feel(glub, GlubMoodKind.Glad, default);
            JumpingGlub.Start(glub.Object, delay: 0.4f + Math.Abs(x) * 0.1f);
        }
    }
}
