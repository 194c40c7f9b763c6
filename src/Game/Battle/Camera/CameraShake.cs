/*
 * Merges all running shakes into one random offset for the camera. Shake adds a source; Update
 * ages them, drops the finished ones and draws the offset, which GetCurrentShakeOffset then
 * returns unchanged until the next draw.
 */
using System.Numerics;
using KModules.Logger;

namespace Tumbloo;

/// <summary>Shakes from several sources at once, whose strengths add up like the loudness of sounds.</summary>
public sealed class CameraShake(RandomSource dice)
{
    // However many frames are drawn.
    const float SecondsEach = 1 / 60f;

    readonly List<Shaker> m_shakers = [];
    float m_secondsLeft;
    Vector2 m_shakeOffset;

    public Vector2 GetCurrentShakeOffset() => m_shakeOffset;

    /// <param name="curve">How the strength changes over the duration; none keeps it constant.</param>
    public void Shake(float duration, float amplitude, Curve? curve = null) => m_shakers.Add(new(duration, amplitude, curve));

    public void Update(float seconds)
    {
        foreach (var shaker in m_shakers) shaker.Update(seconds);
        // Goes before any strength is asked for, so a duration of 0 never becomes a divisor.
        m_shakers.RemoveAll(static shaker => shaker.finished);
        if (m_shakers.Count == 0)
        {
            m_shakeOffset = Vector2.Zero;
            return;
        }

        m_secondsLeft -= seconds;
        if (m_secondsLeft > 0) return;
        // Carries the overshoot into the next wait, but a long frame leaves no debt of draws.
        m_secondsLeft = Math.Max(0, m_secondsLeft + SecondsEach);

        var sum = 0f;
        foreach (var shaker in m_shakers) sum += MathF.Pow(10, shaker.GetShakeAmplitude() / 10);
        // Two sources of 20 give 10 * log10(100 + 100), about 23, not 40; one alone keeps its
        // amplitude.
        var reach = 10 * MathF.Log10(sum);
        if (float.IsFinite(reach)) m_shakeOffset = new(dice.Range(-reach, reach), dice.Range(-reach, reach));
        else KDebug.LogWarning("For some reason shake offset is not a valid number.");
    }

    /// <summary>One source.</summary>
    public sealed class Shaker(float duration, float amplitude, Curve? curve)
    {
        readonly Curve m_curve = curve ?? Curve.Constant(1);
        float m_secondsPassed;

        public bool finished => m_secondsPassed >= duration;

        /// <summary>
        /// Stretches the curve over the duration: with 2 seconds and a LastTime of 1, half a second
        /// reads it at 0.25.
        /// </summary>
        public float GetShakeAmplitude() => amplitude * m_curve.Evaluate(m_secondsPassed / duration * m_curve.LastTime);

        public void Update(float seconds) => m_secondsPassed += seconds;
    }
}
