using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>The root of every battlefield: its ground, its start spots and its gravity.</summary>
public sealed class Arena : Component
{
    /// <summary>Named in reports about the match.</summary>
    public required string ArenaID { get; init; }

    /// <summary>The start spots lie below it.</summary>
    public required SceneObject StartingSpots { get; init; }

    public Vector2 Gravity { get; init; } = new(0, -9.81f);

    /// <summary>How all its ground rubs and bounces.</summary>
    public Surface? PhysicsMaterial { get; init; }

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

    protected override void Created()
    {
        if (Instance != null) Object.Destroy();
        else Game.Managers.Set(this);
    }

    protected override void Started()
    {
        Game.Physics.Gravity = Gravity;
        if (PhysicsMaterial == null) return;
        foreach (var ground in Object.All<PolygonCollider>()) ground.Surface = PhysicsMaterial;
    }

    protected override void Destroyed()
    {
        if (Instance == this) Game.Managers.Remove<Arena>();
    }
}
