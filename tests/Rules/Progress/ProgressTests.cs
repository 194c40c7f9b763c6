/*
 * Checks how trophies, levels, shards, money, chests and arenas change for a player without
 * earlier saves. xUnit makes a new instance of the class for each test case, so each starts with
 * its own PlayerGame, and Dispose ends it. The tests set up levels and balances, act through the
 * managers or the hub, and compare balances and recorded events with sums worked out from the
 * round configuration. Where the setup raises the same events as the step under test, recording
 * starts after it.
 */
using Engine;
using Tumbloo.GameEvents;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests;

public sealed class ProgressTests : IDisposable
{
    readonly PlayerGame m_game = new();

    static CurrencyManager Money => PlayerGame.Hub.CurrencyManager;

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Takes one race over the border at 50 trophies: 45 brings nothing, 57 brings 3 + 10 + 200 =
    /// 213, and going back to 37 and up again brings nothing more.
    /// </summary>
    [Fact]
    public void Trophies_open_worlds_and_bring_the_gifts_on_both_sides_of_a_border_once()
    {
        var (progress, worlds) = (PlayerGame.Progress, PlayerGame.Worlds);
        // With the configured milestones gone, the three added below make up the whole sum.
        foreach (var world in worlds.GetWorldsIds()) worlds.GetTrophyRoadMilestones(world).Clear();
        worlds.GetTrophyRoadMilestones(WorldID.TutorialWorld).Add(new() { trophiesToUnlock = 50, currencyType = CurrencyType.Hard, amount = 3 });
        worlds.GetTrophyRoadMilestones(WorldID.LevelOne).Add(new() { trophiesToUnlock = 0, currencyType = CurrencyType.Hard, amount = 10 });
        // Counted from the start of its own world, so 5 here means 55 trophies in all.
        worlds.GetTrophyRoadMilestones(WorldID.LevelOne).Add(new() { trophiesToUnlock = 5, currencyType = CurrencyType.Hard, amount = 200 });
        while (!progress.IsGlubAtMaxLevel(GlubRaceID.Origin)) progress.UpgradeGlubLevel(GlubRaceID.Origin, "", false);
        // The upgrades above raise Origin's limit to 60 points, enough for the 57 needed below.
        // Balance and events are taken after them, so that they show the matches alone.
        var (hard, opened) = (Money.GetStoredAmount(CurrencyType.Hard), PlayerGame.Record<WorldUnlocked>());

        progress.OnMatchCompleted(new() { trophies = 45 }, won: true, isTutorial: false);
        Assert.Equal(hard, Money.GetStoredAmount(CurrencyType.Hard));
        // Trophies from a reward open worlds just as those from a match do: 45 + 12 = 57.
        new Reward { trophies = 12 }.Apply("", "", "", sendVisualEvent: false);
        Assert.Equal(hard + 213, Money.GetStoredAmount(CurrencyType.Hard));
        Assert.Equal(WorldID.LevelOne, Assert.Single(opened).worldId);
        Assert.Equal(1, progress.GetGamesToUnlock(WorldID.LevelOne));

        progress.OnMatchCompleted(new() { trophies = -20 }, won: false, isTutorial: false);
        // The tutorial match adds its trophies, 37 + 100 cut to the limit of 60, but it does not
        // count as a match and does not break the losing streak.
        progress.OnMatchCompleted(new() { trophies = 100 }, won: true, isTutorial: true);
        Assert.Equal(hard + 213, Money.GetStoredAmount(CurrencyType.Hard));
        Assert.Equal(60, MasteryManager.GetTotalMasteryPoints());
        Assert.Equal((0, 1, 2, 1),
            (progress.GetWinstreak(), progress.GetLosestreak(), progress.GetTotalMatches(), progress.GetGlubTotalWonMatches(GlubRaceID.Origin)));
    }

    [Fact]
    public void Battle_points_buy_the_chests_for_beginners_once_and_the_others_round_and_round()
    {
        var settings = m_game.Game.Runtime.Managers.Get<EngagementChestsSettings>();
        settings.tutorialChests = [new() { chestId = "A" }, new() { chestId = "B" }];
        settings.engagementChests = [new() { chestId = "C" }, new() { chestId = "D" }];
        // Select is lazy: the six purchases happen while string.Concat reads the sequence, so
        // going through it a second time would buy six more.
        var bought = Enumerable.Range(0, 6).Select(_ =>
        {
            // Looks at the chest without moving on; the call after it moves on to the next.
            var chest = StageSelection.GetCurrentEngagementChestData(updateProgress: false)!.chestId;
            StageSelection.GetCurrentEngagementChestData(updateProgress: true);
            return chest;
        });
        Assert.Equal("ABCDCD", string.Concat(bought));
    }

    /// <summary>
    /// The first world covers 0 to 50 trophies and LevelOne 50 to 150. So 40 gives 40 / 50 = 0.8,
    /// while 55 fills the first bar and leaves 5 / 100 = 0.05 in LevelOne. In the last row the
    /// player reached 55 and fell to 20: the world stays open with an empty bar.
    /// </summary>
    [Theory]
    [InlineData(WorldID.TutorialWorld, 40, 40, true, false, 40, 40, 0.8f)]
    [InlineData(WorldID.TutorialWorld, 55, 55, true, true, 50, 50, 1)]
    [InlineData(WorldID.LevelOne, 49, 49, false, false, 0, 0, 0)]
    [InlineData(WorldID.LevelOne, 55, 55, true, false, 55, 5, 0.05f)]
    [InlineData(WorldID.LevelOne, 20, 55, true, false, 20, 0, 0)]
    public void A_world_stays_open_but_its_bar_follows_the_trophies(WorldID world, int total, int reached, bool unlocked, bool completed, int shown,
        int local, float progress)
    {
        // At level 0 Origin would hold only 10 points; from level 2 on the limit is 60, which lets
        // the 55 in.
        for (var i = 0; i < 8; i++) PlayerGame.Progress.UpgradeGlubLevel(GlubRaceID.Origin, "", false);
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Origin, reached);
        // Adds 0 in the rows where both numbers agree; in the last one 20 - 55 takes 35 away after
        // the peak.
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Origin, total - reached);
        var info = WorldProgress.GetWorldInfo(world);
        Assert.Equal((unlocked, completed, shown, local, progress),
            (info.isUnlocked, info.wasCompleted, info.currentDisplayValue, info.currentLocalValue, info.currentProgress));
    }

    /// <summary>
    /// Follows one race from locked to its highest level. A surplus shard brings 10 coins
    /// throughout.
    /// </summary>
    [Fact]
    public void Levels_cost_shards_and_money_and_shards_too_many_become_money()
    {
        var (progress, unlocks, slots) = (PlayerGame.Progress, PlayerGame.Record<GlubUnlocked>(), PlayerGame.Record<SlotUnlocked>());
        var coins = Money.GetStoredAmount(CurrencyType.Soft);
        Assert.Equal(Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_GLUB, ShardManager.CanGiveShardsToPlayer(GlubRaceID.Virus));
        // Nine levels need 90 shards, the one that unlocks the race included.
        ShardManager.AddGlubShards(GlubRaceID.Virus, 95, "test");
        // 95 shards are 5 above the need, and 5 * 10 = 50 coins.
        Assert.Equal((90, coins + 50), (ShardManager.GetGlubShards(GlubRaceID.Virus), Money.GetStoredAmount(CurrencyType.Soft)));
        // The shards would be enough for a level, but the race is still locked.
        Assert.False(progress.CanUpgradeGlub(GlubRaceID.Virus));

        progress.UnlockGlub(GlubRaceID.Virus, "test", true);
        Assert.Equal((GlubRaceID.Virus, "test"), (Assert.Single(unlocks).glubRaceId, unlocks[0].reason));
        // One coin short of the price first, then exactly the price, which must be enough.
        Money.SetBalance(CurrencyType.Soft, 99);
        Assert.False(progress.CanUpgradeGlub(GlubRaceID.Virus));
        Money.SetBalance(CurrencyType.Soft, 100);
        Assert.True(progress.CanUpgradeGlub(GlubRaceID.Virus));
        // It holds ten too many for the eight levels that are left.
        ShardManager.AddGlubShards(GlubRaceID.Virus, 1, "test");
        // Unlocking took no shards, so there were 91 for a need of 80. The 11 left over bring 110
        // coins on top of the 100.
        Assert.Equal((80, 210), (ShardManager.GetGlubShards(GlubRaceID.Virus), Money.GetStoredAmount(CurrencyType.Soft)));

        // Eight calls reach level 8, and the other twelve must change nothing.
        for (var i = 0; i < 20; i++) progress.UpgradeGlubLevel(GlubRaceID.Virus, "", true);
        Assert.Equal(8, progress.GetGlubLevel(GlubRaceID.Virus));
        Assert.Single(unlocks);
        Assert.Equal(2, Assert.Single(slots).newGlubLevel);
        Assert.Equal(Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_GLUB, ShardManager.CanGiveShardsToPlayer(GlubRaceID.Virus));

        // At the highest level the whole amount is surplus. It would bring 3,000,000,000 coins,
        // more than an int can hold, so the balance stops at the top instead of turning negative.
        ShardManager.AddGlubShards(GlubRaceID.Virus, 300_000_000, "test");
        Assert.Equal(int.MaxValue, Money.GetStoredAmount(CurrencyType.Soft));
    }

    /// <summary>
    /// Level -1 is a locked race, which takes nothing. Level 0 holds 10 points and level 1 holds
    /// 30, so 25 + 10 stops after 5. A loss stops at zero: -40 takes only 25.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100, 10)]
    [InlineData(1, 25, 10, 5)]
    [InlineData(1, 25, -40, -25)]
    [InlineData(-1, 0, 5, 0)]
    // Won before the configuration allowed less.
    [InlineData(0, 25, 5, 0)]
    public void A_level_limits_the_trophies_of_its_race(int level, int points, int offered, int taken)
    {
        while (PlayerGame.Progress.GetGlubLevel(GlubRaceID.Blob) < level) PlayerGame.Progress.UpgradeGlubLevel(GlubRaceID.Blob, "", false);
        // Goes past MasteryManager, which would hold the points to the limit; the last row needs
        // 25 of them at level 0.
        PlayerGame.Progress.AddGlubMasteryPoints(GlubRaceID.Blob, points);
        var changes = PlayerGame.Record<MastryPointsChanged>();
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Blob, offered);
        // One event comes even when the change is 0.
        Assert.Equal(taken, Assert.Single(changes).change);
        Assert.Equal(points + taken, MasteryManager.GetGlubMasteryPoints(GlubRaceID.Blob));
        // The peak follows gains only, so a loss leaves it where it was.
        Assert.Equal(points + Math.Max(0, taken), PlayerGame.Progress.GetMaxReachedMasteryPoints());
    }

    [Fact]
    public void Money_is_counted_as_it_comes_and_goes_and_never_turns_over()
    {
        var changes = PlayerGame.Record<OnCurrencyChanged>();
        Money.SetBalance(CurrencyType.Hard, 0);
        Money.IncreaseBalance(CurrencyType.Hard, 100, "", "", "");
        Assert.True(Money.TryToSpend(CurrencyType.Hard, 30, "", ""));
        Assert.False(Money.TryToSpend(CurrencyType.Hard, 71, "", ""));
        // Simply subtracting a negative price would add money, so it has to be refused.
        Assert.False(Money.TryToSpend(CurrencyType.Hard, -1, "", ""));
        Assert.Single(m_game.Game.TakeErrors());
        Money.IncreaseBalance(CurrencyType.Hard, 0, "", "", "");
        // Refused payments raise no event, while an increase by 0 does, hence 70 twice.
        Assert.Equal([0, 100, 70, 70], changes.Select(change => change.newValue));
        // Spending is summed up as a negative number.
        Assert.Equal((100, -30), (Money.GetTotalEarnt(CurrencyType.Hard), Money.GetTotalSpent(CurrencyType.Hard)));
        // A second manager knows the balance only from what was stored, so the changes must have
        // been stored as they happened.
        Assert.Equal(70, new CurrencyManager().GetStoredAmount(CurrencyType.Hard));

        // 70 + int.MaxValue would overflow; the sum stops at the top.
        Assert.Equal(int.MaxValue, Money.ModifyAmount(CurrencyType.Hard, int.MaxValue));
    }

    [Fact]
    public void A_new_battlefield_takes_the_place_of_the_last_one()
    {
        // Added before the hub is first used, so that it already has an arena on the next line.
        WorldTemplates.AddTo(m_game.Game.Runtime.Resources);
        var first = PlayerGame.Hub.arena;
        PlayerGame.Hub.CreateArena(null);
        var second = PlayerGame.Hub.arena;
        // The check comes a frame later, when the old arena no longer exists.
        m_game.Game.Frame();
        Assert.Equal((false, true), (first!.Exists, second!.Exists));
        Assert.Same(second, Arena.Instance);
    }

    [Fact]
    public void A_lesson_brings_its_own_battlefield_rules_and_script()
    {
        var resources = m_game.Game.Runtime.Resources;
        WorldTemplates.AddTo(resources);
        TutorialTemplates.AddTo(resources);
        resources.AddTemplate("Lesson", () => new SceneObject("Lesson") { Components = { new BaseTutorialProcessor() } });
        // The stage gives its arena only as Hollow; the template stands under the full path that
        // ends in this name.
        resources.AddTemplate("Arenas/Tutorial/Hollow", GlubAssetsDatabase.Instance.CreateArena(0, 0)!);
        var stage = new TutorialSettings
        {
            arenaName = "Hollow", tutorialProcessor = "Lesson", processorType = TutorialSettings.ProcessorType.Gameplay,
            matchSettings = new() { numEnemies = 0 },
        };
        GlubAssetsDatabase.Instance.tutorialDatabase.tutorials = [stage];
        PlayerGame.Hub.CurrentTutorialStage = 0;

        PlayerGame.Hub.CreateArena(null);
        // Called twice because a lesson under way must not gather scripts: Assert.Single below
        // still finds one processor.
        PlayerGame.Hub.CreateArena(null);
        m_game.Game.Frame();
        Assert.Same(stage.matchSettings, PlayerGame.Hub.MatchSettingsOverride);
        Assert.Same(PlayerGame.Hub.Object, Arena.Instance!.Object.Parent);

        Assert.Single(m_game.Game.Runtime.Scenes.All<BaseTutorialProcessor>()).Complete();
        // With the lesson complete, the next arena comes without settings of its own but still
        // hangs under the hub.
        PlayerGame.Hub.CreateArena(null);
        Assert.Null(PlayerGame.Hub.MatchSettingsOverride);
        Assert.Same(PlayerGame.Hub.Object, Arena.Instance!.Object.Parent);
    }
}
