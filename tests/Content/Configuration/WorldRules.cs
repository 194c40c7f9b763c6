/*
 * Walks the worlds in the order of their JSON array and checks each one's identity, coins and
 * opponents, then compares the trophies that the worlds ask for with those that races can win. The
 * worlds come as raw JSON, while races, levels and matchmaking come from the configuration, so a
 * change on either side can break a rule here.
 */
using System.Text.Json.Nodes;
using KModules.GameConfiguration;

namespace Tumbloo.Tests;

/// <summary>The road through the worlds must be open to the end, with opponents of the player's strength.</summary>
sealed class WorldRules(ConfigData data, List<string> problems, JsonArray worlds) : ConfigurationRules(data, problems, "Worlds.md")
{
    public override void CheckAll()
    {
        // The opponents and the player: seven enemies make eight places.
        var places = Data.General!.defaultEnemiesAmount + 1;
        for (var i = 0; i < worlds.Count; i++)
        {
            var world = worlds[i]!;
            var place = $"worlds {world["worldID"]}";
            var coins = world["earnings"]!.AsArray().Select(earning => (int)earning!["softCurrency"]!).ToList();
            var opponents = world["enemiesPool"]!.AsArray().Select(race => (string)race!).ToList();
            Check($"{world["worldID"]}" == $"{(WorldID)(i + 1)}", place, $"the world {(WorldID)(i + 1)} belongs here");
            // Equal amounts for neighbouring places pass. As the list must not rise, a last amount
            // above 0 means that all are.
            Check(coins.Count >= places && coins[^1] > 0 && coins.SequenceEqual(coins.OrderDescending()), place,
                $"it needs coins for {places} places, fewer for each");
            Check(opponents.Count > 0 && opponents.Distinct().Count() == opponents.Count, place, "it needs opponents, each race once");
            foreach (var name in opponents)
            {
                var race = Data.GetGlubs(name);
                Check(race != null, place, $"there is no race {name}");
                // Without victories the player looks below the own rating; growing slower makes up for a part.
                var weakest = race?.aiSkill + race?.aiUpgradeRatingBase - Data.MatchMaking!.maxReproductionRateOffset;
                // Concerns the first four worlds: 100 + 10 - 20 = 90 passes against a limit of 80
                // + 15 = 95. For an unknown race the value is null and the comparison false.
                Check(i >= 4 || weakest <= Data.MatchMaking!.startingPlayerSkill + Data.MatchMaking.mmrRangeHigherIntercept, place,
                    $"{name} is too strong for a beginner: lower the opponent skill in Races.md");
            }
        }

        var lengths = worlds.Select(world => (int)world!["trophiesToComplete"]!).ToList();
        // Ranks count from 1 and the list from 0: a maxMasteryLevel of 3 reads masteryLevels[2],
        // the trophies at which Origin stops on level 3.
        var origin = Data.GetGlubs("Origin")!.masteryLevels[Data.GetGlubsLevels("Origin3")!.maxMasteryLevel - 1];
        Check(lengths.Count == 14 && lengths.All(length => length > 0), "worlds", "there must be 14 worlds, each with trophies to win");
        Check(lengths.Take(4).Sum() <= origin, "worlds",
            $"Origin at level 3 stops at {origin} trophies, too few for the first four worlds, which may be all that a player has");
        Check(lengths.Sum() <= Data.glubs.Sum(race => race.masteryLevels[^1]), "worlds", "all races together can't win enough trophies for the last world");
    }
}
