/*
 * Checks the controller that talks to the backend: when it sends the profile, how long it waits
 * for the configuration, and what it makes of answers. Log-in comes through OnLoggedInExternally,
 * and before it requests are refused. The nested Server notes the parameters of scripts and
 * replies with whatever Answer gives, while EmbeddedBackend serves the tests that download a
 * package. Replies arrive later than the call, so a test has to play the game for a moment before
 * it looks at the outcome.
 */
using System.Text.Json.Nodes;
using KEventManager;
using KModules.ShopCore;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class OnlineControllerTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Server m_server = new();
    readonly List<string> m_stored = [];

    /// <summary>
    /// Runs after the field initialisers, so the game exists before the listener is added. The
    /// outcomes are kept as text in the order they are raised.
    /// </summary>
    public OnlineControllerTests() => EventManager.Instance.AddListener<OnlineEvents.StorePlayerGameEvent>(e => m_stored.Add($"{e.success} {e.humanResult}"));

    static OnlineController Online => OnlineController.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Gives_the_server_the_profile_once_after_a_match()
    {
        // A match, a direct call and a purchase before log-in bring two refusals and no question
        // to the server.
        EventManager.Instance.Raise(new MatchPlayed());
        Online.StorePlayerProfile("AUTO");
        Buy("4.99");
        Assert.Equal(["False Player not logged in", "False Player not logged in"], m_stored);
        m_stored.Clear();

        LogIn();
        // A second log-in must not double the listeners, or the purchase and the match below would
        // be sent twice.
        LogIn();
        Online.OnOfferShown(new() { id = "spring" });
        Buy("1");
        EventManager.Instance.Raise(new MatchPlayed());
        m_game.Play(0.1);
        // The purchase asks with the slot IAP and the match with AUTO, once each and in that
        // order.
        Assert.Equal(["IAP", "AUTO"], m_server.Asked.Select(question => (string?)question["saveSlot"]));
        var profile = m_server.Asked[1]["profile"]!;
        // The purchase at 4.99 was made before log-in and is still remembered, reported as the
        // whole number 498. The later one at 1 does not lower it.
        Assert.Equal((498, false, "spring"), ((int)profile["biggest_purchase"]!, (bool)profile["player_shortcode_set"]!, (string?)profile["list_offers_shown"]![0]));
        Assert.Equal(Online.GetRandomPlayerString(), (string?)profile["player_shortcode"]);

        // The save travels as text inside the question. It holds numbers as text, and it tells an
        // empty value, which reads "", from a key it lacks, which reads null.
        var saved = OnlineSaveData.FromString((string)m_server.Asked[1]["saveData"]!)!;
        Assert.Equal((AppConfig.CurrentPreferencesVersion, "", "1", null), (saved.Version, saved.GetPreferences("PlayerNickname"), saved.GetPreferences("glub_unlock_0"), saved.GetPreferences("mmr_player_matches_history")));
        Assert.Equal(m_game.Runtime.Preferences.ReadText("PlayerProgressData"), saved.GetPreferences("PlayerProgressData"));

        // Raises the shop's event for a finished purchase directly, so no store takes part. The
        // price is a text, as the store product carries it.
        static void Buy(string price)
        {
            var pack = new ShopItemRuntimeDataIOS();
            pack.SetData(new("pack", "pack", StoreProductKind.Consumable, price), null);
            ShopModule.Events.OnPurchaseComplete!(pack, true);
        }
    }

    /// <summary>
    /// The four cases are a good package, a backend that does not reply, bytes that are no zip
    /// archive, and a 404. The last three must end in ERROR with no configuration and one logged
    /// error, and the menu must be let go in all four.
    /// </summary>
    [Theory]
    [InlineData("fine", OnlineController.ConfigState.RETRIEVED)]
    [InlineData("silent", OnlineController.ConfigState.ERROR)]
    [InlineData("damaged", OnlineController.ConfigState.ERROR)]
    [InlineData("lost", OnlineController.ConfigState.ERROR)]
    public void The_menu_waits_for_the_package_but_not_for_ever(string package, OnlineController.ConfigState state)
    {
        var server = LastingObject.Add(new EmbeddedBackend());
        // This task is never completed, so nothing but the controller's own time limit can end the
        // wait.
        if (package == "silent") server.Disturbance = _ => new TaskCompletionSource().Task;
        m_game.Runtime.Http.Answer(EmbeddedBackend.DefinitionsPackageUrl, () => package switch
        {
            "lost" => (404, []),
            "damaged" => (200, [1, 2, 3]),
            _ => (200, ZipPackage.Pack([new("DEBUGTEXT_a.json", """{"Data":{"text":"b"}}""")])),
        });
        // Nobody is logged in yet, so there is nothing to wait for and the routine ends at once.
        Assert.True(Refresh().IsDone);
        Online.OnLoggedInExternally(server, new(server, BackendSettings.Current));
        var refresh = Refresh();
        Assert.False(refresh.IsDone);
        m_game.PlayUntil(() => refresh.IsDone);
        // Must come after the refresh has ended: it takes over what was fetched, and
        // HasUpdatedConfig then tells whether there was anything.
        Online.UpdateConfig();

        var config = Online.GetOnlineConfig();
        var isFine = state == OnlineController.ConfigState.RETRIEVED;
        Assert.Equal((state, isFine, isFine), (Online.GetConfigState(), Online.HasUpdatedConfig, config != null));
        Assert.Equal(isFine ? 0 : 1, m_game.TakeErrors().Count);

        // Another refresh ends within a frame, whatever became of the first. With nothing new, the
        // next UpdateConfig clears HasUpdatedConfig but keeps the same configuration object, or
        // null after a failure.
        refresh = Refresh();
        m_game.Frame();
        Assert.True(refresh.IsDone);
        Online.UpdateConfig();
        Assert.False(Online.HasUpdatedConfig);
        Assert.Same(config, Online.GetOnlineConfig());

        Engine.Routine Refresh() => m_game.Runtime.Routines.Run(Online.RefreshConfig());
    }

    /// <summary>
    /// An address must name https itself, so one without a scheme is refused too. The tasks are
    /// looked at without waiting, so the refusal has to be there when the call returns.
    /// </summary>
    [Theory]
    [InlineData("http://tumbloo.example")]
    [InlineData("tumbloo.example")]
    public void Nothing_is_asked_or_fetched_in_the_clear(string address)
    {
        Assert.True(new HttpBackend(address).LogIn("").IsFaulted);
        Assert.True(ZipPackage.Download(address, 1, _ => { }).IsFaulted);
    }

    /// <summary>
    /// Whatever the answer looks like, the profile counts as stored. Fields of the wrong type are
    /// passed over: messages as a number does no harm, and a conflict type of 7 is left empty in
    /// the log. The number 1.0 counts as true for player_shortcode_set. An empty last argument
    /// means that the log is not checked.
    /// </summary>
    [Theory]
    [InlineData("null", false, "")]
    [InlineData("""{"player_shortcode_set":false,"messages":5,"save_data":{"status":"FINE"}}""", false, "")]
    [InlineData("""{"player_shortcode_set":1.0}""", true, "")]
    [InlineData("""{"player_shortcode_set":true,"save_data":{"status":"CONFLICT"}}""", true, "CONFLICT received but summary not found")]
    [InlineData("""{"save_data":{"status":"CONFLICT","summary":[]}}""", false, "CONFLICT received but summary field is not a dictionary")]
    [InlineData("""{"save_data":{"status":"CONFLICT","type":7,"summary":{"current_soft":"many"}}}""", false, "CONFLICT summary data generated. Conflict type ")]
    public void Understands_what_the_server_answers(string answer, bool knowsPlayerString, string said)
    {
        var log = new Engine.LogMemory(m_game.Runtime.Log, capacity: 1000);
        LogIn();
        m_server.Answer = () => JsonNode.Parse(answer);
        Online.StorePlayerProfile("AUTO");
        m_game.Play(0.1);
        Assert.Equal(["True Player profile stored"], m_stored);
        Assert.Equal(knowsPlayerString, Online.IsRandomPlayerStringSet());
        if (said != "") Assert.Contains(log.Entries, entry => entry.Text.EndsWith(said));
    }

    /// <summary>
    /// The reasons follow the order of the checks: an object at all, OfferData in it, its key, its
    /// data, and last an offer that can be built from the data. An empty answer makes the server
    /// throw, and the code of that exception becomes the reason.
    /// </summary>
    [Theory]
    [InlineData("[]", "OUTPUT_MISSING")]
    [InlineData("{}", "WRONG_RESPONSE")]
    [InlineData("""{"OfferData":{"Data":{}}}""", "NO_ID")]
    [InlineData("""{"OfferData":{"Key":"spring","Data":"all"}}""", "NO_DATA")]
    [InlineData("""{"OfferData":{"Key":"spring","Data":{}}}""", "OFFER_NOT_CONSTRUCTED")]
    [InlineData("", "LOST")]
    public void Says_why_an_offer_can_not_be_bought(string answer, string expected)
    {
        var errors = new List<string>();
        // Asked before log-in, so this first reason comes without the server. Both failures are
        // logged as errors as well as handed to the callback.
        Verify();
        LogIn();
        m_server.Answer = () => answer == "" ? throw new BackendException("LOST", "For the test.") : JsonNode.Parse(answer);
        Verify();
        m_game.Play(0.1);
        Assert.Equal(["NOT_LOGGED_IN", expected], errors);
        Assert.Equal(2, m_game.TakeErrors().Count);

        void Verify() => Online.VerifyOffer("spring", _ => Assert.Fail("There is no such offer."), errors.Add);
    }

    [Fact]
    public void Remembers_the_latest_offers_and_the_dearest_purchase()
    {
        var record = new OnlinePersistentData();
        for (var i = 0; i < 12; i++) record.RecordOfferShown($"{i}");
        record.RecordOfferShown("5");
        // Twelve offers are shown and then 5 again. The oldest, 0, has dropped out and 5 has moved
        // to the end instead of standing there twice, which leaves eleven.
        Assert.Equal("1 2 3 4 6 7 8 9 10 11 5", string.Join(' ', record.offersShown));
        // The answer is true just for a price above the dearest so far: 4.99 is, the same price
        // again is not, and neither is 1.
        Assert.Equal([true, false, false], new[] { 4.99m, 4.99m, 1 }.Select(record.RecordPurchase));
    }

    void LogIn() => Online.OnLoggedInExternally(m_server, new(m_server, BackendSettings.Current));

    /// <summary>Answers every script as the test likes.</summary>
    sealed class Server : IBackendClient
    {
        /// <summary>
        /// Parameters in the order of the calls, so an index here is the number of the question.
        /// </summary>
        public readonly List<JsonObject> Asked = [];
        /// <summary>
        /// Called anew for each script, so a test can change it between calls or throw from it to
        /// play a failing server.
        /// </summary>
        public Func<JsonNode?> Answer = () => null;

        public Task<BackendLogin> LogIn(string deviceId) => Task.FromResult(new BackendLogin("player", ""));

        public Task<IReadOnlyList<BackendItem>> GetZipPackages(string key) => throw new NotSupportedException();

        /// <summary>
        /// Does not come to an end, so no configuration arrives in the middle of a test about
        /// scripts.
        /// </summary>
        public async Task<string> GetDefinitionsPackage()
        {
            await Task.Delay(Timeout.Infinite);
            return "";
        }

        public async Task<JsonNode?> RunScript(string name, JsonObject parameters)
        {
            // The question is noted before the yield and so is there as soon as the call returns;
            // the answer, or what it throws, follows through the task.
            Asked.Add(parameters);
            await Task.Yield();
            return Answer();
        }

        /// <summary>
        /// Throws at the call itself, not through the task.
        /// </summary>
        public Task<string> GetAttachment(string name) => throw new BackendException(BackendException.NotFound, "For the test.");
    }
}
