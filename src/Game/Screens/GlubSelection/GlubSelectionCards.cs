/*
 * Puts together the controls of a race's card and of the placeholder for races to come. Race first
 * makes the single parts, then the touch area that holds them, and last the components that need
 * both. The card it returns carries no race yet: its proxy sets that when a carousel takes it in,
 * and GlubSelectionCard then fills the texts and switches parts on and off. Sizes and offsets are
 * tuned to each other, so a change to one often calls for a change to its neighbours.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the cards of the selection.</summary>
static class GlubSelectionCards
{
    const float Width = 480;
    /// <summary>
    /// Leaves 14 on either side, the same as the gap that the lower plate's offset keeps to the
    /// bottom edge.
    /// </summary>
    const float InnerWidth = Width - 28;
    const float BarWidth = 350;
    const float Corner = 46;
    const float LipHeight = 10;

    public const float Height = 730;

    /// <summary>A race from its name down to its trophies, with its artefacts beside the picture.</summary>
    public static Control Race()
    {
        var text = Looks.Text with { Size = 32 };
        // Reaches 13 beyond the card all round, the lip included: 26 + 10 is 18 more above and
        // below, and the shift of 5 downwards makes that 13 above and 23 below, of which the lip
        // takes 10.
        var outline = new Control
        {
            Anchors = Anchors.Fill, Size = new(26, 26 + LipHeight), Offset = new(0, -LipHeight / 2),
            Plate = Plate.Flat(Palette.Gold, Corner + 12) with { Shadow = 0.4f },
        };
        var back = new Control { Anchors = Anchors.Fill, Plate = new() { Corner = Corner, LipHeight = LipHeight, Shadow = 0.4f } };
        var tribe = new Image { Size = new(66), Place = Places.UpperLeft, Offset = new(20, -18) };
        // Centred on a width of 480, the title begins at 95, just past the tribe icon, which ends
        // at 20 + 66 = 86. A long name shrinks down to size 24 instead of wrapping.
        var title = new Label
        {
            Look = Looks.Title with { Size = 48, Wrap = false, SmallestSize = 24 },
            Size = new(290, 66), Place = Places.Top, Offset = new(0, -18),
        };
        // Begins where the title ends: 18 + 66 = 84.
        var stars = CardTemplates.RarityStars(42, top: 84);
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(450), Offset = new(0, 62),
            Components = { new Transform2DRotator { Speed = 18 } },
        };
        var sparks = CardTemplates.Stars();
        var picture = new Control { Size = new(280), Offset = new(0, 50) };
        var lower = new Control { Place = Places.Bottom, Offset = new(0, 14), Size = new(InnerWidth, 256), Plate = Plate.Flat(Palette.Night, 36) };
        // A haze over all colours, but not over the texts.
        var cover = new Control
        {
            Anchors = Anchors.Fill,
            Size = new(0, LipHeight),
            Offset = new(0, -LipHeight / 2),
            Plate = Plate.Flat(Palette.StoneEdge.WithAlpha(0.56f), Corner),
            Children =
            {
                new Control
                {
                    Size = new(96), Offset = new(0, -108), Plate = Looks.Round.Plate,
                    Children = { new Image { Picture = Icons.Lock, Size = new(70) } },
                },
            },
        };

        var (level, attack, defence) = (new Label { Look = text }, new Label { Look = text }, new Label { Look = text });
        var locked = new Label { Look = text, Components = { new LocalizedText(TB_STR_LOCKED) } };
        var highest = new Label { Look = text with { Face = Color.Parse("#ffe27a") }, Components = { new LocalizedText(TB_STR_GLUB_CARD_MAX_LEVEL) } };
        var shards = ProgressTemplates.GlubShardsBar(BarWidth, Icons.GlubShard);
        var trophies = CardTemplates.MasteryBar(BarWidth, 46, badgeSize: 78);
        // Lies exactly on the lower plate but isn't its child, so that the cover can come between
        // the two. It holds the texts for all states, and the card picks: a locked race shows
        // locked, ratings and trophies; an unlocked one shows level, ratings, shards or highest,
        // and trophies.
        var numbers = new Column
        {
            Place = Places.Bottom,
            Offset = lower.Offset,
            Size = lower.Size,
            Padding = new(0, 20),
            Alignment = Places.Bottom,
            Spacing = 14,
            Children = { level, locked, new Row { Spacing = 44, Children = { attack, defence } }, shards, highest, trophies },
        };
        var arrow = new Control
        {
            Anchors = Places.UpperRight, Offset = new(-34, -40),
            Children = { new Image { Picture = Icons.Upgrade, Size = new(92), Components = { new Hopping() } } },
        };

        var slots = ArtefactVisualContainer.BuildButton(new Column { Spacing = 14 }, 80, new(96, 330));
        (slots.Anchors, slots.Offset) = (Places.Right, new(-56, 62));
        var visual = new GlubCardVisual
        {
            GradientBack = back,
            Bottom = lower,
            Stars = stars.Children,
            RotatingRays = rays,
            StarsVfx = sparks,
            ShardsAnimation = shards.Components.Add(new ClipPlayer { Target = shards, Unscaled = true, Clips = GlubCardClips.Shards() }),
        };
        // Later children lie over earlier ones. The outline comes first to show only around the
        // back, and whatever stands after the cover stays clear on a locked card.
        var area = new TouchArea
        {
            Name = "GlubSelectionCard", Tag = "BaseGlubCard", Size = new(Width, Height),
            Children = { outline, back, rays, picture, lower, slots, cover, tribe, title, stars, numbers, arrow, sparks },
        };
        // Made after the area, because the press animation has the area as its target. Single
        // throws unless the slots hold exactly one artefact container.
        var card = new GlubSelectionCard
        {
            GlubIconContainer = picture,
            LevelText = level,
            GlubText = title,
            SelectedOutline = outline,
            UpgradeArrow = arrow,
            AttackRating = attack,
            DefenceRating = defence,
            Shards = shards.Get<GlubShardsBar>(),
            Cover = cover,
            VisualSettings = visual,
            LockedText = locked,
            MaxLevelText = highest,
            MasteryProgressBar = trophies.Get<GlubMasteryProgressBar>(),
            TribeIcon = tribe,
            ArtefactVisualContainer = slots.All<ArtefactVisualContainer>().Single(),
            ArtefactsButton = slots,
            BtnAnimation = area.Components.Add(new ClipPlayer { Target = area, Unscaled = true, Clips = { [WidgetClips.ButtonPress] = GlubCardClips.Tap() } }),
        };
        foreach (var part in (Component[])[card, new GlubCardCarouselProxy { Card = card }, visual]) area.Components.Add(part);
        // Both handlers can be attached before a race is known, since the card reads its race only
        // when pressed.
        area.Clicked += card.OnInfoButtonPressed;
        slots.Clicked += card.OnArtefactsContainerPressed;
        return area;
    }

    /// <summary>Somebody whom nobody knows yet.</summary>
    public static Control ComingSoon() => new()
    {
        Name = "ComingSoon",
        Size = new(Width, Height),
        Plate = Looks.LockedCard,
        Components = { new ComingSoonCard() },
        Children =
        {
            new Image { Picture = Picture.At("Art/Interface/Stranger.svg"), Size = new(300), Offset = new(0, 82) },
            new Image { Picture = Icons.Question, Size = new(92), Offset = new(0, 2) },
            new Label
            {
                Look = Looks.Title with { Size = 48 },
                Place = Places.Bottom,
                Offset = new(0, 14),
                Size = new(InnerWidth, 256),
                Plate = Plate.Flat(Palette.StoneEdge, 36),
                Components = { new LocalizedText(TB_STR_COMING_SOON) },
            },
        },
    };
}
