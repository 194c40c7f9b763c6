/*
 * Pins down the order in which the engine creates, enables, starts, steps and destroys components,
 * and how scenes, routines and failures fit in. Recorder components write their callbacks into
 * m_calls; Expect compares the whole log and empties it, so a check covers just what happened
 * since the last one. Other tests use small components that throw or listen, and read the errors
 * the game has collected.
 */
using Engine;
using SkiaSharp;

namespace Tumbloo.Tests.Play;

public sealed class LifeCycleTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly List<string> m_calls = [];

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_tree_is_created_then_enabled_inside_the_call_and_started_before_its_first_step()
    {
        var parent = new SceneObject("parent") { Components = { New("a") }, Children = { new SceneObject { Components = { New("b") } } } };

        m_game.Add(parent);
        // No frame has run yet, so Add itself makes these calls. The whole tree is created before
        // any of it is enabled.
        Expect("a created", "b created", "a enabled", "b enabled");

        m_game.Frame();
        // Each stage passes through the whole tree before the next begins, so all are started when
        // the first one steps.
        Expect("a started", "b started", "a step", "b step", "a frame", "b frame", "a late", "b late");
    }

    [Fact]
    public void Switched_off_things_get_no_start_and_no_frames_until_they_are_on()
    {
        var item = m_game.Add(new SceneObject { Active = false, Components = { New("a") } });
        m_game.Frame();
        // An empty list stands for no call at all, not even created.
        Expect();

        item.Active = true;
        Expect("a created", "a enabled");
        item.Active = false;
        Expect("a disabled");
        m_game.Frame();
        Expect();

        item.Active = true;
        item.Components[0].Enabled = false;
        item.Components[0].Enabled = true;
        // Created isn't repeated, and the start still waits for a frame although the component has
        // been enabled three times by now.
        Expect("a enabled", "a disabled", "a enabled");
        m_game.Frame();
        Expect("a started", "a step", "a frame", "a late");
    }

    [Fact]
    public void A_resting_component_still_hears_of_pauses_and_runs_its_routines()
    {
        var heard = new List<string>();
        var rester = new Rester { Heard = heard, Enabled = false };
        m_game.Add(new SceneObject { Components = { rester } });
        // Sits on an inactive object and must stay silent; otherwise the list would hold a second
        // paused and back.
        m_game.Add(new SceneObject { Active = false, Components = { new Rester { Heard = heard, Enabled = false } } });
        rester.Run(Wake());
        m_game.Minimise(1);
        m_game.Frame();
        Assert.Equal(["paused", "back", "woke"], heard);

        IEnumerator<Wait> Wake()
        {
            yield return Wait.NextFrame;
            heard.Add("woke");
        }
    }

    [Fact]
    public void What_is_destroyed_goes_at_the_end_of_the_frame_and_takes_its_routines_along()
    {
        var steps = 0;
        IEnumerator<Wait> Count()
        {
            // Stops at the wait at once with steps still 0. The first frame makes it 1, and the
            // one in which the object goes makes it 2.
            for (; ; steps++) yield return Wait.NextFrame;
        }

        var component = New("a");
        var item = m_game.Add(new SceneObject { Components = { component } });
        component.Run(Count());
        m_game.Frame();
        m_calls.Clear();

        item.Destroy();
        // Destroy only marks the object, which still gets a full frame before it is disabled and
        // destroyed.
        Assert.True(item.Exists);
        m_game.Frame();
        Expect("a step", "a frame", "a late", "a disabled", "a destroyed");
        Assert.False(item.Exists);
        Assert.False(component.Exists);
        Assert.Equal(2, steps);
        m_game.Frame();
        Assert.Equal(2, steps);
        Assert.Equal(0, m_game.Runtime.Routines.Count);
    }

    [Fact]
    public void Things_can_be_destroyed_while_they_are_searched()
    {
        var parent = m_game.Add(new SceneObject { Children = { new Sprite(), new SceneObject(), new Sprite(), new Sprite() } });
        // The search has to cope with children that vanish under it. Three sprites go, the plain
        // object stays.
        foreach (var sprite in parent.All<Sprite>()) sprite.DestroyNow();
        Assert.Single(parent.Children);
    }

    [Fact]
    public void A_single_load_leaves_the_old_scene_one_more_frame_and_completes_between_created_and_started()
    {
        m_game.Runtime.Scenes.Register("old", () => [new SceneObject { Components = { New("old") } }]);
        m_game.Runtime.Scenes.Register("new", () => [new SceneObject { Components = { New("new") } }]);
        m_game.Runtime.Scenes.Load("old");
        // Two frames get the old scene running, and its calls so far are dropped.
        m_game.Frame();
        m_game.Frame();
        m_calls.Clear();

        var load = m_game.Runtime.Scenes.LoadSoon("new");
        load.Completed += scene => m_calls.Add($"completed {scene.Name}");
        m_game.Frame();
        m_game.Frame();

        // Completed comes when the new scene is enabled but not started, so a handler can still
        // prepare things for Started.
        Expect(
            "old step", "old frame", "old late",
            "old disabled", "old destroyed", "new created", "new enabled", "completed new",
            "new started", "new step", "new frame", "new late");
        Assert.True(load.IsDone);
        Assert.Equal("new", m_game.Runtime.Scenes.Active.Name);
    }

    [Fact]
    public void A_scene_that_does_not_exist_is_reported_and_still_ends_the_wait()
    {
        var load = m_game.Runtime.Scenes.LoadSoon("nowhere");
        m_game.Play(0.1);
        // Whoever waits for the load would otherwise wait for ever.
        Assert.True(load.IsDone);
        Assert.Contains("nowhere", Assert.Single(m_game.TakeErrors()).Text);
    }

    [Fact]
    public void An_exception_in_one_component_stops_no_other()
    {
        // The thrower comes first, so b is reached only if each component's exception is caught
        // separately.
        m_game.Add(new SceneObject { Components = { new Thrower(), New("b") } });
        m_game.Frame();
        Assert.Contains("b frame", m_calls);
        Assert.Single(m_game.TakeErrors());
    }

    [Fact]
    public void Nothing_that_fails_in_the_game_ends_its_loop()
    {
        IEnumerator<Wait> WaitForNothing()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("condition"));
        }

        var runtime = m_game.Runtime;
        var button = new Button { Size = new(100) };
        button.Clicked += () => throw new InvalidOperationException("key");
        m_game.Add(new Canvas { Order = 1, Children = { button } });
        m_game.Add(new Canvas { Children = { new Unpaintable(), new Row { Children = { new Control { Anchors = Anchors.Fill } } } } });
        runtime.Interface.Focus = button;
        runtime.Input.PressKey(Key.Enter);
        runtime.Routines.Run(WaitForNothing());
        runtime.Scenes.Register("scene", () => []);
        runtime.Scenes.Load("scene").Completed += _ => throw new InvalidOperationException("completion");
        using var picture = SKSurface.Create(new SKImageInfo(64, 36));
        // Calls the runtime directly with a canvas, so that painting takes place too. The reports
        // are compared by their first words and have to come in exactly this order.
        for (var i = 0; i < 3; i++) runtime.Frame(Clock.StepSeconds, picture.Canvas);
        Assert.Equal(["key", "\"Row\"", "condition", "paint", "completion"], m_game.TakeErrors().Select(error => error.Text.Split(' ')[0]));
    }

    [Fact]
    public void Routines_wait_for_time_conditions_and_each_other()
    {
        var open = false;
        var log = new List<string>();
        var clock = m_game.Runtime.Clock;
        IEnumerator<Wait> Inner()
        {
            log.Add("inner");
            yield return Wait.Until(() => open);
            log.Add("open");
        }

        IEnumerator<Wait> Outer()
        {
            log.Add("first step at once");
            yield return Wait.For(Inner());
            yield return Wait.Seconds(0.1);
            log.Add($"waited {clock.Time - 0.2:0.00}");
        }

        m_game.Runtime.Routines.Run(Outer());
        Assert.Equal(["first step at once", "inner"], log);
        m_game.Play(0.18);
        // The frame at 0.2 seconds is the first to see this. The wait of 0.1 then ends at 0.3,
        // which logs 0.10.
        open = true;
        m_game.Play(1);
        Assert.Equal(["first step at once", "inner", "open", "waited 0.10"], log);
    }

    [Fact]
    public void What_follows_an_await_runs_on_the_games_thread_in_a_frame()
    {
        var source = new TaskCompletionSource();
        var thread = 0;
        async void Await()
        {
            await source.Task;
            thread = Environment.CurrentManagedThreadId;
        }

        Await();
        // Completes the task on another thread, where nothing may follow: the continuation is
        // queued for the game and runs in the next frame. Until then, thread stays 0.
        var other = new Thread(source.SetResult);
        other.Start();
        other.Join();
        Assert.Equal(0, thread);
        m_game.Frame();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    Recorder New(string name) => new(name, m_calls);

    void Expect(params string[] calls)
    {
        Assert.Equal(calls, m_calls);
        m_calls.Clear();
    }

    sealed class Rester : Component
    {
        public required List<string> Heard { get; init; }

        protected override void OnPaused(bool paused) => Heard.Add(paused ? "paused" : "back");
    }

    sealed class Thrower : Component
    {
        protected override void Frame(float seconds) => throw new InvalidOperationException("broken");
    }

    sealed class Unpaintable : Control
    {
        protected override void Paint(Painter painter) => throw new InvalidOperationException("paint");
    }

    /// <summary>
    /// Writes into the list it is given, so that the calls of several components end up in one
    /// common order.
    /// </summary>
    sealed class Recorder(string name, List<string> calls) : Component
    {
        protected override void Created() => calls.Add($"{name} created");
        protected override void OnEnabled() => calls.Add($"{name} enabled");
        protected override void Started() => calls.Add($"{name} started");
        protected override void PhysicsStep(float seconds) => calls.Add($"{name} step");
        protected override void Frame(float seconds) => calls.Add($"{name} frame");
        protected override void LateFrame() => calls.Add($"{name} late");
        protected override void OnDisabled() => calls.Add($"{name} disabled");
        protected override void Destroyed() => calls.Add($"{name} destroyed");
    }
}
