using System.Numerics;

namespace Tumbloo;

/// <summary>Houses, trees and the like that stand on the ground of a screen.</summary>
static class MenuScenery
{
    /// <param name="foot">From the lower left corner of its parent.</param>
    /// <param name="isFar">In the haze.</param>
    public static Image Build(string picture, float height, Vector2 foot, bool isFar = true) => new()
    {
        Picture = Picture.At($"Art/Arenas/Scenery/{picture}.svg"), Anchors = Places.LowerLeft, Pivot = Places.Bottom,
        Offset = foot, Size = new(1.5f * height, height), Wash = isFar ? new() { Color = Color.Parse("#7cc4ee"), Strength = 0.35f } : null,
    };
}
