namespace Tumbloo;

/// <summary>The named looks of texts, buttons and plates; what has no name here is not in the game's style.</summary>
public static class Looks
{
    // Texts.

    /// <summary>White and heavy, with a dark outline: over pictures and the sky.</summary>
    public static readonly TextStyle Text = new() { Size = 34, OutlineWidth = 0.09f, Outline = Palette.Ink };
    public static readonly TextStyle Title = Text with { Size = 56 };
    public static readonly TextStyle Small = Text with { Size = 25 };

    /// <summary>Brown, without outline: on cream cards.</summary>
    public static readonly TextStyle OnCard = new() { Size = 34, Face = Palette.Brown };
    public static readonly TextStyle NoteOnCard = OnCard with { Size = 28, Weight = FontWeight.Bold };

    /// <summary>White, without outline: in dark bars and badges.</summary>
    public static readonly TextStyle OnBar = new() { Size = 30 };

    // Buttons.

    public static readonly ButtonLook Green = Chunky(Palette.Green);

    /// <summary>So that a short word still makes a button that is easy to hit.</summary>
    public static readonly ButtonLook Wide = Green with { Padding = new(90, 22) };
    public static readonly ButtonLook Danger = Chunky(Palette.Red);
    public static readonly ButtonLook Gold = Chunky(Palette.Gold);
    public static readonly ButtonLook Orange = Chunky(Palette.Orange);
    public static readonly ButtonLook Blue = Chunky(Palette.Blue);
    public static readonly ButtonLook Violet = Chunky(Palette.Violet);
    public static readonly ButtonLook Teal = Chunky(Palette.Teal);
    public static readonly ButtonLook Grey = Chunky(Palette.Grey);

    /// <summary>The one great button of a screen.</summary>
    public static readonly ButtonLook Play = Green with
    {
        Plate = Green.Plate with { Corner = 54 },
        Text = Green.Text with { Size = 84 },
        Padding = new(110, 20),
    };

    /// <summary>The same colours for a square button with an icon.</summary>
    public static ButtonLook Icon(ButtonLook look) =>
        look with { Plate = look.Plate with { Gloss = 0, Corner = 32, LipHeight = 8 }, Padding = 20 };

    /// <summary>A glossy ball, as for spells.</summary>
    public static ButtonLook Ball(Color color)
    {
        var plate = new Plate
        {
            Top = Color.Blend(color, Color.White, 0.35f),
            Middle = color,
            Bottom = Color.Blend(color, Color.Black, 0.08f),
            Lip = Color.Blend(color, Color.Black, 0.35f),
            LipHeight = 5,
            Corner = 1000,
            BorderWidth = 5,
            Gloss = 0.5f,
            Shadow = 0.4f,
        };
        return new(plate, OnBar) { Padding = 24 };
    }

    /// <summary>A dark round button over the game, as for the pause.</summary>
    public static readonly ButtonLook Round = new(Plate.Flat(Palette.Ink) with { Shadow = 0.4f }, OnBar) { Padding = 18 };

    /// <summary>The little plus beside a number that can be bought.</summary>
    public static readonly ButtonLook Add = new(Plate.Flat(Color.Parse("#3fb44b")) with { BorderWidth = 4 }, OnBar) { Padding = 8 };

    /// <summary>A cream button that stays in the background.</summary>
    public static readonly ButtonLook Quiet =
        new(new() { Top = Palette.Cream, Lip = Color.Parse("#d9c39a"), LipHeight = 8, Corner = 30, Shadow = 0.4f }, OnCard) { Padding = new(40, 16) };

    // Plates.

    public static readonly Plate Card = new() { Top = Palette.Cream, Lip = Palette.CreamEdge, LipHeight = 8, Corner = 46, Shadow = 0.4f };
    public static readonly Plate LockedCard = Card with { Top = Palette.Stone, Lip = Palette.StoneEdge };

    /// <summary>Behind the title of a popup.</summary>
    public static readonly Plate Ribbon = RibbonOf(Palette.Blue);

    /// <summary>Behind numbers over the game.</summary>
    public static readonly Plate Bar = Plate.Flat(Palette.Night.WithAlpha(0.82f)) with { Shadow = 0.3f };
    public static readonly Plate Badge = Plate.Flat(Palette.Red) with { BorderWidth = 4 };
    public static readonly Plate Cost = Plate.Flat(Palette.Blue) with { BorderWidth = 4 };

    /// <summary>What fills progress bars: collected stars, experience.</summary>
    public static readonly Plate GoldFilling = Filling(Palette.Gold);
    public static readonly Plate GreenFilling = Filling(Palette.Green);

    public static readonly Theme Theme = new()
    {
        Text = Text,
        Button = Green,
        Groove = Plate.Flat(Palette.DarkBrown),
        Filling = GreenFilling,
        Knob = new() { Top = Color.White, Bottom = Color.Parse("#e4e9ee"), Corner = 1000, Shadow = 0.45f },
        Badge = Badge,
        BadgeText = OnBar with { Size = 27 },
        Input = new() { Top = Color.White, Corner = 26, Border = Palette.CreamEdge, BorderWidth = 5 },
        InputText = OnCard with { Alignment = TextAlignment.Left },
        Selection = Color.Parse("#ffdf8a"),
        ScrollGroove = Plate.Flat(Palette.DarkBrown.WithAlpha(0.15f)),
        ScrollThumb = Plate.Flat(Palette.CreamEdge),
        Focus = Plate.Flat(Color.Clear, 48) with { Border = Color.White, BorderWidth = 6 },
    };

    public static Plate RibbonOf(Color color) => Chunky(color).Plate with { Corner = 34, LipHeight = 7 };

    static Plate Filling(Color color) => new() { Top = Color.Blend(color, Color.White, 0.4f), Bottom = color, Corner = 1000 };

    /// <summary>Light from above, a lip below, and white letters outlined in a dark shade of the same colour.</summary>
    static ButtonLook Chunky(Color color)
    {
        var plate = new Plate
        {
            Top = Color.Blend(color, Color.White, 0.28f),
            Middle = color,
            Bottom = Color.Blend(color, Color.Black, 0.07f),
            Lip = Color.Blend(color, Color.Black, 0.42f),
            LipHeight = 10,
            Corner = 44,
            Gloss = 0.3f,
            Shadow = 0.4f,
        };
        return new(plate, new() { Size = 46, OutlineWidth = 0.085f, Outline = Color.Blend(color, Color.Black, 0.6f) });
    }
}
