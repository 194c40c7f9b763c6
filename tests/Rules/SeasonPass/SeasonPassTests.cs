/*
 * Checks the rewards of the pass: which checkpoint the points lead to, what is reported on the
 * way, and what the player gets in place of something useless. The test framework makes a new
 * instance for each test, so each has its own started game and season A with its checkpoints.
 * Tests that need other rewards or substitutes change the settings and then call
 * GlubPassFullConfig.Initialize, which has to come before anything is filtered or given.
 */
using Engine;
using KModules.GameConfiguration.ConfigLoader;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class SeasonPassTests : IDisposable
{
    // Nobody will tell how the player came to the game, so events need not wait for it.
    readonly PassGame m_game = new(preferences => preferences.WriteText("Analytics_Conversion_Data", """{"m_hasTimedout":true}"""));

    public SeasonPassTests() => m_game.Start();

    public void Dispose() => m_game.Dispose();

    // Next to it what the menu shows: the checkpoint to reach, the points towards it, and what is waiting.
    [Theory]
    [InlineData(0, 1, "1 Soft 0/100 +0")]
    [InlineData(99, 1, "1 Soft 99/100 +0")]
    [InlineData(100, 2, "3 Soft 0/400 +1")]
    [InlineData(260, 3, "3 Soft 10/250 +1")]
    [InlineData(500, 4, "5 Soft 0/500 +2")]
    [InlineData(999, 4, "5 Soft 499/500 +2")]
    [InlineData(1999, 4, "5 Soft 1499/500 +4")]
    [InlineData(2000, 4, "5 Soft 1500/500 +5")]
    public void Battle_points_lead_from_checkpoint_to_checkpoint(int points, int tier, string next)
    {
        // Without the pass, checkpoint 2 gives nothing, so 100 points aim at checkpoint 3 and the
        // bar runs over 500 - 100 = 400. Once 250 is passed the bar counts from there, 10/250 at
        // 260 points, but nothing more is waiting.
        m_game.Points = points;
        Assert.Equal(tier, GlubPassManager.GetCurrentTier());
        var goal = GlubPassManager.GetNextCheckpointToUnlockData()!;
        // Behind the last checkpoint the start of the bar stays at 500, so uncollected repeats
        // push it past its length: 1999 gives 1499/500. Waiting then are 1, 3 and the repeats of
        // 1000 and 1500.
        var bar = $"{points - goal.accumulatedPoints}/{goal.nextCheckpointAccumCost}";
        Assert.Equal(next, $"{goal.nextCheckpoint.freeReward.GetString()} {bar} +{goal.prizesToCollect}");
        Assert.Equal(points >= 500, goal.isRepeatableCheckpoint);
        Assert.Equal(goal.prizesToCollect > 0, GlubPassManager.HasRewardsUnclaimed());
    }

    [Fact]
    public void Each_checkpoint_is_reported_when_it_is_reached_and_the_paid_ones_once_with_the_pass()
    {
        m_game.Game.Runtime.Http.Answer(GeolocationHelper.GEO_SERVER_URL, () => (200, "FR"));
        GeolocationHelper.Instance.Init();
        _ = AnalyticsController.Instance;
        m_game.Game.Play(1);
        // The log is watched only once the start is over and a second has been played.
        var log = new LogMemory(m_game.Game.Runtime.Log, capacity: 1000);

        Assert.Equal("", Gain(90));
        // From 90 to 290 points two checkpoints are passed, but the one at 250 has no free reward
        // and goes unreported.
        Assert.Equal("1 free 1", Gain(200));
        Assert.Equal("", Gain(10));
        // Getting the pass reports the paid rewards already reached, at 300 points those of
        // checkpoints 1 and 2. Setting it again reports nothing.
        for (var i = 0; i < 2; i++) Assert.Equal(i == 0 ? "1 premium 10,2 premium 20" : "", Reports(() => GlubPassManager.SetPremiumPass(true)));
        Assert.Equal("3 free 3,3 premium 30", Gain(200));

        // Points are earned through the balance here and not set, as the reports are expected from
        // the gain itself.
        string Gain(int points) => Reports(() => PlayerGame.Hub.CurrencyManager.IncreaseBalance(CurrencyType.BattlePoint, points, "", "", ""));

        // Clearing the log first limits the result to what this one action reported.
        string Reports(Action act)
        {
            log.Clear();
            act();
            return string.Join(',', from entry in log.Entries
                                    where entry.Text.Contains("InternalTrackEvent [PRODUCT_ANALYTICS]: GLUBPASS_TIER_UNLOCKED")
                                    select $"{Value(entry, "tier_number")} {Value(entry, "glubpass")} {Value(entry, "reward_amount")}");
        }

        // An entry holds one value a line, such as "tier_number: 1", and the cut takes off the
        // name with the colon and space. A missing name throws and fails the test.
        static string Value(LogEntry entry, string name) => entry.Text.Split('\n').First(line => line.StartsWith(name + ": "))[(name.Length + 2)..];
    }

    [Fact]
    public void What_is_useless_to_the_player_makes_room_for_something_else()
    {
        var data = Temp.Settings.data;
        data.rewards =
        [
            .. data.rewards,
            new Rewards { id = "shards", glubShards = [new() { glubRace = GlubRaceID.Virus, amount = 10 }] },
            new Rewards { id = "race", glubs = ["Virus"] },
            new Rewards { id = "race's worth", glubShards = [new() { glubRace = GlubRaceID.Blob, amount = 2 }] },
        ];
        // A substitute is found by the kind of reward and not by its race: the entries name Virus
        // but are used for Ghost below.
        data.glubPassFallback = [new() { rewardFrom = "shards", rewardTo = "20" }, new() { rewardFrom = "race", rewardTo = "race's worth" }];
        GlubPassFullConfig.Initialize();

        var shards = new Reward { energy = 2, shards = { [GlubRaceID.Ghost] = 25 } };
        // For a reward not unlocked yet nothing is replaced, though Ghost is still missing.
        Assert.Equal("2 energy,25 Ghost shards", Filter(shards, unlocked: false));
        // 25 shards against the 10 of the entry make 2.5, and 2.5 times 20 coins are 50. The
        // energy stays as it was.
        Assert.Equal("50 Soft,2 energy", Filter(shards));
        PlayerGame.Progress.UnlockGlub(GlubRaceID.Ghost, "test", false);
        Assert.Equal("2 energy,25 Ghost shards", Filter(shards));
        // A substitute isn't replaced once more, though nobody can use it either.
        Assert.Equal("2 Blob shards", Filter(new() { glubs = [GlubRaceID.Ghost] }));
        // What was already collected goes on showing what it was, even though the race is owned
        // now.
        Assert.Equal("Ghost glub", Filter(new() { glubs = [GlubRaceID.Ghost] }, collected: true));

        static string Filter(Reward reward, bool unlocked = true, bool collected = false) =>
            GlubPassReward.FilterUnavailable(reward, unlocked, collected).GetFullString();
    }

    [Fact]
    public void Every_race_that_a_season_left_is_another_one_or_worth_something()
    {
        var data = Temp.Settings.data;
        data.rewards = [.. data.rewards, new Rewards { id = "any", randomGlubsRarity = ["Common"] }, new Rewards { id = "race", glubs = ["Virus"] }];
        data.glubPassFallback = [new() { rewardFrom = "any", rewardTo = "20" }, new() { rewardFrom = "race", rewardTo = "10" }];
        GlubPassFullConfig.Initialize();
        var (player, bank) = (PlayerGame.Progress, PlayerGame.Hub.CurrencyManager);
        var locked = MetagameInfo.Instance.GlubsData.GetGlubsIDs(GlubRarity.Common).FindAll(race => !player.IsGlubUnlocked(race));
        // Exactly three common races stay locked, fewer than the six rewards that ask for one.
        foreach (var race in locked.Skip(3)) player.UnlockGlub(race, "test", false);
        // The variable left is the stored list itself, so what is added to it waits to be given,
        // and its count later shows whether it was emptied.
        var (coins, left) = (bank.GetStoredAmount(CurrencyType.Soft), GlubPassManager.GetStoredValues()!.uncollectedRewards = []);
        for (var i = 0; i < 4; i++) left.Add(new() { randomGlubsOfRarity = [GlubRarity.Common] });
        for (var i = 0; i < 2; i++) left.Add(new() { glubs = [locked[0]] });
        // Of these there are none left, and nothing comes instead.
        foreach (var race in MetagameInfo.Instance.GlubsData.GetGlubsIDs(GlubRarity.Rare)) player.UnlockGlub(race, "test", false);
        left.Add(new() { randomGlubsOfRarity = [GlubRarity.Rare] });
        left.Add(new() { glubs = [GlubRaceID.Origin] });
        player.GetGlubProgress(GlubRaceID.Origin)!.glubLevel = MetagameInfo.Instance.GlubsData.GetMaxLevel(GlubRaceID.Origin);

        GlubPassManager.GiveUncollectedRewards(() => { });
        while (RewardManager.HasRewardsToShow()) GachaShowing.TakeNext();
        Assert.True(player.AreAllGlubsUnlocked(GlubRarity.Common));
        // The named race goes to one of its two rewards and the other pays 10. The four draws
        // leave that race alone and share the remaining two, so two of them pay 20 each. Origin is
        // owned and pays 10: 10 + 40 + 10 = 60.
        Assert.Equal((coins + 60, 0), (bank.GetStoredAmount(CurrencyType.Soft), left.Count));

        // The same for a present of this season, if a chest was quicker.
        var isGranted = false;
        // All common races are owned by now, so the draw turns into 20 coins more, and the
        // callback still has to be called.
        GlubPassManager.GiveReward(new() { randomGlubsOfRarity = [GlubRarity.Common] }, null, () => isGranted = true);
        GachaShowing.TakeNext();
        Assert.Equal((coins + 80, true), (bank.GetStoredAmount(CurrencyType.Soft), isGranted));
    }

    /// <summary>
    /// The last season leads back to the first. An id outside the sequence, be it empty, unknown or
    /// that of the lessons, leads to the first as well.
    /// </summary>
    [Theory]
    [InlineData("A", "B")]
    [InlineData("C", "A")]
    [InlineData("", "A")]
    [InlineData("X", "A")]
    [InlineData("reserve_tutorial_season_id", "A")]
    public void Seasons_follow_each_other_in_a_circle(string season, string next) => Assert.Equal(next, GlubPassFullConfig.GetNextConfigId(season));
}
