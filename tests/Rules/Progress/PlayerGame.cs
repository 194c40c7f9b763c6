/*
 * Builds a whole test game from a configuration of round numbers, so that tests can state
 * trophies, coins and shards as plain sums. The TestGame is made first, then the caller's action
 * writes earlier saves into its preferences, then the configuration is read, and last the trophies
 * of the worlds are set. Tests reach the managers through static properties that go by way of
 * MetagameInfo.Instance, and collect raised events with Record. Because that state is global, a
 * test holds one PlayerGame at a time and disposes of it at the end.
 */
using Engine;
using KEventManager;
using KModules.GameConfiguration;

namespace Tumbloo.Tests;

/// <summary>
/// A game with round numbers. Every race has levels 0 to 8, each for 100 coins and 10 shards; ranks take 10, 30 and 60
/// points, and each level opens one more. The worlds take 50, 100, 150 trophies and so on. Beginners have three missions
/// for 20 points each; later ones take 10, 20 or 30 of each thing for 100, 200 or 300 points. In contests a victory brings 10
/// points; every other competitor wins always, and the rest never.
/// </summary>
public sealed class PlayerGame : IDisposable
{
    /// <summary>
    /// The initializer runs before the constructor's body, so Preferences can be used there from
    /// the first line.
    /// </summary>
    readonly TestGame m_game = new();

    /// <param name="stored">What earlier starts left behind.</param>
    public PlayerGame(Action<Preferences>? stored = null)
    {
        // Saves go in before the configuration and before the first use of Hub, which then finds
        // them.
        stored?.Invoke(Preferences);
        // Enum.GetNames sorts by unsigned value, which would put a negative member last; the range
        // leaves the last name out.
        var races = Enum.GetNames<GlubRaceID>()[..^1];
        // The first name and the two listed ones are left out. The order matters, since the first
        // three that remain become the beginners' missions.
        var missions = Enum.GetNames<DailyMissionsSettings.DailyMissionId>()[1..].Except(["BuyGlubsUpgrades", "UnlockGlub"]);
        // A configuration that cannot be loaded stops the test here. In the text, double braces
        // hold C# and single ones are JSON. The rows of glubsLevels count from 1 while the game's
        // levels count from 0: row 3, with the passive slot, is level 2, and row 9 is level 8.
        Assert.True(Temp.Settings.Instance.OnConfigDataLoaded(ConfigReader.Read($$"""
            {
              "energy": [{ "maxEnergy": 10, "matchEnergyCost": 2, "energyReplenish": { "secondsValue": 600 }, "victoryReturn": true }],
              "matchMaking": [{ "startingPlayerSkill": 900 }],
              "glubs": [{{string.Join(',', races.Select(race => $$"""
                { "id": "{{race}}", "startsUnlocked": {{(race == "Origin" ? "true" : "false")}}, "maxLevel": 9, "rarity": "Common", "spellCastedOnMaxHp": "Offspring", "masteryLevels": [10, 30, 60] }
                """))}}],
              "glubsLevels": [{{string.Join(',', from race in races from level in Enumerable.Range(1, 9) select $$"""
                { "id": "{{race}}{{level}}", "upgradeCost": 100, "shardsRequired": 10, "maxMasteryLevel": {{level}}, "upgradeIds": [{{(level == 3 ? "\"UnlockPassiveSlot\"" : "")}}] }
                """)}}],
              "glubPassRewards": [{ "season": "S1" }],
              "notification": [{ "id": "DailyMissionsReset" }],
              "dailyMissionsSettingsData": [{
                "cycleDuration": 86400, "prematurityNotificationOffset": 7200, "missionsByWorlds": "{\"1\":2,\"2\":3,\"4\":5}", "glubPassMissionAmount": 1,
                "goalWeightSmall": 1, "goalWeightMedium": 1, "battlePointRewardsSmall": 100, "battlePointRewardsMedium": 200, "battlePointRewardsLarge": 300,
                "refreshable": true, "refreshCurrencyType": "Hard", "refreshPrice": 5
              }],
              "missionsData": [{{string.Join(',', missions.Select(id => $$"""
                {
                  "id": "{{id}}", "baseWeight": 10, "goalSmall": 10, "goalMedium": 20, "goalLarge": 30,
                  "glubDistribution": "{{(id.EndsWith("WithGlub") ? "owned" : "")}}"
                }
                """))}}],
              "tutorialMissionsData": [{{string.Join(',', missions.Take(3).Select(id => $$"""{ "id": "{{id}}", "goalValue": 3, "rewardValue": 20 }"""))}}],
              "missionGlubDistributions": [{
                "id": "owned", "onlyOwnedGlubs": true, "weightedList": [{ "glubRaceId": 0, "weight": 1 }, { "glubRaceId": 2, "weight": 3 }]
              }],
              "leaderboard": [{
                "startingTokens": 5, "dailyTokens": 3, "matchTokenCost": 1, "coinConversion": 2.5, "baseWinPoints": 10, "baseLosePoints": 3,
                "winstreakMultipliers": [
                  { "multiplierValue": 1 }, { "winCount": 3, "multiplierValue": 1.5, "recoveryCost": 10 }, { "winCount": 5, "multiplierValue": 2, "recoveryCost": 20 }
                ], "winstreakSaveCurrencyType": "Hard", "unlocksAfterWorld": 1,
                "botsStartHandicap": { "secondsValue": 10800 }, "botsStartDelayLimit": { "secondsValue": 43200 }
              }],
              "leaderboardBotProfiles": [{ "id": "Bot_Easy_01", "engage": "low", "winRate": "low" }, { "id": "Bot_Hard_01", "engage": "high", "winRate": "high" }],
              "leaderboardBotWinRate": [{{string.Join(',', Enum.GetNames<WorldID>()[1..].Select(world => $$"""{ "id": "{{world}}", "low": 0, "mid": 50, "high": 100 }"""))}}],
              "leaderboardBotEngage": [{ "id": "Session_01", "low": 1, "mid": 1 }, { "id": "Session_05", "high": 1 }, { "id": "Matches_02", "low": 1, "mid": 1, "high": 1 }],
              "eventCountries": [{}], "gachaPoolItems": [{}]
            }
            """)));
        // Each value is the length of one world, not a running total: the second world covers the
        // trophies from 50 to 150.
        foreach (var (i, world) in WorldSettings.GetWorldsIds().Index())
            LocalSettings.Update(WorldSettings.GetCompleteTrophiesKey(world), 50 * (i + 1), LocalSettings.UpdateMode.OnlyUpdate);
    }

    /// <summary>
    /// Asked anew at each use, so no test holds on to a hub that has been destroyed.
    /// </summary>
    public static MetagameInfo Hub => MetagameInfo.Instance;

    public static PlayerProgressManager Progress => Hub.PlayerProgress;

    public static WorldsDataProxy Worlds => Hub.WorldsData;

    public Preferences Preferences => m_game.Runtime.Preferences;

    public TestGame Game => m_game;

    /// <summary>
    /// The list fills while events are raised, so a test calls this before the step it watches;
    /// earlier events are missing from it.
    /// </summary>
    public static List<T> Record<T>() where T : GameEvent
    {
        var heard = new List<T>();
        EventManager.Instance.AddListener<T>(heard.Add);
        return heard;
    }

    public void Dispose() => m_game.Dispose();
}
