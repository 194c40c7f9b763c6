namespace Tumbloo;

// What a result does to the player's rating.
public sealed partial class MatchInfo
{
    /// <summary>Ranks everybody by creatures, and stores what the result says about the player.</summary>
    public void RegisterMatchResult(List<(int index, int glubsCount)> indexToGlubsCount, bool forfeitedGame)
    {
        if (playersInfos is not { Count: > 0 } players) return;
        // Of equals the earlier one stays first, which favours the player. But when nobody is left, the player has lost.
        var nobodyIsLeft = indexToGlubsCount.TrueForAll(pair => pair.glubsCount <= 0);
        players =
        [
            .. players
                .OrderByDescending(player => indexToGlubsCount.Find(pair => pair.index == player.index).glubsCount)
                .ThenBy(player => nobodyIsLeft && player.human),
        ];
        playersInfos = players;
        this.forfeitedGame = forfeitedGame;
        if (players.FindIndex(player => player.human) is not (>= 0 and var rank)) return;
        if (forfeitedGame)
        {
            (players[rank], players[^1]) = (players[^1], players[rank]);
            rank = players.Count - 1;
        }

        var victory = players[0].human;
        var preferences = Runtime.Current.Preferences;
        var history = preferences.ReadText(MatchPreparer.playerMatchesHistoryKey) + (victory ? MatchPreparer.victoryMarker : MatchPreparer.defeatMarker);
        var longest = Math.Max(0, BattleConfig.MatchMaking.winstreakMatches);
        preferences.WriteText(MatchPreparer.playerMatchesHistoryKey, history.Length > longest ? history[^longest..] : history);

        // Nobody to compare with: the rating stays.
        if (players.Count < 2) return;
        var elo = players[rank].mmrInfo.eloInfo;
        preferences.WriteFloat(
            MatchPreparer.playerSkillKey,
            elo.skill + CalculateSkillDelta(victory, elo.elo, GetEnemiesAverageElo(), BattleConfig.MatchMaking.mmrDiffScale));
    }

    /// <summary>0 without opponents.</summary>
    public float GetEnemiesAverageElo()
    {
        var ratings = playersInfos?.Where(player => !player.human).Select(player => player.mmrInfo.preNightmareMmr).ToList() ?? [];
        var average = ratings.Count == 0 ? 0 : ratings.Average();
        var list = string.Join(", ", ratings.Select(rating => rating.ToString()));
        LogChannels.Matchmaking.Write($"MMR for adjusting player result: enemies {list}, avg {average}");
        return average;
    }

    /// <summary>Grows with the distance to the opponents, and with the surprise.</summary>
    public static float CalculateSkillDelta(bool victory, float playerElo, float enemiesAverageElo, float mmrDiffScale)
    {
        var settings = BattleConfig.MatchMaking;
        var difference = playerElo - enemiesAverageElo;
        var chance = 1 - settings.defaultWinninfProbabilityDivisor / (settings.defaultWinninfProbabilityDividend + MathF.Pow(10, difference / mmrDiffScale));
        var delta = Math.Abs(difference) * (victory ? 1 - chance : -chance) * settings.mmrSpeedMultiplier;
        // Numbers that make no sense must not spoil the stored rating for good.
        if (float.IsNaN(delta)) return 0;
        return Math.Abs(delta) > settings.mmrDeltaCap ? settings.mmrDeltaCap * Math.Sign(delta) : delta;
    }
}
