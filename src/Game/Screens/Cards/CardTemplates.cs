/*
 * Puts together the controls for races and players in code. AddTo registers a template for each
 * race, to be built when asked for. ShortGlubCard is the largest piece: it uses RarityStars and
 * MasteryBar for its parts and hands them to the components ShortGlubCard and GlubCardVisual,
 * which sit on the card and hold references to its controls. The other methods return small parts
 * that stand alone.
 */
namespace Tumbloo;

/// <summary>Builds the pictures and cards that show races and players.</summary>
public static class CardTemplates
{
    public static void AddTo(Resources resources)
    {
        foreach (var race in Enum.GetValues<GlubRaceID>())
        {
            // Undefined is no race and gets no template. The loop variable is new in each round,
            // so every function keeps its own race.
            if (race != GlubRaceID.Undefined) resources.AddTemplate($"UI/Glubs/{race}", () => GlubIcon.Template(race));
        }
    }

    /// <summary>The shadow of a creature that nobody knows yet.</summary>
    public static Image Surprise(Color tint) => new()
    {
        Picture = Picture.At("Art/Interface/Surprise.svg"), Anchors = Anchors.Fill, Tint = tint,
        Children = { new Image { Picture = Icons.Question, Anchors = new(new(0.25f, 0.1f), new(0.75f, 0.7f)) } },
    };

    /// <summary>A participant of a match.</summary>
    public static Control ShortGlubCard()
    {
        // The card's other widths derive from this one, so a change here carries through to the
        // name, the bar and the lower part.
        const float width = 380;
        const float lipHeight = 9;
        var small = Looks.Text with { Size = 26 };
        // With the anchors filling the card, the size is what goes beyond it: 22 in width, 22 + 9
        // in height. Moved down by half the lip, the edge shows 11 at the top and sides and 20 at
        // the bottom, which is 11 below the lip.
        var outline = new Control
        {
            Anchors = Anchors.Fill, Size = new(22, 22 + lipHeight), Offset = new(0, -lipHeight / 2),
            Plate = Plate.Flat(Palette.Gold, 56) with { Shadow = 0.4f },
            Solid = false,
        };
        var back = new Control { Anchors = Anchors.Fill, Plate = new() { Corner = 46, LipHeight = lipHeight, Shadow = 0.4f } };
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(360), Offset = new(0, 78), Touchable = false,
            Components = { new Transform2DRotator { Speed = 18 } },
        };
        var crown = new Image { Picture = Icons.GoldCrown, Size = new(120), Anchors = Places.Top, Offset = new(0, 38) };
        var picture = new Control { Size = new(230), Offset = new(0, 90), Touchable = false };
        var tribe = new Image { Size = new(56), Place = Places.UpperLeft, Offset = new(16, -16) };
        // On the seam: above the picture they would lie behind chimneys and propellers.
        var stars = RarityStars(38, top: 0);
        (stars.Pivot, stars.Offset, stars.Floats) = (Places.Center, new(0, 6), true);

        // Player names vary in length, so the label doesn't wrap and may go down to size 18 to fit
        // its 340.
        var name = new Label { Look = Looks.Text with { Size = 38, Wrap = false, SmallestSize = 18 }, Size = new(width - 40, 50) };
        var (race, level) = (new Label { Look = small }, new Label { Look = small });
        var power = new Label { Look = Looks.OnCard with { Size = 26 } };
        var powerPlate = new Row { Plate = Plate.Flat(Palette.Cream), Padding = new(12, 0, 16, 0), Children = { power } };
        // Kept in a variable because the card needs its GlubMasteryProgressBar component further
        // down, while the bar itself goes into the lower part.
        var trophies = MasteryBar(width - 70, 40, badgeSize: 62);
        // The width of 356 leaves 12 at each side, the same as the offset from the bottom. No
        // height is set here. The stars are among the children but float, so they sit on the upper
        // edge instead of taking a line.
        var lower = new Column
        {
            Place = Places.Bottom,
            Offset = new(0, 12),
            Width = width - 24,
            Plate = Plate.Flat(Palette.Night, 36),
            Padding = new(8, 14),
            Spacing = 10,
            Children = { name, race, new Row { Spacing = 20, Children = { level, powerPlate } }, trophies, stars },
        };
        // Gets the stars one by one, not the row, beside the two plates of the card.
        var visual = new GlubCardVisual { GradientBack = back, Bottom = lower, Stars = stars.Children };
        // AddTo returns the column with the component on it, so the column goes into the card and
        // Get fetches the component for the code below.
        var slots = ArtefactVisualContainer.AddTo(new Column { Place = Places.Right, Offset = new(-10, 90), Spacing = 10, Touchable = false }, 62);
        // Holds the same controls that are placed in the tree below; a control that is exchanged
        // there must be exchanged here too.
        var card = new ShortGlubCard
        {
            ArtefactVisualContainer = slots.Get<ArtefactVisualContainer>(),
            LevelText = level,
            PlayerName = name,
            GlubName = race,
            GlubContainer = picture,
            Outline = outline,
            PowerRating = power,
            VisualSettings = visual,
            MasteryProgressBar = trophies.Get<GlubMasteryProgressBar>(),
            TribeIcon = tribe,
            WinVisuals = [rays, crown],
        };
        return new Control
        {
            Name = "ShortGlubCard",
            Size = new(width, 560),
            Components = { card, visual },
            Children = { outline, back, rays, tribe, picture, slots, lower, crown },
        };
    }

    /// <summary>As many as the most precious race has.</summary>
    public static Row RarityStars(float size, float top)
    {
        // The sign is turned, so a positive top moves the row down from the upper edge.
        var stars = new Row { Place = Places.Top, Offset = new(0, -top), Spacing = 2 };
        // Always five, whatever the race. At a size of 38 the row is 5 * 38 + 4 * 2 = 198 wide.
        for (var i = 0; i < 5; i++) stars.Children.Add(new Image { Picture = Icons.GoldStar, Size = new(size) });
        return stars;
    }

    /// <summary>At the corner of a button that can't be pressed as long as something is missing.</summary>
    public static Control LockedCorner() => new()
    {
        Floats = true, Size = new(70), Anchors = Places.UpperRight, Offset = new(-12, -8), Plate = Looks.Round.Plate,
        Children = { new Image { Picture = Icons.Lock, Size = new(46) } },
    };

    /// <summary>Shows the way to a race's next rank.</summary>
    public static ProgressBar MasteryBar(float width, float height, float badgeSize)
    {
        // The text grows with the bar: a height of 40 gives a size of 24.8.
        var points = new Label { Look = Looks.Text with { Size = height * 0.62f } };
        // May be larger than the bar is high: on the short card 62 against 40, so it stands out by
        // 11 above and below.
        var badge = new Image { Size = new(badgeSize), Anchors = Places.Left, Offset = new(6, 0) };
        var bar = new ProgressBar { Size = new(width, height), Filling = Looks.GoldFilling, Children = { points, badge } };
        // Added after the bar is made, since the component needs a reference to it. Callers reach
        // it with Get on the returned bar.
        bar.Components.Add(new GlubMasteryProgressBar { Value = bar, Text = points, BadgePlace = badge });
        return bar;
    }

    /// <summary>Bursts from a race that has risen, each time it is switched on.</summary>
    public static Particles Stars() => new("Stars")
    {
        Active = false,
        Picture = "Art/Effects/Star.svg",
        StaysInWorld = false,
        Duration = 0.4f,
        Bursts = [new(0, 26), new(0.25f, 18)],
        StartSpeed = (300, 900),
        StartSize = (30, 76),
        StartRotation = (0, 360),
        Spin = (-240, 240),
        Lifetime = (0.7f, 1.5f),
        Drag = 1.5f,
        Gravity = new(0, -500),
        StartColor = Color.Parse("#ffe27a"),
        OtherStartColor = Palette.Gold,
        SizeOverLife = new(new(0, 0.4f), new(0.15f, 1), new(0.7f, 1), new(1, 0)),
    };
}
