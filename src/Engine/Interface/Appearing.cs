using System.Numerics;

namespace Engine;

/// <summary>Lets its control grow and fade in with a little swing, each time it is switched on.</summary>
public sealed class Appearing : Component
{
    Routine? m_motion;

    public double Seconds { get; set; } = 0.25;

    /// <summary>Several things come one after the other.</summary>
    public double Delay { get; set; }

    /// <summary>How small it begins.</summary>
    public float From { get; set; } = 0.7f;

    protected internal override void OnEnabled()
    {
        var (scale, shade) = (Object.LocalScale, Object.Shade);
        Show(0);
        m_motion = Run(Steps());

        IEnumerator<Wait> Steps()
        {
            try
            {
                if (Delay > 0) yield return Wait.UnscaledSeconds(Delay);
                var start = Game.Clock.UnscaledTime;
                for (var passed = 0.0; passed < Seconds; passed = Game.Clock.UnscaledTime - start)
                {
                    Show((float)(passed / Seconds));
                    yield return Wait.NextFrame;
                }
            }
            finally
            {
                (Object.LocalScale, Object.Shade) = (scale, shade);
            }
        }

        void Show(float part)
        {
            Object.LocalScale = scale * (From + (1 - From) * Ease.OutBack(part));
            Object.Shade = shade.WithAlpha(shade.A * Math.Min(1, part * 2));
        }
    }

    // At once: shown again in the same frame, it would take the size it has on the way for its own.
    protected internal override void OnDisabled() => m_motion?.Stop();
}
