/*
 * Ranks a contest by joining the competitors' rows with one made from the player's point balance,
 * then sorting them and giving each row its place and reward. GetLeaderboardState works this out
 * anew on each call; only the player's place in the current contest is remembered, in
 * m_playerPosition, until the points change. At a contest's end SaveLeaderboardResults copies the
 * player's row into the pending rewards, and the parameters for reports are built from that copy.
 * Both have to happen before the points, matches and competitors are reset.
 */
using System.Text;

namespace Tumbloo;

// Who is where in a contest, and what that is worth.
public sealed partial class LeaderboardManager
{
    // What the player saw last. It changes with their points, or when they look again.
    int m_playerPosition = -1;

    /// <summary>One row of a board.</summary>
    public sealed class LeaderboardEntryData
    {
        /// <summary>Counted from 0.</summary>
        public int place;
        public string playerName = "";
        public int points;
        public Reward? reward;
        public bool isPlayer;
    }

    /// <param name="data">The best one first.</param>
    /// <param name="playerPosition">Counted from 0; -1 without a contest.</param>
    public sealed record LeaderboardState(List<LeaderboardEntryData> data, int playerPosition);

    /// <summary>Competitors go on playing until now, or until the contest's end.</summary>
    public LeaderboardState GetLeaderboardState(LeaderboardEvent? leaderboardEvent)
    {
        // Without a contest the list is empty and the place is -1, so the place must not be used
        // as an index before that is ruled out.
        if (leaderboardEvent == null) return new([], -1);
        var player = new LeaderboardEntryData
        {
            playerName = Runtime.Current.Preferences.ReadText(PreferenceKeys.PlayerNickname),
            points = Bank.GetStoredAmount(CurrencyType.LeaderboardPoint),
            isPlayer = true,
        };
        // Equal points are ordered by name, ignoring case: with 40 points each, "al" comes before
        // "Bo". The sort is stable and the player is appended last, so a competitor with the same
        // points and name stays ahead.
        List<LeaderboardEntryData> data =
        [
            .. LeaderboardBots.GetEntries(leaderboardEvent).Append(player)
                .OrderByDescending(entry => entry.points).ThenBy(entry => entry.playerName, StringComparer.OrdinalIgnoreCase),
        ];
        // The rows are objects, so this also fills in player.place, which is read below. Places
        // count from 0 and a tier covers those below its position: with positions 1 and 3, place 0
        // gets the first reward, places 1 and 2 the second, and place 3 none.
        foreach (var (place, entry) in data.Index()) (entry.place, entry.reward) = (place, GetRewardForPlace(leaderboardEvent, place));
        // Asking about another contest must not overwrite the place remembered for the current
        // one.
        if (leaderboardEvent == CurrentLeaderboardEvent) m_playerPosition = player.place;
        return new(data, player.place);
    }

    public LeaderboardState GetCurrentLeaderboardState() => GetLeaderboardState(CurrentLeaderboardEvent);

    /// <summary>Counted from 0; -1 while no contest runs.</summary>
    public int GetPlayerPosition() => IsLeaderboardActive ? GetLastKnownPlayerPosition(CurrentLeaderboardEvent) : -1;

    /// <summary>
    /// A remembered place is returned as it is, even if competitors have scored since. Otherwise
    /// the whole ranking is worked out, which also remembers the place if the contest is the
    /// current one.
    /// </summary>
    public int GetLastKnownPlayerPosition(LeaderboardEvent? leaderboardEvent) =>
        leaderboardEvent != null && leaderboardEvent == CurrentLeaderboardEvent && m_playerPosition >= 0
            ? m_playerPosition
            : GetLeaderboardState(leaderboardEvent).playerPosition;

    /// <summary>Of the first tier that reaches down to this place.</summary>
    public static Reward? GetRewardForPlace(LeaderboardEvent? leaderboardEvent, int place) =>
        leaderboardEvent?.rewards.Find(tier => place < tier.position && tier.reward != null)?.reward is { } reward
            ? OnlineReward.ToGameReward(reward, null)
            : null;

    /// <summary>Keeps how the contest ended until the player has the prize.</summary>
    public LeaderboardResultInfo SaveLeaderboardResults(LeaderboardEvent leaderboardEvent)
    {
        // Reads the live balance and competitors, so OnLeaderboardEnded calls this before it
        // resets them.
        var state = GetLeaderboardState(leaderboardEvent);
        var player = state.data[state.playerPosition];
        var result = new LeaderboardResultInfo
        {
            leaderboardId = leaderboardEvent.id,
            resultPlace = player.place,
            resultPoints = player.points,
            reward = player.reward,
            remainingTokens = Bank.GetStoredAmount(CurrencyType.LeaderboardToken),
        };
        SaveLeaderboardResults(result);

        var text = new StringBuilder($"LEADERBOARD {result.leaderboardId} RESULT:\n");
        text.Append($"player place: {result.resultPlace}, player points: {result.resultPoints}\n\nLEADERBOARD STATE:\n");
        foreach (var entry in state.data)
            text.Append($"{entry.place}: name='{entry.playerName}', points={entry.points}{(entry.isPlayer ? " - PLAYER" : "")}\n");
        LogChannels.Leaderboard.Write($"{text}");
        return result;
    }

    public void SaveLeaderboardResults(LeaderboardResultInfo result)
    {
        if (Progress is not { } progress) return;
        // One contest can have only one pending result. The first one stays and a later one is
        // dropped, so the prize can't be queued twice.
        if (progress.pendingRewards.Exists(pending => pending.leaderboardId == result.leaderboardId))
        {
            LogChannels.Leaderboard.Warn($"Reward for leaderboard '{result.leaderboardId}' is already pending.");
            return;
        }

        progress.pendingRewards.Add(result);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
    }

    /// <summary>What reports tell of a contest.</summary>
    /// <param name="result">None before its end.</param>
    public Dictionary<string, object?> GetCommonLeaderboardAnalyticsParams(
        LeaderboardEvent leaderboardEvent, LeaderboardResultInfo? result, bool withBotFullInfo)
    {
        // The cast cuts off part of a day: 5 days and 23 hours are reported as 5.
        Dictionary<string, object?> parameters = new()
        {
            ["contest_id"] = leaderboardEvent.id,
            ["contest_total_days"] = (int)(leaderboardEvent.GetEndTime() - leaderboardEvent.GetStartTime()).TotalDays,
        };
        if (result != null)
        {
            var prize = result.reward?.GetAnalyticsBundle();
            // Reports count places from 1, so place 0 is sent as 1.
            parameters["position"] = result.resultPlace + 1;
            parameters["leaderboard_points"] = result.resultPoints;
            // Comes from the stored progress and not from the result, so it is only right until
            // the matches are reset for the next contest.
            parameters["leaderboard_games"] = MetagameInfo.Instance.PlayerProgress.GetLeaderboardMatches();
            parameters["reward_type"] = prize?.rewardName ?? "None";
            parameters["value"] = prize?.amount ?? 0;
        }

        LeaderboardBots.AddBotsData(parameters, leaderboardEvent, withBotFullInfo);
        return parameters;
    }

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        // -1 marks the place as unknown, and the next question about it ranks everybody again.
        if (changed.currencyType == CurrencyType.LeaderboardPoint) m_playerPosition = -1;
    }
}
