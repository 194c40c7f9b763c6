/*
 * Checks the clock that ProtectedTime keeps from a server's answer, and the helper that makes
 * screens wait for it. The constructor routes the server's URL to a handler that counts requests
 * and returns m_answer, and a listener collects the success flag of each sync event in m_answers.
 * A test sets m_answer, asks for a sync, then plays some game time so that the answer can arrive
 * before it checks anything. xUnit builds a new instance for each case, so the game, the counter
 * and the answers start afresh.
 */
using Engine;
using KEventManager;

namespace Tumbloo.Tests;

/// <summary>
/// Told is 1000000000 seconds after the Unix epoch, the same moment as the default text of
/// m_answer; change one and the other must follow.
/// </summary>
public sealed class ProtectedTimeTests : IDisposable
{
    // The server's time, far from the device's.
    static readonly DateTime Told = new(2001, 9, 9, 1, 46, 40);

    readonly TestGame m_game = new();
    readonly List<bool> m_answers = [];
    (int status, string text) m_answer = (200, "1000000000");
    int m_requests;

    public ProtectedTimeTests()
    {
        // The handler reads m_answer whenever it runs, so a test can change the answer between two
        // requests.
        m_game.Runtime.Http.Answer(ServerProtectedTime.ServerTimeUrl, () =>
        {
            m_requests++;
            return m_answer;
        });
        EventManager.Instance.AddListener<ProtectedTimeSyncEvent>(e => m_answers.Add(e.success));
    }

    static IProtectedTime Time => ProtectedTime.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Runs_on_from_the_servers_time_whatever_the_device_says()
    {
        // The stored text is an offset in milliseconds: 3600000 is one hour. Before any sync, Now
        // is the device's time and UtcNow is that less the offset.
        m_game.Runtime.Preferences.WriteText("TBL_PRTTIME_TMDFF", "3600000");
        Assert.Equal(m_game.Now.DateTime, Time.Now);
        Assert.Equal(m_game.Now.DateTime.AddHours(-1), Time.UtcNow);

        // The second call comes while the first is still unanswered, so it must join it: one
        // request and one event come of both.
        Time.Synchronise();
        Time.Synchronise();
        m_game.Play(1);
        Assert.Equal((1, true), (m_requests, Time.IsProtected));
        Assert.Equal([true], m_answers);
        // The device's clock jumps a day ahead, but only 1 + 60 seconds are played. The protected
        // time must count those alone, hence the range from 60 to 61 seconds after Told.
        m_game.Now += TimeSpan.FromDays(1);
        m_game.Play(60);
        Assert.InRange(Time.UtcNow, Told.AddSeconds(60), Told.AddSeconds(61));
        Assert.Equal(Time.UtcNow.AddHours(1), Time.Now);
        Assert.Equal(Told.AddHours(1), ProtectedTime.ConvertUtcToLocal(Told));
        Assert.Equal(Told.AddHours(-1), ProtectedTime.ConvertLocalToUtc(Told));
        Assert.True(ProtectedTime.IsTimeSkipDetected);
        // An offset that is already stored survives the sync, although the device is years away
        // from the server's time.
        Assert.Equal("3600000", m_game.Runtime.Preferences.ReadText("TBL_PRTTIME_TMDFF"));
    }

    [Fact]
    public void Learns_the_time_zone_once_and_forgets_it_on_restart()
    {
        // The server is two hours behind the device's clock. With no offset stored, the sync takes
        // the difference as the time zone: 2 × 3600 × 1000 = 7200000. Such a difference doesn't
        // count as a time skip.
        m_answer.text = m_game.Now.AddHours(-2).ToUnixTimeSeconds().ToString();
        Time.Synchronise();
        m_game.Play(1);
        Assert.Equal("7200000", m_game.Runtime.Preferences.ReadText("TBL_PRTTIME_TMDFF"));
        Assert.Equal(TimeSpan.FromHours(2), Time.Now - Time.UtcNow);
        Assert.False(ProtectedTime.IsTimeSkipDetected);

        // Restarting drops both the protection and the stored offset, so Now and UtcNow fall
        // together again.
        Time.Restart();
        Assert.False(m_game.Runtime.Preferences.Has("TBL_PRTTIME_TMDFF"));
        Assert.Equal((false, Time.Now), (Time.IsProtected, Time.UtcNow));
    }

    /// <summary>
    /// "0" is a successful answer that still protects nothing. "soon" is no number, and the largest
    /// long is one, but far beyond what a DateTime can hold; both fail without a logged error.
    /// Failed requests log one each, even when their text, such as "404", would parse.
    /// </summary>
    [Theory]
    [InlineData(200, "0", true, 0)]
    [InlineData(200, "soon", false, 0)]
    [InlineData(200, "9223372036854775807", false, 0)]
    [InlineData(404, "404", false, 1)]
    [InlineData(0, "", false, 1)]
    public void An_answer_without_a_time_changes_nothing(int status, string text, bool success, int errors)
    {
        m_answer = (status, text);
        Time.Synchronise();
        m_game.Play(1);
        Assert.Equal([success], m_answers);
        Assert.False(Time.IsProtected);
        Assert.False(m_game.Runtime.Preferences.Has("TBL_PRTTIME_TMDFF"));
        Assert.Equal(errors, m_game.TakeErrors().Count);

        // A useless answer must not block the next attempt.
        m_answer = (200, "1000000000");
        Time.Synchronise();
        m_game.Play(1);
        Assert.True(Time.IsProtected);
    }

    [Fact]
    public void An_answer_from_before_a_sleep_is_asked_for_again()
    {
        Time.Synchronise();
        // Eight hours pass while the first request is open, so its answer would be eight hours
        // old. The second call therefore sends a new request, and just one of the two is reported.
        m_game.Now += TimeSpan.FromHours(8);
        Time.Synchronise();
        m_game.Play(1);
        Assert.Equal(2, m_requests);
        Assert.Equal([true], m_answers);
    }

    [Fact]
    public void Is_right_again_after_the_machine_slept()
    {
        m_answer.text = "1000000000";
        AppController.Create();
        m_game.Play(1);
        // Nobody calls Synchronise here: with the AppController in place, the jump alone must lead
        // to a new request. 1000028800 is the first answer plus 8 × 3600 seconds.
        m_game.Now += TimeSpan.FromHours(8);
        m_answer.text = "1000028800";
        m_game.Play(1);
        Assert.InRange(Time.UtcNow, Told.AddHours(8), Told.AddHours(8).AddSeconds(2));
    }

    [Fact]
    public void Screens_wait_for_the_server_only_while_they_must()
    {
        WaitingOverlay.Instance.Init(() => new SceneObject());
        var results = new List<bool>();
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync((success, _) => results.Add(success), showOverlay: true);
        Assert.True(WaitingOverlay.Instance.IsShown);
        m_game.Play(0.1);
        Assert.Equal([true], results);
        Assert.False(WaitingOverlay.Instance.IsShown);

        // The time is protected by now, so the callback runs within the call, without a frame
        // played and without the overlay.
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(() => results.Add(true), showOverlay: true, "");
        Assert.Equal([true, true], results);
        Assert.False(WaitingOverlay.Instance.IsShown);
    }

    [Fact]
    public void A_wait_ends_without_an_answer()
    {
        // This clock never becomes protected, so only the helper's own time limit can end the
        // wait. It lies between 4.9 and 5.1 seconds.
        m_game.Runtime.Managers.Set<IProtectedTime>(new SilentClock());
        var results = new List<bool>();
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync((success, _) => results.Add(success), showOverlay: false);
        m_game.Play(4.9);
        Assert.Empty(results);
        m_game.Play(0.2);
        Assert.Equal([false], results);
    }

    [Fact]
    public void A_wait_without_success_tells_the_player_instead()
    {
        Popup.AddTo(m_game.Runtime.Resources);
        CommonPopups.Load("Settings/CommonPopups");
        // The request succeeds but leaves the clock unprotected, which must count as a failure for
        // the helper.
        m_answer = (200, "0");
        Perform();
        // Without an object tagged GameCanvas no popup appears, and the call must get by without
        // one.
        Assert.Empty(m_game.Runtime.Scenes.All<SimpleTextPopup>());
        m_game.Add(new Canvas { Tag = "GameCanvas" });
        Perform();
        Assert.Equal("Please check your internet connection and try again.", Assert.Single(m_game.Runtime.Scenes.All<SimpleTextPopup>()).Description.Text);

        void Perform()
        {
            ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(() => Assert.Fail("The clock is not protected."), showOverlay: false, "TB_STR_CHECK_INTERNET");
            m_game.Play(0.2);
        }
    }

    /// <summary>
    /// Accepts every call and does nothing, so IsProtected stays false however long a test plays.
    /// </summary>
    sealed class SilentClock : IProtectedTime
    {
        public DateTime Now => default;
        public DateTime UtcNow => default;
        public bool IsProtected => false;
        public void Invalidate() { }
        public void Restart() { }
        public void Synchronise() { }
    }
}
