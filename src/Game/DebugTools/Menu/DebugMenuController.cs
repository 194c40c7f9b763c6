using System.Numerics;
using KModules.SafeArea;
using Tumbloo;
using UDM.UI;

namespace UDM;

/// <summary>The debug menu: a floating button, and behind it all pages.</summary>
public sealed class DebugMenuController : OnlyOne<DebugMenuController>
{
    readonly List<ADebugMenu> m_menus = [];
    Scene? m_scene;

    readonly Control m_container = new()
    {
        Name = "Pages", Anchors = Anchors.Fill, Size = new(-190, -60), Offset = new(65, 0),
    };

    readonly Button m_debugButton = DefaultContainerRegistry.DebugButton();
    readonly Button m_background = DefaultContainerRegistry.Backdrop();
    readonly MenuSection m_selectionSection = new(page: null) { Name = "Menu", Active = false };

    /// <summary>The menu with the canvas that it lies on, over all else, the waiting overlay included.</summary>
    public static Canvas Build() => new()
    {
        // Its tag keeps it usable while a lesson holds all other buttons.
        Name = "DebugMenu", Tag = "Debug", Order = 1100, Solid = false,
        Components = { new DebugMenuController() },
    };

    protected override void Begun()
    {
        Game.Log.Write("Menu Awake");
        m_background.Clicked += () => SetDebugMenuShown(false);
        m_background.Active = false;
        m_debugButton.Clicked += OnDebugButtonPressed;
        m_container.Children.Add(new ScrollView { Anchors = Anchors.Fill, Vertical = false, Solid = false, Content = m_selectionSection });

        m_menus.AddRange(AllPages().OrderBy(page => page.Name(), StringComparer.Ordinal));
        var root = new DefaultContainer(m_selectionSection);
        foreach (var page in m_menus) root.Section(page);

        Object.Children.Add(m_background);
        Object.Children.Add(m_container);
        Object.Children.Add(m_debugButton);
    }

    protected override void OnEnabled() => Game.Log.Write("Menu Start");

    protected override void Frame(float seconds)
    {
        if (m_scene == Game.Scenes.Active) return;
        m_scene = Game.Scenes.Active;
        // Only the match for which it was set goes on at another speed.
        Game.Clock.Scale = 1;
        if (InvisibleUI.IsInvisible()) InvisibleUI.MarkScreens();
    }

    public void OnDebugButtonPressed() => SetDebugMenuShown(!IsDebugMenuShown());

    public void SetDebugMenuShown(bool shown)
    {
        m_selectionSection.Active = shown;
        m_background.Active = shown;
        // The wheel moves the pages only.
        CamController.instance?.SetEnableBlockZoom(shown);
    }

    public bool IsDebugMenuShown() => m_selectionSection.Active;

    public SceneObject DebugButton() => m_debugButton;

    /// <summary>0 puts the button at the bottom of the screen, 1 at the top.</summary>
    public void SetDebugButtonVerticalAnchor(float value)
    {
        var along = m_debugButton.Anchors.Min.X;
        m_debugButton.Anchors = new Vector2(along, value);
        m_debugButton.Pivot = m_debugButton.Pivot with { Y = value };
    }

    static IEnumerable<ADebugMenu> AllPages() =>
        from type in typeof(DebugMenuController).Assembly.GetTypes()
        where type is { IsPublic: true, IsAbstract: false } && type.IsSubclassOf(typeof(ADebugMenu))
        select (ADebugMenu)Activator.CreateInstance(type)!;
}
