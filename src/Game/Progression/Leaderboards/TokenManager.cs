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
}
