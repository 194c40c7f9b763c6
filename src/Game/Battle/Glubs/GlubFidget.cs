using System.Numerics;

namespace Tumbloo;

/// <summary>Nobody stands quite still. Who stands on others makes them sway with it, and high towers topple in the end.</summary>
sealed class GlubFidget : Component
{
    const float MostPatience = 1.2f;

    // In metres a second. Whoever feels the ground stands more firmly.
    const float Strength = 1.6f;
    const float StrengthOnGround = 0.5f;
    const float Standing = 0.7f;

    Body m_body = null!;
    GlubCollision m_collision = null!;
    float m_wait;

    protected override void Created()
    {
        m_body = Object.Get<Body>();
        m_collision = Object.Get<GlubCollision>();
        m_wait = Game.Random.Range(0, MostPatience);
    }

    protected override void PhysicsStep(float seconds)
    {
        m_wait -= seconds;
        if (m_wait > 0) return;
        m_wait = Game.Random.Range(0, MostPatience);
        // Who is held, sticks to the ground or waits for the match to go on, has no choice. Who moves doesn't stand.
        if (m_body.Kind != BodyKind.Dynamic || m_body.Velocity.LengthSquared() > Standing * Standing) return;
        var push = Game.Random.Range(-1f, 1f) * (m_collision.isGrounded ? StrengthOnGround : Strength);
        m_body.AddImpulse(new(push * m_body.Mass, 0), Object.Position + new Vector2(0, Object.LocalScale.X / 2));
    }
}
