namespace Tumbloo;

/// <summary>Says twice a second how many frames there are in one.</summary>
public sealed class FrameRateText : Component
{
    float m_untilNext;

    protected override void Frame(float seconds)
    {
        m_untilNext -= Game.Clock.UnscaledFrameSeconds;
        if (m_untilNext > 0 || FPSController.Instance is not { } meter) return;
        m_untilNext = 0.5f;
        ((Label)Object).Text = meter.FPS.ToString("0");
    }
}
