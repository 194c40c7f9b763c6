using Engine;

namespace Tumbloo.Bench;

/// <summary>How a player's matches go.</summary>
public interface IMatches
{
    /// <summary>The next one, with all that it changes for the player; answers how many seconds it took.</summary>
    double Play(Runtime game, GlubRaceID race);
}

/// <summary>Chance decides them, and each goes like one that a mind played before.</summary>
/// <param name="wins">Of 100.</param>
public sealed class RepeatedMatches(IReadOnlyList<PlayedMatch> played, int wins) : IMatches
{
    readonly List<PlayedMatch>[] m_played = [[.. played.Where(match => !match.IsWon)], [.. played.Where(match => match.IsWon)]];

    public double Play(Runtime game, GlubRaceID race) => Repeat(game, race, game.Random.Range(0, 100) < wins);

    public double Repeat(Runtime game, GlubRaceID race, bool isWon)
    {
        var matches = m_played[isWon ? 1 : 0];
        var match = matches[game.Random.Range(0, matches.Count)];
        match.Happen(race);
        return match.Seconds;
    }
}
