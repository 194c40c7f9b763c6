using Engine;

namespace Tumbloo.Bench;

/// <summary>
/// The matches of one player's life, against whom the game chooses. Some of each <see cref="Stage"/> are played; chance decides
/// the others, by what the latest ones say about the player, so that the rating moves as if all had been played.
/// </summary>
sealed class LivedMatches(Skill skill, IReadOnlyList<PlayedMatch> played) : IMatches
{
    const int MatchesThatTell = 12;

    // So much more strength makes the player ten times as likely to win as one of the two others.
    const float RatingScale = 400;

    // On the scale of the opponents' ratings. Before the first matches tell more, anybody is an ordinary beginner.
    const int Weakest = 300;
    const int Strongest = 2000;
    const int Step = 20;
    const float Usual = 1000;
    const float Deviation = 300;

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
        var isWon = game.Random.Range(0f, 1f) < ChanceToWin(Strength(), match.GetEnemiesAverageElo());
        match.RegisterMatchResult([.. match.playersInfos!.Select(player => (player.index, player.human == isWon ? 1 : 0))], forfeitedGame: false);
        return m_repeated.Repeat(game, race, isWon);
    }

    static float ChanceToWin(float strength, float opponents) => 1 / (1 + 2 * MathF.Pow(10, (opponents - strength) / RatingScale));

    /// <summary>What makes the latest results most likely. The player's own rating says nothing about it: it is what is watched.</summary>
    float Strength() => Enumerable.Range(0, (Strongest - Weakest) / Step).Select(step => (float)Weakest + step * Step).MaxBy(Likelihood);

    float Likelihood(float strength) => Matches.TakeLast(MatchesThatTell)
        .Select(match => ChanceToWin(strength, match.OpponentsRating) is var chance && match.IsWon ? chance : 1 - chance).Sum(MathF.Log)
        - (strength - Usual) * (strength - Usual) / (2 * Deviation * Deviation);
}
