using System.Numerics;
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>The root of every battlefield: its ground, its start spots, its gravity and what can be eaten there.</summary>
public sealed class Arena : Component
{
    readonly List<InteractiveElement> m_interactiveElements = [];
    readonly List<InteractiveElement> m_interactiveElementsToRemove = [];

    /// <summary>Named in reports about the match.</summary>
    public required string ArenaID { get; init; }

    /// <summary>The start spots lie below it.</summary>
    public required SceneObject StartingSpots { get; init; }

    public Vector2 Gravity { get; init; } = new(0, -9.81f);

    /// <summary>How all its ground rubs and bounces.</summary>
    public Surface? PhysicsMaterial { get; init; }

    // How much farther the camera may go on each side.

    public float AuxiliarBottomCamLimitThreshold { get; init; }
    public float AuxiliarTopCamLimitThreshold { get; init; }
    public float AuxiliarLeftCamLimitThreshold { get; init; }
    public float AuxiliarRightCamLimitThreshold { get; init; }

    /// <summary>Tints the leaves that fly in this arena.</summary>
    public Color leavesColor { get; set; } = Color.White;

    public static Arena? Instance => Runtime.Current.Managers.Find<Arena>();

    /// <summary>A new list of the places where creatures may begin.</summary>
    public List<SceneObject> Spots() => [.. StartingSpots.All<SceneObject>(alsoInactive: false).Where(spot => spot != StartingSpots)];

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

    protected override void Created()
    {
        if (Instance != null) Object.Destroy();
        else Game.Managers.Set(this);
    }

    protected override void Started()
    {
        Game.Physics.Gravity = Gravity;
        m_interactiveElements.AddRange(Object.All<InteractiveElement>());
        EventManager.Instance.AddListener<InteractiveElementDestruction>(OnElementDestruction);
        if (PhysicsMaterial == null) return;
        foreach (var ground in Object.All<PolygonCollider>()) ground.Surface = PhysicsMaterial;
    }

    protected override void Destroyed()
    {
        EventManager.Instance.RemoveListener<InteractiveElementDestruction>(OnElementDestruction);
        if (Instance == this) Game.Managers.Remove<Arena>();
    }

    /// <summary>The round that runs now still finds it on the list.</summary>
    void OnElementDestruction(InteractiveElementDestruction destruction) => m_interactiveElementsToRemove.Add(destruction.interactiveElement);
}
