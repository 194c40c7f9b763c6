using System.Numerics;

namespace Tumbloo;

/// <summary>Shakes a control sideways until it is told to stop.</summary>
public sealed class ShakeHUDTransition : Component
{
    float m_timer;
    Vector2 m_anchoredPosition;

    /// <summary>How far it swings to each side.</summary>
    public float Offset { get; init; } = 12;

    public bool IsShaking { get; private set; }

    public void StartShaking()
    {
        // Begun again in the middle of a swing, it still comes back to where it belongs.
        if (!IsShaking) m_anchoredPosition = ((Control)Object).Offset;
        m_timer = 0;
        IsShaking = true;
    }

    public void StopShaking()
    {
        if (!IsShaking) return;
        IsShaking = false;
        ((Control)Object).Offset = m_anchoredPosition;
    }

    protected override void Frame(float seconds)
    {
        if (!IsShaking) return;
        var curve = LocalSettings.GetAnimationCurve(Settings.Keys.TransitionsCurves.shake)!;
        ((Control)Object).Offset = m_anchoredPosition + new Vector2(curve.Evaluate(m_timer) * Offset, 0);
        m_timer += seconds;
        if (m_timer >= curve.LastTime) m_timer = 0;
    }
}
