using Reasons = Tumbloo.AnalyticsKeys.PurchaseReasons;

namespace Tumbloo;

/// <summary>Gives the tokens that the matches of a contest cost.</summary>
public static class TokenManager
{
    static readonly TimeSpan s_day = TimeSpan.FromDays(1);

    static CurrencyManager Bank => MetagameInfo.Instance.CurrencyManager;

    static LeaderboardProgressData? Progress => MetagameInfo.Instance.PlayerProgress.GetLeaderboard();

    static DateTime Now => ProtectedTime.Instance.Now;

    /// <summary>Everybody begins with the same number; what was left of the last contest is gone.</summary>
    public static void OnLeaderboardStarted()
    {
        if (Bank.GetStoredAmount(CurrencyType.LeaderboardToken) is > 0 and var left) Add(-left, Reasons.LeaderboardStart);
        Add(Temp.Settings.leaderboard?.startingTokens ?? 0, Reasons.LeaderboardStart);
        if (Progress is { } progress) progress.lastTokensRefillDate = Now;
    }

    /// <summary>Once a day while a contest runs.</summary>
    public static bool ShouldGiveDailyTokens(out int givenTokens)
    {
        givenTokens = 0;
        if (!LeaderboardManager.Instance.IsLeaderboardActive || Progress is not { } progress) return false;
        var left = progress.lastTokensRefillDate + s_day - Now;
        if (left <= TimeSpan.Zero) givenTokens = Temp.Settings.leaderboard?.dailyTokens ?? 0;
        else LogChannels.Leaderboard.Write($"Not giving daily tokens: {left} till next giveaway.");
        return left <= TimeSpan.Zero;
    }

    /// <summary>0 when they are due.</summary>
    public static double SecondsTillNextDailyTokensRefill(LeaderboardEvent? leaderboardEvent) =>
        leaderboardEvent != null && LeaderboardManager.Instance.IsLeaderboardActive && Progress is { } progress
            ? Math.Max(0, (progress.lastTokensRefillDate + s_day - Now).TotalSeconds)
            : 0;

    /// <summary>Gives them if they are still due. Days that the player missed bring nothing, and the next ones come at the usual time of day.</summary>
    /// <returns>Whether the player got them.</returns>
    public static bool RefillDailyTokens(int count)
    {
        if (count <= 0 || !ShouldGiveDailyTokens(out _) || Progress is not { } progress) return false;
        progress.lastTokensRefillDate += s_day * Math.Floor((Now - progress.lastTokensRefillDate) / s_day);
        Add(count, Reasons.DailyTokens);
        LeaderboardBots.OnPlayerTokensRefilled();
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs();
        return true;
    }

    /// <summary>After the clock was put back, the next day begins now: the player must not wait for one that was paid already.</summary>
    public static void OnClockChecked()
    {
        if (Progress is { } progress && progress.lastTokensRefillDate > Now) progress.lastTokensRefillDate = Now;
    }

    /// <summary>What tokens are worth when their contest is over.</summary>
    public static int ConvertTokensToCoins(int tokensCount) => Math.Max(0, (int)MathF.Round(tokensCount * (Temp.Settings.leaderboard?.coinConversion ?? 0)));

    static void Add(int amount, string reason) =>
        Bank.IncreaseBalance(CurrencyType.LeaderboardToken, amount, reason, AnalyticsKeys.PurchaseTypes.Free, "");
}
