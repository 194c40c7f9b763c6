/*
 * Builds and fills the controls that show one competitor of a contest. Row, PlayerRow and Step
 * each make a tree of controls and put an entry component on it, which remembers the labels and
 * pictures to fill later. Nobody is shown until Init is called with data. Parts that a shape lacks
 * stay null, and Init skips them. The three builders share AddPrize for the reward, which picks
 * its layout from the shape of the control it gets.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Somebody's place on the board: a row, a step of the podium, or the player's golden plate.</summary>
sealed class LeaderboardEntry : Component
{
    /// <summary>The first places that stand on the podium.</summary>
    public const int Podium = 3;

    /// <summary>
    /// The content of the list is as wide as this, and PlayerRow works out its overhang from it.
    /// </summary>
    public const float RowWidth = 716;
    public const float RowHeight = 90;
    /// <summary>
    /// It is 28 higher than a row, so LeaderboardVisual leaves half of that, 14, above the first
    /// row and below the last.
    /// </summary>
    public const float PlayerRowHeight = 118;

    // The same for rows and the player's plate, which lie over each other.
    const float PlaceX = 58;
    const float NameX = 113;
    const float PointsX = 428;
    const float PrizeWidth = 150;

    static readonly Plate s_row = Plate.Flat(Color.Parse("#f4e7ca"), 30);
    static readonly Color s_chests = Color.Parse("#c8dcf2");
    static readonly Color s_money = Color.Parse("#e2d6fa");

    /// <summary>
    /// Null on a step, where the medal tells the place.
    /// </summary>
    public Label? PlaceText { get; init; }
    public required Label NameText { get; init; }
    public required Label PointsText { get; init; }
    public required RewardCommonVisual RewardVisual { get; init; }

    /// <summary>Tells by its colour what kind of prize lies on it.</summary>
    public Control? Band { get; init; }

    /// <summary>The creature of whoever it is.</summary>
    public Control? Glub { get; init; }

    /// <summary>Around the player's own step.</summary>
    public Control? Highlight { get; init; }

    public static Control Row()
    {
        var points = Text(Looks.OnCard with { Size = 36 }, 140, PointsX);
        // The name ends 10 before the points begin: 428 - 113 - 10 = 305 wide.
        var name = Text(Looks.OnCard with { Size = 34, SmallestSize = 24 }, PointsX - NameX - 10, NameX);
        var place = new Label { Look = Looks.OnCard with { Size = 42 }, Size = new(90, 60), Anchors = Places.Left, Offset = new(PlaceX, 0) };
        // Must stay wider than high, because AddPrize recognises a row by that.
        var band = new Control { Size = new(PrizeWidth, RowHeight), Place = Places.Right, Plate = Plate.Flat(s_money, 30) };
        return new()
        {
            Size = new(RowWidth, RowHeight),
            Plate = s_row,
            Children = { band, place, name, points },
            Components =
            {
                new LeaderboardEntry { PlaceText = place, NameText = name, PointsText = points, RewardVisual = AddPrize(band, Looks.OnCard), Band = band },
            },
        };
    }

    /// <summary>The player's: larger than the others, with the creature on it.</summary>
    public static Control PlayerRow()
    {
        // The plate is 812 wide and lies centred over a row of 716, so 48 stick out on each side.
        // Adding this to a row's distances keeps the place and the points in the same columns.
        const float aside = (812 - RowWidth) / 2;
        const float glubSize = 128;
        var look = Looks.Text with { Size = 42, MostLines = 1, SmallestSize = 24 };
        var place = new Label { Look = look with { Size = 54 }, Size = new(100, 70), Anchors = Places.Left, Offset = new(PlaceX + aside, 0) };
        // Starts 116 further right than in a row, to leave room for the creature.
        var name = Text(look, 194, NameX + aside + 116);
        var points = Text(look, 150, PointsX + aside);
        // Moved inwards by the overhang, so that the prize lies where a row has its band.
        var prize = new Control { Size = new(PrizeWidth, RowHeight), Place = Places.Right, Offset = new(-aside, 0) };
        var glub = new Control { Size = new(glubSize), Anchors = Places.Left, Offset = new(NameX + aside + 50, 12) };
        return new()
        {
            Name = "PlayerPlate",
            Size = new(812, PlayerRowHeight),
            Plate = Looks.Gold.Plate with { Corner = 40, BorderWidth = 5, Gloss = 0.2f },
            Touchable = false,
            Children = { place, glub, name, points, prize },
            Components =
            {
                new LeaderboardEntry { PlaceText = place, NameText = name, PointsText = points, RewardVisual = AddPrize(prize, look), Glub = glub },
            },
        };
    }

    /// <param name="place">Counted from 0.</param>
    /// <param name="size">Of the step.</param>
    public static Control Step(int place, Vector2 size)
    {
        var look = Looks.Text with { Size = place == 0 ? 40 : 36, MostLines = 1, SmallestSize = 24 };
        // The lower steps have less room.
        var (medalSize, top, prizeSize) = place switch { 0 => (122, 86, 236), 1 => (100, 76, 160), _ => (92, 70, 108) };
        // Pictures count from 1 and places from 0, so the champion gets Medal1.
        var medal = new Image { Picture = Picture.At($"Art/Contest/Medal{place + 1}.svg"), Size = new(medalSize), Anchors = Places.Top, Offset = new(0, -top) };
        // Name and points hang from the top of the step, below the medal. For the champion the
        // name lies at -86 - 122 * 0.7 = -171.4, and the points 40 * 1.13 = 45.2 lower.
        var name = new Label { Look = look, Size = new(size.X - 30, 56), Anchors = Places.Top, Offset = new(0, -top - medalSize * 0.7f) };
        var points = new Label { Look = look, Anchors = Places.Top, Offset = name.Offset - new Vector2(0, look.Size * 1.13f) };
        var prize = new Control { Size = new(prizeSize), Place = Places.Bottom, Offset = new(0, 12) };
        var highlight = new Control
        {
            Anchors = Anchors.Fill, Size = new(22), Solid = false,
            Plate = Plate.Flat(Color.Clear, 44) with { BorderWidth = 9 },
        };
        // Its lower edge is pinned near the top of the step, so that it stands there.
        // LeaderboardVisual takes this offset as the ground when it drops the creature, and
        // expects one on each step.
        var glub = new Control { Size = new(place switch { 0 => 286, 1 => 262, _ => 246 }), Anchors = Places.Top, Pivot = Places.Bottom, Offset = new(0, 14) };
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(430), Anchors = Places.Center, Tint = Color.White.WithAlpha(0.5f),
            Active = false, Components = { new Transform2DRotator { Speed = 8 } },
        };
        // Added before AddPrize adds the chest and the number, so that the rays lie behind them.
        prize.Children.Add(rays);
        var step = new ContestStep { Size = size, Children = { highlight, medal, name, points, prize, glub } };
        step.SetPlace(place);
        step.Components.Add(new LeaderboardEntry
        {
            NameText = name, PointsText = points, RewardVisual = AddPrize(prize, look, rays), Glub = glub, Highlight = highlight,
        });
        return step;
    }

    public void Init(LeaderboardManager.LeaderboardEntryData entry)
    {
        PlaceText?.Text = $"{entry.place + 1}";
        NameText.Text = entry.playerName;
        PointsText.Text = $"<sprite=11> {entry.points}";
        Highlight?.Active = entry.isPlayer;
        Band?.Visible = entry.reward != null;
        // The right side is worked out only if there is a band, so Band.Plate can be read here.
        // The colour of money is also taken when there is no reward, but then the band is hidden.
        Band?.Plate = Band.Plate! with { Top = entry.reward is { HasGachas: true } ? s_chests : s_money };
        if (entry.reward != null) RewardVisual.Init(entry.reward);
        // The effects are for a champion who has a prize and isn't the player. Step is the one
        // builder that hands any over, its rays.
        RewardVisual.EnableFx(entry is { place: 0, isPlayer: false, reward: not null });
        if (Glub != null) ShowGlub(entry);
    }

    /// <summary>Competitors have no creature of their own: their names say which one fits them, always the same.</summary>
    void ShowGlub(LeaderboardManager.LeaderboardEntryData entry)
    {
        if (entry.isPlayer)
        {
            GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, Glub!);
            return;
        }

        // Hashes the name by hand, since string.GetHashCode gives other values in each run of
        // .NET. The mask keeps the sum within 24 bits, so sum * 31 + letter can't overflow an int
        // and the number is never negative. An empty name gives 7, and "A" gives 7 * 31 + 65 =
        // 282.
        var number = entry.playerName.Aggregate(7, (sum, letter) => (sum * 31 + letter) & 0xffffff);
        var races = MetagameInfo.Instance.GlubsData.GetGlubsIDs();
        var race = races[number % races.Count];
        var colors = GlubLoadingInfo.GetColorPresets(race);
        // The quotient picks the colours, so that two competitors of one race can still differ.
        // With 10 races, 282 gives race 2 and leaves 28, which among 5 presets picks 28 % 5 = 3.
        // Neither list may be empty, or the remainder throws.
        GlubFactory.CreateUIGlub(race, Glub!, colors[number / races.Count % colors.Count]);
    }

    static Label Text(TextStyle look, float width, float x) => new()
    {
        Look = look with { MostLines = 1, Alignment = TextAlignment.Left },
        Alignment = Places.Left, Size = new(width, 60), Place = Places.Left, Offset = new(x, 0),
    };

    /// <summary>A chest alone, or a small picture beside its number.</summary>
    static RewardCommonVisual AddPrize(Control parent, TextStyle look, params IReadOnlyList<SceneObject> fx)
    {
        // A band of 150 by 90 counts as a row: the picture goes 48 left of the middle and the
        // number 24 right of it. The square prize of a step has the number below the picture
        // instead.
        var (size, isRow) = (parent.Size, parent.Size.X > parent.Size.Y);
        var chest = new Control { Size = new(isRow ? 0.96f * size.Y : size.Y) };
        var picture = new Control { Size = new(0.5f * size.Y), Offset = isRow ? new(-48, 0) : new(0, 24) };
        var number = new Label { Look = look with { Size = isRow ? 34 : 40, MostLines = 1 }, Size = new(96, 50), Offset = isRow ? new(24, 0) : new(0, -46) };
        foreach (var part in (Control[])[chest, picture, number]) parent.Children.Add(part);
        return parent.Components.Add(new RewardCommonVisual { Picture = picture, GachaPicture = chest, ValueText = number, ShowsNames = false, Fx = fx });
    }
}
