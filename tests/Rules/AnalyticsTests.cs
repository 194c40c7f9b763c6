/*
 * Checks the analytics module itself: when events leave, what survives a restart, how sessions are
 * counted and what is kept back. Events go in through Feature, a small tracker that is registered
 * before the module is initialised, and come out in the log, where Sent finds them. Until the
 * conversion data is there or has timed out they wait in a queue, so several tests write a
 * timed-out state into the preferences first. Time passes only as the tests play or move it.
 */
using Engine;
using KModules.Analytics;

namespace Tumbloo.Tests;

public sealed class AnalyticsTests : IDisposable
{
    /// <summary>
    /// Sent looks for this service alone, so events for another one would not be seen.
    /// </summary>
    const AnalyticsModule.ETrackingEndpoint Product = AnalyticsModule.ETrackingEndpoint.PRODUCT_ANALYTICS;

    readonly TestGame m_game = new();
    readonly Feature m_feature = new();
    readonly LogMemory m_log;

    public AnalyticsTests()
    {
        // Large enough that the first events are still there after a minute of play has filled the
        // log.
        m_log = new(m_game.Runtime.Log, capacity: 100_000);
        m_game.Runtime.Managers.Get<AnalyticsModuleSettings>().trackers.Add(m_feature);
    }

    /// <summary>What left the game: each event with its values.</summary>
    string[] Sent => [.. from entry in m_log.Entries
                         let at = entry.Text.IndexOf("InternalTrackEvent [PRODUCT_ANALYTICS]: ")
                         where at >= 0
                         select entry.Text[(at + 40)..].Replace("\nEventData:", "").Trim().Replace("\n", ", ")];

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Events_wait_a_minute_and_leave_in_order_one_a_frame()
    {
        var values = new Dictionary<string, object?> { ["number"] = 1.5f, ["nothing"] = null };
        m_feature.TrackEvent("EARLY", values, Product);
        // The event is still waiting, yet is later expected with its values, so it must have kept
        // a copy of them.
        values.Clear();
        AnalyticsModule.Initialize();
        m_game.Play(1);
        m_feature.TrackEvent("LATER", null, Product);
        m_game.Play(58);
        // 59 seconds have been played so far. The next two carry the game past the minute, and the
        // queue empties.
        Assert.Empty(Sent);

        m_game.Play(2);
        // EARLY was tracked before the module was initialised and comes after LATER, while the two
        // launch events lead.
        string[] expected = ["LAUNCH_FIRST_TIME", "LAUNCH_SESSION_STARTED session_during_day: 1, time_since_last: 0, session_interrupted: False", "LATER", "EARLY number: 1.5, nothing:"];
        // Sent puts a comma after the name as well. It is taken out here so that the name stands
        // apart from its values.
        Assert.Equal(expected, Sent.Select(text => text.Replace("STARTED, ", "STARTED ").Replace("EARLY, ", "EARLY ")));
        m_feature.TrackEvent("AT ONCE", null, Product);
        // Once the wait is over, an event leaves within the call and needs no frame.
        Assert.Equal("AT ONCE", Sent[^1]);
    }

    /// <summary>
    /// The columns are the saved conversion data, the saved queue, the errors expected and what is
    /// sent first. A damaged queue costs one error and its events, but new ones still leave. Empty
    /// entries in a queue are passed over without an error. Null in the last column means that
    /// nothing leaves within the second, because the saved state does not say that the wait has
    /// timed out.
    /// </summary>
    [Theory]
    [InlineData("""{"playerPrefsKey":"Analytics_Conversion_Data","m_hasTimedout":true}""", """{"m_data":[{"eventName":"OLD"},{"eventName":"OLDER"}]}""", 0, "OLD OLDER")]
    [InlineData("""{"playerPrefsKey":"Analytics_Conversion_Data","m_hasTimedout":true}""", "{", 1, "")]
    [InlineData("""{"m_hasTimedout":true,"m_cachedConversionDataKeys":null}""", """{"m_data":[null,{"eventName":"OLD","m_eventDataKeys":null}]}""", 0, "OLD")]
    [InlineData("""{"m_cachedConversionDataKeys":["alone"]}""", "[]", 3, null)]
    [InlineData("damaged", "", 1, null)]
    public void Goes_on_with_what_an_earlier_start_left(string conversion, string queue, int errors, string? sentFirst)
    {
        m_game.Runtime.Preferences.WriteText("Analytics_Conversion_Data", conversion);
        m_game.Runtime.Preferences.WriteText("Analytics_Events_To_Track", queue);
        AnalyticsModule.Initialize();
        m_game.Play(1);
        Assert.Equal(errors, m_game.TakeErrors().Count);
        Assert.True(AnalyticsModule.isInitialized);
        // With no old events the leading space is trimmed away, so LAUNCH_FIRST_TIME itself has to
        // come first.
        if (sentFirst == null) Assert.Empty(Sent);
        else Assert.StartsWith((sentFirst + " LAUNCH_FIRST_TIME").Trim(), string.Join(' ', Sent));
    }

    [Fact]
    public void Sessions_end_in_the_background_and_know_who_sent_the_player_there()
    {
        m_game.Runtime.Preferences.WriteText("Analytics_Conversion_Data", """{"m_hasTimedout":true}""");
        AnalyticsModule.Initialize();
        m_game.Play(10);
        m_game.Minimise(seconds: 100);
        m_game.Play(10);
        // Marks the coming pause as caused by the game, so the third session counts as
        // interrupted. That is why three sessions stand against two uninterrupted ones.
        m_feature.IsShowingVideo = true;
        m_game.Runtime.Pause(true);
        // The day passes while the game is paused, so it shows as 86400 seconds since the last
        // session and starts the count of the day again at 1.
        m_game.Now += TimeSpan.FromDays(1);
        m_game.Runtime.Pause(false);

        var user = AnalyticsModule.GetAllUserData();
        Assert.Equal((3, 2, 1, 1), (user["session"], user["session_uninterrupted"], user["active_days_after_install"], user["days_after_install"]));
        // Twice ten seconds were played. The 100 seconds in the background and the day of pause
        // must not be counted.
        Assert.InRange((int)user["time_spent_in_game"]!, 18, 20);
        Assert.Equal(
            [
                "session_during_day: 1, time_since_last: 0, session_interrupted: False",
                "session_during_day: 2, time_since_last: 0, session_interrupted: False",
                "session_during_day: 1, time_since_last: 86400, session_interrupted: True",
            ],
            from text in Sent where text.StartsWith("LAUNCH_SESSION_STARTED") select text[24..]);
    }

    /// <summary>
    /// The id is given only if it is not blank, tracking is allowed and there was no error. Each of
    /// the last three rows breaks one of these and gets the empty id.
    /// </summary>
    [Theory]
    [InlineData("id-1", true, "", "id-1")]
    [InlineData("id-1", false, "", AnalyticsModule.EMPTY_IDFA_GAID)]
    [InlineData(" ", true, "", AnalyticsModule.EMPTY_IDFA_GAID)]
    [InlineData("id-1", true, "refused", AnalyticsModule.EMPTY_IDFA_GAID)]
    public void Knows_the_advertising_id_only_where_it_may(string id, bool mayTrack, string error, string expected)
    {
        m_game.Runtime.Device.AdvertisingId = new(id, mayTrack, error);
        AnalyticsModule.Initialize();
        // The id arrives later, so the module is not ready straight after the call.
        Assert.False(AnalyticsModule.isInitialized);
        m_game.Play(0.1);
        Assert.Equal(expected, AnalyticsModule.GetUserData("idfa_gaid"));
        // Neither the advertising id nor the device's own id may be written to the log, even where
        // tracking is allowed.
        Assert.DoesNotContain(m_log.Entries, entry => entry.Text.Contains("id-1") || entry.Text.Contains(m_game.Runtime.Device.Id));
        Assert.Equal(error == "" ? 0 : 1, m_game.TakeErrors().Count);
    }

    [Fact]
    public void A_tracker_that_fails_does_not_fail_the_game()
    {
        AnalyticsModule.Initialize();
        m_game.Play(1);
        m_feature.Fails = true;
        m_feature.TrackEvent("LOST", null, Product);
        // The exception ends as one error in the log and does not reach the caller of TrackEvent.
        Assert.Single(m_game.TakeErrors());
        m_feature.Fails = false;
    }

    /// <summary>
    /// An answer with a line break after the country still counts. When the request fails, with
    /// status 500 or 0, the events are allowed, so only a known country outside the list holds them
    /// back.
    /// </summary>
    [Theory]
    [InlineData(200, "FR\n", true)]
    [InlineData(200, "AQ", false)]
    [InlineData(500, "<html>Sorry</html>", true)]
    [InlineData(0, "", true)]
    public void Frequent_events_are_sent_from_some_countries_only(int status, string answer, bool isAllowed)
    {
        m_game.Runtime.Http.Answer(GeolocationHelper.GEO_SERVER_URL, () => (status, answer));
        GeolocationHelper.Instance.Init();
        // Before the answer has come, a limited event is held back.
        Assert.False(GeolocationHelper.Instance.EventAvailableInCurrentCountry("CURRENCY_CURRENCY_GAINED"));
        m_game.Play(0.1);
        Assert.Equal(isAllowed, GeolocationHelper.Instance.EventAvailableInCurrentCountry("CURRENCY_CURRENCY_GAINED"));
        // This event is not limited to countries, so it is available even from AQ.
        Assert.True(GeolocationHelper.Instance.EventAvailableInCurrentCountry("STAGE_SCREEN_SHOWN"));
    }

    sealed class Feature : AScriptableTracker<Facts>
    {
        public bool Fails;

        /// <summary>
        /// Passes the value on to the token that the module asks when a session ends or begins.
        /// </summary>
        public bool IsShowingVideo { set => interruptionToken.isActive = value; }

        protected override string preferencesKey => "Feature";

        public override void OnBeforeTrackEvent(string eventName)
        {
            // Thrown before the event is tracked, so a failing tracker loses its event.
            if (Fails) throw new InvalidOperationException("For the test.");
        }
    }

    sealed class Facts : AUserData
    {
        public override void Populate(Dictionary<string, object?> data) => data["fact"] = 1;
    }
}
