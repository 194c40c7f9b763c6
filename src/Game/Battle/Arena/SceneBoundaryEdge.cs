/*
 * Kills the Glub on whatever object enters its sensor and ignores objects without one; its sizes
 * leave out scale.
 */
namespace Tumbloo;

/// <summary>Takes away every creature that touches it.</summary>
public sealed class SceneBoundaryEdge : Component
{
    public required BoxCollider BoxCollider { get; init; }

    public float GetWidth => BoxCollider.Size.X;

    public float GetHeight => BoxCollider.Size.Y;

    protected override void SensorEntered(Touch touch) => touch.OtherObject.Find<Glub>()?.KillByBounds();
}
