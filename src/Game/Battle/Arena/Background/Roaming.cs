using System.Numerics;

namespace Tumbloo;

/// <summary>Takes an animal from one side to the other, up and down on its way, and back at another height.</summary>
sealed class Roaming : Component
{
    const float Range = 26;
    const float Bob = 0.35f;

    RandomSource m_dice = null!;
    float m_direction = 1;
    float m_speed;
    float m_height;
    float m_phase;

    public required Wildlife Kind { get; init; }

    protected override void Created()
    {
        m_dice = Game.Managers.Get<EffectDice>().Random;
        Turn(m_dice.Range(0, 2) == 0 ? 1 : -1);
        Object.LocalPosition = new(m_dice.Range(-Range, Range), m_height);
    }

    protected override void Frame(float seconds)
    {
        m_phase += seconds;
        var x = Object.LocalPosition.X + m_direction * m_speed * seconds;
        Object.LocalPosition = new(x, m_height + Bob * MathF.Sin(m_phase * 0.9f));
        // Wings seen from the side grow shorter and longer. Now and then it glides.
        var beat = MathF.Sin(m_phase * 0.5f) > 0.6f ? 0.8f : MathF.Sin(m_phase * Kind.beats * MathF.Tau);
        Object.LocalScale = new(m_direction, Kind.beats > 0 ? 0.78f + 0.22f * beat : 1);
        Object.LocalRotation = 8 * MathF.Cos(m_phase * 0.9f) * m_direction;
        if (MathF.Abs(x) > Range && MathF.Sign(x) == (int)m_direction) Turn(-m_direction);
    }

    void Turn(float direction)
    {
        m_direction = direction;
        m_height = m_dice.Range(Kind.low, Kind.high);
        m_speed = Kind.speed * m_dice.Range(0.7f, 1.3f);
        m_phase = m_dice.Range(0f, 20f);
    }
}
