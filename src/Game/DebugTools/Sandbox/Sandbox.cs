/*
 * Runs the sandbox as a whole: the arena with its water, the tabs, and the start. Started closes
 * the settings, fills the tabs, loads the first arena and creates the first participant, in that
 * order. Later, entries of the arena tab call SelectArena, which replaces arena and water together
 * while the participants stay in their slots. ChooseTab swaps the entries in the shared row.
 */
namespace Tumbloo;

/// <summary>A battle without a match: any arena, up to eight participants of any race, and every spell.</summary>
public sealed partial class Sandbox : OnlyOne<Sandbox>
{
    SceneObject? m_water;

    /// <summary>
    /// Looked up at each call, so it is null as long as no sandbox is registered.
    /// </summary>
    public static Sandbox? instance => Runtime.Current.Managers.Find<Sandbox>();

    public required NavigationTab m_navigationTab { get; init; }

    /// <summary>Holds the entries of the chosen tab.</summary>
    public required Row m_scrollContainer { get; init; }

    /// <summary>The rising water belongs in front of the creatures.</summary>
    public required SceneObject m_waterContainer { get; init; }

    public Arena? arena { get; private set; }

    static MetagameInfo Metagame => MetagameInfo.Instance;
    static GameManager Battle => GameManager.Instance!;

    public void SelectArena(WorldID worldId, int arenaIndex)
    {
        arena?.GiveWay();
        arena = null;
        // The old arena has given way by now, so without a template the property stays null and
        // the water is left as it was.
        if (Metagame.WorldsData.GetWorldArenaObject(worldId, arenaIndex) is not { } template) return;
        // Water that rose in the last arena would rise in this one, too.
        m_water?.DestroyNow();
        m_water = Game.Scenes.Add(new SceneObject("Water")
        {
            Components = { new WaterSuddenDeathController { m_AnchoredElements = Flotsam.Build() }, new SuddenDeathTimer() },
        }, m_waterContainer);
        // Its height follows the ground by itself.
        if (CamController.instance is { } camera) camera.Object.LocalPosition = camera.Object.LocalPosition with { X = 0 };
        // The template is a function that builds a new object at each call. It must contain an
        // Arena, or First throws.
        arena = Game.Scenes.Add(template()).All<Arena>().First();
        Battle.SetArena(arena);
    }

    public static void OnBGTouch() => CamController.instance?.SetCameraMovement(true);

    public static void OnBGTouchUp() => CamController.instance?.SetCameraMovement(false);

    public static void OnBootSceneButtonPressed() => Runtime.Current.Scenes.Load(GameScenes.Boot);

    protected override void Started()
    {
        m_glubSettings.Object.Active = false;
        CreateNavigationBar();
        if (Metagame.WorldsData.GetWorldsIds() is [var first, ..]) SelectArena(first, 0);
        // Needs the arena from the line before for the colour of its leaves; white stands in when
        // there is none.
        PoolLocator.Instance?.Init(arena?.leavesColor ?? Color.White);
        CreateFirstPlayer();
    }

    void CreateNavigationBar()
    {
        m_navigationTab.RefreshItems(["Arenas", "Glubs", "Spells"]);
        for (var i = 0; i < 3; i++)
        {
            // A copy for each button. The handlers would otherwise share i, which is 3 after the
            // loop, and every button would open the spells.
            var index = i;
            m_navigationTab.GetButton(i)!.Clicked += () => ChooseTab(index);
        }

        m_navigationTab.SelectButtonTab(0);
        ChooseTab(0);
    }

    void ChooseTab(int index)
    {
        foreach (var entry in m_scrollContainer.Children)
        {
            // Inactive first, so that an old entry is out of use even if it outlasts this call.
            entry.Active = false;
            entry.Destroy();
        }

        foreach (var entry in EntriesOf(index)) m_scrollContainer.Children.Add(entry);
    }

    /// <summary>
    /// Everything but 0 and 1 gives the spells. The sequences are lazy: each entry is built when
    /// ChooseTab adds it, after the old ones were told to go.
    /// </summary>
    static IEnumerable<Control> EntriesOf(int tab) => tab switch
    {
        0 => from world in Metagame.WorldsData.GetWorldsIds()
             from arenaIndex in Enumerable.Range(0, Metagame.WorldsData.GetArenasCount(world))
             select SandboxArenaUIContainer.Build(world, arenaIndex),
        1 => Metagame.GlubsData.GetGlubsIDs().Select(SandboxGlubUIContainer.Build),
        _ => SpellSettings.GetSpellIDs().Select(SandboxSpellUIContainer.Build),
    };
}
