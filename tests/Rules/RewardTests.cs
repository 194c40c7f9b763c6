/*
 * Exercises a reward through its whole life: merging, splitting for display, storing as JSON,
 * scaling, checking for obstacles, resolving random races and handing everything to the player.
 * Most checks compare the text of GetFullString, which shows the parts in their sorted order. The
 * tests that touch stored data or the player first create a game and dispose of it at the end. The
 * two tables hold one case a row, and their rewards are built without any game.
 */
using static Tumbloo.Reward.RewardAvailabilityStatus;

namespace Tumbloo.Tests;

public sealed class RewardTests
{
    [Fact]
    public void Everything_together_splits_into_parts_in_the_order_of_showing()
    {
        var reward = new Reward { energy = 3, gachas = ["Free", "Free"], isSurprise = true, artefactIds = ["Boots"] };
        reward.MergeWith(new() { currencies = { [CurrencyType.Soft] = 60, [CurrencyType.Hard] = 5 }, artefactIds = ["Boots"], gachas = ["Big"] });
        reward.MergeWith(new() { currencies = { [CurrencyType.Soft] = 40, [CurrencyType.MagicCurrency] = 0, [CurrencyType.LeaderboardToken] = 2 }, shards = { [GlubRaceID.Blob] = 4 } });
        // Soft adds up to 60 + 40 = 100, and the currency with amount 0 leaves no part. Two equal
        // gachas stay two parts, while Boots, named by both rewards, is listed once.
        Assert.Equal("2 LeaderboardToken,100 Soft,3 energy,5 Hard,4 Blob shards,Free gacha,Free gacha,Big gacha,Boots artefact", reward.GetFullString());
        // Only the first reward was a surprise, and each part split from the merged one carries
        // the mark on.
        Assert.All(reward.SplitSorted(), part => Assert.True(part.isSurprise));
    }

    [Fact]
    public void Stored_rewards_come_back_from_their_pairs()
    {
        using var game = new TestGame();
        var reward = new Reward { currencies = { [CurrencyType.Soft] = 7 }, shards = { [GlubRaceID.Blob] = 4 }, artefactShards = { ["Boots"] = 2 }, glubs = [GlubRaceID.Ghost] };
        // The pairs have to be filled before writing, since the end of the text is checked for an
        // artefact pair.
        reward.PrepareForSerialization();
        var text = TumblooJson.SerializeObject(reward);
        // Dictionary keys are written by name but the race in the list as a number, so renumbering
        // the races would change what stored rewards mean.
        Assert.StartsWith("""{"currencies":{"Soft":7},"shards":{"Blob":4},"glubs":[13],"gachas":[],"randomGlubsOfRarity":[],"shardsForGlubGiven":0,""", text);
        Assert.EndsWith("""{"artefactId":"Boots","amount":2}]}""", text);
        // A list stored as null must not break reading or the text made from it.
        var read = TumblooJson.DeserializeObject<Reward>(text.Replace("\"gachas\":[]", "\"gachas\":null"))!;
        read.currencyPairs.Add(new() { type = CurrencyType.Soft, value = 3 });
        read.OnValidated();
        // The added pair brings 7 Soft to 10, so pairs of a currency add up and the 7 is not
        // counted twice.
        Assert.Equal("10 Soft,4 Blob shards,Ghost glub,2 Boots artefact shards", read.GetFullString());
    }

    /// <summary>
    /// The third value is the other amount divided by the reference, 250 / 100 = 2.5, and 0 stands
    /// for rewards that don't compare. Shards and glubs compare across races, so 30 Virus shards
    /// against 10 of Origin give 3. A reference of 0 Soft must give 0 and not a division by zero.
    /// </summary>
    public static TheoryData<Reward, Reward, float> Pairs => new()
    {
        { Soft(100), Soft(250), 2.5f },
        { Soft(100), new() { currencies = { [CurrencyType.Hard] = 250 } }, 0 },
        { Soft(0), Soft(250), 0 },
        { Soft(1), new() { energy = 1 }, 0 },
        { new() { energy = 2 }, new() { energy = 3 }, 1.5f },
        { new() { shards = { [GlubRaceID.Origin] = 10 } }, new() { shards = { [GlubRaceID.Virus] = 30 } }, 3 },
        { new() { glubs = [GlubRaceID.Origin] }, new() { glubs = [GlubRaceID.Virus] }, 1 },
        { new() { gachas = ["Free"] }, new() { gachas = ["Big"] }, 0 },
        { new(), new(), 0 },
    };

    [Theory, MemberData(nameof(Pairs), DisableDiscoveryEnumeration = true)]
    public void Replacements_are_scaled_by_what_they_replace(Reward reference, Reward other, float ratio)
    {
        var result = reference.IsSameType(other);
        Assert.Equal((ratio != 0, ratio), (result.sameType, result.ratio));
        // 5 times 1.5 is 7.5 and becomes 8, while 3 times 1.5 is 4.5 and becomes 4.
        var scaled = new Reward { currencies = { [CurrencyType.Soft] = 5 }, energy = 3 };
        scaled.Multiply(1.5f);
        // Halves go to the even neighbour.
        Assert.Equal("8 Soft,4 energy", scaled.GetFullString());
    }

    /// <summary>
    /// The rows depend on the state that the test sets up, with Boots and Crown owned and Hat not.
    /// Shards are fine for a race or artefact that the same reward brings along, as with Blob and
    /// Hat. Where two obstacles meet, the row fixes which comes first: an owned race before shards
    /// for a missing one, and leaderboard tokens before an owned artefact.
    /// </summary>
    public static TheoryData<Reward, Reward.RewardAvailabilityStatus> Obstacles => new()
    {
        { new() { currencies = { [CurrencyType.Soft] = 1 }, energy = 99, gachas = ["Free"] }, CAN_GIVE },
        { new() { glubs = [GlubRaceID.Blob], shards = { [GlubRaceID.Blob] = 10 } }, CAN_GIVE },
        { new() { shards = { [GlubRaceID.Blob] = 10 } }, SHARDS_FOR_MISSING_GLUB },
        { new() { shards = { [GlubRaceID.Origin] = 10 } }, SHARDS_FOR_MAX_LVL_GLUB },
        { new() { glubs = [GlubRaceID.Origin], shards = { [GlubRaceID.Blob] = 5 } }, GLUB_OWNED },
        { new() { randomGlubsOfRarity = [GlubRarity.Common] }, GLUB_OWNED },
        { new() { currencies = { [CurrencyType.LeaderboardToken] = 3 }, artefactIds = ["Boots"] }, TOKENS_FOR_INACTIVE_LEADERBOARD },
        { new() { artefactIds = ["Boots"] }, ARTEFACT_OWNED },
        { new() { artefactIds = ["Hat"], artefactShards = { ["Hat"] = 3, ["Boots"] = 3 } }, CAN_GIVE },
        { new() { artefactShards = { ["Hat"] = 3 } }, SHARDS_FOR_MISSING_ARTEFACT },
        { new() { artefactShards = { ["Crown"] = 3 } }, SHARDS_FOR_MAX_LVL_ARTEFACT },
    };

    [Theory, MemberData(nameof(Obstacles), DisableDiscoveryEnumeration = true)]
    public void The_first_obstacle_is_named(Reward reward, Reward.RewardAvailabilityStatus obstacle)
    {
        using var game = new ArtefactGame();
        game.Unlock("Boots", "Crown");
        // Level 1 has to be the highest of Crown for its row to hold.
        ArtefactManager.Instance.SetArtefactLevel("Crown", 1);
        Assert.Equal(obstacle, reward.CanGiveFullReward());

        game.Progress.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.NotStarted;
        // The locked feature hides each artefact obstacle, but the tokens are looked at earlier
        // and keep their own answer.
        var needsArtefacts = reward.artefactIds.Count + reward.artefactShards.Count > 0 && obstacle != TOKENS_FOR_INACTIVE_LEADERBOARD;
        Assert.Equal(needsArtefacts ? ARTEFACT_FEATURE_LOCKED : obstacle, reward.CanGiveFullReward());
    }

    [Fact]
    public void Resolved_rewards_give_new_races_and_reach_the_player_whole()
    {
        using var game = new ArtefactGame();
        var meta = MetagameInfo.Instance;
        var rares = meta.GlubsData.GetGlubsIDs(GlubRarity.Rare);
        var reward = new Reward { randomGlubsOfRarity = [GlubRarity.Rare, GlubRarity.Rare, GlubRarity.Common], shardsForGlubGiven = 4, artefactIds = ["Boots"], artefactShards = { ["Boots"] = 6 } };
        reward.AddCurrency(CurrencyType.Hard, 5);
        // Races in the rewards passed here are not drawn, which leaves just the first two rares
        // for two draws. They must therefore differ, and the Common draw adds no race.
        reward.Resolve([new() { glubs = rares[2..] }]);
        // The draw may come in either order, so the races are sorted by their place in the list
        // first.
        Assert.Equal(rares[..2], reward.glubs.Order(Comparer<GlubRaceID>.Create((a, b) => rares.IndexOf(a) - rares.IndexOf(b))));

        var hard = meta.CurrencyManager.GetStoredAmount(CurrencyType.Hard);
        reward.Apply("test", "free", "", sendVisualEvent: false);
        Assert.Equal(hard + 5, meta.CurrencyManager.GetStoredAmount(CurrencyType.Hard));
        Assert.All(reward.glubs, race => Assert.True(meta.PlayerProgress.IsGlubUnlocked(race)));
        // The 4 shards for a given race go to the first one in the list.
        Assert.Equal(4, meta.PlayerProgress.GetGlubProgress(reward.glubs[0])!.shards);
        // The artefact has to be unlocked before its shards arrive, and the order of what was
        // heard shows it.
        Assert.Equal(["Boots unlocked", "Boots shards 6"], game.Heard);

        new Reward { shardsForGlubGiven = 4 }.Resolve(null);
        new Reward { randomGlubsOfRarity = [GlubRarity.Epic] }.Apply("test", "free", "", sendVisualEvent: false);
        // Shards without a race to receive them, and a random race applied before it was resolved,
        // are reported as errors and don't throw.
        Assert.Equal(2, game.TakeErrors());
    }

    static Reward Soft(int amount) => new() { currencies = { [CurrencyType.Soft] = amount } };
}
