namespace Tumbloo;

/// <summary>Buys a race its next level, and shows what that brings.</summary>
public static class GlubUpgrade
{
    /// <summary>None when the race is locked or can't rise, and when the player can't pay.</summary>
    /// <param name="introducesSlots">Whether the player is told of artefacts right here, if this brings the first slot.</param>
    public static UpgradeGlubPopup? Buy(GlubRaceID race, bool introducesSlots = false)
    {
        var (metagame, progress) = (MetagameInfo.Instance, MetagameInfo.Instance.PlayerProgress);
        var (price, newLevel) = (progress.GetUpgradePrice(race), progress.GetGlubLevel(race) + 1);
        var levels = metagame.GlubsData.GetLevelUpgrades(race, isNightmare: false);
        if (!progress.IsGlubUnlocked(race) || levels.Find(entry => entry.level == newLevel) is not { } reached) return null;
        if (!ShardManager.GlubHasShards(race, price.shards)) return null;
        if (!metagame.CurrencyManager.TryToSpend(CurrencyType.Soft, price.gold, AnalyticsKeys.SpendReasons.UpgradeGlub, AnalyticsKeys.SpendTypes.Free))
            return null;

        ShardManager.ConsumeShards(race, price.shards);
        // The first slot also opens artefacts: before the race rises, or it would still count as closed.
        if (reached.upgradesIds.Exists(Upgrade.IsSlotUnlock)) ArtefactTutorialController.OnArtefactSlotUnlocked(introducesSlots);
        progress.UpgradeGlubLevel(race, "", sendVisualEvent: true);
        var popup = Popup.Open<UpgradeGlubPopup>();
        popup.Setup(reached, levels.Find(entry => entry.level == newLevel - 1), race);
        AnalyticsController.Instance.OnGlubUpgraded(race);
        EventManager.Instance.Raise(new GlubLevelIncreased { glubRace = race, newLevel = newLevel });
        return popup;
    }
}
