using System.Numerics;

namespace Tumbloo;

/// <summary>Slides a control between its place on the screen and one outside.</summary>
public sealed class InOutHUDTransition : Component
{
    /// <summary>How far from the screen its place outside should be, to take along what stands out of the control: signs, hints, news.</summary>
    public const float Distance = 200;

    Routine? m_routine;
    Vector2 m_inPosition;
    Vector2 m_outPosition;

    public void SetPositions(Vector2 inPosition, Vector2 outPosition) => (m_inPosition, m_outPosition) = (inPosition, outPosition);

    public void SetPositions(float inX, float inY, float outX, float outY) => SetPositions(new(inX, inY), new(outX, outY));

    public void PlayIn(float delay = 0) => Play(delay, m_outPosition, m_inPosition);

    /// <summary>From where it is: what has only begun to come in must not flash up.</summary>
    public void PlayOut(float delay = 0) => Play(delay, ((Control)Object).Offset, m_outPosition);

    /// <summary>Outside at once, until it is played in.</summary>
    public void PutOut()
    {
        Stop();
        ((Control)Object).Offset = m_outPosition;
    }

    /// <summary>Leaves it where it is.</summary>
    public void Stop() => m_routine?.Stop();

    public IEnumerator<Wait> MoveRoutine(float delay, Vector2 from, Vector2 to)
    {
        yield return Wait.Seconds(delay);
        var control = (Control)Object;
        var curve = LocalSettings.GetAnimationCurve(Settings.Keys.TransitionsCurves.inOut)!;
        for (var timer = 0f; timer < curve.LastTime;)
        {
            yield return Wait.EndOfFrame;
            timer += Game.Clock.FrameSeconds;
            control.Offset = Vector2.Lerp(from, to, Math.Clamp(curve.Evaluate(timer), 0, 1));
        }

        control.Offset = to;
    }

    void Play(float delay, Vector2 from, Vector2 to)
    {
        Stop();
        m_routine = Run(MoveRoutine(delay, from, to));
    }
}
