/*
 * Builds a snapshot of the player's standing as a map of analytics properties. GetGlobalProperties
 * starts a new map, fills it from stored counters through the CopyOrInit methods, and then asks
 * the game's managers for balances, missions, energy, mastery, pass season and leaderboard. The
 * Copy methods have no map parameter: they share m_globalProperties, so they write into whichever
 * map was started last. GetPlayerGlubsData packs the unlocked glubs into one JSON text, because
 * that list has to fit in a single property.
 */
using KModules.Analytics;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>
    /// The map being filled, or the last one handed out. The Copy methods write here, so calling
    /// one of them from outside also changes the map that the latest GetGlobalProperties returned.
    /// </summary>
    Dictionary<string, object?> m_globalProperties = [];

    /// <summary>What the modules know about the player.</summary>
    public IReadOnlyDictionary<string, object?> GetAllUserData() => AnalyticsModule.GetAllUserData();

    /// <summary>How the player stands now, in a new map. Nothing asked here may report an event itself.</summary>
    public Dictionary<string, object?> GetGlobalProperties()
    {
        // The managers must be up before this is called, since none of their instances is checked
        // for null.
        var (meta, energy) = (MetagameInfo.Instance, EnergyManager.Instance);
        var (money, progress, missions) = (meta.CurrencyManager, meta.PlayerProgress, DailyMissionsManager.instance);
        // Field and local name the same new map, so the Copy calls and the direct writes below end
        // up together. It must be replaced before the first Copy call, or those values would land
        // in the map returned last time. A nested call would swap the field midway and send the
        // remaining Copy results elsewhere.
        var all = m_globalProperties = [];
        all[User.ConfigVariant] = Temp.Settings.variant;
        CopyOrInitIntFromPrefsToGlobal(User.TotalSoftSpent, 0);
        CopyOrInitIntFromPrefsToGlobal(User.TotalSoftGot, 0);
        all[User.CurrentSoft] = money.GetStoredAmount(CurrencyType.Soft);
        CopyOrInitIntFromPrefsToGlobal(User.MatchesPlayed, 0);
        CopyOrInitIntFromPrefsToGlobal(User.MatchesWon, 0);
        CopyOrInitIntFromPrefsToGlobal(User.GlubsUnlocked, 0);
        all[User.GlubLevels] = GetPlayerGlubsData();
        all[User.WorldsUnlocked] = progress.GetWorldsUnlockedNumber();
        all[User.CurrencyHardCurrent] = money.GetStoredAmount(CurrencyType.Hard);
        all[User.CurrencyHardSpent] = money.GetTotalSpent(CurrencyType.Hard);
        all[User.CurrencyHardEarnt] = money.GetTotalEarnt(CurrencyType.Hard);
        // Takes the place of the counter above, which is positive.
        all[User.CurrencySoftSpent] = money.GetTotalSpent(CurrencyType.Soft);
        all[User.CurrencySoftEarnt] = money.GetTotalEarnt(CurrencyType.Soft);
        all[User.CurrencyBpCurrent] = money.GetStoredAmount(CurrencyType.BattlePoint);
        all[User.CurrencyBpEarned] = money.GetTotalEarnt(CurrencyType.BattlePoint);
        all[User.CurrencyBpRequired] = EngagementChestsSettings.GetCurrentChestPrice();
        all[User.MissionsAvailable] = missions.GetTotalAvailableMissions();
        all[User.MissionsCollected] = missions.GetTotalCollectedMissions();
        all[User.MissionsCompleted] = missions.GetTotalCompletedMissions();
        // Read directly because the stored key and the property name are separate constants here,
        // while the Copy methods use one key for both. A missing count is read without being
        // stored.
        all[User.OffersPurchased] = Preferences.ReadInt(PreferenceKeys.OffersPurchased);
        all[User.OffersReceived] = Preferences.ReadInt(PreferenceKeys.OffersReceived);
        var piggy = PiggyBankController.instance.currentPiggyData;
        all[User.PiggyPercentage] = piggy.progressPercentage;
        all[User.PiggyEP] = piggy.currencyProgress;
        all[User.PiggyTier] = piggy.tier;
        all[User.CurrentEnergy] = energy.currentEnergy;
        all[User.SpentEnergyOverall] = energy.energySpentOverall;
        all[User.GainedEnergyOverall] = energy.energyGainedOverall;
        all[User.MaxEnergy] = energy.maxEnergy;
        all[User.GlubsInfo] = MasteryManager.GetGlubsInfo();
        all[User.CurrentMasteryTrophies] = MasteryManager.GetTotalMasteryPoints();
        all[User.MaxMasteryRank] = MasteryManager.MaxPlayerRank();
        all[User.CurrentWinstreak] = progress.GetWinstreak();
        all[User.CurrentLosestreak] = progress.GetLosestreak();
        all[User.CurrentTotalTrophies] = progress.GetMaxReachedMasteryPoints();
        all[User.FreeChestAvailable] = GachaManager.IsFreeBoxReady();
        all[User.CurrentNightmare] = NightmareMode.GetCurrentNightmareState();
        var season = GlubPassSeasonManager.GetDaysData();
        all[User.GlubpassSeasonDays] = season.daysPassed;
        all[User.GlubpassSeasonDaysLeft] = season.daysLeft;
        all[User.GlubpassDaysTotal] = season.daysTotal;
        all[User.GlubpassSeasonId] = GlubPassSeasonManager.CurrentConfigId;
        all[User.GlubpassActive] = GlubPassManager.HaveGlubPassPurchased();
        all[User.GlubpassCurrentTier] = GlubPassManager.GetCurrentTier();
        all[User.PlayerShortcode] = OnlineController.Instance.GetRandomPlayerString();
        var leaderboard = LeaderboardManager.Instance;
        all[User.LeaderboardActive] = leaderboard.IsLeaderboardActive;
        all[User.CurrentLeaderboardTrophies] = money.GetStoredAmount(CurrencyType.LeaderboardPoint);
        // Shifts a position counted from zero to one counted from one: 0 is sent as 1.
        all[User.CurrentLeaderboardPosition] = leaderboard.GetPlayerPosition() + 1;
        all[User.TotalTokensGained] = money.GetTotalEarnt(CurrencyType.LeaderboardToken);
        // Spent totals are negative, so subtracting the converted tokens adds them to what was
        // spent: -40 with 10 converted gives -50. Without leaderboard data nothing is subtracted.
        all[User.TotalTokensSpent] = money.GetTotalSpent(CurrencyType.LeaderboardToken) - (progress.GetLeaderboard()?.allConvertedTokens ?? 0);
        // While no leaderboard is active these three keys are absent, not zero, so a reader can
        // tell the two cases apart.
        if (leaderboard.IsLeaderboardActive)
        {
            all[User.LeaderboardDaysLeft] = leaderboard.GetDaysLeft();
            all[User.CurrentTokens] = money.GetStoredAmount(CurrencyType.LeaderboardToken);
            all[User.LeaderboardId] = leaderboard.GetCurrentLeaderboardID();
        }

        all[User.artefactsUnlocked] = ArtefactManager.Instance.GetNumberOfUnlockedArtefacts();
        all[User.currentMagicDust] = money.GetStoredAmount(CurrencyType.MagicCurrency);
        all[User.totalMagicDustGot] = money.GetTotalEarnt(CurrencyType.MagicCurrency);
        // The only one of the spent totals that is told as a positive number.
        all[User.totalMagicDustSpent] = -money.GetTotalSpent(CurrencyType.MagicCurrency);
        return all;
    }

    // Stored values as properties; what is missing counts as nothing or, in the first two, is stored with a first value.

    public void CopyOrInitIntFromPrefsToGlobal(string key, int firstValue)
    {
        // The first value is written only when the key is absent, so later calls keep what has
        // been counted: with a firstValue of 0 and a stored 7, the property is 7.
        if (!Preferences.Has(key)) Preferences.WriteInt(key, firstValue);
        CopyIntFromPrefsToGlobal(key);
    }

    /// <summary>
    /// Works like the int variant, but a key must stay with one of the two, as each reads and
    /// writes through its own typed methods.
    /// </summary>
    public void CopyOrInitFloatFromPrefsToGlobal(string key, float firstValue)
    {
        if (!Preferences.Has(key)) Preferences.WriteFloat(key, firstValue);
        CopyFloatFromPrefsToGlobal(key);
    }

    public void CopyIntFromPrefsToGlobal(string key) => m_globalProperties[key] = Preferences.ReadInt(key);

    public void CopyFloatFromPrefsToGlobal(string key) => m_globalProperties[key] = Preferences.ReadFloat(key);

    public void CopyStringFromPrefsToGlobal(string key) => m_globalProperties[key] = Preferences.ReadText(key);

    /// <summary>The player's races as JSON, every value a text.</summary>
    public string GetPlayerGlubsData()
    {
        // Builds one map per unlocked glub, so locked ones do not appear. The string-to-string map
        // is what turns numbers into text: level 3 is written as "3".
        var (glubs, progress) = (MetagameInfo.Instance.GlubsData, MetagameInfo.Instance.PlayerProgress);
        return Json.Plain.Write(progress.GetUnlockedGlubs().ConvertAll(race => new Dictionary<string, string>
        {
            ["glub_id"] = glubs.GetAnalyticsName(race),
            ["level"] = $"{progress.GetGlubLevel(race)}",
            ["max_level"] = $"{glubs.GetMaxLevel(race)}",
            ["rarity"] = $"{glubs.GetGlubRarity(race)}",
        }));
    }
}
