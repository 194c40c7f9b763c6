namespace Tumbloo;

/// <summary>Counts the matches of a contest that the player won in a row.</summary>
public sealed class LeaderboardWinstreakManager
{
    int m_previousWinstreak;

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public int GetWinstreak() => Progress.GetLeaderboardWinstreak();

    /// <summary>As it was before the last match.</summary>
    public int GetPreviousWinstreak() => m_previousWinstreak;

    public void OnMatchResult(bool won)
    {
        m_previousWinstreak = GetWinstreak();
        Progress.UpdateLeaderboardWinsteak(won ? m_previousWinstreak + 1 : 0);
    }

    /// <summary>Also forgets what could be restored: a streak belongs to its contest.</summary>
    public void ResetWinstreak()
    {
        m_previousWinstreak = 0;
        Progress.UpdateLeaderboardWinsteak(0);
    }

    /// <summary>As if the last match hadn't been lost.</summary>
    public void OnRestoreWinstreak() => Progress.UpdateLeaderboardWinsteak(m_previousWinstreak);
}
