namespace Tumbloo;

// A clock put back leads into an older contest. It may have been wrong before or be wrong now, so nothing is given up.
public sealed partial class LeaderboardManager
{
    /// <summary>Keeps all that the player has in the contest they took part in last.</summary>
    public static void LeaveLeaderboard()
    {
        if (Progress is not { lastPlayedLeaderboardId: { Length: > 0 } id } progress) return;
        progress.leftLeaderboards.Add(new()
        {
            leaderboardId = id,
            points = Bank.GetStoredAmount(CurrencyType.LeaderboardPoint),
            tokens = Bank.GetStoredAmount(CurrencyType.LeaderboardToken),
            winstreak = progress.leaderboardWinstreak,
            matches = progress.leaderboardMatches,
            lastTokensRefillDate = progress.lastTokensRefillDate,
            bots = progress.bots,
        });
        progress.lastPlayedLeaderboardId = "";
        // The next contest gets competitors of its own.
        progress.bots = new();
    }

    /// <summary>Gives the player back what they had in this contest, if they left it.</summary>
    public static void ReturnToLeaderboard(string id)
    {
        if (Progress is not { } progress || progress.leftLeaderboards.Find(left => left.leaderboardId == id) is not { } left) return;
        progress.leftLeaderboards.Remove(left);
        progress.lastPlayedLeaderboardId = id;
        progress.bots = left.bots;
        progress.leaderboardMatches = left.matches;
        progress.lastTokensRefillDate = left.lastTokensRefillDate;
        Instance.WinstreakManager.ResetWinstreak();
        MetagameInfo.Instance.PlayerProgress.UpdateLeaderboardWinsteak(left.winstreak);
        Bank.SetBalance(CurrencyType.LeaderboardPoint, left.points);
        Bank.SetBalance(CurrencyType.LeaderboardToken, left.tokens);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
    }
}
