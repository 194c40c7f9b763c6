using Engine;

namespace Tumbloo.Bench;

/// <summary>
/// The matches of one player's life, against whom the game chooses. Some of each <see cref="Stage"/> are played; chance decides
/// the others, by what the latest ones say about the player, so that the rating moves as if all had been played.
/// </summary>
sealed class LivedMatches(Skill skill, IReadOnlyList<PlayedMatch> played) : IMatches
{
    const int MatchesThatTell = 12;

    // So much more rating makes the player ten times as likely to win as one of the two others.
    const float RatingScale = 400;

    // Nobody is further off than that; somebody about whom little is known is rather near.
    const int MostHidden = 1000;
    const int HiddenStep = 20;
    const float UsuallyHidden = 200;

    readonly RepeatedMatches m_repeated = new(played, wins: 0);
    int m_number;

    public List<LivedMatch> Matches { get; } = [];

    public double Play(Runtime game, GlubRaceID race)
    {
        m_number++;
        if (Array.Find(Stage.All, stage => stage.Has(m_number)) is not { } stage) return 0;
        if (stage.IsPlayed(m_number))
        {
            Matches.Add(new(skill, stage, new SimulatedMatch(game, new(MatchKind.Own) { Skill = skill }).Play()));
            return Matches[^1].Result.Seconds;
        }

        MatchPreparer.Prepare();
        var match = MatchInfo.instance;
        var lead = match.GetHumanPlayerInfo()!.mmrInfo.eloInfo.elo - match.GetEnemiesAverageElo();
        var isWon = game.Random.Range(0f, 1f) < ChanceToWin(lead + HiddenStrength());
        match.RegisterMatchResult([.. match.playersInfos!.Select(player => (player.index, player.human == isWon ? 1 : 0))], forfeitedGame: false);
        return m_repeated.Repeat(game, race, isWon);
    }

    static float ChanceToWin(float lead) => 1 / (1 + 2 * MathF.Pow(10, -lead / RatingScale));

    /// <summary>By how much the player is better than the rating says: what makes the latest results most likely.</summary>
    float HiddenStrength() =>
        Enumerable.Range(-MostHidden / HiddenStep, 2 * MostHidden / HiddenStep + 1).Select(step => (float)step * HiddenStep).MaxBy(Likelihood);

    float Likelihood(float hidden) => Matches.TakeLast(MatchesThatTell)
        .Select(match => ChanceToWin(match.Lead + hidden) is var chance && match.IsWon ? chance : 1 - chance).Sum(MathF.Log)
        - hidden * hidden / (2 * UsuallyHidden * UsuallyHidden);
}
