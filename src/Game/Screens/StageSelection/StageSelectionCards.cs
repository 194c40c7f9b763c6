/*
 * Builds in code the two kinds of card for the carousel: World for a real world and ComingSoon for
 * the one that has no world behind it. World creates the controls first and then hands them to a
 * StageSelectionCard, which fills and switches them later. That card also calls the Milestone and
 * Reward templates whenever it rebuilds its bar, and Trembling for the next reward. The
 * introduction clip ties both sides together: it moves controls made here and calls UnLock on the
 * card.
 */
namespace Tumbloo;

/// <summary>Builds the cards of the main menu's carousel.</summary>
static class StageSelectionCards
{
    /// <summary>
    /// Shared by both kinds of card, so that they are equally tall side by side.
    /// </summary>
    public const float Height = 556;

    /// <summary>
    /// Makes up for the scale of 2 that StageSelectionCard gives a milestone: 2 × 0.5 leaves the
    /// mark at 1. Trembling multiplies by it too, so its peak of 1.25 sets 0.625 and its rest
    /// returns to 0.5.
    /// </summary>
    const float MarkScale = 0.5f;

    static Plate Frame => Plate.Flat(Palette.Night.WithAlpha(0.15f), 30);

    public static Control World()
    {
        var picture = new Control { Size = new(604, 372), Place = Places.Top, Offset = new(0, -18), Plate = Frame };
        var title = new Label { Look = Looks.Title with { SmallestSize = 26 }, Size = new(590, 70), Place = Places.Bottom, Offset = new(0, 90) };
        var trophies = new Label { Look = Looks.OnBar };
        // Fills the bar, so that milestones are measured along the same width that the card reads
        // from the bar.
        var rewards = new Control { Name = "Rewards", Anchors = Anchors.Fill };
        // The trophy count is a child of the bar, though it is lifted 386 above it onto the
        // picture. So it vanishes together with the bar when the card is locked.
        var bar = new ProgressBar
        {
            Size = new(530, 42),
            Place = Places.Bottom,
            Offset = new(0, 34),
            Filling = Looks.GoldFilling,
            Margin = 5,
            Children =
            {
                rewards,
                new Row
                {
                    Floats = true, Anchors = Places.UpperLeft, Pivot = Places.LowerLeft, Offset = new(-10, 386),
                    Plate = Looks.Bar, Padding = new(14, 4, 20, 4), Spacing = 8,
                    Children = { new Image { Picture = Icons.Trophy, Size = new(40) }, trophies },
                },
            },
        };
        // Hidden at first; the card's Lock shows it, and the introduction shakes, enlarges and
        // fades it.
        var padlock = new Image { Picture = Icons.Lock, Size = new(150), Place = Places.Top, Offset = new(0, -130), Wash = new(), Active = false };
        var price = new Label { Look = Looks.OnBar };
        // Stands at nearly the same place as the bar, 26 against 34 from the bottom. They don't
        // meet: this row is for a world that isn't open, and the bar is off as long as the card is
        // locked. An open world that waits for its introduction shows neither.
        var needed = new Row
        {
            Plate = Looks.Bar, Padding = new(24, 6, 32, 6), Spacing = 10, Place = Places.Bottom,
            Offset = new(0, 26), Wash = new(), Active = false,
            Children = { new Image { Picture = Icons.Trophy, Size = new(46) }, price },
        };
        var effect = new DisabledEffect { ColoringStrength = 0.4f, ColoringColor = Palette.Stone, ImpurityStrength = 0.3f, ImpurityColor = Palette.StoneEdge };
        // A white sheet over the whole card, clear until the introduction flashes it. It takes no
        // touches, since it stays there all the time.
        var light = new Control
        {
            Anchors = Anchors.Fill,
            Plate = Plate.Flat(Color.White, Looks.Card.Corner),
            Shade = Color.Clear, Wash = new(), Touchable = false,
        };
        var stars = Stars();
        var body = new Control
        {
            Name = "World", Size = new(640, Height), Plate = Looks.Card,
            Children = { picture, title, bar, needed, padlock, light, stars },
        };
        // Runs on unscaled time, as the stars do, so that the clip and the burst keep together
        // when the game's time is slowed or stopped.
        var player = new ClipPlayer { Target = body, Unscaled = true };
        var card = new StageSelectionCard
        {
            ProgressBar = bar,
            ProgressText = trophies,
            StageTitleText = title,
            ProgressMilestoneTemplate = Milestone,
            StageRewardTemplate = Reward,
            BackPlate = picture,
            RewardsContainer = rewards,
            LockMark = padlock,
            NeededTrophies = needed,
            NeededTrophiesText = price,
            DisabledEffect = effect,
            Animation = player,
        };
        // Set only now because of a circle: the clip calls the card, and the card needs the player
        // that holds the clip. So the player is made empty, then the card, then the clip.
        player.Clips[StageSelectionCard.Introduction] = Introduction(card, padlock, light, stars);
        foreach (var part in (Component[])[card, effect, player]) body.Components.Add(part);
        return body;
    }

    public static Control ComingSoon() => new()
    {
        Name = "ComingSoon",
        Size = new(640, Height),
        Plate = Looks.LockedCard,
        Components = { new ComingSoonCard() },
        Children =
        {
            new Control
            {
                // The same size and place as the picture in World, and the same frame with other
                // colours, so both cards share one layout.
                Size = new(604, 372),
                Place = Places.Top,
                Offset = new(0, -18),
                Plate = Frame with { Top = Color.Parse("#7f93b0"), Bottom = Color.Parse("#b9c8d8") },
                Children =
                {
                    Cloud(-140, 0, 310), Cloud(150, 0, 290), Cloud(10, 0, 300),
                    new Image { Picture = Icons.Question, Size = new(200), Offset = new(0, 48) },
                },
            },
            new Label
            {
                Look = Looks.Title with { SmallestSize = 26 },
                Size = new(590, 70), Place = Places.Bottom, Offset = new(0, 60),
                Components = { new LocalizedText(Identifiers.TB_STR_COMING_SOON) },
            },
        },
    };

    /// <summary>Hides what isn't there yet.</summary>
    static Image Cloud(float x, float y, float width) => new()
    {
        Picture = Picture.At("Art/Interface/Cloud.svg"),
        Size = new(width, width * 0.4f),
        Place = Places.Bottom,
        Offset = new(x, y),
        Tint = Color.Parse("#dfe7ef"),
    };

    /// <summary>
    /// Lies inactive until the introduction switches it on. The stars shrink to nothing by the end
    /// of their life, so they don't pop out of sight.
    /// </summary>
    static Particles Stars() => new("Stars")
    {
        Active = false,
        Picture = "Art/Effects/Star.svg",
        StaysInWorld = false,
        IgnoresTimeScale = true,
        Duration = 0.1f,
        Bursts = [new(0, 36)],
        Shape = EmissionShape.Box(400, 240),
        StartSpeed = (300, 900),
        StartSize = (26, 64),
        StartRotation = (0, 360),
        Spin = (-260, 260),
        Lifetime = (0.7f, 1.3f),
        StartColor = Color.Parse("#fff3b0"),
        OtherStartColor = Palette.Gold,
        Gravity = new(0, -900),
        SizeOverLife = new(new(0, 1), new(0.6f, 0.9f), new(1, 0)),
    };

    /// <summary>Milestones are shown at twice their size; the mark on them keeps its own.</summary>
    static Control Reward()
    {
        var mark = ProgressTemplates.StageRewardMilestone();
        mark.LocalScale = new(MarkScale);
        return mark;
    }

    /// <summary>Shakes the mark of the next gift every three seconds.</summary>
    public static ClipPlayer Trembling(SceneObject mark) => new()
    {
        Target = mark, Unscaled = true, PlaysFirst = nameof(Trembling),
        Clips =
        {
            [nameof(Trembling)] = new Clip { Wrap = ClipWrap.Loop }
                .Change<Control>(new Curve(new(2.3f, 0), new(2.4f, 13), new(2.5f, -13), new(2.6f, 11), new(2.7f, -11), new(2.8f, 7), new(3, 0)),
                    (_, angle) => mark.LocalRotation = angle)
                .Change<Control>(new Curve(new(2.3f, 1), new(2.45f, 1.25f), new(2.75f, 1.25f), new(3, 1)),
                    (_, scale) => mark.LocalScale = new(MarkScale * scale)),
        },
    };

    /// <summary>
    /// The coloured square is a child and not the milestone itself: StageSelectionChunk gets it as
    /// its Body, and the card adds the reward mark to the outer control as a second child. Scale
    /// and offset set on the outer control move both.
    /// </summary>
    static Control Milestone()
    {
        var body = new Control { Size = new(39), Plate = Plate.Flat(Color.White), Solid = false };
        return new() { Name = "Milestone", Children = { body }, Components = { new StageSelectionChunk { Body = body } } };
    }

    /// <summary>The padlock shakes and bursts, and the colours come back.</summary>
    static Clip Introduction(StageSelectionCard card, Control padlock, Control light, Particles stars) => new Clip()
        .Change<Control>(new Curve(new(0.2f, 0), new(0.28f, -14), new(0.38f, 14), new(0.48f, -17), new(0.58f, 17), new(0.68f, 0)),
            (_, angle) => padlock.LocalRotation = angle)
        .Change<Control>(new Curve(new(0.2f, 1), new(0.68f, 1.25f), new(0.84f, 2.2f)), (_, scale) => padlock.LocalScale = new(scale))
        .Change<Control>(new Curve(new(0.68f, 1), new(0.84f, 0)), (_, alpha) => padlock.Shade = Color.White.WithAlpha(alpha))
        .Change<Control>(new Curve(new(0.6f, 0), new(0.78f, 0.95f), new(1.4f, 0)), (_, alpha) => light.Shade = Color.White.WithAlpha(alpha))
        .Change<Control>(new Curve(new(0.68f, 1), new(0.84f, 1.07f), new(1.05f, 0.985f), new(1.2f, 1)), (body, scale) => body.LocalScale = new(scale))
        .At<Control>(0.78f, _ =>
        {
            // At 0.78 seconds the light is at its strongest, 0.95, so the jump from the locked
            // look to the open one happens under the flash. UnLock also switches the padlock off,
            // a little before its fade would end at 0.84. When these times are changed, the peak
            // of the light and this moment have to move together.
            card.UnLock();
            stars.Active = true;
            PopupMotion.Sound("Reward");
        });
}
