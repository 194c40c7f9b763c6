using System.Numerics;

namespace Tumbloo;

/// <summary>A short text in the arena that rises, fades and is gone.</summary>
public sealed class FadingFloatingText : Component
{
    const float PixelSize = 0.011f;
    const float PopSeconds = 0.2f;

    // As far as it rises, and half of itself.
    const float Room = 1.45f;

    // What lies over the match, in heights of the view: the clock, and the participants' bars in the left corner.
    const float ClockHeight = 0.09f;
    const float BarsHeight = 0.27f;
    const float BarsWidth = 0.42f;

    static readonly TextStyle s_look = Looks.Title with { Face = Color.Parse("#ffe45c"), OutlineWidth = 0.11f };

    float m_timer;
    Vector2 m_origPos;

    public float VisibilityTime { get; init; } = 1;
    public float FadingDuration { get; init; } = 1;

    /// <summary>How far it has risen.</summary>
    public Curve AnimationCurve { get; init; } = new(new(0, 0, 0, 2.4f), new(0.45f, 0.55f, 0.4f, 0.4f), new(2, 1.1f, 0.2f));

    static Label Template() => new() { Name = "FadingFloatingText", Look = s_look, Depth = -200, Components = { new FadingFloatingText() } };

    /// <summary>A new one in the arena, as near to a place as all of it can be read.</summary>
    public static void Show(string text, Vector2 place)
    {
        var label = Template();
        label.Text = text;
        label.LocalPosition = Camera.Main is { } camera ? Readable(place, label.Width * PixelSize / 2, camera.View) : place;
        Runtime.Current.Scenes.Add(label, GameManager.Instance?.GetPointerContainer).Get<FadingFloatingText>().Initialize(text);
    }

    static Vector2 Readable(Vector2 place, float halfWidth, Rect view)
    {
        var x = Math.Max(view.Min.X + halfWidth, Math.Min(place.X, view.Max.X - halfWidth));
        var isBelowBars = x - halfWidth < view.Min.X + BarsWidth * view.Size.Y;
        return new(x, Math.Min(place.Y, view.Max.Y - Room - (isBelowBars ? BarsHeight : ClockHeight) * view.Size.Y));
    }

    public void Initialize(string text)
    {
        ((Label)Object).Text = text;
        m_timer = 0;
        m_origPos = Object.LocalPosition;
        Object.LocalScale = new(0);
    }

    protected override void Frame(float seconds)
    {
        m_timer += seconds;
        Object.LocalPosition = m_origPos + new Vector2(0, AnimationCurve.Evaluate(m_timer));
        Object.LocalScale = new(PixelSize * Ease.OutBack(Math.Min(1, m_timer / PopSeconds)));
        if (m_timer > VisibilityTime + FadingDuration) Object.Destroy();
        else if (m_timer > VisibilityTime) Object.Shade = Color.White.WithAlpha(1 - (m_timer - VisibilityTime) / FadingDuration);
    }
}
