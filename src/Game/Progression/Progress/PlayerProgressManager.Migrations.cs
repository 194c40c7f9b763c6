/*
 * Repairs a stored record and carries it through the changes that later versions made to levels,
 * shards, trophies, tutorials and the glub pass. BringUpToDate runs the steps in a fixed order: it
 * drops empty entries, names the rest and bounds their numbers, then applies each migration that
 * the stored version calls for. The order matters, because later steps need an entry for every
 * race, and SynchroniseGlubsWithConfiguration overwrites the old limits that the rescaling reads.
 * The steps work on m_playerProgressData in place. At the bottom stand the helpers for the glub
 * pass.
 */
using KModules.Logger;

namespace Tumbloo;

// Brings records of older versions of the game up to date, one step after the other.
public sealed partial class PlayerProgressManager
{
    void BringUpToDate(string storedVersion)
    {
        var data = m_playerProgressData;
        // Older versions could store a record that was still being built.
        data.worldProgressEntries = [.. (data.worldProgressEntries ?? []).Where(entry => entry != null)];
        data.glubProgressEntries = [.. (data.glubProgressEntries ?? []).Where(entry => entry != null)];
        // Needs the lists without null entries, as it reads them by index. The steps below find
        // entries by name, so it comes before them.
        NameEntries();
        HoldWithinReason(data);

        if (IsOlderThan(AppConfig.TumblooVersion1_3)) BuildWorldProgressEntries(reset: true);
        if (IsOlderThan(AppConfig.TumblooVersion2_0)) MMRManager.ResetPlayerMMR();
        if (IsOlderThan(AppConfig.TumblooVersion2_4)) MetagameInfo.Instance.ForceSkipTutorial();
        // Only records from 2.1.1 up to, but not including, 2.4 qualify. This must run before the
        // synchronisation below, which replaces the old maximum level and shard price that the
        // rescaling divides by.
        if (IsOlderThan(AppConfig.TumblooVersion2_4) && AppConfig.VersionIsGreaterOrEqual(storedVersion, AppConfig.TumblooVersion2_1_1))
            MigrateFromAlternativeProgressToDefault();
        SynchroniseGlubsWithConfiguration();
        // Comes after the synchronisation, since AddGlubMasteryPoints drops the points of a race
        // without an entry.
        if (IsOlderThan(AppConfig.TumblooVersion1_8)) MigrateToMasterySystem();
        if (IsOlderThan(AppConfig.TumblooVersion1_9))
        {
            MetagameInfo.Instance.CurrentTutorialStage = GlubAssetsDatabase.Instance.NumTutorialStages;
            data.turorialChestIndex = EngagementChestsSettings.GetTutorialChestAmount();
            DailyMissionsManager.instance.MigrateProgressBeforeTutorialMissions();
        }

        // A record older than 1.9 goes through this block as well as the one above.
        if (IsOlderThan(AppConfig.TumblooVersion1_10))
        {
            MetagameInfo.Instance.CurrentTutorialStage = GlubAssetsDatabase.Instance.NumTutorialStages;
            DailyMissionsManager.instance.MigrateProgressBeforeGlubPass();
        }

        if (IsOlderThan(AppConfig.TumblooVersion1_13))
        {
            Engine.Runtime.Current.Preferences.WriteInt(PreferenceKeys.OffersReceived, 0);
            Engine.Runtime.Current.Preferences.WriteInt(PreferenceKeys.OffersPurchased, 0);
        }

        foreach (var reward in data.glubPassStoredValues?.uncollectedRewards ?? []) reward.OnValidated();
        // A record without a pass gets a new one here, so the season check has something to work
        // on.
        CheckGlubPassSeason(data.glubPassStoredValues ??= new());
        if (data.cachedActiveOffers == null) data.currentCachedOffersMatchesThreshold = 0;

        bool IsOlderThan(string version) => AppConfig.VersionIsLess(storedVersion, version);
    }

    /// <summary>
    /// Whoever wrote absurd numbers into a save keeps the rest of it. Their sums would overflow, and the way through so
    /// many levels would never end.
    /// </summary>
    static void HoldWithinReason(PlayerProgressData data)
    {
        // Far beyond what anybody reaches by playing.
        const int highestLevel = 100;
        // Sum throws when an int overflows; at a million each, the trophies of more than two
        // thousand worlds still fit.
        const int most = 1_000_000;
        data.maxReachedMasteryPoints = Math.Max(0, data.maxReachedMasteryPoints);
        foreach (var world in data.worldProgressEntries) world.trophiesWon = Math.Clamp(world.trophiesWon, 0, most);
        foreach (var entry in data.glubProgressEntries)
        {
            entry.glubLevel = Math.Clamp(entry.glubLevel, -1, highestLevel);
            entry.masteryPoints = Math.Clamp(entry.masteryPoints, 0, most);
            entry.maxMasteryLevel = Math.Clamp(entry.maxMasteryLevel, 0, MasteryBadges.HighestLevel);
            entry.shards = Math.Clamp(entry.shards, 0, most);
        }

        foreach (var artefact in data.artefacts?.artefactsData ?? [])
        {
            artefact.level = Math.Clamp(artefact.level, 0, highestLevel);
            artefact.shards = Math.Clamp(artefact.shards, 0, most);
        }
    }

    /// <summary>Players of a trial had more levels for the same creatures: gives them the same share of today's.</summary>
    void MigrateFromAlternativeProgressToDefault()
    {
        var entries = m_playerProgressData.glubProgressEntries;
        // Rescales if Origin is unlocked and was stored with a maximum above 10, or if any race
        // stands above today's maximum. One such sign is enough to convert all entries.
        if (GetGlubProgress(GlubRaceID.Origin) is { glubLevel: >= 0, currentMaxLevel: > 10 }
            || entries.Exists(entry => entry.glubLevel > GlubsData.GetMaxLevel(entry.glubRaceId)))
        {
            KDebug.Log("Migrating progress from alternative to default...");
            foreach (var entry in entries)
            {
                // Level before shards: the new shard price is looked up for the new level.
                RescaleLevel(entry);
                RescaleShards(entry);
            }
        }
        else
        {
            KDebug.Log("No need to migrate alternative progress.");
        }

        // Runs whether or not anything was rescaled. Undefined is left out.
        foreach (var entry in entries.Where(entry => entry.glubRaceId != GlubRaceID.Undefined)) Clamp(entry);
        m_playerProgressData.maxReachedMasteryPoints = Math.Max(m_playerProgressData.maxReachedMasteryPoints, MasteryManager.GetTotalMasteryPoints());
    }

    static void RescaleLevel(GlubProgressEntry entry)
    {
        var (oldMax, newMax, oldLevel) = (entry.currentMaxLevel, GlubsData.GetMaxLevel(entry.glubRaceId), entry.glubLevel);
        // A maximum of 0 means that none was noted, and it would be the divisor below.
        if (oldMax == 0 || !entry.IsUnlocked())
        {
            KDebug.Log($"Skipping '{entry.glubRaceId}' level migration: probably not unlocked yet.");
            return;
        }

        // Level 6 of 15 becomes 4 of 10.
        entry.glubLevel = Rescale(oldLevel, oldMax, newMax, newMax);
        KDebug.Log($"Migrating '{entry.glubRaceId}' level: from '{oldLevel}/{oldMax}' to '{entry.glubLevel}/{newMax}'.");
    }

    /// <summary>Needs the new level.</summary>
    static void RescaleShards(GlubProgressEntry entry)
    {
        if (!entry.IsUnlocked())
        {
            KDebug.Log($"Skipping '{entry.glubRaceId}' shards migration: glub is locked.");
            return;
        }

        var (oldNext, newNext, oldShards) = (entry.currentShardsForNextLevel,
            GlubsData.GetNextLevelUpgradePrice(entry.glubRaceId, entry.glubLevel).shards, entry.shards);
        // A price of 0 can't be divided by, so the shards are dropped.
        if (oldNext == 0 || oldShards < 0)
        {
            entry.shards = 0;
            KDebug.Log($"Skipping '{entry.glubRaceId}' shards migration: something is wrong with shards (or glub is max level).");
            return;
        }

        // The limit is the price of all remaining levels, not just the next, as shards may be
        // saved up. 30 shards at an old price of 20 become 75 at a new price of 50, if that many
        // still fit.
        entry.shards = Rescale(oldShards, oldNext, newNext, GlubsData.GetUpgradePriceTillMaxLevel(entry.glubRaceId, entry.glubLevel).shards);
        KDebug.Log($"Migrating '{entry.glubRaceId}' shards: from '{oldShards}/{oldNext}' to '{entry.shards}/{newNext}'.");
    }

    /// <summary>
    /// oldWhole must not be 0; both callers test it. MathF.Round takes halves to the even number,
    /// so 5 of 20 becomes 2 of 10, not 3.
    /// </summary>
    static int Rescale(int value, int oldWhole, int newWhole, int most) => Math.Clamp((int)MathF.Round((float)value / oldWhole * newWhole), 0, most);

    static void Clamp(GlubProgressEntry entry)
    {
        var race = entry.glubRaceId;
        // The level comes first, because the limit for shards is what the levels above it cost.
        Set(ref entry.glubLevel, Math.Clamp(entry.glubLevel, -1, GlubsData.GetMaxLevel(race)), "level");
        NoteConfiguration(entry);
        Set(ref entry.shards, Math.Clamp(entry.shards, 0, GlubsData.GetUpgradePriceTillMaxLevel(race, entry.glubLevel).shards), "shards");
        Set(ref entry.masteryPoints, Math.Clamp(entry.masteryPoints, 0, MasteryManager.GetMaxMasteryPoints(race)), "mastery points");
        // Set to the rank of the points just clamped, not merely limited by it, so here the
        // highest rank can fall.
        Set(ref entry.maxMasteryLevel, MasteryManager.GetGlubMasteryLevel(race), "mastery level");

        void Set(ref int value, int clamped, string name)
        {
            if (value != clamped) KDebug.Log($"Clamping '{race}' {name}: {value} -> {clamped}.");
            value = clamped;
        }
    }

    /// <summary>Every race gets an entry, also one that is new in the game.</summary>
    void SynchroniseGlubsWithConfiguration()
    {
        // Enum.GetValues includes Undefined, so counts and limits elsewhere have to leave it out.
        foreach (var race in Enum.GetValues<GlubRaceID>())
        {
            if (GetGlubProgress(race) is not { } entry)
            {
                AddGlubEntry(race);
                continue;
            }

            // Kept before NoteConfiguration replaces them. A difference is only reported; level
            // and shards stay as they are.
            var (oldMax, oldNext) = (entry.currentMaxLevel, entry.currentShardsForNextLevel);
            NoteConfiguration(entry);
            if (oldMax == 0) continue;
            if (oldMax != entry.currentMaxLevel)
                KDebug.LogError($"Glub Max level migration needed! Glub: {race}, old max level: {oldMax}, new: {entry.currentMaxLevel}");
            if (oldNext != entry.currentShardsForNextLevel)
                KDebug.LogError($"Glub Shard for Next Level migration needed! Glub: {race}, old max level: {oldNext}, new: {entry.currentShardsForNextLevel}");
        }
    }

    /// <summary>Worlds used to have trophies. They become the races' mastery points, in equal shares as far as there is room.</summary>
    void MigrateToMasterySystem()
    {
        var worlds = m_playerProgressData.worldProgressEntries;
        if (worlds.Count == 0) return;
        var total = worlds.Sum(world => world.trophiesWon);
        LogChannels.Mastery.Write($"migrating from old trophies; total was {total}");
        var infos = new List<GlubMasteryInfo>();
        foreach (var race in GlubsData.GetGlubsIDs())
        {
            var max = MasteryManager.GetMaxMasteryPoints(race);
            if (max < 1) continue;
            infos.Add(new(race, max));
            LogChannels.Mastery.Write($"{race}: possible {max}");
        }

        var left = total;
        // Each round looks again for races with room. With room for 10, 50 and 50 and 100
        // trophies, the first round gives 10 to each, the second 35 to the two still open: 10, 45
        // and 45.
        while (left > 0 && infos.FindAll(info => info.Room > 0) is { Count: > 0 } open)
        {
            var pour = Math.Min(open.Min(info => info.Room) * open.Count, left);
            var (share, rest) = (pour / open.Count, pour);
            foreach (var info in open)
            {
                // The last race also takes what the division left over, if it has room: 10 points
                // among three become 3, 3 and 4.
                var given = info == open[^1] && info.Room >= rest ? rest : share;
                info.actual += given;
                rest -= given;
            }

            // Nothing was placed, and the next round would be the same for ever. This happens with
            // 2 points for three races with room for 1 each: the share is 0, and the last can't
            // take both.
            if (rest == pour) break;
            left -= pour - rest;
        }

        foreach (var info in infos)
        {
            LogChannels.Mastery.Write($"{info.race}: possible {info.max} gets {info.actual}");
            MasteryManager.AddGlubMasteryPoints(info.race, info.actual);
        }

        // Replaces whatever the calls above made of the maximum, so it equals the points spread.
        m_playerProgressData.maxReachedMasteryPoints = total - left;
        LogChannels.Mastery.Write($"has {total} spread {total - left} points, {left} left");
        for (var i = 0; i < worlds.Count; i++)
        {
            // Goes by the old trophies, which the spreading left in place. The first world is
            // always open, each other one if the world before it was completed.
            worlds[i].unlocked = i == 0 || worlds[i - 1].trophiesWon >= WorldsData.GetTrophiesToComplete(worlds[i - 1].worldId);
            if (worlds[i].unlocked) LogChannels.Mastery.Write($"old unlocked {i}");
        }
    }

    static void CheckGlubPassSeason(GlubPassStoredValues pass)
    {
        // The first in this list is also the fallback, so the configured seasons have to stand at
        // the front.
        List<string> seasons = [.. Temp.Settings.PossibleGlubPassSeasons, "", GlubPassFullConfig.GetTutorialId()];
        if (seasons.Contains(pass.currentConfig ?? "")) return;
        KDebug.LogWarning($"Current glub pass season '{pass.currentConfig}' is not present in config! This may indicate a setup problem. "
            + $"Force-migrated it to another season - '{seasons[0]}'.");
        pass.currentConfig = seasons[0];
    }

    /// <summary>While the clock was wrong, older versions shortened a season and kept its true end beside it.</summary>
    static void ReturnSeasonEnd(GlubPassStoredValues pass)
    {
        // A season that runs now can't end later than one full length from now, so ends beyond
        // that are not believed.
        var latest = Engine.Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds() + GlubPassFullConfig.GetSeasonLength();
        // Still too far away while the clock is wrong.
        if (pass.laterSeasonEnds?.Where(end => end <= latest).ToList() is not { Count: > 0 } ends) return;
        // The end only ever moves back to a later time. Once one end was usable, the whole list is
        // dropped.
        pass.currentSeasonEndsTimestamp = Math.Max(pass.currentSeasonEndsTimestamp, ends.Max());
        pass.laterSeasonEnds = null;
    }

    /// <summary>
    /// Seasons had more steps. Whoever was in one keeps all that was collected, and gets the coins of the steps that are gone unless
    /// they were collected. What was paid for moved to other steps: whoever collected only one of both gets the other.
    /// </summary>
    static void LeaveOutSteps(GlubPassStoredValues pass)
    {
        // The flag lets this run once per pass; a second run would renumber the steps again and
        // give the coins twice.
        if (pass.hasShorterSeasons) return;
        pass.hasShorterSeasons = true;
        (int step, int newStep, CurrencyType currency, int amount, int newStepAmount)[] gone = pass.currentConfig switch
        {
            "GlubPass1" => [(14, 10, CurrencyType.Soft, 700, 500)],
            "GlubPass2" => [(13, 10, CurrencyType.Soft, 800, 600), (11, 8, CurrencyType.Hard, 30, 30)],
            "GlubPass3" => [(13, 10, CurrencyType.Soft, 1000, 600), (11, 8, CurrencyType.Hard, 30, 30)],
            _ => [],
        };
        var (free, paid) = (pass.collectedFreeRewards ?? [], pass.collectedPaidRewards ?? []);
        // Higher steps come first, so that taking one out doesn't shift those still to come. In
        // GlubPass2, paid steps 8, 13 and 14 first become 8, 10 and 13, with 600 coins for step
        // 10. Then step 11 goes: 30 of the hard currency are given for it, and 13 becomes 12.
        foreach (var (step, newStep, currency, amount, newStepAmount) in gone)
        {
            if (!free.Remove(step)) Give(CurrencyType.Soft, 350);
            var (hadOld, hadNew) = (paid.Remove(step), paid.Contains(newStep));
            if (hadOld != hadNew) Give(currency, hadNew ? amount : newStepAmount);
            if (hadOld && !hadNew) paid.Add(newStep);
            (free, paid) = (free.ConvertAll(Renumber), paid.ConvertAll(Renumber));

            int Renumber(int other) => other > step ? other - 1 : other;
        }

        (pass.collectedFreeRewards, pass.collectedPaidRewards) = (free, paid);

        // Adds a reward to be collected later and leaves the balance alone.
        void Give(CurrencyType currency, int amount) => (pass.uncollectedRewards ??= []).Add(new() { currencies = { [currency] = amount } });
    }

    /// <summary>
    /// Must stay a class: the list of open races holds the same objects as the full list, so points
    /// given through one are seen in the other.
    /// </summary>
    sealed class GlubMasteryInfo(GlubRaceID race, int max)
    {
        public readonly GlubRaceID race = race;
        public readonly int max = max;
        public int actual;

        public int Room => max - actual;
    }
}
