/*
 * Subscribes to the game's events and passes each one on to the missions manager as progress.
 * Every handler ends in the local Apply, which makes a MissionKey of the mission's id and a glub
 * race and hands it over with the amount to add. Whether such a mission is running is left to
 * ApplyProgressIfNeeded. Each call of Listen adds handlers, so call it once for a manager.
 */
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;

namespace Tumbloo;

/// <summary>Turns what happens in the game into progress of the missions that ask for it.</summary>
static class DailyMissionListener
{
    public static void Listen(DailyMissionsManager missions)
    {
        var events = EventManager.Instance;
        events.AddListener<GlubEaten>(_ => Apply(DailyMissionId.EatGlubs));
        events.AddListener<MatchPlayed>(OnMatchPlayed);
        events.AddListener<GlubUnlocked>(unlocked => Apply(DailyMissionId.UnlockGlub, race: unlocked.glubRaceId));
        events.AddListener<GlubUpgraded>(upgraded => Apply(DailyMissionId.BuyGlubsUpgrades, race: upgraded.glubRaceId));
        events.AddListener<TreeOrBushEaten>(eaten =>
        {
            // One meal counts under two keys: one without a race, and one with the race of the
            // glub that ate.
            Apply(DailyMissionId.EatTreesBushes);
            Apply(DailyMissionId.EatTreesBushesWithGlub, race: eaten.glubRaceId);
        });
        events.AddListener<GlubSpawned>(spawned =>
        {
            Apply(DailyMissionId.SpawnGlubs);
            Apply(DailyMissionId.SpawnGlubsWithGlub, race: spawned.glubRaceId);
        });
        // The delta is the sum itself: spending 300 coins adds 300, not 1.
        events.AddListener<CoinsSpent>(spent => Apply(DailyMissionId.SpendCoins, spent.amount));
        events.AddListener<ChestOpened>(_ => Apply(DailyMissionId.OpenChests));
        events.AddListener<RewardedVideoRewarded>(_ => Apply(DailyMissionId.WatchAds));

        void OnMatchPlayed(MatchPlayed match)
        {
            Apply(DailyMissionId.PlayMatches);
            Apply(DailyMissionId.PlayMatchesWithGlub, race: match.glubRaceId);
            if (match.victory)
            {
                Apply(DailyMissionId.WinMatches);
                Apply(DailyMissionId.WinMatchesWithGlub, race: match.glubRaceId);
                if (match.glubsAmount >= (Temp.Settings.general?.glubsVictoryAmount ?? 0)) Apply(DailyMissionId.WinMatchesMaxGlubs);
            }

            if (match.enemiesGlubsAmount.Sum() == 0) Apply(DailyMissionId.WinMatchesAteAllEnemies);
            // Adds as many as were damaged in this match, so 3 players add 3.
            if (match.playersDamaged != 0) Apply(DailyMissionId.EatDistinctEnemies, match.playersDamaged);
        }

        void Apply(DailyMissionId id, int delta = 1, GlubRaceID race = GlubRaceID.Undefined) => missions.ApplyProgressIfNeeded(new(id, race), delta);
    }
}
