/*
 * Checks offers, advertisements, reminders and contests. CheckAll goes through the offers and
 * reminders itself and leaves the contest to CheckContests, which also covers the tables for its
 * bots. Rules about a row name its id, while those about a whole section or a group of rows name
 * just that.
 */
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>Offers, contests and reminders.</summary>
sealed class OfferRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "Offers.md, Contests.md or Reminders.md")
{
    public override void CheckAll()
    {
        foreach (var row in Data.timedOffersRarity)
        {
            // A discount is a share of 1, and neither nothing nor the whole price is allowed.
            CheckRange(row.discount, 0.01f, 0.99f, $"timedOffersRarity {row.id}", nameof(row.discount));
            Check(row.gameItemId != "" && row.currencyAmount > 0, $"timedOffersRarity {row.id}", "it needs a product and an amount");
        }

        foreach (var row in Data.worldOffer)
        {
            CheckRange(row.milestonePercentage, 0, 1, $"worldOffer {row.id}", nameof(row.milestonePercentage));
            Check(row.gameItemId != "" && row.glubRarity != "" && row.currencyAmount > 0, $"worldOffer {row.id}", "it needs a product, a rarity and an amount");
        }

        // The two must differ: a reminder as long before the end as the offer lasts is reported
        // too.
        Check(Data.TimedOffer!.duration > Data.TimedOffer.prematurityNotificationsOffset, "timedOffer", "its reminder must come before its end");
        Check(Data.GlubPass!.inAppId != "", "glubPass", "it needs a product");
        // Goes through the settings by name, so a new one that ends in Active is covered without a
        // change here. Only a plain false passes.
        foreach (var (name, value) in Data.Ads!.dict)
            Check(!name.EndsWith("Active") || value is false, "ads", $"there are no videos to watch: {name} must be no");

        CheckContests();
        foreach (var id in new[] { "Day1", "Day3", "Day7" })
            Check(Data.GetNotification(id)!.seconds > 0, $"notification {id}", "it needs a time after the last visit");
        // The pattern wants exactly two characters from A to Z: DE passes, de and DEU don't. The
        // count is asked for separately, as All is true for an empty list.
        foreach (var row in Data.eventCountries)
            Check(row.countryList.Count > 0 && row.countryList.All(country => country is [>= 'A' and <= 'Z', >= 'A' and <= 'Z']),
                $"eventCountries {row.id}", "it needs countries of two capital letters, or the event is never sent");
    }

    void CheckContests()
    {
        var contest = Data.Leaderboard!;
        var tiers = contest.winstreakMultipliers;
        // Pairs each step with the next; wins and multiplier must both rise. Steps of 0, 3 and 5
        // wins with 1, 2 and 3 pass, but two equal multipliers don't. The count comes first, so
        // that tiers[0] exists.
        Check(tiers.Count > 1 && tiers[0].winCount == 0 && tiers.Zip(tiers.Skip(1)).All(pair => pair.First.winCount < pair.Second.winCount && pair.First.multiplierValue < pair.Second.multiplierValue),
            "leaderboard winstreakMultipliers", "the steps must begin with 0 wins and grow");
        // The tokens at the start must pay for one match at least.
        Check(contest.matchTokenCost > 0 && contest.dailyTokens > 0 && contest.startingTokens >= contest.matchTokenCost, "leaderboard",
            "a contest needs tokens");
        Check(contest.baseWinPoints > contest.baseLosePoints, "leaderboard", "a victory must bring more points than a defeat");
        CheckRange(contest.unlocksAfterWorld, 1, 14, "leaderboard", nameof(contest.unlocksAfterWorld));
        // Neighbours may be equal: 20, 20, 50 passes.
        foreach (var row in Data.leaderboardBotWinRate)
            Check(0 <= row.low && row.low <= row.mid && row.mid <= row.high && row.high <= 100, $"leaderboardBotWinRate {row.id}",
                "the three must grow, from 0 to 100");

        foreach (var kind in new[] { "Session_", "Matches_" })
        {
            // The two kinds share one table and are told apart by how their ids begin; each is
            // numbered for itself.
            var rows = Data.leaderboardBotEngage.Where(row => row.id.StartsWith(kind)).ToList();
            // Numbers have two digits and follow the table: Session_01, Session_02. With no rows
            // this holds, but the sums below are then 0 and get reported.
            Check(rows.Select((row, i) => row.id == $"{kind}{i + 1:00}").All(fits => fits), $"leaderboardBotEngage {kind}", "the numbers must run from 01");
            // Adds up each column by itself. Single rows may have 0, as long as the column
            // doesn't.
            foreach (var weight in new Func<LeaderboardBotEngage, int>[] { row => row.low, row => row.mid, row => row.high })
                Check(rows.Sum(weight) > 0, $"leaderboardBotEngage {kind}", "each column needs a weight above 0");
        }
    }
}
