namespace Tumbloo;

/// <summary>Marks one gift on the bar of a world.</summary>
public sealed class StageSelectionChunk : Component
{
    public required Control Body { get; init; }

    public void SetChunkColor(Color color) => Body.Shade = color;
}
