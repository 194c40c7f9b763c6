using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>A short text in the arena that rises, fades and is gone.</summary>
public sealed class FadingFloatingText : Component
{
    const float PixelSize = 0.011f;

    static readonly TextStyle s_look = Looks.Title with { Face = Color.Parse("#ffe45c"), OutlineWidth = 0.11f };

    float m_timer;
    Vector2 m_origPos;

    public float VisibilityTime { get; init; } = 1;
    public float FadingDuration { get; init; } = 1;

    /// <summary>How far it has risen.</summary>
    public Curve AnimationCurve { get; init; } = new(new(0, 0, 0, 2.4f), new(0.45f, 0.55f, 0.4f, 0.4f), new(2, 1.1f, 0.2f));

    static Label Template() => new() { Name = "FadingFloatingText", Look = s_look, LocalScale = new(PixelSize), Depth = -200, Components = { new FadingFloatingText() } };

    /// <summary>A new one somewhere in the arena.</summary>
    public static void Show(string text, Vector2 place)
    {
        var label = Template();
        label.LocalPosition = place;
        Runtime.Current.Scenes.Add(label, GameManager.Instance?.GetPointerContainer).Get<FadingFloatingText>().Initialize(text);
    }

    public void Initialize(string text)
    {
        ((Label)Object).Text = text;
        m_timer = 0;
        m_origPos = Object.LocalPosition;
    }

    protected override void Frame(float seconds)
    {
        m_timer += seconds;
        Object.LocalPosition = m_origPos + new Vector2(0, AnimationCurve.Evaluate(m_timer));
        if (m_timer > VisibilityTime + FadingDuration) Object.Destroy();
        else if (m_timer > VisibilityTime) Object.Shade = Color.White.WithAlpha(1 - (m_timer - VisibilityTime) / FadingDuration);
    }
}
