using Engine;

namespace Tumbloo;

/// <summary>Shows the splash screen, then hands its own routine to the loading scene.</summary>
public sealed class BootGame : Component
{
    const float SplashSeconds = 0.5f;

    public required Control Logo { get; init; }

    protected override void Started()
    {
        LoadingController.Instance.SetLoadRoutine(Load());
        Run(SplashRoutine());
    }

    IEnumerator<Wait> SplashRoutine()
    {
        Logo.Shade = Color.Clear;
        // The first frames take long; the splash begins when they are over.
        yield return Wait.NextFrame;
        yield return Wait.For(Tween.Run(this, SplashSeconds, Ease.OutBack, part =>
        {
            Logo.Shade = Color.White.WithAlpha(Math.Min(1, part * 2));
            Logo.LocalScale = new(0.8f + 0.2f * part);
        }));
        LoadingController.Instance.Load();
    }

    /// <summary>Runs in the loading scene.</summary>
    static IEnumerator<Wait> Load()
    {
        yield return Wait.For(Preloading.Run());
        yield return Wait.For(LoadingController.Instance.LoadFlowNextScene());
    }
}
