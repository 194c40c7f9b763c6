/*
 * Fades and scales the logo in; Begin shows it at nothing, Draw runs the tween, and BootGame waits
 * for IsFinished.
 */
namespace Tumbloo;

/// <summary>Lets the game's name pop up.</summary>
public sealed class SplashScreen : Component
{
    const float Seconds = 0.5f;

    public required Control Logo { get; init; }

    public bool IsFinished { get; private set; }

    public void Begin()
    {
        Show(0);
        Logo.Active = true;
    }

    public void Draw() => Tween.Run(this, Seconds, Ease.OutBack, Show, then: () => IsFinished = true);

    void Show(float part)
    {
        // Opaque from part 0.5 on. OutBack overshoots 1, hence the clamp, while the scale may
        // swell past 1.
        Logo.Shade = Color.White.WithAlpha(Math.Clamp(part * 2, 0, 1));
        Logo.LocalScale = new(0.8f + 0.2f * part);
    }
}
