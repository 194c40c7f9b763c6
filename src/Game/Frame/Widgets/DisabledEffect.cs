namespace Tumbloo;

/// <summary>Makes a control with everything below it look disabled: all of it, or a part that grows from one of its sides.</summary>
public sealed class DisabledEffect : Component
{
    readonly Wash m_wash = new();
    readonly List<(Label text, TextStyle? own, TextStyle shown)> m_texts = [];
    (float, Color, float, Color) m_shownOnTexts;
    bool m_useBoundsCheck;

    /// <summary>The side from which a partial cover grows.</summary>
    public enum Direction { BottomToTop, TopToBottom, LeftToRight, RightToLeft }

    // How it looks when it is on: one colour is mixed in, the other one multiplied.

    public float ColoringStrength { get; init; } = 0.62f;
    public Color ColoringColor { get; init; } = Palette.StoneEdge;
    public float ImpurityStrength { get; init; }
    public Color ImpurityColor { get; init; } = Color.White;

    public Direction FillDirection { get; init; } = Direction.TopToBottom;

    /// <summary>What a partial cover is measured by.</summary>
    public Control? FillReference { get; init; }

    // What is shown from this frame on.

    /// <summary>The covered part, from 0 to 1.</summary>
    public float currentFillRate { get; set; } = 1;

    public float currentColoringStrength { get; set; }
    public Color currentColoringColor { get; set; }
    public float currentImpurityStrength { get; set; }
    public Color currentImpurityColor { get; set; }

    public void On()
    {
        m_useBoundsCheck = false;
        (currentColoringStrength, currentColoringColor) = (ColoringStrength, ColoringColor);
        (currentImpurityStrength, currentImpurityColor) = (ImpurityStrength, ImpurityColor);
    }

    public void Off()
    {
        m_useBoundsCheck = false;
        (currentColoringStrength, currentColoringColor) = (0, Color.White);
        (currentImpurityStrength, currentImpurityColor) = (0, Color.White);
    }

    /// <summary>Covers only a part, from 0 to 1.</summary>
    public void Set(float fill)
    {
        On();
        m_useBoundsCheck = true;
        currentFillRate = fill;
    }

    protected override void Started()
    {
        ((Control)Object).Wash = m_wash;
        foreach (var text in Object.All<Label>()) m_texts.Add((text, text.Look, text.Style));
    }

    protected override void LateFrame()
    {
        (m_wash.Strength, m_wash.Color) = (currentColoringStrength, currentColoringColor);
        (m_wash.TintStrength, m_wash.Tint) = (currentImpurityStrength, currentImpurityColor);
        // Every frame, because what it is measured by may move.
        m_wash.Bounds = m_useBoundsCheck ? GetCurrentBounds() : null;

        var shown = (currentColoringStrength, currentColoringColor, currentImpurityStrength, currentImpurityColor);
        if (shown == m_shownOnTexts) return;
        m_shownOnTexts = shown;
        foreach (var (text, own, look) in m_texts) text.Look = currentColoringStrength > 0 || currentImpurityStrength > 0 ? Recolor(look) : own;
    }

    TextStyle Recolor(TextStyle look) => look with
    {
        Face = CalcColor(look.Face),
        FaceBelow = look.FaceBelow is { } below ? CalcColor(below) : null,
        Outline = CalcColor(look.Outline),
    };

    Color CalcColor(Color recorded) =>
        Color.Blend(recorded, currentColoringColor, Math.Clamp(currentColoringStrength, 0, 1))
        * Color.Blend(Color.White, currentImpurityColor, Math.Clamp(currentImpurityStrength, 0, 1));

    /// <summary>The covered part of the window.</summary>
    Rect GetCurrentBounds()
    {
        if (FillReference?.Canvas is not { } canvas)
        {
            m_useBoundsCheck = false;
            Game.Log.Error("Can't use custom filling without reference!");
            return default;
        }

        var (area, window) = (FillReference.WorldArea, canvas.WorldArea.Size);
        var (min, max) = (area.Min / window, area.Max / window);
        var filled = (max - min) * Math.Clamp(currentFillRate, 0, 1);
        switch (FillDirection)
        {
            case Direction.BottomToTop: max.Y = min.Y + filled.Y; break;
            case Direction.TopToBottom: min.Y = max.Y - filled.Y; break;
            case Direction.LeftToRight: max.X = min.X + filled.X; break;
            case Direction.RightToLeft: min.X = max.X - filled.X; break;
        }

        return new(min, max - min);
    }
}
