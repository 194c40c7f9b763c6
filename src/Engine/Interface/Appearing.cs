using System.Numerics;

namespace Engine;

/// <summary>Lets its control grow and fade in with a little swing, each time it is switched on.</summary>
public sealed class Appearing : Component
{
    public double Seconds { get; set; } = 0.25;

    /// <summary>Several things come one after the other.</summary>
    public double Delay { get; set; }

    /// <summary>How small it begins.</summary>
    public float From { get; set; } = 0.7f;

    protected internal override void OnEnabled()
    {
        var (scale, shade) = (Object.LocalScale, Object.Shade);
        Show(0);
        Run(Steps());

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
                // Also when it is switched off on the way.
                (Object.LocalScale, Object.Shade) = (scale, shade);
            }
        }

        void Show(float part)
        {
            Object.LocalScale = scale * (From + (1 - From) * Ease.OutBack(part));
            Object.Shade = shade.WithAlpha(shade.A * Math.Min(1, part * 2));
        }
    }
}
