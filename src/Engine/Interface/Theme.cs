namespace Engine;

/// <summary>The looks of controls that were given none.</summary>
public sealed record Theme
{
    public TextStyle Text { get; init; } = new();
    public ButtonLook Button { get; init; } = new(new() { Top = Color.Parse("#59c22b"), Lip = Color.Parse("#2f7611"), LipHeight = 10 }, new());

    /// <summary>Any button that is not interactable.</summary>
    public ButtonLook ButtonOff { get; init; } = new(new() { Top = Color.Parse("#9aa7b4"), Lip = Color.Parse("#6d7b8a"), LipHeight = 10 }, new());
}
