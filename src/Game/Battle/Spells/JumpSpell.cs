/*
 * Goes over the same list twice: sorted by XCoord, each target gets its angle; sorted by height,
 * each gets its delay and jumps. Both sorts reorder the caller's own list.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Makes its targets jump one after the other, in a fan: the highest first, the outer ones outwards.</summary>
public sealed class JumpSpell : Spell
{
    const float m_jumpAcceleration = 550;
    const float m_jumpGapTime = 0.05f;
    const float m_jumpSector = 20;
    const float m_airborneAcceleration = 100;
    const float m_airborneAngularAcceleration = -17;

    /// <summary>
    /// Keyed by creature, not by index, because the second sort moves the indices.
    /// </summary>
    readonly Dictionary<Glub, float> m_angles = [];

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        m_angles.Clear();
        targets.Sort(static (a, b) => b.XCoord.CompareTo(a.XCoord));
        for (var i = 0; i < targets.Count; i++)
        {
            // Spreads the angles evenly from -10 to 10, starting at the largest XCoord: three
            // targets get -10, 0 and 10. A lone target gets 0, since the formula would divide zero
            // by zero.
            m_angles[targets[i]] = targets.Count == 1 ? 0 : m_jumpSector * i / (targets.Count - 1) - m_jumpSector / 2;
        }

        targets.Sort(static (a, b) => b.Object.Position.Y.CompareTo(a.Object.Position.Y));
        for (var i = 0; i < targets.Count; i++)
        {
            var acceleration = m_jumpAcceleration * targets[i].playerManager.playerConfiguration.GetJumpSpellMultipler();
            targets[i].GetPhysics.Jump(m_jumpGapTime * i, acceleration, m_angles[targets[i]], m_airborneAcceleration, m_airborneAngularAcceleration);
        }
    }
}
