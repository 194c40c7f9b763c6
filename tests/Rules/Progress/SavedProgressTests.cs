/*
 * Checks that saved progress survives version changes, damage and saves from a newer version. Many
 * tests write a record and its version inside PlayerGame's callback, then use PlayerGame.Progress,
 * whose first use loads the record, and compare the outcome. Some load again with
 * LoadPlayerProgress to show that a step is not repeated or that a save is found. FullRecord is
 * the shared model: tests compare it whole, or put nulls, other kinds of values or unknown members
 * into copies of it. Text that cannot be read fully is expected to be kept under a key of its own.
 */
using System.Text.Json.Nodes;
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class SavedProgressTests
{
    // Every name, slips included, and the order of all.
    static readonly string FullRecord = """
        {"worldProgressEntries":[{"worldIndex":0,"trophiesWon":1,"worldId":1,"matchesPlayed":2,"matchesUntilUnlocking":3,"unlocked":true}],
        "glubProgressEntries":[{"glubRaceId":13,"glubLevel":2,"masteryPoints":3,"maxMasteryLevel":4,"shards":5,"totalMatches":6,"totalWonMatches":7,"currentMaxLevel":8,"currentShardsForNextLevel":9}],
        "maxReachedMasteryPoints":10,
        "gachaStoredValues":{"poolSettings":[{"poolId":"p","numberOfDraws":1,"numberOfOpens":2,"numberOfDrawsSinceLastLuckyItem":3}],"unopenedGachas":[{"reason":"r","type":"t"}]},
        "engagementChestIndex":11,"turorialChestIndex":12,"freeChestReadyTiestamp":9007199254740993,"winstreak":13,"losestreak":14,"totalMatches":15,"totalWonMatches":16,
        "glubPassStoredValues":{"collectedFreeRewards":[1],"collectedPaidRewards":[2],"collectedRepeatedRewards":3,"currentSeasonEndsTimestamp":4,"currentConfig":"S1","uncollectedRewards":null,"hasShownMainScreenOffer":true,"hasPremium":true,"seasonMatches":5,"laterSeasonEnds":[6],"hasShorterSeasons":true},
        "currentOffersStatus":[{"OfferId":"o","Status":1,"ActivationTime":9223372036854775807,"Priority":2,"ExpirationTime":3,"Type":"t","DecidedGlubRaces":[4],"IsRecurrent":true,"WasShownTotalAmount":5,"WasShownMatchesAgoAmount":6,"MustCheckMatches":true}],
        "cachedActiveOffers":["o"],"currentCachedOffersMatchesThreshold":17,
        "leaderboard":{"bots":{"lastUpdateDate":"2026-05-04T12:00:00","nextDayDate":"0001-01-01T00:00:00","bots":[
        {"name":"n","winRate":2,"engagement":0,"points":7,"winStreak":1,"won":2,"lost":3,"futureSessions":[{"date":"2026-05-05T12:00:00"}],"futureMatches":[{"date":"2026-05-06T12:00:00"}]}]},
        "lastTokensRefillDate":"2026-05-07T12:00:00","lastPlayedLeaderboardId":"l","lastStartedLeaderboardId":null,"leaderboardWinstreak":1,"leaderboardMatches":2,"allConvertedTokens":3,"currentLeaderboardEndDate":"2026-05-08T12:00:00",
        "pendingRewards":[{"leaderboardId":"l","resultPlace":1,"resultPoints":2,"reward":null,"remainingTokens":3}],"settledLeaderboardIds":["k"],
        "leftLeaderboards":[{"leaderboardId":"j","points":1,"tokens":2,"winstreak":3,"matches":4,"lastTokensRefillDate":"2026-05-09T12:00:00","bots":null}]},
        "artefacts":{"artefactsGlubData":[{"glubRaceID":1,"assignedArtefacts":[{"slotId":1,"artefactId":"a","isActive":true}]}],
        "artefactsData":[{"artefactId":"a","isUnlocked":true,"level":1,"shards":2,"unseen":true}],"completedTutorialStep":3,"hasSeenGameplayTutorial":true,"featureUnlockedForBots":true}}
        """.ReplaceLineEndings("");

    /// <summary>
    /// Compares text, so a renamed, lost or reordered member fails. 9007199254740993 is 2^53 + 1,
    /// which a double cannot hold, so a number read by way of a double would come back changed.
    /// </summary>
    [Fact]
    public void A_full_record_comes_back_letter_for_letter()
    {
        using var game = new TestGame();
        Assert.Equal(FullRecord, TumblooJson.SerializeObject(TumblooJson.DeserializeObject<PlayerProgressData>(FullRecord)));
    }

    /// <summary>
    /// Each null must load, go through a save and leave no unreadable copy behind: null counts as
    /// absent, not as damage.
    /// </summary>
    [Fact]
    public void Where_a_record_holds_null_nothing_else_is_lost()
    {
        using var game = new PlayerGame();
        var reward = new Reward { gachas = ["g"], artefactIds = ["a"], glubs = [GlubRaceID.Blob], shards = { [GlubRaceID.Blob] = 1 }, artefactShards = { ["a"] = 2 }, currencies = { [CurrencyType.Soft] = 3 } };
        reward.PrepareForSerialization();
        // FullRecord has null here; a filled reward adds its own members to the places that are
        // tried.
        var text = FullRecord.Replace("\"uncollectedRewards\":null", $"\"uncollectedRewards\":[{TumblooJson.SerializeObject(reward)}]");
        // Each entry is a path walked from the root, not a node of this parse, so it fits a fresh
        // copy of the same text.
        var places = PlacesIn(JsonNode.Parse(text)!).ToArray();
        // Keeps the test from passing on a walk that found almost nothing.
        Assert.True(places.Length > 100);
        foreach (var place in places)
        {
            // Parsed anew for each place, so that one null is tried at a time.
            var record = JsonNode.Parse(text)!;
            place(record);
            game.Preferences.WriteText(PreferenceKeys.PlayerProgressData, record.ToJsonString());
            // Written in each round together with the record, so that each load starts from the
            // current version.
            game.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
            PlayerGame.Hub.LoadPlayerProgress();
            ArtefactManager.Instance.Init();
            PlayerGame.Progress.SaveToPrefs();
            Assert.False(game.Preferences.Has("PlayerProgressData.unreadable-1"), record.ToJsonString());
        }

        // The game's levels are others, and it has no artefacts.
        game.Game.TakeErrors();

        // Each makes another place null.
        static IEnumerable<Action<JsonNode>> PlacesIn(JsonNode node) => node switch
        {
            JsonObject members => members.SelectMany(member => Places(member.Value, parent => parent[member.Key], parent => parent[member.Key] = null)),
            JsonArray items => items.SelectMany((item, i) => Places(item, parent => parent[i], parent => parent[i] = null)),
            _ => [],
        };

        // Gives the place itself first and then those below it. Each step below is wrapped in
        // find: for leaderboard.bots the root is followed to leaderboard, and there bots becomes
        // null. A node that is null already has nothing below it.
        static IEnumerable<Action<JsonNode>> Places(JsonNode? node, Func<JsonNode, JsonNode?> find, Action<JsonNode> damage) =>
            (node == null ? [] : PlacesIn(node).Select(below => (Action<JsonNode>)(parent => below(find(parent)!)))).Prepend(damage);
    }

    /// <summary>
    /// Each row lists what one version still needs; 2.4 needs nothing. The steps do not follow the
    /// numbers: 1.0sl raises one TutorialEnd where 1.9sl raises two. Only 1.7.1sl turns trophies
    /// into mastery points.
    /// </summary>
    [Theory]
    [InlineData("2.4", false, false, 0, false, false)]
    [InlineData("2.3.1", false, false, 1, false, false)]
    [InlineData("1.13sl", false, true, 1, false, false)]
    [InlineData("1.0sl", false, true, 1, true, false)]
    [InlineData("1.9sl", false, true, 2, true, false)]
    [InlineData("1.7.1sl", false, true, 3, true, true)]
    [InlineData("1.2sl", true, true, 3, true, false)]
    [InlineData("", true, true, 3, true, false)]
    public void Each_older_version_is_brought_up_to_date_by_its_own_steps(
        string version, bool resetsWorlds, bool resetsRating, int tutorialEnds, bool resetsOffers, bool turnsTrophiesIntoMastery)
    {
        // The callback runs before anything is loaded, so these values look like those of an
        // earlier start.
        using var game = new PlayerGame(preferences =>
        {
            Store(preferences, version, new() { worldProgressEntries = [new() { worldId = WorldID.TutorialWorld, trophiesWon = 8 }], glubProgressEntries = [new() { glubLevel = 0 }] });
            preferences.WriteFloat("mmr_player_skill", 1234);
            preferences.WriteInt(PreferenceKeys.OffersReceived, 3);
        });
        // Has to come before the first use of PlayerGame.Progress, since that brings the record up
        // to date and raises the events counted here.
        var ends = PlayerGame.Record<TutorialEnd>();

        Assert.Equal(resetsWorlds ? 0 : 8, PlayerGame.Progress.GetWorldProgress(0).trophiesWon);
        // 900 is startingPlayerSkill from the configuration; 1234 is the stored rating left alone.
        Assert.Equal(resetsRating ? 900 : 1234, game.Preferences.ReadFloat("mmr_player_skill"));
        Assert.Equal(tutorialEnds, ends.Count);
        Assert.Equal(resetsOffers ? 0 : 3, game.Preferences.ReadInt(PreferenceKeys.OffersReceived));
        // All 8 trophies fit into Origin, whose limit at level 0 is 10.
        Assert.Equal(turnsTrophiesIntoMastery ? 8 : 0, PlayerGame.Progress.GetGlubMasteryPoints(GlubRaceID.Origin));
        Assert.Equal("2.4", game.Preferences.ReadText(PreferenceKeys.PreferencesVersion));
        // The record held one world and one race. Loading fills in the others, with LevelThirteen
        // as the last world, but makes no unlocked entry for Undefined.
        Assert.Equal(PlayerGame.Worlds.GetWorldsCount(), PlayerGame.Progress.GetWorldInd(WorldID.LevelThirteen) + 1);
        Assert.False(PlayerGame.Progress.IsGlubUnlocked(GlubRaceID.Undefined));
        Assert.True(PlayerGame.Progress.IsGlubLoaded(GlubRaceID.Ghost));
    }

    /// <summary>
    /// The stored stage is 0 in both rows, so the finished match alone makes the lessons count as
    /// done.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(1, true)]
    public void Old_saves_with_a_finished_match_are_spared_the_lessons_once(int matches, bool isSpared)
    {
        using var game = new PlayerGame(preferences =>
        {
            Store(preferences, "2.4", new() { totalMatches = matches });
            preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, 0);
        });
        Assert.Equal(isSpared, PlayerGame.Hub.TutorialStagesFinished);

        PlayerGame.Hub.CurrentTutorialStage = 3;
        // With the hub destroyed, the next use has to read the stored stage again. It stays 3
        // although the record still shows a match, so the lessons are not skipped a second time.
        PlayerGame.Hub.Object.DestroyNow();
        Assert.Equal(3, PlayerGame.Hub.CurrentTutorialStage);
    }

    /// <summary>
    /// The columns come in pairs: the numbers collected before and after loading, first the free
    /// rewards, then the paid ones. The last column lists the rewards still owed, and nothing there
    /// means that none are.
    /// </summary>
    [Theory]
    [InlineData("GlubPass1", "13 14 15", "13 14", "10 14 15", "10 14", "")]
    [InlineData("GlubPass1", "13", "13", "10", "10", "350 Soft; 700 Soft")]
    [InlineData("GlubPass2", "11 12 14 15", "11 12 13", "13 14 15", "12 13 10", "350 Soft; 600 Soft")]
    [InlineData("GlubPass3", "9 10", "9 10", "8", "8", "350 Soft; 350 Soft; 30 Hard")]
    [InlineData("reserve_tutorial_season_id", "1", "1", "", "", "")]
    public void Whoever_was_in_a_longer_season_gets_all_of_it_once(string season, string free, string freeNow, string paid, string paidNow, string gifts)
    {
        using var game = new PlayerGame();
        // Replaces season S1, so that the configuration names the season the record is in.
        Temp.Settings.data.glubPassRewards = [new() { season = season }];
        // Written by hand, so that the record has no hasShorterSeasons member. Spaces become
        // commas: 13 14 turns into [13,14], and a column without numbers into [].
        game.Preferences.WriteText(PreferenceKeys.PlayerProgressData,
            $"{{\"glubPassStoredValues\":{{\"currentConfig\":\"{season}\",\"collectedFreeRewards\":[{free.Replace(' ', ',')}],\"collectedPaidRewards\":[{paid.Replace(' ', ',')}]}}}}");
        // Two loads must give the result of one conversion, without moving the numbers again or
        // doubling the gifts.
        for (var start = 0; start < 2; start++) PlayerGame.Hub.LoadPlayerProgress();
        var pass = GlubPassManager.GetStoredValues()!;
        Assert.Equal((freeNow, paidNow, gifts), (string.Join(' ', pass.collectedFreeRewards!), string.Join(' ', pass.collectedPaidRewards!),
            string.Join("; ", pass.uncollectedRewards?.Select(reward => reward.GetFullString()) ?? [])));
    }

    // The three races have room for 30, 10 and 10 points.
    [Theory]
    [InlineData(10, 3, 3, 4)]
    [InlineData(45, 25, 10, 10)]
    [InlineData(100, 30, 10, 10)]
    public void Old_trophies_are_shared_among_the_races_that_have_room(int trophies, int first, int second, int third)
    {
        // Origin at level 1 has room for 30, the two at level 0 for 10 each. 10 trophies split
        // into 3, 3 and 4, the remainder going last. Of 45, equal shares of 15 would be too much
        // for the two small ones, so they stop at 10 and Origin gets 25. 100 fills all 50 places,
        // and the other 50 bring no points.
        using var game = new PlayerGame(preferences => Store(preferences, "1.7.1sl", new()
        {
            worldProgressEntries = [new() { worldId = WorldID.TutorialWorld, trophiesWon = trophies }, new() { worldId = WorldID.LevelOne }],
            glubProgressEntries = [new() { glubLevel = 1 }, new() { glubRaceId = GlubRaceID.Virus, glubLevel = 0 }, new() { glubRaceId = GlubRaceID.Blob, glubLevel = 0 }],
        }));
        Assert.Equal([first, second, third], PlayerGame.Progress.GetUnlockedGlubs().Select(PlayerGame.Progress.GetGlubMasteryPoints));
        Assert.Equal(first + second + third, PlayerGame.Progress.GetMaxReachedMasteryPoints());
        // The second world opens at 50. In the row with 100 trophies the three limits together
        // just reach that number.
        Assert.Equal(trophies >= 50, PlayerGame.Progress.GetWorldProgress(1).unlocked);
    }

    /// <summary>
    /// A table with top level 16 becomes one with 8, so levels are halved: 5 gives 2.5 and ends at
    /// 2, 7 gives 3.5 and ends at 4, which fits rounding halves to even. 30 shards where 20 were
    /// needed are a share of 1.5, and 1.5 * 10 = 15. At the top level no shards remain.
    /// </summary>
    [Theory]
    [InlineData(5, 2, 15)]
    [InlineData(7, 4, 15)]
    [InlineData(16, 8, 0)]
    public void Players_of_the_longer_table_keep_their_share_of_levels_and_shards(int oldLevel, int level, int shards)
    {
        using var game = new PlayerGame(preferences => Store(preferences, "2.3.1", new()
        {
            glubProgressEntries = [new() { glubLevel = oldLevel, currentMaxLevel = 16, shards = 30, currentShardsForNextLevel = 20 }],
        }));
        Assert.Equal((level, shards), (PlayerGame.Progress.GetGlubLevel(GlubRaceID.Origin), PlayerGame.Progress.GetGlubShardCount(GlubRaceID.Origin)));
    }

    // The first would keep the game busy for minutes, the second would overflow sums, and the third is more than a number of the game can be.
    [Theory]
    [InlineData("glubLevel", "-2147483648")]
    [InlineData("masteryPoints", "2147483647")]
    [InlineData("shards", "99999999999")]
    public void An_absurd_number_spoils_nothing_else(string member, string number)
    {
        // Three races carry the number, so that a sum over them passes int.MaxValue in the second
        // row.
        var races = string.Join(',', Enumerable.Range(0, 3).Select(race => $"{{\"glubRaceId\":{race},\"glubLevel\":2,\"{member}\":{number}}}"));
        using var game = new PlayerGame(preferences =>
        {
            // Written as text, because an int field could not hold 99999999999. The winstreak in
            // front is the value that must survive.
            preferences.WriteText(PreferenceKeys.PlayerProgressData, $"{{\"winstreak\":7,\"glubProgressEntries\":[{races}]}}");
            preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        });
        // Adding shards and ending a match make the game calculate with the loaded numbers, where
        // an overflow would show as a failure or a negative balance.
        ShardManager.AddGlubShards(GlubRaceID.Blob, 5, "test");
        PlayerGame.Progress.OnMatchCompleted(new() { trophies = 5 }, won: true, isTutorial: false);
        // 7 + 1: the streak was read in spite of the entries beside it.
        Assert.Equal(8, PlayerGame.Progress.GetWinstreak());
        Assert.True(PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft) >= 0);
    }

    [Fact]
    public void An_unreadable_record_is_kept_and_the_next_start_continues_the_new_one()
    {
        using var game = new PlayerGame(preferences =>
        {
            // Cut off after the colon, so the text is not valid JSON and the game has to start a
            // new record.
            preferences.WriteText(PreferenceKeys.PlayerProgressData, "{\"winstreak\":");
            preferences.WriteInt("glub_unlock_0", 1);
            // Ghost and world 5 are not open in the new record, so both choices must fall back, to
            // Origin and world 0.
            preferences.WriteInt(PreferenceKeys.PlayerGlubSelected, (int)GlubRaceID.Ghost);
            preferences.WriteInt(PreferenceKeys.SelectedWorldIndex, 5);
        });
        Assert.True(PlayerGame.Progress.IsGlubUnlocked(GlubRaceID.Origin));
        Assert.Equal((GlubRaceID.Origin, 0), (PlayerGame.Hub.PlayerGlubSelected, PlayerGame.Hub.GetSelectedWorldInd()));
        // The text is kept letter for letter under a key of its own, where the save below does not
        // overwrite it.
        Assert.Equal("{\"winstreak\":", game.Preferences.ReadText("PlayerProgressData.unreadable-1"));

        // One victory in the new record; loading must find this save and not start afresh because
        // of the copy beside it.
        PlayerGame.Progress.OnMatchEnded(won: true);
        PlayerGame.Progress.SaveToPrefs();
        PlayerGame.Hub.LoadPlayerProgress();
        Assert.Equal(1, PlayerGame.Progress.GetWinstreak());
    }

    /// <summary>
    /// The two records change places: the copy with 15 matches comes into use, and the one with 3
    /// goes to the copy's key.
    /// </summary>
    [Fact]
    public void A_record_that_an_earlier_version_put_aside_is_taken_up_again()
    {
        using var game = new PlayerGame(preferences =>
        {
            Store(preferences, "2.4", new() { totalMatches = 3 });
            // Only parts of this are damaged. An entry whose name cannot be read gets the name
            // that belongs to its position: the second world is LevelOne, the second race the one
            // with index 1. The matches and the level beside the damaged names must stay.
            preferences.WriteText("PlayerProgressData.unreadable-1", """
                {"totalMatches":15,"losestreak":"x","worldProgressEntries":[{"worldId":1},{"worldId":"x","matchesPlayed":4}],"glubProgressEntries":[{"glubLevel":1},{"glubRaceId":"x","glubLevel":2}]}
                """);
        });
        Assert.Equal(15, PlayerGame.Progress.GetTotalMatches());
        // Their names were damaged.
        Assert.Equal((4, 2), (PlayerGame.Progress.GetMatchesPlayed(WorldID.LevelOne), PlayerGame.Progress.GetGlubLevel(PlayerGame.Hub.GlubsData.GetGlubRaceIdByIndex(1))));
        Assert.Contains("\"totalMatches\":3,", game.Preferences.ReadText("PlayerProgressData.unreadable-1"));
    }

    [Fact]
    public void A_newer_version_finds_its_record_again_after_an_older_one()
    {
        // Puts a member that this game does not know at the root and another inside a race.
        var text = FullRecord.Replace("\"shards\":5", "\"shards\":5,\"newer\":[1]").Replace("{\"worldProgressEntries\"", "{\"newer\":{\"a\":1},\"worldProgressEntries\"");
        using var game = new PlayerGame(preferences =>
        {
            preferences.WriteText(PreferenceKeys.PlayerProgressData, text);
            preferences.WriteText(PreferenceKeys.PreferencesVersion, "3.0");
        });
        // The second round starts from what this game saved itself, so the unknown members have to
        // survive writing as well as reading.
        for (var start = 0; start < 2; start++)
        {
            PlayerGame.Hub.LoadPlayerProgress();
            PlayerGame.Progress.OnMatchEnded(won: true);
            PlayerGame.Progress.SaveToPrefs();
        }

        var stored = JsonNode.Parse(game.Preferences.ReadText(PreferenceKeys.PlayerProgressData))!;
        var glub = stored["glubProgressEntries"]![0]!;
        // masteryPoints 3 and trophiesWon 1 are the values of FullRecord, so neither the loads nor
        // the matches changed them.
        Assert.Equal(("""{"a":1}""", "[1]", "3", "1"), (stored["newer"]!.ToJsonString(), glub["newer"]!.ToJsonString(), $"{glub["masteryPoints"]}", $"{stored["worldProgressEntries"]![0]!["trophiesWon"]}"));
        // The version is not lowered to the game's own. The copy under the key with 3.0 still
        // equals the first text, so the second start did not replace it with this game's save.
        Assert.Equal(("3.0", text), (game.Preferences.ReadText(PreferenceKeys.PreferencesVersion), game.Preferences.ReadText("PlayerProgressData.3.0")));
        // The game's levels are others.
        game.Game.TakeErrors();
    }

    [Fact]
    public void Half_a_character_in_what_a_newer_version_added_is_left_out()
    {
        using var game = new PlayerGame(preferences =>
        {
            // A raw string leaves the escapes for the JSON reader. Each one is half of a surrogate
            // pair and no character by itself. One stands in an array, one is a member's name and
            // one a member's value.
            preferences.WriteText(PreferenceKeys.PlayerProgressData, """{"winstreak":7,"newer":{"a":["\ud800",1],"\udc00":2},"newest":"\ud800"}""");
            preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        });
        PlayerGame.Progress.OnMatchEnded(won: true);
        PlayerGame.Progress.SaveToPrefs();
        var stored = JsonNode.Parse(game.Preferences.ReadText(PreferenceKeys.PlayerProgressData))!;
        // Only the broken item and the two broken members go. The array keeps its 1, and winstreak
        // goes on from 7 to 8.
        Assert.Equal(("8", """{"a":[1]}""", false), ($"{stored["winstreak"]}", stored["newer"]!.ToJsonString(), stored.AsObject().ContainsKey("newest")));
    }

    // So that a newer version's members stay in it, whichever part of the game they belong to.
    [Fact]
    public void Every_part_of_the_record_can_grow()
    {
        // Holds each record type once, which also ends the walk where types contain one another.
        var seen = new HashSet<Type>();
        Visit(typeof(PlayerProgressData));
        // Assert.All goes through the whole set before it fails, so one run names each type
        // without the base class.
        Assert.All(seen, type => Assert.True(type.IsAssignableTo(typeof(GrowingRecord)), type.Name));

        void Visit(Type type)
        {
            // Comes before the filter below: a List belongs to another assembly, but its item type
            // may be a record that has to be visited.
            foreach (var part in type.GetGenericArguments()) Visit(part);
            // Add stands last, so only types that pass the other checks get into the set.
            // ElusiveInt is let off although it comes from the same assembly.
            if (type.IsEnum || type.Assembly != typeof(PlayerProgressData).Assembly || type == typeof(ElusiveInt) || !seen.Add(type)) return;
            foreach (var field in type.GetFields()) Visit(field.FieldType);
        }
    }

    [Fact]
    public void The_smaller_records_keep_what_a_newer_version_added()
    {
        using var game = new PlayerGame();
        // Using each instance once puts its record into the preferences, where the test can then
        // change the text.
        _ = (EnergyManager.Instance, DailyMissionsManager.instance, SettingsDataManager.Instance);
        (string Key, string Start)[] records =
        [
            ("energy", "{\"energy\""), (PreferenceKeys.SettingsData, "{\"musicOn\""),
            ("dailyMissionsProgress", "{\"tutorialMissionsCounter\""), ("dailyMissionsProgress", "{\"goalType\""),
        ];
        // The start of the text finds the place, and start[1..] drops its brace, so that {"energy"
        // becomes {"newer":1,"energy". For the daily missions one start marks the record and the
        // other each mission in it.
        foreach (var (key, start) in records)
            game.Preferences.WriteText(key, game.Preferences.ReadText(key).Replace(start, "{\"newer\":1," + start[1..]));
        // Counted before the managers act, to show that the members were really put in.
        var before = Count();

        // These calls make the managers store their records again; the settings go through a new
        // manager that has to read them first.
        EnergyManager.Instance.RecalcAfterOffline();
        EnergyManager.Instance.SpendEnergy(1);
        EventManager.Instance.Raise(new MatchPlayed());
        new SettingsDataManager().SaveToPrefs();
        // 4 is one for the missions' record and three for its missions. The key is listed twice,
        // so it is counted twice.
        Assert.Equal([1, 1, 4, 4], before);
        Assert.Equal(before, Count());

        // Split gives one piece more than there are matches, hence the - 1.
        List<int> Count() => [.. records.Select(record => game.Preferences.ReadText(record.Key).Split("\"newer\":1").Length - 1)];
    }

    [Fact]
    public void A_damaged_record_is_kept_as_it_was_and_only_once()
    {
        using var game = new TestGame();
        var preferences = game.Runtime.Preferences;
        // The first text is valid JSON with one bad member, so offerId can still be read; the
        // second breaks off at once and gives null.
        string[] damaged = ["""{"offerId":"a","kind":"?"}""", "{"];
        foreach (var text in damaged)
        {
            preferences.WriteText("order", text);
            // The second read meets damage that has been seen before and must not add another
            // copy.
            for (var i = 0; i < 2; i++) Assert.Equal(text == "{" ? null : "a", StoredRecord.Read<PurchaseOrder>("order")?.offerId);
        }

        // One copy for each text, in the order in which they were met.
        Assert.Equal(damaged, StoredRecord.DamagedCopies("order").Select(copy => preferences.ReadText(copy)));
    }

    [Fact]
    public void Hundreds_of_damages_cost_only_what_they_hit()
    {
        using var game = new TestGame();
        for (var seed = 0; seed < 500; seed++)
        {
            // Both calls use the same seed and so hit the same places, here with a value of
            // another kind and below with null.
            var damaged = Damage(JsonNode.Parse(FullRecord)!, new(seed), toNull: false);
            var without = Damage(JsonNode.Parse(FullRecord)!, new(seed), toNull: true);
            game.Runtime.Preferences.WriteText("test", damaged!.ToJsonString());
            var read = StoredRecord.Read<PlayerProgressData>("test");
            // Damage must cost exactly what a null in its place would. The root can be hit too;
            // then there is no node left, and the JSON text null is read instead.
            Assert.Equal(TumblooJson.SerializeObject(TumblooJson.DeserializeObject<PlayerProgressData>(without?.ToJsonString() ?? "null")), TumblooJson.SerializeObject(read));
        }

        // A place is hit about once in 60 throws, so some seeds leave the record whole. More than
        // 400 copies show that the comparison above mostly ran on real damage.
        Assert.True(StoredRecord.DamagedCopies("test").Count() > 400);

        // Puts something of another kind into some places, or nothing.
        static JsonNode? Damage(JsonNode? node, Random dice, bool toNull)
        {
            if (node == null) return null;
            // The node's own kind is left out, so a number is not replaced by another number,
            // which could be read without trouble.
            JsonNode[] others = [.. ((JsonNode[])[5, "x", true, new JsonArray(7), new JsonObject { ["x"] = 7 }]).Where(other => other.GetValueKind() != node.GetValueKind())];
            // Both throws are made before toNull is looked at, so the two runs use up the dice
            // alike and stay in step.
            var other = others[dice.Next(others.Length)];
            if (dice.Next(60) == 0) return toNull ? null : other;
            // Builds new nodes, because a JsonNode can have only one parent. After a hit the walk
            // does not get here, so nothing inside a replaced value is damaged as well.
            return node switch
            {
                JsonObject members => new JsonObject(members.Select(member => KeyValuePair.Create(member.Key, Damage(member.Value, dice, toNull)))),
                JsonArray items => new JsonArray([.. items.Select(item => Damage(item, dice, toNull))]),
                _ => node.DeepClone(),
            };
        }
    }

    /// <summary>
    /// Stores a record built from objects together with the version that decides which upgrade
    /// steps run. It has to be called before the first load, as PlayerGame's callback allows.
    /// </summary>
    static void Store(Preferences preferences, string version, PlayerProgressData data)
    {
        preferences.WriteText(PreferenceKeys.PlayerProgressData, TumblooJson.SerializeObject(data));
        preferences.WriteText(PreferenceKeys.PreferencesVersion, version);
    }
}
