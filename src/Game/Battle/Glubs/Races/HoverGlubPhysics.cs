/*
 * Holds the fall at a speed of 1 and rights the body as m_rotationLerp grows.
 */
namespace Tumbloo;

/// <summary>Falls slowly, and turns upright while it does.</summary>
public sealed class HoverGlubPhysics : GlubPhysics
{
    const float m_hoverSpeed = 3.5f;

    float m_rotationLerp;

    protected override void BeforePushes()
    {
        var next = 0f;
        if (Body.Velocity.Y < -1 && m_rotationLerp <= 1)
        {
            Body.Velocity = Body.Velocity with { Y = -1 };
            // The remainder lies between -180 and 180, so 350 counts as -10 and turns the short
            // way.
            Body.TurnTo(MathF.IEEERemainder(Object.Rotation, 360) * (1 - m_rotationLerp));
            next = m_rotationLerp + (float)Clock.StepSeconds * m_hoverSpeed;
        }

        m_rotationLerp = next;
    }
}
