/*
 * Builds the tree of controls for an artefact card and hands its parts to an ArtefactVisual, which
 * fills in pictures, texts and visibility once its Init is called. Card itself only lays out,
 * mostly in fractions of the card's size. The stars, shards bar and maximum label are made on
 * demand; where they are missing, the visual gets an empty list or null. A rarity plate takes two
 * calls: RarityPlate gives the rays, SetRarity the colours.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the widgets that show artefacts.</summary>
public static class ArtefactTemplates
{
    // From this size on, stars don't crowd the card.
    const float SmallestWithStars = 230;

    /// <summary>One artefact on its plate; everything grows with it. What is told below the plate hangs out of the card's lower edge.</summary>
    /// <param name="withShards">Whether it can show shards on the way to the next level.</param>
    public static Control Card(float size, bool withShards = false)
    {
        var (back, plate, well, icon) = (Layer(), Layer(), Layer(), new Image());
        var rays = Layer();
        rays.Picture = Picture.At("Art/ArtefactCards/WellRays.svg");
        rays.Components.Add(new Transform2DRotator { Speed = 14 });
        // Listed from back to front. ArtefactVisual washes Face pale while the artefact is locked;
        // the lock, level and tribe sign stay outside it and keep their colours.
        var face = new Control { Anchors = Anchors.Fill, Children = { back, plate, well, rays, icon } };

        var level = new Label { Look = Looks.OnBar with { Size = size * 0.165f } };
        var padlock = new Image { Picture = Icons.Lock, Size = new(size * 0.17f) };
        // Needs a plate from the start: ArtefactVisual colours it by copying the present one with
        // a new top colour.
        var pill = new Row
        {
            Anchors = Places.Bottom,
            Offset = new(0, size * 0.04f),
            Height = size * 0.22f,
            Padding = new(size * 0.08f, 0),
            Plate = Plate.Flat(Palette.Ink) with { BorderWidth = size * 0.02f },
            Children = { padlock, level },
        };
        var tribe = new Image { Size = new(size * 0.27f), Anchors = Places.LowerLeft, Offset = new(size * 0.06f, size * 0.2f) };
        var check = new Control
        {
            Size = new(size * 0.25f),
            Anchors = Places.UpperRight,
            Offset = CornerOffset(size),
            Plate = Looks.Add.Plate with { BorderWidth = size * 0.02f },
            Children = { new Image { Picture = Icons.Check, Size = new(size * 0.16f) } },
        };
        var badge = Badge(size);
        var note = Below(new Label { Look = Looks.NoteOnCard with { Size = 26 }, LongestLine = size * 1.3f });
        // ArtefactVisual reads this width back to size the icon, which gets no size here: with the
        // default IconPart, a card of 200 shows an active artefact 168 wide and a passive one 134.
        var card = new Control { Name = "Artefact", Size = new(size), Touchable = false, Children = { face, pill, tribe, check, badge, note } };

        var stars = size < SmallestWithStars ? null : CardTemplates.RarityStars(size * 0.18f, top: 0);
        if (stars != null)
        {
            (stars.Pivot, stars.Offset) = (Places.Center, new(0, -size * 0.01f));
            card.Children.Add(stars);
        }

        // The bar, the maximum label and the note share one place under the card. ArtefactVisual
        // shows at most one of them: the note when the race's level is too low, otherwise the
        // label at the last level or the bar at another.
        var bar = withShards ? ProgressTemplates.GlubShardsBar(size, Icons.ArtefactShard, alwaysShowsAmount: true) : null;
        var maximum = withShards ? new Label { Look = note.Look, Components = { new LocalizedText(TB_STR_ARTEFACT_MAX_LEVEL) } } : null;
        if (bar != null) card.Children.Add(Below(bar));
        if (maximum != null) card.Children.Add(Below(maximum));

        card.Components.Add(new ArtefactVisual
        {
            Face = face,
            Icon = icon,
            BackgroundPlate = plate,
            BackDetails = back,
            TribeBackground = well,
            TribeSign = tribe,
            Rays = rays,
            LevelObject = pill,
            LevelText = level,
            LockIcon = padlock,
            InstalledIcon = check,
            GlubLowLevelText = note,
            MaxLevelText = maximum,
            ShardsBar = bar?.Get<GlubShardsBar>(),
            NotificationsMark = card.Components.Add(new AttentionMark { Container = badge }),
            Stars = stars?.Children ?? (IReadOnlyList<SceneObject>)[],
        });
        return card;

        // Pins the control's top edge near the card's lower edge, so that taller content grows
        // downwards, away from the card.
        T Below<T>(T control) where T : Control
        {
            (control.Anchors, control.Pivot, control.Offset) = (Places.Bottom, Places.Top, new(0, -size * 0.1f));
            return control;
        }

        // All are drawn on one field, larger than the plate: decorations look out over it.
        Image Layer() => new() { Size = new(size * 1.2f) };
    }

    /// <summary>On the upper right corner of a card or slot.</summary>
    public static Badge Badge(float size) =>
        new() { Height = size * 0.27f, Offset = CornerOffset(size), Look = Looks.OnBar with { Size = size * 0.18f } };

    /// <summary>Behind a large card. Its colours come with <see cref="SetRarity"/>.</summary>
    public static Control RarityPlate(Vector2 size) => new()
    {
        Size = size,
        Children =
        {
            new Image
            {
                Picture = Picture.At("Art/Interface/Rays.svg"),
                Size = new(Math.Min(size.X, size.Y)), Tint = Color.White.WithAlpha(0.7f),
                Components = { new Transform2DRotator() },
            },
        },
    };

    /// <summary>
    /// An unknown rarity leaves the plate as it was. Middle and bottom share one colour; the
    /// rarity's own bottom colour goes to the lip.
    /// </summary>
    public static void SetRarity(Control plate, string rarityId)
    {
        if (ArtefactVisualSettings.GetRaritySettings(rarityId)?.Colors is not { } colors) return;
        plate.Plate = new() { Top = colors.topColor, Middle = colors.midColor, Bottom = colors.midColor, Lip = colors.bottomColor, LipHeight = 8, Corner = 40 };
    }

    /// <summary>
    /// Shared by the check and the badge, which therefore meet in one corner; ArtefactVisual hides
    /// the check while the artefact can rise, when the badge may show a count.
    /// </summary>
    static Vector2 CornerOffset(float size) => new(-size * 0.08f);
}
