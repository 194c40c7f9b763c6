/*
 * Puts together the objects of the sandbox and wires its screen. Build yields the camera, the
 * battle, the pool, the boundary, the water container and the canvas with its lists, and the popup
 * layer last. Screen creates the controls first and then hands them to the Sandbox component,
 * which fills them when it starts. Pointer events of the panel and the background are forwarded to
 * the sandbox from here.
 */
namespace Tumbloo;

/// <summary>The objects of a match without its interface; in its place what creatures, spells and arenas are chosen with.</summary>
static class SandboxScene
{
    public static IEnumerable<SceneObject> Build()
    {
        yield return GameplayScene.Camera();
        yield return GameplayScene.Battle(sandbox: true);
        yield return PoolLocator.Build();
        yield return new SceneObject("Scene Boundary") { Components = { new SceneBoundaryController() } };
        // The same object is yielded to the scene and handed to the sandbox, which puts the water
        // of each new arena into it.
        var water = new SceneObject("Water Container");
        yield return water;
        yield return Screen(water);
        yield return MenuScreen.PopupLayer();
    }

    static Canvas Screen(SceneObject water)
    {
        var touch = new PointerEvents();
        // Only a press on the background control lets the camera move; the release stops it.
        touch.Down += _ => Sandbox.OnBGTouch();
        touch.Up += _ => Sandbox.OnBGTouchUp();

        var leave = new TextButton
        {
            Name = "BootScene", Text = "BootScene", Look = Looks.Blue with { Text = Looks.Blue.Text with { Size = 28 }, Padding = new(20, 12) },
            Place = Places.UpperLeft, Offset = new(20, -16),
            Components = { new BackButton { RemoveOnPress = false } },
        };
        leave.Clicked += Sandbox.OnBootSceneButtonPressed;

        var tabs = WidgetTemplates.Tabs();
        (tabs.Place, tabs.Offset) = (Places.Top, new(0, -16));
        // Starts out empty. The sandbox gets this row as m_scrollContainer and refills it whenever
        // a tab is chosen.
        var entries = new Row { Anchors = Anchors.FillHeight(0), Pivot = Places.Left, Spacing = 12, Padding = 14, Alignment = Places.Top };
        var list = new ScrollView
        {
            Name = "Entries", Content = entries, Vertical = false, Plate = Looks.Bar with { Corner = 24 },
            Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Offset = new(0, -104), Size = new(-40, 196),
            Components = { KeepsCameraStill() },
        };

        var slots = new Column { Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Spacing = 10, Padding = 12 };
        var panel = KeepsCameraStill();
        // Added to the handlers that KeepsCameraStill has set, so entering the panel both blocks
        // the zoom and offers a new slot. The instance is looked up when the event comes, because
        // the sandbox is created only further down.
        panel.Entered += _ => Sandbox.instance!.OnPlayerManagerPointerEnter();
        panel.Left += _ => Sandbox.instance!.OnPlayerManagerPointerExit();
        panel.Dropped += _ => Sandbox.instance!.OnPlayerManagerDrop();
        var players = new ScrollView
        {
            Name = "Players", Content = slots, Horizontal = false, Plate = Looks.Bar with { Corner = 24 },
            Anchors = Anchors.FillHeight(1), Pivot = Places.Right, Offset = new(-20, -150), Size = new(180, -340),
            Components = { panel },
        };

        var settings = SandboxGlubSettings.Build();
        var canvas = new Canvas
        {
            Name = "Sandbox", Components = { new InvisibleUI() },
            Children = { new Control { Name = "Background", Anchors = Anchors.Fill, Components = { touch } }, leave, tabs, list, players, settings },
        };
        // Added after the canvas is built, since the sandbox needs a reference to that very canvas
        // to lay dragged pictures on it.
        canvas.Components.Add(new Sandbox
        {
            m_navigationTab = tabs.Get<NavigationTab>(),
            m_scrollContainer = entries,
            m_waterContainer = water,
            m_playersManagersContainer = slots,
            PlayersView = players,
            m_glubSettings = settings.Get<SandboxGlubSettings>(),
            m_canvas = canvas,
        });
        return canvas;
    }

    /// <summary>The wheel moves the list, not the camera too.</summary>
    static PointerEvents KeepsCameraStill()
    {
        // Each list needs its own instance, as the panel adds further handlers to its one.
        // Entering blocks the zoom and leaving allows it again, so the two must stay paired.
        var pointer = new PointerEvents();
        pointer.Entered += _ => CamController.instance?.SetEnableBlockZoom(true);
        pointer.Left += _ => CamController.instance?.SetEnableBlockZoom(false);
        return pointer;
    }
}
