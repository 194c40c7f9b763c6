/*
 * Walks an insect between random places on a path, each kept as a share from 0 to 1. Frame waits
 * out the rest, steps towards the goal and draws a new goal and rest on arrival; Stand turns the
 * share into position, slope and swinging legs. Path needs two points or more, the last one right
 * of the first.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Takes an insect back and forth along a line, with rests in between.</summary>
sealed class Crawl : Component
{
    const float Speed = 0.35f;
    const float StepsPerUnit = 16;

    RandomSource m_dice = null!;
    float m_place;
    float m_goal;
    float m_rest;
    float m_steps;

    /// <summary>Evenly apart from left to right.</summary>
    public required IReadOnlyList<Vector2> Path { get; init; }

    public required IReadOnlyList<SceneObject> Legs { get; init; }

    public required SceneObject Body { get; init; }

    protected override void Created()
    {
        m_dice = Game.Managers.Get<EffectDice>().Random;
        m_place = m_goal = m_dice.Unit();
        m_rest = m_dice.Range(0f, 2f);
        Stand();
    }

    protected override void Frame(float seconds)
    {
        m_rest -= seconds;
        if (m_rest > 0) return;
        var width = Path[^1].X - Path[0].X;
        var way = m_goal - m_place;
        // Speed is in units, the place in shares: on a path 3.5 wide it gains 0.1 a second. The
        // minimum prevents overshooting.
        var step = Math.Min(Math.Abs(way), Speed / width * seconds);
        m_place += MathF.Sign(way) * step;
        m_steps += step * width * StepsPerUnit;
        if (Math.Abs(way) < 0.001f)
        {
            (m_goal, m_rest) = (m_dice.Unit(), m_dice.Range(0.4f, 2.4f));
            m_steps = 0;
        }

        Stand();
    }

    void Stand()
    {
        var at = m_place * (Path.Count - 1);
        // At place 1 with five points, left stays 3, so that left + 1 still exists.
        var left = Math.Min((int)at, Path.Count - 2);
        var slope = Path[left + 1] - Path[left];
        Object.LocalPosition = Path[left] + slope * (at - left);
        Object.LocalRotation = MathF.Atan2(slope.Y, slope.X) * 180 / MathF.PI;
        // Neighbouring legs take turns.
        for (var i = 0; i < Legs.Count; i++) Legs[i].LocalRotation = 26 * MathF.Sin(m_steps + i % 2 * MathF.PI);
        Body.LocalRotation = 5 * MathF.Sin(m_steps);
    }
}
