using Engine;

namespace Tumbloo;

/// <summary>A small sign at a participant's bar, with a ring that runs out like a clock.</summary>
public sealed class PlayerStatusBarEffect : Component
{
    float m_size;
    bool m_isShown;

    public required Image RadialProgress { get; init; }

    /// <summary>What is left, from 1 to 0; nothing hides it.</summary>
    public void SetRadialTimer(float share)
    {
        m_isShown = share > 0;
        if (m_isShown) RadialProgress.Filled = Math.Min(1, share);
    }

    protected override void Frame(float seconds)
    {
        m_size = Math.Clamp(m_size + (m_isShown ? 6 : -6) * seconds, 0, 1);
        Object.LocalScale = new(Ease.OutBack(m_size));
        Object.Visible = m_size > 0;
    }
}
