namespace Tumbloo;

/// <summary>Gives the tokens that the matches of a contest cost.</summary>
public static class TokenManager
{
    /// <summary>Once a day while a contest runs.</summary>
    public static bool ShouldGiveDailyTokens(out int tokens)
    {
        tokens = 0;
        return false;
    }

    /// <summary>What tokens are worth when their contest is over.</summary>
    public static int ConvertTokensToCoins(int tokens) => Math.Max(0, (int)MathF.Round(tokens * (Temp.Settings.leaderboard?.coinConversion ?? 0)));
}
