using System.Numerics;

namespace Tumbloo;

/// <summary>The root of every battlefield: its ground, its start spots, its gravity and what can be eaten there.</summary>
public sealed class Arena : OnlyOne<Arena>
{
    readonly List<InteractiveElement> m_interactiveElements = [];
    readonly List<InteractiveElement> m_interactiveElementsToRemove = [];

    /// <summary>Named in reports about the match.</summary>
    public required string ArenaID { get; init; }

    /// <summary>The start spots lie below it.</summary>
    public required SceneObject StartingSpots { get; init; }

    /// <summary>Those of a duel, where the arena has a layout of its own for it.</summary>
    public SceneObject? StartingSpotsTwoPlayer { get; init; }

    public Vector2 Gravity { get; init; } = new(0, -9.81f);

    /// <summary>How all its ground rubs and bounces.</summary>
    public Surface? PhysicsMaterial { get; init; }

    // How much farther the camera may go on each side.

    public float AuxiliarBottomCamLimitThreshold { get; init; }
    public float AuxiliarTopCamLimitThreshold { get; init; }
    public float AuxiliarLeftCamLimitThreshold { get; init; }
    public float AuxiliarRightCamLimitThreshold { get; init; }

    // The scale and the place of the child "Background".

    public Vector2 BackgroundSize { get; init; } = new(150, 1);
    public Vector2 BackgroundLocalPos { get; init; }

    /// <summary>Tints the leaves that fly in this arena.</summary>
    public Color leavesColor { get; set; } = Color.White;

    public static Arena? Instance => Runtime.Current.Managers.Find<Arena>();

    /// <summary>A new list of the places where creatures may begin.</summary>
    public List<SceneObject> Spots() => SpotsBelow(StartingSpots);

    /// <summary>None without a layout for two.</summary>
    public List<SceneObject>? Spots2P() => StartingSpotsTwoPlayer is { } spots ? SpotsBelow(spots) : null;

    /// <summary>The upright rectangle around all ground, in the arena's own coordinates.</summary>
    public Rect ComputeArenaBounds()
    {
        Vector2[] corners = [.. Object.All<PolygonCollider>().SelectMany(ground => ground.Outlines).SelectMany(outline => outline)];
        return Rect.Around(corners);
    }

    /// <summary>Once a step, after the creatures.</summary>
    public void ArenaFixedUpdate()
    {
        foreach (var element in m_interactiveElementsToRemove) m_interactiveElements.Remove(element);
        m_interactiveElementsToRemove.Clear();
        foreach (var element in m_interactiveElements) element.InteractiveElementFixedUpdate();
    }

    /// <summary>Goes at the end of the frame, but the next one may come before.</summary>
    public void GiveWay()
    {
        if (Instance == this) Game.Managers.Remove<Arena>();
        Object.Destroy();
    }

    protected override void Started()
    {
        Game.Physics.Gravity = Gravity;
        m_interactiveElements.AddRange(Object.All<InteractiveElement>());
        this.Listen<InteractiveElementDestruction>(OnElementDestruction);
        if (Object.Children.FirstOrDefault(child => child.Name == "Background") is { } background)
            (background.LocalScale, background.LocalPosition) = (BackgroundSize, BackgroundLocalPos);
        if (PhysicsMaterial == null) return;
        foreach (var ground in Object.All<PolygonCollider>()) ground.Surface = PhysicsMaterial;
    }

    static List<SceneObject> SpotsBelow(SceneObject parent) => [.. parent.All<SceneObject>(alsoInactive: false).Where(spot => spot != parent)];

    /// <summary>Removed after the round that calls the elements now, which still goes through the list.</summary>
    void OnElementDestruction(InteractiveElementDestruction destruction) => m_interactiveElementsToRemove.Add(destruction.interactiveElement);
}
