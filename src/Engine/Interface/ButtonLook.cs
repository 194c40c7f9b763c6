namespace Engine;

/// <summary>How a kind of button looks.</summary>
public sealed record ButtonLook(Plate Plate, TextStyle Text)
{
    /// <summary>Around its content, where that decides on the size.</summary>
    public Edges Padding { get; init; } = new(48, 22);
}
