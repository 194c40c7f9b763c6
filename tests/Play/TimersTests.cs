/*
 * Runs the countdowns of TimersManager inside a simulated game and checks the events they raise,
 * the seconds they have left and the labels that show them. The constructor adds two listeners
 * that turn each event into a line of m_heard. A test then sets countdowns up, plays some seconds
 * through m_game, and compares m_heard, SecondsLeft or a label's text. xUnit makes a new instance
 * for each test, so m_heard and the game start afresh.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class TimersTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly List<string> m_heard = [];

    public TimersTests()
    {
        // Rounding keeps the text free of the fraction that depends on frame lengths: 1.4 seconds
        // left is heard as "Energy 1".
        EventManager.Instance.AddListener<TimerSecondsChanged>(e => m_heard.Add($"{e.timerId} {MathF.Round(e.secondsLeft)}"));
        EventManager.Instance.AddListener<TimerFired>(e => m_heard.Add($"{e.timerId} fired"));
    }

    static TimersManager Timers => TimersManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_countdown_tells_its_seconds_and_ends_once()
    {
        Timers.SetupTimer(TimerId.Energy, 2.4f);
        m_game.Play(4);
        Assert.Equal(["Energy 1", "Energy 0", "Energy fired"], m_heard);

        m_heard.Clear();
        Timers.SetupTimer(TimerId.Energy, 0.3f);
        m_game.Play(1);
        // The ended countdown stands at 0, so skipping 9 leaves exactly -9, and playing on does
        // not change that. Adding 9.2 then leaves 0.2, which runs out within the next second and
        // fires again. Neither 0.3 nor 0.2 is long enough for a seconds event, so only the two
        // ends are heard.
        Timers.SkipSeconds(TimerId.Energy, 9);
        m_game.Play(1);
        Assert.Equal(-9, Timers.SecondsLeft(TimerId.Energy));
        Timers.AddSeconds(TimerId.Energy, 9.2f);
        m_game.Play(1);
        Assert.Equal(["Energy fired", "Energy fired"], m_heard);
        Timers.StopTimer(TimerId.Energy);
        Assert.Equal(0, Timers.SecondsLeft(TimerId.Energy));
    }

    [Fact]
    public void A_countdown_stopped_by_a_listener_is_left_alone()
    {
        // Both countdowns are due after 0.01 seconds. Whichever fires first stops the other and
        // starts a third from inside the event, so one line is heard.
        EventManager.Instance.AddListener<TimerFired>(fired =>
        {
            Timers.StopTimer(fired.timerId == TimerId.Energy ? TimerId.FreeChest : TimerId.Energy);
            Timers.SetupTimer(TimerId.Token, 0);
        });
        Timers.SetupTimer(TimerId.Energy, 0.01f);
        Timers.SetupTimer(TimerId.FreeChest, 0.01f);
        m_game.Play(0.02);
        Assert.Single(m_heard);
    }

    [Fact]
    public void Countdowns_go_on_while_the_window_is_minimised()
    {
        // Starting again at each end makes it fire after 100, 700, 1300 and 1900 seconds. Of the
        // 2000 seconds, 100 then remain to be taken from the last 600, which leaves 500.
        EventManager.Instance.AddListener<TimerFired>(_ => Timers.SetupTimer(TimerId.Energy, 600));
        Timers.SetupTimer(TimerId.Energy, 100);
        m_game.Minimise(2000);
        Assert.Equal(4, m_heard.Count(heard => heard == "Energy fired"));
        Assert.Equal(500, Timers.SecondsLeft(TimerId.Energy));
    }

    [Fact]
    public void Countdowns_go_on_while_the_match_is_paused()
    {
        Timers.SetupTimer(TimerId.Energy, 100);
        m_game.Runtime.Clock.Scale = 0;
        m_game.Play(60);
        Assert.Equal(40, Timers.SecondsLeft(TimerId.Energy));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(30)]
    public void Long_countdowns_are_exact(int days)
    {
        // The 6000 frames make 100 seconds. Near 30 days a float moves in steps of 0.25, so taking
        // 1/60 from it frame by frame would change nothing.
        Timers.SetupTimer(TimerId.GlubPassSeason, days * TimersManager.secondsInDay);
        for (var i = 0; i < 6000; i++) m_game.Runtime.Frame(1 / 60.0);
        Assert.Equal(days * TimersManager.secondsInDay - 100, Timers.SecondsLeft(TimerId.GlubPassSeason));
    }

    /// <summary>
    /// Leading zero parts are left out but later ones stay, as in "1h 0m 0s", and the second
    /// argument limits how many parts are written. Less than a second gives no text. A negative
    /// length wraps into a day: -5 becomes 86395 seconds, or 23h 59m.
    /// </summary>
    [Theory]
    [InlineData(90061, 2, "1d 1h")]
    [InlineData(3600, 4, "1h 0m 0s")]
    [InlineData(65.9f, 2, "1m 5s")]
    [InlineData(0.5f, 2, "")]
    [InlineData(-5, 2, "23h 59m")]
    public void Writes_lengths_of_time(float seconds, int parts, string text) => Assert.Equal(text, TimersManager.Format(seconds, parts));

    [Fact]
    public void Labels_follow_their_countdown_and_stay_empty_after_its_end()
    {
        var label = new Label();
        var own = new Label();
        Timers.SetupTimer(TimerId.Energy, 2);
        var local = new LocalTimerElement { TimerText = own, AddTimerIcon = true };
        var element = new TimerElement { TimerText = label, TimerId = TimerId.Energy };
        m_game.Add(new SceneObject { Components = { element, local } });
        local.Init(2.5f);
        Assert.Equal(("2s", "<sprite=3> 2s"), (label.Text, own.Text));
        m_game.Play(1);
        Assert.Equal(("1s", "<sprite=3> 1s"), (label.Text, own.Text));
        m_game.Play(2);
        Assert.Equal(("", "<sprite=3> "), (label.Text, own.Text));
        // The countdown now stands at -8, which Format would write as nearly a day, so the label
        // must handle an ended countdown itself.
        Timers.SkipSeconds(TimerId.Energy, 8);
        element.Init();
        Assert.Equal("", label.Text);
    }

    [Fact]
    public void Labels_are_right_when_the_player_comes_back()
    {
        var element = new TimerElement { TimerText = new Label(), TimerId = TimerId.Energy };
        var local = new LocalTimerElement { TimerText = new Label() };
        var screen = m_game.Add(new SceneObject { Components = { element, local } });
        Timers.SetupTimer(TimerId.Energy, 300.5f);
        local.Init(300.5f);
        m_game.Minimise(100);
        m_game.Frame();
        Assert.Equal(("3m 20s", "3m 20s"), (element.TimerText.Text, local.TimerText.Text));

        // No frame is played after the screen is shown again, so the label has to renew its text
        // as it becomes active.
        screen.Active = false;
        Timers.StopTimer(TimerId.Energy);
        screen.Active = true;
        Assert.Equal("", element.TimerText.Text);
    }
}
