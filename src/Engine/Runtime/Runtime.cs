using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One running game, and the loop that drives it. There is at most one per thread.</summary>
public sealed class Runtime : IDisposable
{
    [ThreadStatic] static Runtime? t_current;

    readonly SynchronizationContext? m_outerContext = SynchronizationContext.Current;
    readonly Painter m_painter = new();
    readonly Dissolve m_dissolve = new();

    public Runtime(RuntimeOptions? options = null)
    {
        if (t_current != null) throw new InvalidOperationException("A game already runs on this thread.");
        options ??= new();
        Log = options.Log;
        Files = new(options.DataFolder);
        Preferences = new(options.DataFolder, Log);
        Device = new(Files);
        Clock = new(options.WallClock, options.SteadyClock);
        Random = new(options.Seed ?? Environment.TickCount);
        Resources = new(options.AssetsFolder, Report);
        Fonts = new(Resources, Log);
        TextPictures = new(Resources, Log);
        Schedule = new(Clock, Report);
        Routines = new(Clock, Report);
        Context = new(Report);
        Physics = new(Report);
        t_current = this;
        SynchronizationContext.SetSynchronizationContext(Context);
        Scenes = new(this);
        Scenes.Begin();
    }

    /// <summary>The game that runs on this thread.</summary>
    public static Runtime Current => t_current
        ?? throw new InvalidOperationException("No game runs on this thread: other threads may only post to the context they were given.");

    public static Runtime? CurrentOrNone => t_current;

    public Log Log { get; }
    public Clock Clock { get; }
    public FrameTimes Times { get; } = new();
    public RandomSource Random { get; }
    public Input Input { get; } = new();
    public Resources Resources { get; }
    public Fonts Fonts { get; }
    public TextPictures TextPictures { get; }
    public Managers Managers { get; } = new();
    public SceneSet Scenes { get; }
    public RoutineRunner Routines { get; }
    public Interface Interface { get; } = new();
    public PhysicsWorld Physics { get; }
    public SoundMixer Sound { get; } = new();
    public RuntimeContext Context { get; }
    public Schedule Schedule { get; }

    /// <summary>The living cameras; each draws over what the one before it drew.</summary>
    internal List<Camera> Cameras { get; } = [];

    /// <summary>Small values that the player keeps from one start to the next.</summary>
    public Preferences Preferences { get; }
    public PersistentFiles Files { get; }
    public Http Http { get; } = new();
    public DeviceFacts Device { get; }
    public Notifications Notifications { get; } = new();
    public Haptics Haptics { get; } = new();

    /// <summary>Set by the game, obeyed by whoever drives the loop.</summary>
    public bool QuitAsked { get; private set; }

    /// <summary>One frame: the whole game, from the player's hands to the picture.</summary>
    public void Frame(double seconds, SKCanvas? canvas = null)
    {
        Times.Begin();
        Clock.BeginFrame(seconds);
        Input.BeginFrame();
        Interface.HandleInput();
        Context.RunPosted();

        while (Clock.TakeStep())
        {
            Times.BeginStep();
            Schedule.Start();
            Schedule.PhysicsStep();
            Physics.Step((float)Clock.StepSeconds);
            Physics.DeliverTouches();
            Times.EndStep();
        }

        Schedule.Start();
        Schedule.Frame();
        Routines.ResumeFrame();
        Schedule.LateFrame();
        Sound.Frame(Clock.UnscaledFrameSeconds);
        Schedule.RemoveDoomed();
        // What was made in this frame is seen in it, so it starts before it is drawn.
        Schedule.Start();

        Interface.Layout();
        Times.EndLogic();
        if (canvas != null) Draw(canvas);
        Times.EndDrawing();
        Routines.ResumeEndOfFrame();
        if (Scenes.Change()) m_dissolve.Begin(canvas, Scenes.IsInPassage);
        Preferences.FlushIfChanged();
    }

    public void Quit() => QuitAsked = true;

    /// <summary>The window was minimised or the machine goes to sleep, or the opposite.</summary>
    public void Pause(bool paused)
    {
        Schedule.TellAll(Scenes.All<Component>(), paused ? static c => c.OnPaused(true) : static c => c.OnPaused(false));
        if (paused)
        {
            Preferences.Save();
            Notifications.Leave(Clock.LocalNow);
        }
        else
        {
            // Told in the next frame, where a handler that fails stops nothing else.
            Context.Post(Notifications.Return);
        }
    }

    public void ChangeFocus(bool focused) =>
        Schedule.TellAll(Scenes.All<Component>(), focused ? static c => c.OnFocusChanged(true) : static c => c.OnFocusChanged(false));

    /// <summary>Something failed that must not stop the game.</summary>
    public void Report(Exception exception) => Log.Error(exception);

    public void Dispose()
    {
        if (t_current != this) return;
        Schedule.TellAll(Scenes.All<Component>(), static c => c.OnQuit());
        Routines.StopAll();
        Scenes.EndAll();
        Http.Dispose();
        Preferences.Dispose();
        Files.Dispose();
        Fonts.Dispose();
        Interface.Dispose();
        m_painter.Dispose();
        m_dissolve.Dispose();
        SynchronizationContext.SetSynchronizationContext(m_outerContext);
        t_current = null;
    }

    void Draw(SKCanvas canvas)
    {
        m_painter.Begin(canvas);
        foreach (var camera in Cameras)
        {
            if (camera.Screen == null) m_painter.PaintWorld(camera, Color.White);
        }

        Interface.Paint(m_painter);
        m_painter.End();
        m_dissolve.Paint(canvas, Clock.UnscaledFrameSeconds);
    }
}
