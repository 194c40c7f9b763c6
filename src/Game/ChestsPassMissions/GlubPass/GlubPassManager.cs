using static Tumbloo.CurrencyType;

namespace Tumbloo;

/// <summary>How far the player is on the season's pass. Battle points open its checkpoints, but each reward has to be collected.</summary>
public static partial class GlubPassManager
{
    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    static int Points => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(BattlePoint);

    /// <summary>None before the progress is loaded.</summary>
    public static GlubPassStoredValues? GetStoredValues() => Progress.GetGlubPassStoredValues();

    /// <summary>Forgets what was collected. Whoever calls it saves.</summary>
    public static void ResetStoredValues()
    {
        if (GetStoredValues() is not { } stored) return;
        (stored.collectedFreeRewards, stored.collectedPaidRewards, stored.collectedRepeatedRewards) = ([], [], 0);
    }

    public static bool IsRewardCollected(int index, bool isFree) => GetCollected(isFree).Contains(index);

    public static void OnRewardCollected(int index, bool isFree)
    {
        if (IsRewardCollected(index, isFree)) return;
        GetCollected(isFree).Add(index);
        Progress.SaveGlubPassStoredValues();
    }

    public static int RepeatedRewardCollected() => Math.Max(0, GetStoredValues()?.collectedRepeatedRewards ?? 0);

    public static bool IsRepeatedRewardCollected(int index) => RepeatedRewardCollected() > index;

    public static void OnRepeatedRewardCollected()
    {
        if (GetStoredValues() is not { } stored) return;
        stored.collectedRepeatedRewards++;
        Progress.SaveGlubPassStoredValues();
    }

    public static bool HaveStartedRepeatedPoint() => GlubPassSeasonManager.GetCurrentPassConfig() is { } season && Points >= season.TotalPoints;

    /// <summary>How many checkpoints were reached, the start among them.</summary>
    public static int GetCurrentTier() => GlubPassSeasonManager.GetCurrentPassConfig()?.GetReachedCheckpoints(Points).Count() ?? 0;

    /// <summary>None where no season has any checkpoints.</summary>
    public static GlubPassButtonData? GetNextCheckpointToUnlockData()
    {
        if (GlubPassSeasonManager.GetCurrentPassConfig() is not { } season) return null;
        var reached = season.GetReachedCheckpoints(Points).ToList();
        var accumulated = reached.LastOrDefault()?.threshold ?? 0;
        var next = GetNextValidCheckpoint(season, reached.Count);
        return new()
        {
            accumulatedPoints = accumulated,
            checkpointIdx = Math.Max(0, reached.Count - 1),
            nextCheckpoint = next ?? season.GetRepeatedCheckpoint(),
            nextCheckpointAccumCost = (next ?? season.GetRepeatedCheckpoint()).threshold - accumulated,
            isRepeatableCheckpoint = next == null,
            prizesToCollect = GetAllUnclaimedRewards()?.Count ?? 0,
        };
    }

    /// <summary>The pass is offered once, or once in every season, after some matches.</summary>
    public static bool NeedToShowOffer(bool mainScreen) =>
        GetStoredValues() is { hasPremium: false, hasShownMainScreenOffer: false, seasonMatches: var played }
        && played >= Temp.Settings.Offers.glubPass?.seasonMatchesBeforeGlubpassAppearance;

    public static void OnShownGlubPassOffer()
    {
        if (GetStoredValues() is not { } stored) return;
        stored.hasShownMainScreenOffer = true;
        Progress.SaveGlubPassStoredValues();
    }

    public static bool HaveGlubPassPurchased() => GetStoredValues()?.hasPremium ?? false;

    /// <summary>Opens or closes the paid track. The same again does no harm.</summary>
    public static void SetPremiumPass(bool have)
    {
        if (GetStoredValues() is not { } stored) return;
        var isNew = have && !stored.hasPremium;
        stored.hasPremium = have;
        Progress.SaveGlubPassStoredValues();
        EventManager.Instance.Raise(new GlubPassPremiumChanged { hasPremium = have });
        if (isNew) OnPremiumPurchased();
    }

    /// <summary>For the debug pages.</summary>
    public static void ToggleGlubPassActivationStatus()
    {
        if (AppConfig.IsDebugBuild) SetPremiumPass(!HaveGlubPassPurchased());
    }

    /// <summary>The first one from here on that has something for the player.</summary>
    static GlubPassCheckpointConfig? GetNextValidCheckpoint(GlubPassConfig season, int from) =>
        season.GetCheckpoints().Skip(from).FirstOrDefault(next => !next.freeReward.IsEmpty || HaveGlubPassPurchased() && !next.paidReward.IsEmpty);
}
