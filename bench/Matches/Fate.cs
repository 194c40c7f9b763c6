using System.Numerics;

namespace Tumbloo.Bench;

/// <summary>What somebody lives through in a match.</summary>
public sealed class Fate(PlayerManager player)
{
    // Before that, one creature more or less says nothing.
    const double CountsFrom = 20;

    int m_mostGlubs;
    Vector2 m_lastPlace;
    int m_lastSize;
    double m_parts;
    int m_times;

    /// <summary>How far to the right it began.</summary>
    public float? Start { get; private set; }

    public double? FirstChild { get; private set; }

    public double? Out { get; private set; }

    /// <summary>At some time it had at most half as many creatures as the best.</summary>
    public bool WasFarBehind { get; private set; }

    /// <summary>How many creatures it had more than the best of the others when the water began to rise.</summary>
    public int? LeadAtWater { get; private set; }

    /// <summary>How it lost its last creature, in a line.</summary>
    public string End { get; private set; } = "";

    /// <summary>How many of all creatures it had, from 0 to 1, on the average of all the time.</summary>
    public double Part => m_parts / m_times;

    public void Watch(double seconds, int mostGlubs, int allGlubs, bool waterRises)
    {
        var glubs = player.GlubsCount;
        m_parts += glubs / (double)Math.Max(1, allGlubs);
        m_times++;
        m_mostGlubs = Math.Max(m_mostGlubs, glubs);
        if (glubs > 1) FirstChild ??= seconds;
        if (glubs == 0 && Out == null) End = TellEnd(Out ??= seconds);
        if (player.GetAliveGlubs is [.., var last]) (Start, m_lastPlace, m_lastSize) = (Start ?? last.XCoord, last.Object.Position, last.sizeLevel);
        if (waterRises) LeadAtWater ??= glubs - GameManager.Instance!.GetPlayerManagerList.Where(other => other != player).Max(other => other.GlubsCount);
        WasFarBehind |= seconds > CountsFrom && glubs * 2 <= mostGlubs;
    }

    string TellEnd(double seconds)
    {
        var eater = GameManager.Instance!.GetPlayerManagerList.FirstOrDefault(other => other.PlayersKilled.Contains(player.index));
        var by = eater?.GetAliveGlubs.MinBy(glub => Vector2.Distance(glub.Object.Position, m_lastPlace));
        var how = eater == null ? "lost" : $"eaten by a {eater.GlubRaceID} of size {by?.sizeLevel}, one of {eater.GlubsCount}";
        return $"{seconds,3:0} s, {Arena.Instance?.ArenaID}: {player.GlubRaceID} of size {m_lastSize}, had {m_mostGlubs}, {how}, "
            + $"at {m_lastPlace.X:0}, {m_lastPlace.Y:0}; began at {Start:0}";
    }
}
