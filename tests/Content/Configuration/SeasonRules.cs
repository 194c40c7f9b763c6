/*
 * Works out how many points a day of missions can bring and holds the season pass against it.
 * CheckSlots must run before the seasons, because its result, the most missions a day, goes into
 * the daily points that CheckSeason receives. CheckFallbacks and CheckTutorial then follow the
 * rewards themselves, from pass line to reward, chest and pool item. KindsOf turns a reward id
 * into a list of kinds, on which IsEmpty and the fallback rules rest.
 */
using Engine;
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>Missions must be possible, and pay enough for the season pass; the first ones lead through the tutorial.</summary>
sealed class SeasonRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "SeasonPass.md or Missions.md")
{
    DailyMissionsSettingsData Missions => Data.DailyMissionsSettingsData!;

    public override void CheckAll()
    {
        CheckMissions();
        var slots = CheckSlots();
        // Counts one mission a day as a large one and the others at the average: with 300 points
        // for a large mission, an average of 200 and four slots, a day is worth 300 + 3 * 200 =
        // 900.
        var daysPoints = Missions.battlePointRewardsLarge + (slots - 1) * AverageReward();
        foreach (var season in Data.GlubPass!.sequence) CheckSeason(season, daysPoints);
        foreach (var reward in Data.rewards)
            Check(reward.currency.All(part => part.amount > 0) && reward.glubShards.All(part => part.amount > 0), $"rewards {reward.id}",
                "what it gives must be above 0");
        CheckFallbacks();
        CheckTutorial();
    }

    /// <summary>
    /// The mean reward, weighted by how often each size is drawn: weights 5, 3 and 2 with 10, 20
    /// and 40 points give (50 + 60 + 80) / 10 = 19. The sum of the weights is a double, so the
    /// division keeps its fraction.
    /// </summary>
    double AverageReward()
    {
        double weights = Missions.goalWeightSmall + Missions.goalWeightMedium + Missions.goalWeightLarge;
        return (Missions.goalWeightSmall * Missions.battlePointRewardsSmall
            + Missions.goalWeightMedium * Missions.battlePointRewardsMedium
            + Missions.goalWeightLarge * Missions.battlePointRewardsLarge) / weights;
    }

    void CheckMissions()
    {
        foreach (var mission in Data.missionsData)
        {
            var place = $"missionsData {mission.id}";
            // Equal neighbours pass: 3, 3, 5 is fine, 3, 2, 5 is not.
            Check(mission.goalSmall > 0 && mission.goalSmall <= mission.goalMedium && mission.goalMedium <= mission.goalLarge, place,
                "its goals must be above 0 and grow");
            // Compares two yes-or-no answers, so it fails both for a mission for one race without
            // a distribution and for a distribution on any other mission.
            Check(mission.id.EndsWith("WithGlub") == (mission.glubDistribution != ""), place, "exactly the missions for one race need a distribution");
        }

        Check(Data.GetMissionsData("WatchAds")!.baseWeight == 0, "missionsData WatchAds", "there are no videos to watch: baseWeight must be 0");
        Check(Missions.cycleDuration > Missions.prematurityNotificationOffset && Missions.prematurityNotificationOffset >= 0,
            "dailyMissionsSettingsData", "the reminder must come within the day");
        foreach (var row in Data.missionGlubDistributions)
            Check(row.weightedList.Count > 0 && row.weightedList.All(race => race.weight > 0), $"missionGlubDistributions {row.id}",
                "it needs races with weights above 0");
    }

    /// <summary>The most missions a day.</summary>
    int CheckSlots()
    {
        const string place = "dailyMissionsSettingsData missionsByWorlds";
        // The setting is itself a JSON text that maps a number of worlds to a number of missions.
        // If it reads as null, the empty dictionary fails the next check, and DefaultIfEmpty(1)
        // keeps Max and Min below from throwing.
        var slots = Json.Plain.Read<Dictionary<int, int>>(Missions.missionsByWorlds) ?? [];
        Check(slots.Keys.Order().SequenceEqual(Enumerable.Range(1, 14)), place,
            "it must name each number of worlds from 1 to 14, or there are as many missions as worlds");
        var most = slots.Values.DefaultIfEmpty(1).Max();
        Check(most <= 4, place, "the list has room for four missions");
        // Each number between the smallest and the largest must occur: values from 2 to 4 ask for
        // 2, 3 and 4, so 2 and 4 without a 3 fail.
        Check(Enumerable.Range(slots.Values.DefaultIfEmpty(1).Min(), most - slots.Values.DefaultIfEmpty(1).Min() + 1).All(slots.ContainsValue), place,
            "the number of missions must grow one by one");
        // Missions with weight 0, such as WatchAds, don't count. With four slots and one mission
        // for the pass, at least six must remain.
        Check(Data.missionsData.Count(mission => mission.baseWeight > 0) > most + Missions.glubPassMissionAmount, place,
            "there aren't enough different missions for a day");
        return most;
    }

    /// <summary>
    /// Relies on the order of the rows: the first is the start, the last the one that repeats. The
    /// season must have at least one row, or rows[0] throws.
    /// </summary>
    void CheckSeason(string season, double daysPoints)
    {
        var rows = Data.glubPassRewards.Where(row => row.season == season).ToList();
        var place = $"glubPassRewards {season}";
        Check(rows[0].points == 0 && IsEmpty(rows[0].freeRewardId) && IsEmpty(rows[0].paidRewardId), place,
            "it must start with a line without points and rewards");
        Check(rows.Count(row => row.repeated) == 1 && rows[^1].repeated, place, "exactly its last line must be repeated");
        foreach (var row in rows.Skip(1)) Check(row.points > 0 && !IsEmpty(row.freeRewardId), $"glubPassRewards {row.id}", "it needs points and a free reward");
        // Leaves out the start and also the repeated last line, which may do without a paid
        // reward.
        foreach (var row in rows.Skip(1).SkipLast(1)) Check(!IsEmpty(row.paidRewardId), $"glubPassRewards {row.id}", "it needs a paid reward");

        var whole = rows.Where(row => !row.repeated).Sum(row => row.points);
        // Daily points times the number of mission cycles in the season: 900 points and 30 cycles
        // make 27000, so the lines that don't repeat must add up to between 18900 and 25650.
        var possible = daysPoints * Data.GlubPass!.lengthSeconds / Missions.cycleDuration;
        CheckRange(whole, (float)(0.7 * possible), (float)(0.95 * possible), place, "the sum of its points, against those of all its missions,");
    }

    void CheckFallbacks()
    {
        foreach (var row in Data.glubPassFallback)
        {
            // A reward with two currencies or two chests has two kinds and is refused, even if
            // both are alike; shards count once however many entries there are.
            var (from, to) = (KindsOf(row.rewardFrom), KindsOf(row.rewardTo));
            Check(from.Count == 1 && to.Count == 1 && from[0] != to[0], $"glubPassFallback {row.id}", "it must replace one kind of reward by another one");
        }

        var replaced = Data.glubPassFallback.SelectMany(row => KindsOf(row.rewardFrom)).ToHashSet();
        // Looks at the free and paid rewards of all seasons, not just those in the sequence, and
        // asks for a replacement once for each kind.
        foreach (var kind in Data.glubPassRewards.SelectMany(row => KindsOf(row.freeRewardId).Concat(KindsOf(row.paidRewardId))).Distinct().Where(IsUselessToSome))
            Check(replaced.Contains(kind), "glubPassFallback", $"some players can't use {kind}: say what they get instead");

        static bool IsUselessToSome(string kind) => kind is "shards" or "race" or "MagicCurrency" || kind.EndsWith(" race");
    }

    /// <summary>The tutorial waits until each of its missions has opened the next checkpoint and its chest has been shown.</summary>
    void CheckTutorial()
    {
        // The three lines after the start of the first season, matched by position with the first
        // three tutorial missions.
        var checkpoints = Data.glubPassRewards.Where(row => row.season == Data.GlubPass!.sequence[0]).Skip(1).Take(3).ToList();
        var (earned, needed) = (0, 0);
        for (var i = 0; i < 3; i++)
        {
            var mission = Data.tutorialMissionsData[i];
            Check(mission.goalValue is > 0 and <= 5, $"tutorialMissionsData {mission.id}", "its goal must be reached in the four matches of the tutorial");
            (earned, needed) = (earned + mission.rewardValue, needed + checkpoints[i].points);
            // Both sums run on, so a surplus carries over: rewards of 30 and 20 pay for
            // checkpoints of 20 and 30, as 30 >= 20 and then 50 >= 50.
            Check(earned >= needed, $"tutorialMissionsData {mission.id}",
                $"it must pay for the next checkpoint, {checkpoints[i].id}: {needed - earned} points are missing");

            var chest = Data.gachas.FirstOrDefault(row => row.gachaName == Data.GetRewards(checkpoints[i].freeRewardId)!.gachas.FirstOrDefault() && row.poolName == "MainPool");
            Check(chest != null, $"glubPassRewards {checkpoints[i].id}", "its free reward must be a chest with MainPool");
            // The chests pay in turn for Origin2, Origin3 and Splitter2.
            var level = Data.GetGlubsLevels(i == 2 ? "Splitter2" : $"Origin{i + 2}")!;
            // Uses the smallest amount the item can give, times the chest's multiplier: 50 * 2
            // pays for a cost of 100. Without a chest, reported above, there is no multiplier to
            // read, so the check is passed over.
            Check(chest == null || Data.GetGachaPoolItems($"CoinsPool_prdt_{i + 1}_item_1")!.min * chest.multiplier >= level.upgradeCost,
                $"gachaPoolItems CoinsPool_prdt_{i + 1}_item_1", $"it must pay for the next level, which costs {level.upgradeCost}");
            // The third chest is exempt, since it has to bring a race instead of shards, as
            // checked after the loop.
            Check(i == 2 || Data.GetGachaPoolItems($"MainPool_prdt_{i + 1}_item_1")!.min >= level.shardsRequired,
                $"gachaPoolItems MainPool_prdt_{i + 1}_item_1", $"it must give the shards for the next level, {level.shardsRequired}");
        }

        Check(Data.GetGachaPoolItems("MainPool_prdt_3_item_1") is { itemType: "SpecificGlub" }, "gachaPoolItems MainPool_prdt_3_item_1",
            "the third chest must bring a new race");
    }

    /// <summary>
    /// Holds for an id without a reward as well as for a reward that contains nothing.
    /// </summary>
    bool IsEmpty(string reward) => KindsOf(reward).Count == 0;

    List<string> KindsOf(string id) => Data.GetRewards(id) is not { } reward ? [] :
    [
        .. reward.currency.Select(part => $"{part.type}"),
        .. reward.glubShards.Take(1).Select(_ => "shards"),
        .. reward.glubs.Select(_ => "race"),
        .. reward.randomGlubsRarity.Select(rarity => rarity + " race"),
        .. reward.gachas.Select(_ => "chest"),
        .. reward.energy > 0 ? ["energy"] : Array.Empty<string>(),
    ];
}
