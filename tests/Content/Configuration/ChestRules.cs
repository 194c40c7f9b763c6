/*
 * Checks the tables behind chests: the rows of each chest, the pools they draw from and the
 * settings of each kind of item. A chest row names its pool by poolName, so CheckAll looks from
 * chests to pools, while CheckPool looks back from a pool to the rows that use it. CanAlwaysCome
 * decides which items count as something that any player can receive.
 */
using KModules.GameConfiguration;

namespace Tumbloo.Tests;

/// <summary>Every chest must hold what it promises, whoever opens it.</summary>
sealed class ChestRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "Chests.md")
{
    public override void CheckAll()
    {
        foreach (var chest in Data.gachas.GroupBy(row => row.gachaName))
        {
            var place = $"gachas {chest.Key}";
            // Numbers follow the order in the table: the first row of Standard must be Standard_1,
            // the next Standard_2.
            Check(chest.Select((row, i) => row.id == $"{chest.Key}_{i + 1}").All(fits => fits), place, "its rows must be named after it, with numbers from 1");
            // One distinct combination means that the first row speaks for all, so its multiplier
            // alone is tested.
            Check(chest.DistinctBy(row => (row.multiplier, row.title, row.visualId)).Count() == 1 && chest.First().multiplier > 0, place,
                "all its rows need the same multiplier above 0, title and visualId");
            // A single row is enough, if it gives at least one item and its pool holds something
            // with no condition attached.
            Check(chest.Any(row => row.itemsMin > 0 && Data.gachaPoolItems.Any(item => item.poolName == row.poolName && CanAlwaysCome(item))), place,
                "it is empty for somebody without artefacts, contests and locked races: give one of its pools some coins");
        }

        // Asked for by name, because the loop above sees only chests that have rows and can't miss
        // one that is gone.
        foreach (var name in new[]
        {
            "Free", "Standard", "Rare", "Premium", "Championship",
        }) Check(Data.gachas.Any(row => row.gachaName == name), $"gachas {name}", "the server gives this chest, it must exist");

        foreach (var pool in Data.gachaPoolItems.GroupBy(item => item.poolName)) CheckPool(pool);
        foreach (var item in Data.gachaPoolItems)
        {
            var place = $"gachaPoolItems {item.id}";
            // The weight belongs to the second case only. A fixed item of CoinsPool for pull 1
            // begins with CoinsPool_prdt_1_ and needs no weight; any other begins with
            // CoinsPool_item_ and does.
            Check(item.predetermined ? item.id.StartsWith($"{item.poolName}_prdt_{item.pullNumber}_") : item.id.StartsWith(item.poolName + "_item_") && item.weight > 0, place,
                "its name must tell its pool and its place, and who has no fixed place needs a weight");
            Check(item.min >= 1 && item.min <= item.max, place, "its amount must be at least 1, and min not above max");
            // Both sides are yes or no and must agree. A Glub without rarity gives yes against no
            // and is reported, and so are coins with a rarity.
            Check(item.glubRarity == "" == item.itemType is not ("Glub" or "Artefact"), place, "exactly Glub and Artefact need a rarity");
            Check(item.glubRace == "" == item.itemType is not ("SpecificGlub" or "SpecificShard"), place, "exactly SpecificGlub and SpecificShard need a race");
        }

        foreach (var item in Data.gachaItemSettings)
        {
            var place = $"gachaItemSettings {item.id}";
            Check(item.conversionRate > 0, place, "who can't use it must get coins instead: raise conversionRate above 0");
            Check(item.onlyWhenLeaderboard == (item.id == "Currency_LeaderboardToken"), place, "exactly tokens are useless without a contest");
            Check(item.onlyAfterArtefactTutorial == (item.id.Contains("Artefact") || item.id == "Currency_MagicCurrency"), place,
                "exactly artefacts and magic are useless to who doesn't know artefacts");
        }

        foreach (var row in Data.gachaRaritySettings)
            Check(row is { shardsWeight: > 0, shardsCount: > 0 }, $"gachaRaritySettings {row.id}", "both values must be above 0");
    }

    /// <summary>
    /// Fixed items don't count, nor do Glubs, nor kinds that wait for a contest or the artefact
    /// tutorial. A kind without settings gives null and doesn't count either.
    /// </summary>
    bool CanAlwaysCome(KModules.GameConfiguration.ConfigLoader.GachaPoolItems item) =>
        !item.predetermined && item.itemType != "Glub" && Data.GetGachaItemSettings(item.itemType) is { onlyWhenLeaderboard: false, onlyAfterArtefactTutorial: false };

    /// <summary>
    /// Checks a pool by itself, then against each chest row that draws from it, since the amounts
    /// allowed there depend on what the pool holds.
    /// </summary>
    void CheckPool(IGrouping<string, KModules.GameConfiguration.ConfigLoader.GachaPoolItems> pool)
    {
        var place = $"gachaPoolItems {pool.Key}";
        Check(pool.Select(item => item.luckIncrement).Distinct().Count() == 1 && pool.First().luckIncrement > 0, place,
            "all its rows need the same luckIncrement above 0");
        Check(pool.Where(item => !item.predetermined).Sum(item => item.weight) > 0, place, "nothing can be drawn from it: give its items weights");

        // The most fixed items that share one pull: with two for pull 1 and three for pull 2 it is
        // 3. A pool without fixed items counts as 1, so itemsMin must still be at least 1.
        var longest = pool.Where(item => item.predetermined).GroupBy(item => item.pullNumber).Select(pull => pull.Count()).DefaultIfEmpty(1).Max();
        // One repeatable item is enough to fill up any number of draws.
        var canRepeat = pool.Any(item => !item.predetermined && Data.GetGachaItemSettings(item.itemType) is { repeatable: true });
        var users = Data.gachas.Where(row => row.poolName == pool.Key).ToList();
        Check(users.Count > 0, place, "no chest uses it");
        foreach (var chest in users)
        {
            Check(chest.itemsMin >= longest && chest.itemsMin <= chest.itemsMax, $"gachas {chest.id}",
                $"itemsMin must be {longest} at least, or an item of {pool.Key} with a fixed place is lost, and not above itemsMax");
            // Without a repeatable item, each draw needs a different one: four items that aren't
            // fixed allow an itemsMax of 4. Fixed items are left out of the count.
            Check(canRepeat || chest.itemsMax <= pool.Count(item => !item.predetermined), $"gachas {chest.id}",
                $"{pool.Key} can't give so many different things: lower itemsMax");
        }
    }
}
