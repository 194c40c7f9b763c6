namespace Tumbloo;

/// <summary>Shows what the player gets, one thing after the other: first gifts, then chests.</summary>
public static class RewardManager
{
    static State Current => Runtime.Current.Managers.Get<State>();

    /// <summary>The player gets them when they are shown, not yet now.</summary>
    /// <param name="onFinished">Runs when the player has seen them.</param>
    /// <param name="onGranted">Runs in the frame in which the player gets them: the place to cross them off a list that is stored.</param>
    public static void QueueRewardForShowing(List<Reward> rewards, Action? onFinished, string reason, Action? onGranted = null) =>
        Current.Waiting.Enqueue(new(rewards, onFinished, reason, onGranted));

    /// <summary>Shows what the player has got already, and opens the chests that came with it.</summary>
    /// <param name="type">Why the player got it.</param>
    public static void ShowOwned(Reward reward, string type)
    {
        GachaManager.QueueGachasForShowing(reward.gachas, null, type, addToProfile: true);
        var others = Reward.ClearGachas([reward.Clone()]);
        if (others.Count > 0) Current.Waiting.Enqueue(new(others, null, type, null) { isOwned = true });
        OnRewardGiven();
    }

    public static bool HasRewardsToShow() => Current.Waiting.Count > 0;

    public static void ShowQueuedRewards()
    {
        if (HasRewardsToShow()) GachaSceneLoad.OpenScene();
    }

    /// <inheritdoc cref="QueueRewardForShowing"/>
    public static void Show(Reward reward, Action? onFinished, string reason, Action? onGranted = null) => Show([reward], onFinished, reason, onGranted);

    /// <inheritdoc cref="QueueRewardForShowing"/>
    public static void Show(List<Reward> rewards, Action? onFinished, string reason, Action? onGranted = null)
    {
        QueueRewardForShowing(rewards, onFinished, reason, onGranted);
        ShowQueuedRewards();
    }

    /// <summary>Takes the next ones. Whoever takes them gives them to the player.</summary>
    public static RewardOpeningInfo? GetRewardOpeningInfo() => Current.Waiting.TryDequeue(out var info) ? info : null;

    /// <summary>Opens every chest that the player owns.</summary>
    /// <param name="onFinished">Runs when all is over, or at once when there is none.</param>
    public static void ShowAllUnopenedGachas(Action? onFinished)
    {
        GachaManager.QueueUnopenedGachas();
        Current.FinalAction = onFinished;
        OnRewardGiven();
    }

    /// <summary>Gives the player rewards with their chests. The chests are the player's from now on, the rest from when it is shown.</summary>
    /// <param name="onFinished">Runs when all is over, or at once when there is nothing to show.</param>
    /// <param name="type">Why the player got them.</param>
    /// <param name="onGranted">Runs in the frame in which the player gets the rest; at once when there are only chests.</param>
    public static void ShowAllRewards(List<Reward> rewards, Action? onFinished, string type, Action? onGranted = null)
    {
        GachaManager.QueueGachasForShowing(Reward.GetAllGachaIds(rewards), null, type, addToProfile: true);
        var others = Reward.ClearGachas(rewards.ConvertAll(reward => reward.Clone()));
        if (others.Count > 0) QueueRewardForShowing(others, null, type, onGranted);
        else onGranted?.Invoke();
        Current.FinalAction = onFinished;
        OnRewardGiven();
    }

    /// <summary>Shows what waits next. When nothing does, all is over.</summary>
    public static void OnRewardGiven()
    {
        if (LeaderboardManager.Instance.GetResultInfo() != null || HasRewardsToShow() || GachaManager.HasGachasToShow())
        {
            GachaSceneLoad.OpenScene();
            return;
        }

        // It may bring the next ones, with an end of their own.
        var final = Current.FinalAction;
        Current.FinalAction = null;
        final?.Invoke();
    }

    /// <summary>Gifts that wait to be shown.</summary>
    /// <param name="reason">Why the player gets them.</param>
    public sealed record RewardOpeningInfo(List<Reward> rewards, Action? onFinished, string reason, Action? onGranted)
    {
        /// <summary>Whether the player has them already.</summary>
        public bool isOwned { get; init; }
    }

    sealed class State
    {
        public Queue<RewardOpeningInfo> Waiting { get; } = [];
        public Action? FinalAction { get; set; }
    }
}
