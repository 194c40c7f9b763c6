using System.Numerics;

namespace Tumbloo;

/// <summary>Shakes a control sideways: a few times, as if to say no, or until it is told to stop.</summary>
public sealed class ShakeHUDTransition : Component
{
    Vector2 m_anchoredPosition;
    float m_timer;
    int m_times;

    /// <summary>How far it swings to each side.</summary>
    public float Offset { get; init; } = 12;

    public bool IsShaking { get; private set; }

    public void StartShaking(int times = int.MaxValue)
    {
        // Begun again in the middle of a swing, it still comes back to where it belongs.
        if (!IsShaking) m_anchoredPosition = ((Control)Object).Offset;
        (m_timer, m_times) = (0, times);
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
        m_timer += seconds;
        if (m_timer >= m_times * curve.LastTime) StopShaking();
        else ((Control)Object).Offset = m_anchoredPosition + new Vector2(curve.Evaluate(m_timer % curve.LastTime) * Offset, 0);
    }
}
