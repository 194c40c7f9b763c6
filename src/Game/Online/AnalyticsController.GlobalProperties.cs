/*
 * Describes the player's present state as one dictionary under the analytics names, to go with
 * events. GetGlobalProperties asks the managers for currencies, energy, mastery and leaderboard,
 * and takes counters such as matches played from the preferences, where the Increment methods keep
 * them. GetPlayerGlubsData adds the unlocked races as a single JSON text.
 */
using Engine;
using KModules.Analytics;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>What the modules know about the player.</summary>
    public IReadOnlyDictionary<string, object?> GetAllUserData() => AnalyticsModule.GetAllUserData();

    /// <summary>How the player stands now. Nothing asked here may report an event itself.</summary>
    public Dictionary<string, object?> GetGlobalProperties()
    {
        // Fetched anew at each call, so the values belong to the moment of asking. Both managers
        // have to exist by then, as they are used without a null check.
        var (meta, energy) = (MetagameInfo.Instance, EnergyManager.Instance);
        var (money, progress) = (meta.CurrencyManager, meta.PlayerProgress);
        // Values keep their own kinds, be it number, boolean or text. Spent totals are held below
        // zero and go out that way, but for the magic dust, where a total of -30 is told as 30.
        // Converted leaderboard tokens are subtracted from the spent total and count as 0 without
        // a leaderboard; the maximum energy is likewise 0 without energy settings.
        return new()
        {
            [User.ConfigVariant] = Temp.Settings.variant,
            [User.CurrencySoftSpent] = money.GetTotalSpent(CurrencyType.Soft),
            [User.CurrencySoftEarnt] = money.GetTotalEarnt(CurrencyType.Soft),
            [User.CurrencySoftCurrent] = money.GetStoredAmount(CurrencyType.Soft),
            [User.MatchesPlayed] = Preferences.ReadInt(User.MatchesPlayed),
            [User.MatchesWon] = Preferences.ReadInt(User.MatchesWon),
            [User.GlubsUnlocked] = Preferences.ReadInt(User.GlubsUnlocked),
            [User.GlubLevels] = GetPlayerGlubsData(),
            [User.WorldsUnlocked] = progress.GetWorldsUnlockedNumber(),
            [User.CurrencyHardCurrent] = money.GetStoredAmount(CurrencyType.Hard),
            [User.CurrencyHardSpent] = money.GetTotalSpent(CurrencyType.Hard),
            [User.CurrencyHardEarnt] = money.GetTotalEarnt(CurrencyType.Hard),
            [User.CurrencyBpCurrent] = money.GetStoredAmount(CurrencyType.BattlePoint),
            [User.CurrencyBpEarned] = money.GetTotalEarnt(CurrencyType.BattlePoint),
            [User.OffersPurchased] = Preferences.ReadInt(PreferenceKeys.OffersPurchased),
            [User.OffersReceived] = Preferences.ReadInt(PreferenceKeys.OffersReceived),
            [User.CurrentEnergy] = energy.currentEnergy,
            [User.SpentEnergyOverall] = energy.energySpentOverall,
            [User.GainedEnergyOverall] = energy.energyGainedOverall,
            [User.MaxEnergy] = Temp.Settings.energy?.maxEnergy ?? 0,
            [User.GlubsInfo] = MasteryManager.GetGlubsInfo(),
            [User.CurrentMasteryTrophies] = MasteryManager.GetTotalMasteryPoints(),
            [User.MaxMasteryRank] = MasteryManager.MaxPlayerRank(),
            [User.CurrentWinstreak] = progress.GetWinstreak(),
            [User.CurrentLosestreak] = progress.GetLosestreak(),
            [User.CurrentNightmare] = NightmareMode.GetCurrentNightmareState(),
            [User.CurrentTotalTrophies] = progress.GetMaxReachedMasteryPoints(),
            [User.LeaderboardActive] = LeaderboardManager.Instance.IsLeaderboardActive,
            [User.CurrentLeaderboardTrophies] = money.GetStoredAmount(CurrencyType.LeaderboardPoint),
            [User.TotalTokensGained] = money.GetTotalEarnt(CurrencyType.LeaderboardToken),
            [User.TotalTokensSpent] = money.GetTotalSpent(CurrencyType.LeaderboardToken) - (progress.GetLeaderboard()?.allConvertedTokens ?? 0),
            [User.artefactsUnlocked] = ArtefactManager.Instance.GetNumberOfUnlockedArtefacts(),
            [User.currentMagicDust] = money.GetStoredAmount(CurrencyType.MagicCurrency),
            [User.totalMagicDustGot] = money.GetTotalEarnt(CurrencyType.MagicCurrency),
            // The only one of the spent totals that is told as a positive number.
            [User.totalMagicDustSpent] = -money.GetTotalSpent(CurrencyType.MagicCurrency),
        };
    }

    /// <summary>The player's races as JSON, every value a text.</summary>
    public string GetPlayerGlubsData()
    {
        // Names, highest levels and rarities belong to the game's data on races, while unlocks and
        // levels belong to this player's progress.
        var (glubs, progress) = (MetagameInfo.Instance.GlubsData, MetagameInfo.Instance.PlayerProgress);
        // Locked races are left out and the others keep the order of GetGlubsIDs. Interpolation
        // makes texts of the numbers, so level 3 of 10 is written as "level":"3" and
        // "max_level":"10". With nothing unlocked the result is an empty JSON array, not null.
        return Json.Plain.Write(glubs.GetGlubsIDs().Where(progress.IsGlubUnlocked).Select(race => new Dictionary<string, string>
        {
            ["glub_id"] = glubs.GetAnalyticsName(race),
            ["level"] = $"{progress.GetGlubLevel(race)}",
            ["max_level"] = $"{glubs.GetMaxLevel(race)}",
            ["rarity"] = $"{glubs.GetGlubRarity(race)}",
        }).ToList());
    }
}
