namespace Tumbloo;

/// <summary>The motions that small widgets share.</summary>
public static class WidgetClips
{
    public const string ButtonPress = "ButtonCombinedBasePress";
    public const string FadeOut = "fadeOut";

    /// <summary>How far feedback rises.</summary>
    public const float RiseHeight = 130;

    /// <summary>A button gives way and swings back.</summary>
    public static Clip Press() => new Clip().Change<Control>(
        new Curve(new(0, 1), new(0.07f, 0.88f), new(0.17f, 1.05f), new(0.25f, 1)),
        (control, scale) => control.LocalScale = new(scale));

    /// <summary>Pops up, rises, fades, and takes its object away.</summary>
    public static Clip Rise() => new Clip()
        .Change<FadeOutUI>(new Curve(new(0, 0.6f, 0, 5), new(0.14f, 1.1f), new(0.24f, 1)), (feedback, scale) => feedback.Container.LocalScale = new(scale))
        .Change<FadeOutUI>(new Curve(new(0, 0, 0, 160), new(1.5f, RiseHeight)), (feedback, height) => feedback.Container.Offset = new(0, height))
        .Change<FadeOutUI>(new Curve(new(0, 0), new(0.1f, 1), new(1, 1), new(1.5f, 0)),
            (feedback, alpha) => feedback.Container.Shade = Color.White.WithAlpha(alpha))
        .AtEnd<FadeOutUI>(feedback => feedback.Object.Get<DestroyAfterAnimation>().OnAnimationFinished());
}
