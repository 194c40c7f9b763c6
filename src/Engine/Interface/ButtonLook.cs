namespace Engine;

/// <summary>How a kind of button looks.</summary>
public sealed record ButtonLook(Plate Plate, TextStyle Text)
{
    /// <summary>Around its content, where that decides on the size.</summary>
    public Edges Padding { get; init; } = new(48, 22);

    /// <summary>For a button that can't be used now.</summary>
    public ButtonLook Greyed() => this with { Plate = Plate.Greyed(), Text = Text with { Face = Plate.Grey(Text.Face), Outline = Plate.Grey(Text.Outline) } };
}
