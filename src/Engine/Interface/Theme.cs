namespace Engine;

/// <summary>The looks of controls that were given none.</summary>
public sealed record Theme
{
    static readonly Color s_dark = Color.Parse("#16283d");

    public TextStyle Text { get; init; } = new();
    public ButtonLook Button { get; init; } = new(new() { Top = Color.Parse("#59c22b"), Lip = Color.Parse("#2f7611"), LipHeight = 10 }, new());

    /// <summary>The grooves of sliders, toggles and progress bars, and what fills them.</summary>
    public Plate Groove { get; init; } = Plate.Flat(s_dark);
    public Plate Filling { get; init; } = Plate.Flat(Color.Parse("#59c22b"));
    public Plate Knob { get; init; } = Plate.Flat(Color.White) with { Shadow = 0.4f };

    public Plate Badge { get; init; } = Plate.Flat(Color.Parse("#f0453a"));
    public TextStyle BadgeText { get; init; } = new() { Size = 26 };

    public Plate Input { get; init; } = Plate.Flat(Color.White, 20);
    public TextStyle InputText { get; init; } = new() { Size = 34, Face = s_dark, Alignment = TextAlignment.Left };
    public Color Selection { get; init; } = Color.Parse("#9fd0ff");

    public Plate ScrollGroove { get; init; } = Plate.Flat(s_dark.WithAlpha(0.2f));
    public Plate ScrollThumb { get; init; } = Plate.Flat(Color.White.WithAlpha(0.85f));

    /// <summary>Around the control that the keyboard speaks to.</summary>
    public Plate Focus { get; init; } = Plate.Flat(Color.Clear) with { BorderWidth = 6 };
}
