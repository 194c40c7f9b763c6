/*
 * Starts the game's configuration loading against a disturbed server and checks which of three
 * sources wins: the server's package, the copy kept in the preferences or the built-in default.
 * Each document carries its source's name in "variant", and Load returns that of the accepted one.
 * Faults are plain texts: Serve turns them into failing operations or packages, Document into
 * damaged JSON. Serve must come before Load, because it sets what the backend and the web address
 * answer.
 */
using Engine;
using KModules.GameConfiguration;

namespace Tumbloo.Tests;

public sealed class ConfigSourcesTests : IDisposable
{
    readonly TestGame m_game = new();
    /// <summary>
    /// Initialisers run from top to bottom, so the game already exists when the backend is added as
    /// a lasting object.
    /// </summary>
    readonly EmbeddedBackend m_backend = LastingObject.Add(new EmbeddedBackend());

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Each case has up to three starts: one that fills the preferences, one with the fault, and
    /// one with a healthy server. The last shows that a bad start leaves nothing behind that blocks
    /// a good configuration. Numbers are tried on both sides of what is accepted: a
    /// reproductionRateMultiplier of 100 passes, 1e9 leads to the default.
    /// </summary>
    [Theory]
    // What was kept from the last start, what is wrong with the server, and whose configuration the game gets.
    [InlineData("nothing", "fine", "server")]
    [InlineData("old", "fine", "server")]
    [InlineData("current", "fine", "kept")]
    [InlineData("current, cut off", "fine", "default")]
    [InlineData("current, without races", "fine", "default")]
    [InlineData("old", "refuses LogIn", "kept")]
    [InlineData("nothing", "refuses LogIn", "default")]
    [InlineData("nothing", "never answers LogIn", "default")]
    [InlineData("old", "refuses GetZipPackages", "kept")]
    [InlineData("nothing", "never answers GetZipPackages", "default")]
    [InlineData("nothing", "has no package", "default")]
    [InlineData("old", "has lost the package", "kept")]
    [InlineData("nothing", "sends no zip", "default")]
    [InlineData("nothing", "sends another file", "default")]
    [InlineData("nothing", "sends it cut off", "default")]
    [InlineData("nothing", "sends it without races", "default")]
    [InlineData("nothing", "sends it without rules", "default")]
    [InlineData("nothing", "sends it without a goal", "default")]
    [InlineData("nothing", "sends it with a goal that one creature reaches", "default")]
    [InlineData("nothing", "sends it with opponents for every layer", "default")]
    [InlineData("nothing", "sends it with matches that nobody can pay", "default")]
    [InlineData("nothing", "glubsVictoryAmount is 2147483647", "default")]
    [InlineData("nothing", "reproductionRateMultiplier is 1e9", "default")]
    [InlineData("nothing", "reproductionRateMultiplier is 100", "server")]
    [InlineData("nothing", "upgradeSizeStep is 1e30", "default")]
    [InlineData("nothing", "manaGenerationTime is 1e-45", "default")]
    [InlineData("nothing", "manaGenerationTime is 0", "server")]
    [InlineData("nothing", "startMana is 100000", "default")]
    [InlineData("nothing", "maxMana is 100000", "default")]
    [InlineData("nothing", "mapLimitLeftThreshold is -1e6", "default")]
    [InlineData("nothing", "mapLimitLeftThreshold is 1e6", "default")]
    [InlineData("nothing", "mapLimitRightThreshold is -1e6", "default")]
    [InlineData("nothing", "mapLimitRightThreshold is 2147483647", "default")]
    [InlineData("nothing", "mapLimitBottomThreshold is 10", "default")]
    [InlineData("nothing", "minCameraZoom is 1e-38", "default")]
    [InlineData("nothing", "reproductionRateIncreaseStep is 1e6", "default")]
    [InlineData("nothing", "reproductionRateIncreaseStep is -1e6", "server")]
    [InlineData("nothing", "reproductionRateDecreaseStep is -1e6", "default")]
    [InlineData("nothing", "startingPlayerSkill is -1e39", "default")]
    [InlineData("nothing", "mmrRangeWinrateLowerSlope is 1e39", "default")]
    [InlineData("nothing", "mmrRangeLowerIntercept is -1e39", "default")]
    [InlineData("nothing", "mmrRangeWinrateHigherSlope is -1e39", "default")]
    [InlineData("nothing", "mmrRangeHigherIntercept is -1e39", "default")]
    [InlineData("nothing", "mmrDeltaCap is -1e39", "default")]
    [InlineData("nothing", "matchEnergyCost is -2147483640", "default")]
    [InlineData("nothing", "energyReplenish is {\"secondsValue\":1e12}", "default")]
    [InlineData("old", "sends empty places", "server")]
    public void The_game_always_gets_a_configuration_and_a_good_one_next_time(string kept, string server, string expected)
    {
        if (kept != "nothing")
        {
            // A healthy start lets the loader store its own version mark. Only then is the text
            // replaced by one that calls itself "kept", so that the copy can be told from the
            // server's document although the version still matches. For "old" the mark is
            // overwritten too, and the copy serves only if the server fails.
            Serve("fine");
            Load(BackendSettings.Current.gameConfigKey);
            m_game.Runtime.Preferences.WriteText("DIRUVE_CACHED_GAME_CONFIG", Document("kept", kept));
            if (kept == "old") m_game.Runtime.Preferences.WriteText("DIRUVE_CATALOG_VERSION_CONFIG", "1");
        }

        Serve(server);
        // "has no package" is made by asking for a key that the server doesn't know; Serve itself
        // has no case for it.
        Assert.Equal(expected, Load(server == "has no package" ? "Another" : BackendSettings.Current.gameConfigKey));
        m_game.TakeErrors();

        Serve("fine");
        // Only an intact copy of the current version is still used here. A damaged one, as in
        // "current, cut off", has given way to the server's document.
        Assert.Equal(kept == "current" ? "kept" : "server", Load(BackendSettings.Current.gameConfigKey));
    }

    /// <summary>
    /// Builds a small configuration that the game accepts, with at most one fault in it. Texts
    /// without a known fault, such as "old" or "refuses LogIn", change nothing.
    /// </summary>
    static string Document(string variant, string fault)
    {
        var races = fault.Contains("without races") ? "" : fault.Contains("empty places") ? """null,{"id":"Origin","titleStrId":null}""" : """{"id":"Origin"}""";
        var goal = fault.Contains("without a goal") ? 0 : fault.Contains("one creature") ? 1 : 300;
        var opponents = fault.Contains("every layer") ? PhysicsLayers.MostPlayers : 2;
        // Energy holds at most 10, so a match for 11 can never be paid.
        var cost = fault.Contains("nobody can pay") ? 11 : 1;
        // Of two numbers with one name the later one counts. Sections don't know those of others.
        var number = fault.Split(" is ") is [var name, var value] ? $",\"{name}\":{value}" : "";
        // The number goes into three sections at once, so a case needn't say where its field
        // belongs. For example, "maxMana is 100000" appends ,"maxMana":100000 behind the 150 in
        // general, and there the 100000 counts.
        var rules = fault.Contains("without rules") ? "" : $"{{\"id\":\"settings\"{number}}}";
        var general = $$"""{"glubsVictoryAmount":{{goal}},"defaultEnemiesAmount":{{opponents}},"maximumHealthPoints":40,"reproductionRateMultiplier":1,"manaGenerationTime":-1,"maxMana":150,"minCameraZoom":3,"maxCameraZoom":31{{number}}}""";
        var text = $$"""
            {"variant":"{{variant}}","general":[{{general}}],"matchMaking":[{{rules}}],"energy":[{"maxEnergy":10,"matchEnergyCost":{{cost}}{{number}}}],
            "glubsLevels":[{"maxMasteryLevel":2}],"glubsSpells":[{}],"glubs":[{{races}}],"eventCountries":[{}],"leaderboard":[{}],"gachaPoolItems":[{}]}
            """;
        // Without its last nine characters the text ends inside the name "gachaPoolItems", so it
        // is no longer valid JSON.
        return fault.Contains("cut off") ? text[..^9] : text;
    }

    void Serve(string fault)
    {
        // The backend awaits this for the operation it is about to answer. The task of "never
        // answers" doesn't complete, so only the loader's timeout ends the wait.
        m_backend.Disturbance = operation =>
            fault == $"refuses {operation}" ? Task.FromException(new BackendException(BackendException.Unusable, fault))
            : fault == $"never answers {operation}" ? new TaskCompletionSource().Task
            : Task.CompletedTask;
        var package = fault == "sends no zip" ? [1, 2, 3]
            : ZipPackage.Pack([new(fault == "sends another file" ? "Other.json" : "GameConfig.json", Document("server", fault))]);
        // A lost package is still listed by the backend; only its download fails with 404.
        m_game.Runtime.Http.Answer(EmbeddedBackend.ConfigPackageUrl, () => (fault == "has lost the package" ? 404 : 200, package));
    }

    /// <summary>
    /// Runs one start of the loader and returns the variant of the configuration that the settings
    /// accepted.
    /// </summary>
    string Load(string key)
    {
        string? variant = null;
        var loader = new BackendDataLoader(m_backend, new() { gameConfigKey = key, timeoutSeconds = 1 });
        loader.LoadAsync(data =>
        {
            // Returning false refuses this source, and the loader goes on to the next one, down to
            // the default.
            if (!Temp.Settings.Instance.OnConfigDataLoaded(data)) return false;
            variant = data.variant;
            return true;
        });
        // Nothing may arrive within the call itself; the answer comes while frames are played.
        Assert.Null(variant);
        m_game.PlayUntil(() => variant != null);
        return variant!;
    }
}
