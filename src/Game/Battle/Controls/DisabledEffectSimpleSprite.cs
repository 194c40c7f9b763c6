/*
 * Shows how far a button is disabled by a dark overlay and a paler group of controls. Both
 * ShowAsDisabled and ShowAsEnabled go through currentFillRate, whose setter redraws at once.
 */
namespace Tumbloo;

/// <summary>Darkens a button, wholly or like the hand of a clock.</summary>
public sealed class DisabledEffectSimpleSprite : Component
{
    float m_currentFillRate;

    /// <summary>What pales meanwhile.</summary>
    public required Control VisualCanvasGroup { get; init; }
    public required Image OverlayImage { get; init; }
    public float DisabledAlpha { get; init; } = 0.5f;

    /// <summary>From 0, usable, to 1, all dark.</summary>
    public float currentFillRate
    {
        get => m_currentFillRate;
        set
        {
            m_currentFillRate = value;
            UpdateVisuals();
        }
    }

    public void ShowAsEnabled() => currentFillRate = 0;

    public void ShowAsDisabled(bool disabled) => currentFillRate = disabled ? 1 : 0;

    public void ShowAsDisabled(float disabledPercentage) => currentFillRate = disabledPercentage;

    /// <summary>
    /// Brings the controls in line with the rate even if nobody has set one yet.
    /// </summary>
    protected override void Started() => UpdateVisuals();

    void UpdateVisuals()
    {
        // The overlay grows with the rate, but the paling is all or nothing: 0.3 already gives the
        // full DisabledAlpha.
        var isSeen = m_currentFillRate >= 0.001f;
        OverlayImage.Filled = m_currentFillRate;
        OverlayImage.Active = isSeen;
        VisualCanvasGroup.Shade = Color.White.WithAlpha(isSeen ? DisabledAlpha : 1);
    }
}
