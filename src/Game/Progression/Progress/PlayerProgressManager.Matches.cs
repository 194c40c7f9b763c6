/*
 * Books finished matches and carries out what follows from them: currencies, trophies, milestones,
 * newly opened worlds and race levels. OnMatchCompleted is the way in; it hands trophies to
 * OnMatchCompletedGainedTrophies, which compares the state before and after to find the milestones
 * to pay and the worlds to open. Upgrading is separate: a caller tests CanUpgradeGlub, takes the
 * price and then calls UpgradeGlubLevel. The helpers that only change the record rely on their
 * caller to save.
 */
namespace Tumbloo;

public sealed partial class PlayerProgressManager
{
    public int GetWinstreak() => m_playerProgressData.winstreak;

    public int GetLosestreak() => m_playerProgressData.losestreak;

    public int GetTotalMatches() => m_playerProgressData.totalMatches;

    public int GetTotalWonMatches() => m_playerProgressData.totalWonMatches;

    public int GetTotalLostMatches() => GetTotalMatches() - GetTotalWonMatches();

    /// <summary>Books what a match brought.</summary>
    public void OnMatchCompleted(Reward reward, bool won, bool isTutorial)
    {
        // The world's own count includes tutorial matches, unlike those of the race and the player
        // below.
        if (GetWorldProgress(MetagameInfo.Instance.GetSelectedWorldId()) is { } world) world.matchesPlayed++;
        foreach (var (currency, amount) in reward.currencies) OnMatchCompletedGainedCurrency(currency, amount);
        OnMatchCompletedGainedTrophies(reward.trophies);
        if (!isTutorial)
        {
            if (GetGlubProgress(MetagameInfo.Instance.PlayerGlubSelected) is { } entry)
            {
                entry.totalMatches++;
                if (won) entry.totalWonMatches++;
            }

            OnMatchEnded(won);
        }

        SaveToPrefs();
    }

    public void OnMatchCompletedGainedCurrency(CurrencyType currencyType, int amount)
    {
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(currencyType, amount, AnalyticsKeys.PurchaseReasons.BattleRewards,
            AnalyticsKeys.PurchaseTypes.Free, "");
        SaveToPrefs();
    }

    /// <summary>Gives trophies to the selected race, and all that the trophy road has for them.</summary>
    public void OnMatchCompletedGainedTrophies(int amount)
    {
        // World, completion and maximum must be read before the trophies are added; afterwards
        // nothing would tell what is new.
        var world = GetHighestUnlockedWorldId();
        var wasCompleted = WorldProgress.GetWorldInfo(world).wasCompleted;
        var previousMax = GetMaxReachedMasteryPoints();
        // The selected race gets the points, but milestones go by the maximum of all races
        // together, which this call can raise.
        MasteryManager.AddGlubMasteryPoints(MetagameInfo.Instance.PlayerGlubSelected, amount);
        ProvideMilestones(previousMax);
        // Many trophies at once can lead through several worlds.
        while (!wasCompleted && world != WorldID.Undefined && WorldProgress.GetWorldInfo(world).wasCompleted)
        {
            OnWorldCompleted(world);
            world = WorldsData.GetNextWorldId(world);
        }

        // Also stores the milestones and opened worlds, as neither helper saves.
        SaveToPrefs();
    }

    /// <summary>
    /// Doesn't save. If one match earns several milestones, each is paid, and the last one stays in
    /// lastEarntTrophyRoadMilestone.
    /// </summary>
    public void ProvideReward(TrophyRoadMilestone milestone)
    {
        MetagameInfo.Instance.lastEarntTrophyRoadMilestone = milestone;
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(
            milestone.currencyType, milestone.amount, AnalyticsKeys.PurchaseReasons.MilestoneUnlocked, AnalyticsKeys.PurchaseTypes.Free, "");
    }

    /// <summary>Only counts; whoever calls it saves.</summary>
    public void OnMatchEnded(bool won)
    {
        var data = m_playerProgressData;
        data.totalMatches++;
        if (won) data.totalWonMatches++;
        (data.winstreak, data.losestreak) = won ? (data.winstreak + 1, 0) : (0, data.losestreak + 1);
    }

    /// <summary>What the race's next level costs.</summary>
    public GlubsDataProxy.UpgradePrice GetUpgradePrice(GlubRaceID race) => GlubsData.GetNextLevelUpgradePrice(race, GetGlubLevel(race));

    /// <summary>Whether only the coins can be missing for the next level.</summary>
    public bool HasShardsForUpgrade(GlubRaceID race) =>
        IsGlubUnlocked(race) && !IsGlubAtMaxLevel(race) && ShardManager.GlubHasShards(race, GetUpgradePrice(race).shards);

    /// <summary>
    /// False for a locked race too, as HasShardsForUpgrade asks for an unlocked one. The maximum
    /// level is ruled out there before any price is looked up.
    /// </summary>
    public bool CanUpgradeGlub(GlubRaceID race) =>
        HasShardsForUpgrade(race) && MetagameInfo.Instance.CurrencyManager.CanSpend(CurrencyType.Soft, GetUpgradePrice(race).gold);

    /// <summary>Free: whoever calls it has tested and taken the price.</summary>
    public void UpgradeGlubLevel(GlubRaceID race, string reason, bool sendVisualEvent)
    {
        if (GetGlubProgress(race) is not { } entry || IsGlubAtMaxLevel(race)) return;
        // Has to be asked before the level rises, since it looks up the upgrade that follows the
        // present level.
        var opensSlot = GlubsData.GetNextLevelUpgrade(race, entry.glubLevel)?.upgradesIds.Exists(Upgrade.IsSlotUnlock) ?? false;
        // A locked race goes from -1 to 0, which is why unlocking and upgrading share this method
        // and level 0 raises GlubUnlocked below.
        entry.glubLevel++;
        NoteConfiguration(entry);
        SaveToPrefs();

        // Events come after saving, so listeners find the new level already stored.
        var (events, level) = (EventManager.Instance, entry.glubLevel);
        if (level == 0) events.Raise(new GlubUnlocked { glubRaceId = race, reason = reason });
        if (sendVisualEvent) events.Raise(new GlubUnlockedVisual { glubRaceId = race });
        events.Raise(new GlubUpgraded { glubRaceId = race });
        if (opensSlot) events.Raise(new SlotUnlocked { glubRaceID = race, newGlubLevel = level });
    }

    /// <summary>For a race that the player has already, this is a free level.</summary>
    public void UnlockGlub(GlubRaceID race, string reason, bool sendVisualEvent) => UpgradeGlubLevel(race, reason, sendVisualEvent);

    /// <summary>Each is paid once, since what was reached never falls.</summary>
    void ProvideMilestones(int previousMax)
    {
        foreach (var world in WorldsData.GetWorldsIds())
        {
            var info = WorldProgress.GetWorldInfo(world);
            foreach (var milestone in WorldsData.GetTrophyRoadMilestones(world))
            {
                // Pays what was not earned at previousMax but is earned now. With milestones at
                // 80, 100 and 120, going from 90 to 130 pays the last two.
                if (!WorldProgress.RewardEarned(info, milestone, previousMax) && WorldProgress.RewardEarned(info, milestone)) ProvideReward(milestone);
            }
        }
    }

    void OnWorldCompleted(WorldID world)
    {
        var next = GetWorldProgress(WorldsData.GetNextWorldId(world));
        // After the last world there is no next entry: this assignment is skipped, and only the
        // analytics call below takes place.
        next?.matchesUntilUnlocking = GetMatchesPlayed(world);
        AnalyticsController.Instance.OnWorldCompleted(world);
        if (next == null) return;
        next.unlocked = true;
        EventManager.Instance.Raise(new WorldUnlocked { worldId = next.worldId });
    }
}
