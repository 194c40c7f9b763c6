using System.Diagnostics;
using Engine;

namespace Tumbloo.Tests;

/// <summary>A running game without window, disk or wall clock. Fails the test that leaves unexpected errors behind.</summary>
public sealed class TestGame : IDisposable
{
    public DateTimeOffset Now = new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero);

    readonly List<LogEntry> m_errors = [];
    double m_realSeconds;

    /// <param name="dataFolder">Where the player's data stays for the next game.</param>
    /// <param name="assetsFolder">The game's own unless given.</param>
    public TestGame(int seed = 1, string? dataFolder = null, string? assetsFolder = null)
    {
        // Nobody ends the game of a test whose constructor failed.
        Runtime.CurrentOrNone?.Dispose();
        Runtime = new(new RuntimeOptions
        {
            Seed = seed, DataFolder = dataFolder,
            AssetsFolder = assetsFolder ?? new RuntimeOptions().AssetsFolder,
            WallClock = () => Now,
            SteadyClock = () => TimeSpan.FromSeconds(m_realSeconds),
        });
        Runtime.Log.Written += entry =>
        {
            if (entry.Level == LogLevel.Error) m_errors.Add(entry);
        };
        // The game asks for the time whenever the machine slept.
        Runtime.Http.Answer(ServerProtectedTime.ServerTimeUrl, () => (200, "0"));
        // Most tests are about somebody who has learned to play.
        if (!Runtime.Preferences.Has(PreferenceKeys.CurrentTutorialStageNumber)) Runtime.Preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, 1000);
    }

    public Runtime Runtime { get; }

    /// <summary>Starts the whole game for somebody who played before, and so isn't asked for a name, up to the main menu.</summary>
    public void OpenMenu()
    {
        Runtime.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        Runtime.Preferences.WriteText(PreferenceKeys.PlayerNickname, "Mia");
        TumblooGame.Start(Runtime);
        PlayUntil(() => Runtime.Scenes.Active.Name == GameScenes.StageSelect);
    }

    /// <summary>Frames of 1/50 second, one physics step each.</summary>
    public void Play(double seconds)
    {
        for (var left = (int)Math.Round(seconds / Clock.StepSeconds); left > 0; left--) Frame();
    }

    /// <summary>Plays on until something holds that other threads may work for; fails after a while.</summary>
    public void PlayUntil(Func<bool> holds)
    {
        var started = Stopwatch.GetTimestamp();
        for (var spin = new SpinWait(); !holds(); spin.SpinOnce())
        {
            Frame();
            if (Stopwatch.GetElapsedTime(started).TotalSeconds > 240) Assert.Fail("What was waited for never came.");
        }
    }

    public void Frame()
    {
        // The test runner puts its own context around the game's and would wait for work that is left when a test ends.
        SynchronizationContext.SetSynchronizationContext(Runtime.Context);
        m_realSeconds += Clock.StepSeconds;
        Runtime.Frame(Clock.StepSeconds);
    }

    /// <summary>Time passes while the window is minimised and no frame runs.</summary>
    public void Minimise(double seconds)
    {
        Runtime.Pause(true);
        m_realSeconds += seconds;
        Runtime.Pause(false);
    }

    /// <summary>As a player does it: with the pointer, on what can be touched there.</summary>
    public void Press(Control button)
    {
        var place = button.WorldArea.Center;
        Runtime.Input.MovePointer(place);
        Runtime.Input.PressPointer(place);
        Frame();
        Assert.Same(button, Runtime.Interface.Pressed);
        Runtime.Input.ReleasePointer(place);
        Play(0.5);
    }

    public T Add<T>(T item) where T : SceneObject => Runtime.Scenes.Add(item);

    /// <summary>The errors so far; asking for them says that they were expected.</summary>
    public IReadOnlyList<LogEntry> TakeErrors()
    {
        LogEntry[] errors = [.. m_errors];
        m_errors.Clear();
        return errors;
    }

    public void Dispose()
    {
        Runtime.Dispose();
        Assert.True(m_errors.Count == 0, string.Join('\n', m_errors.Select(entry => entry.Exception?.ToString() ?? entry.Text)));
    }
}
