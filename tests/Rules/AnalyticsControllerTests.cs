/*
 * Checks the names and values of the events that AnalyticsController sends, as reports depend on
 * both. The constructor settles what events would otherwise wait for, lets the game start up, and
 * only then begins to remember the log. A test calls the controller and compares Sent, which picks
 * the events out of that log and writes each in one line. Counters that are kept for good are read
 * from the preferences instead.
 */
using Engine;
using KModules.Analytics;

namespace Tumbloo.Tests;

public sealed class AnalyticsControllerTests : IDisposable
{
    readonly ArtefactGame m_game = new();
    readonly LogMemory m_log;

    public AnalyticsControllerTests()
    {
        // Nobody will tell how the player came to the game, so events need not wait for it.
        m_game.Runtime.Preferences.WriteText("Analytics_Conversion_Data", """{"m_hasTimedout":true}""");
        // The answer has to be known before Init asks for it. It makes FR the current country,
        // which the test of countries relies on.
        m_game.Runtime.Http.Answer(GeolocationHelper.GEO_SERVER_URL, () => (200, "FR"));
        GeolocationHelper.Instance.Init();
        // Reading the property is enough to have the controller in place before the game plays its
        // first second.
        _ = Analytics;
        m_game.Play(1);
        // Made last, so that events from the start of the game stay out of Sent.
        m_log = new(m_game.Runtime.Log, capacity: 100);
    }

    static AnalyticsController Analytics => AnalyticsController.Instance;

    /// <summary>Each event in a line: its name, its service unless it is the usual one, and its values.</summary>
    string Sent => string.Join('\n', from entry in m_log.Entries
                                     let at = entry.Text.IndexOf("InternalTrackEvent [")
                                     where at >= 0
                                     select entry.Text[(at + 20)..].Replace("PRODUCT_ANALYTICS]: ", "").Replace("\nEventData:", "").Trim().Replace("\n", ", "));

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Each row pairs a call with the text it should leave in Sent. Services other than the usual
    /// one keep their name, as in "ATTRIBUTION]: GAME_WORLD_3_UNLOCKED", so one completed world
    /// gives three lines. An empty text means that nothing may be sent, as for LevelThirteen. Some
    /// values are changed on the way: an artefact upgraded from level 1 is told as level 2.
    /// </summary>
    public static TheoryData<Action<AnalyticsController>, string> Events => new()
    {
        { a => a.OnStageScreenShown(), "STAGE_SCREEN_SHOWN" },
        { a => a.OnShopOpened("MAIN_MENU_SHOP", Shop.Tab.Gacha), "SHOP_SCREEN_SHOWN, from: MAIN_MENU_SHOP, tab: Gacha" },
        { a => a.OnRateMePopupPressed(true, false, false), "RATEME_POPUP_PRESSED, version: two_options, result: rate" },
        { a => a.OnCurrencyGained(CurrencyType.Hard, 25, "gacha", "free", ""), "CURRENCY_CURRENCY_GAINED, currency_type: gems, value: 25, reason: gacha, type: free" },
        { a => a.OnCurrencyPurchaseSucceded(CurrencyType.Soft, "upgrade_glub", 9, "free"), "CURRENCY_CURRENCY_SPENT, currency_type: coins, reason: upgrade_glub, value: 9, type: free" },
        { a => a.OnShardsSpent(GlubRaceID.Blob, 5, 2), "SHARDS_SHARDS_SPENT, glub_id: glub_blob, value: 5, level: 2" },
        { a => a.OnGlubUnlocked(GlubRaceID.Origin, "gift"), "GLUBS_GLUB_UNLOCKED, glub_id: glub_origin, rarity: Common, reason: gift, class: Explorer" },
        { a => a.OnArtefactUpgraded("Boots", 1), "ARTEFACT_ARTEFACT_UPGRADED, class: Generic, type: passive, rarity: Common, artefact_id: Boots, level: 2, max_level: 4" },
        { a => a.OnMissionAdded(new(new(DailyMissionsSettings.DailyMissionId.PlayMatchesWithGlub, GlubRaceID.Blob), new() { goalType = DailyMissionsSettings.GoalType.Large }), true, 7), "MISSIONS_MISSION_ADDED, mission_type: PlayMatchesWithGlub, mission_type_description: Blob:7, reward_type: coins, scale: Large, glubpass: True" },
        { a => a.OnOfferPopupPressed(new OnlineOffer { id = "spring", product_id = "pack", content = { new() { id = "coins", amount = 5 } } }, false), "OFFER_POPUP_PRESSED, offer_type: , offer_content: coins:5, offer_id: spring, offer_price: -.--, offer_pack_id: pack, result: close" },
        { a => a.OnWorldCompleted(WorldID.LevelOne), "GAME_WORLD_UNLOCKED, world_id: world_leveltwo, games_took: 0\nATTRIBUTION]: GAME_WORLD_3_UNLOCKED\nAPP_ANALYTICS]: GAME_WORLD_3_UNLOCKED" },
        { a => a.OnWorldCompleted(WorldID.LevelThirteen), "" },
    };

    /// <summary>
    /// The rows hold delegates, which xUnit cannot write down when it lists tests, so they are read
    /// only when the test runs.
    /// </summary>
    [Theory, MemberData(nameof(Events), DisableDiscoveryEnumeration = true)]
    public void Events_have_the_names_and_values_that_reports_rely_on(Action<AnalyticsController> report, string sent)
    {
        report(Analytics);
        Assert.Equal(sent, Sent);
    }

    [Fact]
    public void A_match_is_told_in_full()
    {
        // Nearly each argument has a value of its own, so two that were swapped would show in the
        // text. Some are rewritten: the 8 trophies come from the reward object, and 1.5 trees are
        // told as 1.50.
        Analytics.OnMatchFinished(
            "win", "points", 1, 50, "Grow:3", 1, 3, "61.25", 52, 7, 1, 2, new() { ["tree"] = 1.5f }, GlubRaceID.Blob, "hollow", "left", false, 4, 1010, 5,
            990, "[]", 2, "60,59", "1,50", 59.5f, 59, new() { trophies = 8 }, false, true, "Wand", 1, 2, 1, "[\"Wand\"]", 2);
        // The highest rank and the energy cost are read from the game, so changing those settings
        // does not break the test. The other values are fixed, and so is their order.
        Assert.Equal(
            "GAME_MATCH_COMPLETED, result: win, result_reason: points, rank: 1, points: 50, spells_usage: Grow:3, unique_spells_used: 1, trophies_gained: 8, "
            + $"glub_max_available_rank: {MasteryManager.GetMaxMasteryLevel(ArtefactGame.Race)}, glub_current_rank: 0, spells_used: 3, match_time: 61.25, glubs_spawned: 52, glubs_destroyed: 7, opponents_defeated: 1, "
            + "opponents_engaged: 2, glub_id: glub_blob, map_id: hollow, respawn_id: left, glub_level: 4, player_mmr: 1010, spells_available: 5, avg_AI_mmr: 990, "
            + "opponents_info: [], world_id: world_tutorialworld, glubs_lost: 2, avg_fps: 59.5, fps: 60,59, total_glubs: 1,50, min_fps: 59, "
            + $"spent_energy: {Temp.Settings.energy!.matchEnergyCost}, "
            + "nightmare_mode: False, sudden_death_active: True, active_artefact: Wand, active_artefact_level: 1, active_artefact_usage: 2, artefacts_equipped: 1, "
            + "artefacts_equipped_description: [\"Wand\"], artefacts_slot_available: 2, tree_consumed: 1.50",
            Sent);
        // The result "win" also raises a counter that stays in the preferences.
        Assert.Equal(1, m_game.Runtime.Preferences.ReadInt("matches_won"));
    }

    [Fact]
    public void What_players_did_is_counted_for_good()
    {
        // A negative change counts as spent and a positive one as got, so 30 and 50 are kept apart
        // and not summed to 20. The hard currency must leave both untouched, and of the two
        // matches the tutorial is not counted.
        Analytics.OnCurrencyBalanceChanged(CurrencyType.Soft, -30);
        Analytics.OnCurrencyBalanceChanged(CurrencyType.Soft, 50);
        Analytics.OnCurrencyBalanceChanged(CurrencyType.Hard, 70);
        Analytics.OnMatchPlayed(isTutorial: true);
        Analytics.OnMatchPlayed(isTutorial: false);
        var preferences = m_game.Runtime.Preferences;
        Assert.Equal((30, 50, 1), (preferences.ReadInt("total_soft_spent"), preferences.ReadInt("total_soft_got"), preferences.ReadInt("matches_played")));
        // Counting alone sends no event.
        Assert.Equal("", Sent);
    }

    /// <summary>
    /// The current country is FR. It has to stand in the list in the same letters, so "fr" does not
    /// match, and an empty list lets the event through from nowhere.
    /// </summary>
    [Theory]
    [InlineData("DE,FR", true)]
    [InlineData("DE", false)]
    [InlineData("fr", false)]
    [InlineData("", false)]
    public void Some_events_are_sent_from_some_countries_only(string countries, bool sent)
    {
        // Without RemoveEmptyEntries, an empty text would give a list with one empty name and not
        // an empty list.
        Temp.Settings.EventCountriesData("CURRENCY_CURRENCY_GAINED")!.countryList = [.. countries.Split(',', StringSplitOptions.RemoveEmptyEntries)];
        Analytics.OnCurrencyGained(CurrencyType.Hard, 1, "gacha", "free", "");
        Assert.Equal(sent, Sent != "");
    }
}
