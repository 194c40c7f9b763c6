namespace Tumbloo;

/// <summary>Shows what the player gets, one thing after the other.</summary>
public static class RewardManager
{
    /// <summary>Opens every chest that the player owns; there are none yet.</summary>
    public static void ShowAllUnopenedGachas(Action onFinished) => onFinished();
}
