/*
 * Checks the daily missions from the beginners' three to the daily exchange, with progress,
 * rewards, swaps and stored data of older versions. The manager comes into being when Missions or
 * the Hub is first used; it then reads the stored text and begins to listen to events. So a test
 * prepares the store, the settings and the clock first, touches the manager, and then raises
 * events. Most checks go through Active, which asks the manager anew on each use.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;
using DailyMissionId = Tumbloo.DailyMissionsSettings.DailyMissionId;
using GoalType = Tumbloo.DailyMissionsSettings.GoalType;
using State = Tumbloo.DailyMissionsManager.DailyMissionState;

namespace Tumbloo.Tests;

public sealed class MissionTests
{
    /// <summary>
    /// The preference that holds the progress of the missions as JSON.
    /// </summary>
    const string Key = "dailyMissionsProgress";

    static DailyMissionsManager Missions => DailyMissionsManager.instance;

    /// <summary>
    /// The normal missions in the order they are stored, without those of the glub pass.
    /// </summary>
    static List<MissionKey> Active => Missions.GetActiveMissions(sorted: false).normalMissions;

    static int Points => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);

    [Fact]
    public void Beginners_have_three_missions_and_then_new_ones_every_day()
    {
        using var game = new PlayerGame();
        // A key is the mission's number times 1000, plus the race plus 1. The race 14 stands for
        // none, so mission 1 gives 1015.
        Assert.Equal([1015, 2015, 3015], Active.ConvertAll(key => key.id));
        const string mission = """{"goalType":4,"rewardCurrency":2,"progress":0,"state":0,"matchesSeen":0,"glubRaceDependency":14}""";
        var three = $"{{\"1015\":{mission},\"2015\":{mission},\"3015\":{mission}}}";
        // The reset time is still the default, as no timer runs while the beginners' missions
        // last.
        Assert.Equal(
            $$$"""{"tutorialMissionsCounter":3,"resetTime":"0001-01-01T00:00:00","missionsProgresses":{{{three}}},"glubPassMissionProgressMap":{}}""",
            game.Preferences.ReadText(Key));

        // Listeners ask for what has just changed.
        var badges = new List<int>();
        EventManager.Instance.AddListener<DailyMissionCompleted>(_ => badges.Add(Missions.CompletedDailyMissionsCount()));
        Missions.CompleteAllActiveMissions();
        // The state must be changed before the event is raised; otherwise a listener would count
        // 0, 1, 2.
        Assert.Equal([1, 2, 3], badges);

        // Kept in a variable, because Active gives other missions once the last of these is
        // collected.
        var keys = Active;
        foreach (var (index, key) in keys.Index())
        {
            // Before a mission is collected the timer is still off, also ahead of the third, and
            // the mission does not count as claimed.
            Assert.False(Missions.IsMissionTimerActivated() || Missions.IsTutorialIndexMissionClaimed(index));
            Assert.Equal(20, Missions.Collect(key, isGlubPass: false)?.amount);
            // A reward is paid once; collecting again gives null.
            Assert.Null(Missions.Collect(key, isGlubPass: false));
            // Collect does not raise this itself. The third one ends the beginners' phase: it
            // starts the timer and draws the daily missions.
            EventManager.Instance.Raise(new DailyMissionCollected { missionKey = key });
        }

        Assert.Equal((60, 3, 3), (Points, Missions.GetTotalCompletedMissions(), Missions.GetTotalCollectedMissions()));
        Assert.True(Missions.IsMissionTimerActivated() && Missions.IsTutorialIndexMissionClaimed(2));
        // It is exactly noon now, and the reset is the next noon, not this one.
        Assert.Contains("\"resetTime\":\"2026-05-05T12:00:00+00:00\"", game.Preferences.ReadText(Key));
        Assert.Equal((2, 1), (Active.Count, Missions.GetActiveMissions(sorted: false).glubPassMissions.Count));
        var reminder = Assert.Single(game.Game.Runtime.Notifications.Pending, item => item.Id == (int)LocalNotificationsId.DailyMissionsReset);
        // The reminder comes two hours before the reset.
        Assert.Equal(game.Game.Now.AddHours(22), reminder.At);
    }

    [Fact]
    public void A_days_missions_differ_and_begin_with_a_large_one()
    {
        using var game = new PlayerGame();
        var drawn = new HashSet<MissionKey>();
        // The draw is random, so it is repeated until every possible mission has practically
        // certainly come up.
        for (var i = 0; i < 200; i++)
        {
            Missions.GenerateMissions(isTutorial: false);
            var all = Missions.GetActiveMissions(sorted: false);
            // No key may appear twice, not even once as a normal mission and once for the glub
            // pass.
            Assert.Equal(3, all.normalMissions.Concat(all.glubPassMissions).Distinct().Count());
            Assert.Equal(GoalType.Large, Missions.GetDailyMissionGoalType(Active[0], false));
            Assert.Equal(GoalType.Large, Missions.GetDailyMissionGoalType(all.glubPassMissions[0], true));
            Assert.NotEqual(GoalType.Large, Missions.GetDailyMissionGoalType(Active[1], false));
            drawn.UnionWith(Active);
        }

        // Four of them are about a race, and the player has only one.
        Assert.Equal(15, drawn.Count);
        // Missions about a race may name just the one the player owns; the others carry Undefined.
        Assert.All(drawn, key => Assert.True(key.GetGlubRaceIDFromKeyValue() is GlubRaceID.Origin or GlubRaceID.Undefined));
    }

    /// <summary>
    /// Pairs an event with the missions it moves and by how much, sorted by name. A match without
    /// enemies counts for WinMatchesAteAllEnemies even when it is lost, while a victory with two
    /// enemies left does not.
    /// </summary>
    public static TheoryData<GameEvent, string> Deeds => new()
    {
        { new GlubEaten(), "EatGlubs 1" },
        { new TreeOrBushEaten { glubRaceId = GlubRaceID.Blob }, "EatTreesBushes 1, EatTreesBushesWithGlub 1" },
        { new GlubSpawned { glubRaceId = GlubRaceID.Origin }, "SpawnGlubs 1" },
        { new CoinsSpent { amount = 25 }, "SpendCoins 25" },
        { new ChestOpened(), "OpenChests 1" },
        { new RewardedVideoRewarded(), "WatchAds 1" },
        { Match(victory: false, enemies: 0, damaged: 0), "PlayMatches 1, PlayMatchesWithGlub 1, WinMatchesAteAllEnemies 1" },
        {
            Match(victory: true, enemies: 2, damaged: 2),
            "EatDistinctEnemies 2, PlayMatches 1, PlayMatchesWithGlub 1, WinMatches 1, WinMatchesMaxGlubs 1, WinMatchesWithGlub 1"
        },
    };

    /// <summary>
    /// The events are made when the test runs instead of being listed during discovery.
    /// </summary>
    [Theory, MemberData(nameof(Deeds), DisableDiscoveryEnumeration = true)]
    public void What_the_player_does_counts(GameEvent deed, string counted)
    {
        // Makes all missions active at once, leaving out the first value of the enum. Those about
        // a glub get the race Blob, the same as in the events, or they would not count.
        var all = string.Join(',', Enum.GetValues<DailyMissionId>()[1..].Select(id => $$"""
            "{{new MissionKey(id, $"{id}".EndsWith("WithGlub") ? GlubRaceID.Blob : GlubRaceID.Undefined)}}": { "goalType": 3 }
            """));
        using var game = GameWith("2026-05-05T12:00:00+00:00", all);
        // Creates the manager, which has to be listening before the event is raised.
        _ = Missions;
        EventManager.Instance.Raise(deed);
        // Leaves out missions without progress and sorts by name, so the text can be compared as a
        // whole.
        var progress = from key in Active
                       let done = Missions.GetDailyMissionProgress(key, isGlubPass: false).progress
                       where done > 0
                       orderby $"{key.GetDailyMissionIdFromKeyValue()}"
                       select $"{key.GetDailyMissionIdFromKeyValue()} {done}";
        Assert.Equal(counted, string.Join(", ", progress));
    }

    [Fact]
    public void The_match_that_completes_a_mission_is_none_of_those_before()
    {
        using var game = new PlayerGame();
        _ = Missions;
        for (var i = 0; i < 3; i++) EventManager.Instance.Raise(Match(victory: false, enemies: 1, damaged: 0));
        // The third match completes 2015, so it is not counted as seen there and the number stays
        // at 2; the open missions count all three.
        Assert.Equal([3, 2, 3], from key in Active select Missions.GetDailyMissionMatchesSeen(key, isGlubPass: false));
        // A completed mission moves to the front when sorted, and the rest keep their order.
        Assert.Equal([2015, 1015, 3015], from key in Missions.GetActiveMissions(sorted: true).normalMissions select key.id);
    }

    // The first instant after now that lies whole cycles from noon.
    [Theory]
    [InlineData("2026-05-04T09:00:00+02:00", 86400, "2026-05-04T12:00:00+02:00")]
    [InlineData("2026-05-04T12:00:00+02:00", 86400, "2026-05-05T12:00:00+02:00")]
    [InlineData("2026-05-04T13:00:00-07:00", 43200, "2026-05-05T00:00:00-07:00")]
    [InlineData("2026-05-04T13:00:00-07:00", 0, "2026-05-05T12:00:00-07:00")]
    public void New_missions_come_at_noon(string now, int cycle, string next)
    {
        using var game = new PlayerGame();
        game.Game.Now = DateTimeOffset.Parse(now);
        // Must be set before the Hub is first used, as the settings are read then.
        Temp.Settings.dailyMissionsSettingsData!.cycleDuration = cycle;
        _ = PlayerGame.Hub;
        // A cycle of 0 is logged as an error and replaced by one day: from 13:00 the next reset is
        // noon tomorrow.
        Assert.Equal(cycle == 0 ? 1 : 0, game.Game.TakeErrors().Count);
        Assert.Equal(DateTimeOffset.Parse(next), DailyMissionsManager.GetClosestResetDateTime());
    }

    /// <summary>
    /// The game's clock stands at 12:00 UTC. A reset at 14:00+02:00 is that very instant and
    /// already counts, while 15:00+02:00 is an hour away and comes once 3600 seconds have passed. A
    /// reset a year ahead is waited for no longer than a day.
    /// </summary>
    [Theory]
    [InlineData("2026-05-04T11:00:00+00:00", 0, true)]
    [InlineData("2026-05-04T14:00:00+02:00", 0, true)]
    [InlineData("2026-05-04T15:00:00+02:00", 0, false)]
    [InlineData("2026-05-04T15:00:00+02:00", 3600, true)]
    // Somebody set the clock back by a year.
    [InlineData("2027-05-04T12:00:00+00:00", 0, false)]
    [InlineData("2027-05-04T12:00:00+00:00", 86400, true)]
    public void Missions_stay_until_their_time_by_the_clock(string resetTime, int laterSeconds, bool replaced)
    {
        using var game = GameWith(resetTime, """ "2015": { "goalType": 3, "state": 1 } """);
        AppController.Create();
        _ = Missions;
        game.Game.Frame();
        game.Game.Now = game.Game.Now.AddSeconds(laterSeconds);
        // The steady clock runs on by more than a day while the wall clock stands still. This
        // alone must not bring new missions.
        game.Game.Minimise(100_000);
        game.Game.Frame();
        // Replacing draws two normal missions; otherwise the one stored mission is still there.
        Assert.Equal(replaced ? 2 : 1, Active.Count);
        Assert.InRange(Missions.GetResetSeconds(), 1, 86400);
        Assert.InRange(TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset), 1, 86400);
    }

    [Fact]
    public void A_start_with_a_clock_that_is_behind_takes_no_mission_away()
    {
        using var game = GameWith("2026-05-05T12:00:00+00:00", """ "2015": { "goalType": 3, "state": 1 } """);
        // Kept aside, as game.Now is changed in the loop and both times are counted from the
        // start.
        var now = game.Game.Now;
        foreach (var time in new[] { now.AddYears(-26), now.AddHours(1) })
        {
            game.Game.Now = time;
            Missions.ArmReset();
            game.Game.Frame();
        }

        // Neither the clock 26 years behind nor its correction cost the completed mission. The
        // stored reset still holds: from 13:00 to noon the next day are 23 hours.
        Assert.Equal((1, 23 * 3600), (Missions.CompletedDailyMissionsCount(), Missions.GetResetSeconds()));
    }

    [Fact]
    public void What_older_versions_stored_is_read()
    {
        // Here missions are named by text, not by number. The race 2 with PlayMatchesWithGlub
        // becomes the key 11003, and fields that are missing take their defaults.
        const string old = """
            {
              "tutorialMissionsCounter": 0, "resetTime": "2026-05-05T12:00:00+00:00",
              "missionsProgresses": { "PlayMatches": { "goalType": 1, "rewardCurrency": 2, "progress": 4 }, "UnlockGlub": { "goalType": 1 } },
              "glubPassMissionProgressMap": { "PlayMatchesWithGlub": { "goalType": 2, "glubRaceDependency": 2, "state": 2 } }
            }
            """;
        using var game = new PlayerGame(stored => stored.WriteText(Key, old));
        Assert.Equal((2015, (4, 10)), (Active[0].id, Missions.GetDailyMissionProgress(Active[0], isGlubPass: false)));
        // UnlockGlub can no longer be had, so another mission takes its place and there are still
        // two.
        Assert.Equal((2, false), (Active.Count, Active[1].GetDailyMissionIdFromKeyValue() == DailyMissionId.UnlockGlub));
        Assert.Equal(State.Collected, Missions.GetDailyMissionState(new(11003), isGlubPass: true));
        // The progress is stored again under the new keys.
        Assert.Contains("\"11003\":{", game.Preferences.ReadText(Key));
    }

    [Fact]
    public void Missions_that_paid_in_coins_are_replaced()
    {
        using var game = GameWith("2026-05-05T12:00:00+00:00", """ "2015": { "goalType": 1 }, "3015": { "goalType": 1, "rewardCurrency": 2 } """);
        // Written before the Hub is first used, since the stored version decides whether the
        // missions are converted.
        game.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.TumblooVersion1_8);
        game.Preferences.WriteText(PreferenceKeys.PlayerProgressData, "{}");
        _ = PlayerGame.Hub;
        // The mission that already paid in battle points is kept and moves up to the front; the
        // other is replaced by a new one behind it.
        Assert.Equal(3015, Active[0].id);
        Assert.NotEqual(2015, Active[1].id);
        Assert.All(Active, key => Assert.Equal(CurrencyType.BattlePoint, Missions.GetDailyMissionRewardCurrency(key, isGlubPass: false)));
        Assert.Single(Missions.GetActiveMissions(sorted: false).glubPassMissions);
        Assert.Equal(86400, TimersManager.Instance.SecondsLeft(TimerId.DailyMissionsReset));
    }

    /// <summary>
    /// The text breaks off in the middle, so the separately stored count of collected missions
    /// decides: with 0 the three beginners' missions come back, with 3 the two daily ones. The
    /// damaged text is kept as a copy.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(3, 2)]
    public void Unreadable_missions_begin_anew(int collected, int missions)
    {
        using var game = new PlayerGame(stored =>
        {
            stored.WriteText(Key, "{\"tutorialMissionsCounter\":0,\"resetTi");
            stored.WriteInt("dailyMissionsCollected", collected);
        });
        Assert.Equal(missions, Active.Count);
        Assert.Single(StoredRecord.DamagedCopies(Key));
    }

    [Fact]
    public void A_mission_can_be_swapped_and_a_new_world_brings_one_more()
    {
        using var game = new PlayerGame();
        Missions.GenerateMissions(isTutorial: false);
        var (first, second) = (Active[0], Active[1]);
        // The second event names a mission that is already gone and must change nothing.
        for (var i = 0; i < 2; i++) EventManager.Instance.Raise(new DailyMissionRefreshed { missionKey = first });
        // The remaining mission moves up and the new one goes to the end.
        Assert.Equal((second, 2), (Active[0], Active.Count));
        Assert.NotEqual(first, Active[1]);

        // The fourth would bring two, but one has to wait for the next day.
        foreach (var (world, missions) in new[] { (0, 2), (1, 3), (2, 3), (3, 4) })
        {
            // Unlocked before the event is raised, so that the manager finds the new number of
            // worlds when it reacts.
            PlayerGame.Progress.UnlockWorld(world);
            EventManager.Instance.Raise(new WorldUnlocked());
            Assert.Equal(missions, Active.Count);
        }
    }

    /// <summary>
    /// Three names are unknown, and two errors are logged for them. The remaining rows stay usable,
    /// and without a known currency missions cannot be refreshed.
    /// </summary>
    [Fact]
    public void Unknown_names_of_a_newer_configuration_are_left_out()
    {
        using var game = new PlayerGame();
        var rows = Temp.Settings.missionsData;
        (rows[0].id, rows[1].glubDistribution) = ("FlyToTheMoon", "unheard");
        Temp.Settings.dailyMissionsSettingsData!.refreshCurrencyType = "Shells";
        _ = PlayerGame.Hub;
        Assert.Equal(2, game.Game.TakeErrors().Count);
        Assert.Equal((14, false), (PlayerGame.Hub.MissionsData.GetDailyMissionIds().Count, PlayerGame.Hub.MissionsData.IsRefreshable()));
    }

    [Fact]
    public void Slots_follow_the_number_of_worlds()
    {
        using var game = new PlayerGame();
        var data = PlayerGame.Hub.MissionsData;
        // One world gives 2 missions, two and three worlds give 3, and four give 5. Turned round,
        // the third mission needs world 2 and the fifth world 4.
        Assert.Equal([2, 3, 3, 5], from worlds in Enumerable.Range(1, 4) select data.GetMissionsNumber(worlds));
        Assert.Equal((5, 1, 2, 4), (data.GetNormalMissionsAmount(), data.GetWorldForMission(2), data.GetWorldForMission(3), data.GetWorldForMission(5)));
    }

    /// <summary>
    /// Stores the text before the game reads it. The parameter missions is the inside of a JSON
    /// object, without its braces.
    /// </summary>
    static PlayerGame GameWith(string resetTime, string missions) =>
        new(stored => stored.WriteText(Key, $$"""{ "resetTime": "{{resetTime}}", "missionsProgresses": { {{missions}} } }"""));

    /// <summary>
    /// The race is the one the glub missions above ask for, and 50 glubs are enough for
    /// WinMatchesMaxGlubs when the match is won.
    /// </summary>
    static MatchPlayed Match(bool victory, int enemies, int damaged) =>
        new() { victory = victory, glubRaceId = GlubRaceID.Blob, enemiesGlubsAmount = [enemies, 0], playersDamaged = damaged, glubsAmount = 50 };
}
