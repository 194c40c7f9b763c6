using Engine;
using KModules.Localization;

namespace Tumbloo;

/// <summary>Builds the cards of the main menu's carousel.</summary>
static class StageSelectionCards
{
    public const float Height = 556;

    static Plate Picture => Plate.Flat(Palette.Night.WithAlpha(0.15f), 30);

    public static Control World()
    {
        var picture = new Control { Size = new(604, 372), Place = Places.Top, Offset = new(0, -18), Plate = Picture };
        var title = new Label { Look = Looks.Title with { SmallestSize = 26 }, Size = new(590, 70), Place = Places.Bottom, Offset = new(0, 88) };
        var trophies = new Label { Look = Looks.OnBar };
        var rewards = new Control { Name = "Rewards", Anchors = Anchors.Fill };
        var bar = new ProgressBar
        {
            Size = new(530, 42),
            Place = Places.Bottom,
            Offset = new(0, 38),
            Filling = Looks.GoldFilling,
            Margin = 5,
            Children =
            {
                rewards,
                new Row { Floats = true, Anchors = Places.UpperLeft, Pivot = Places.LowerLeft, Offset = new(-10, 386), Plate = Looks.Bar, Padding = new(14, 4, 20, 4), Spacing = 8, Children = { new Image { Picture = Icons.Trophy, Size = new(40) }, trophies } },
            },
        };
        var padlock = new Image { Picture = Icons.Lock, Size = new(150), Place = Places.Top, Offset = new(0, -130), Wash = new(), Active = false };
        var effect = new DisabledEffect { ColoringStrength = 0.5f, ColoringColor = Palette.Stone, ImpurityStrength = 0.25f, ImpurityColor = Palette.StoneEdge };
        var player = new ClipPlayer { Target = padlock, Unscaled = true };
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
            DisabledEffect = effect,
            Animation = player,
        };
        player.Target = card;
        player.Clips[StageSelectionCard.Introduction] = Introduction();
        return new() { Name = "World", Size = new(640, Height), Plate = Looks.Card, Children = { picture, title, bar, padlock }, Components = { card, effect, player } };
    }

    public static Control ComingSoon() => new()
    {
        Components = { new ComingSoonCard() },
        Name = "ComingSoon",
        Size = new(640, Height),
        Plate = Looks.LockedCard,
        Children =
        {
            new Control { Size = new(604, 372), Place = Places.Top, Offset = new(0, -18), Plate = Picture, Children = { new Image { Picture = Icons.Question, Size = new(200), Tint = Color.White.WithAlpha(0.8f) } } },
            new Label { Look = Looks.Title with { SmallestSize = 26 }, Size = new(590, 70), Place = Places.Bottom, Offset = new(0, 60), Components = { new LocalizedText(Identifiers.TB_STR_COMING_SOON) } },
        },
    };

    /// <summary>Milestones are shown at twice their size; the mark on them keeps its own.</summary>
    static Control Reward()
    {
        var mark = ProgressTemplates.StageRewardMilestone();
        mark.LocalScale = new(0.5f);
        return mark;
    }

    static Control Milestone()
    {
        var body = new Control { Size = new(36), Plate = Plate.Flat(Color.White), Solid = false };
        return new() { Name = "Milestone", Children = { body }, Components = { new StageSelectionChunk { Body = body } } };
    }

    /// <summary>The padlock shakes and bursts, and the colours come back.</summary>
    static Clip Introduction() => new Clip()
        .Change<StageSelectionCard>(new Curve(new(0, 0), new(0.1f, -14), new(0.2f, 14), new(0.3f, -16), new(0.4f, 16), new(0.5f, 0)), (card, angle) => card.LockMark.LocalRotation = angle)
        .Change<StageSelectionCard>(new Curve(new(0, 1), new(0.5f, 1.1f), new(0.62f, 1.5f)), (card, scale) => card.LockMark.LocalScale = new(scale))
        .Change<StageSelectionCard>(new Curve(new(0, 1), new(0.5f, 1), new(0.62f, 0)), (card, alpha) => card.LockMark.Shade = Color.White.WithAlpha(alpha))
        .At<StageSelectionCard>(0.62f, card => card.UnLock());
}
