/*
 * Builds the control tree of the season pass button and hands its changeable parts to the
 * component that fills them. Build nests reward, plate, claim sign and attention mark in one touch
 * area; Prize and Bar each return a control together with the piece inside it that is updated
 * later. The animator moves the reward between standing and hopping by a single flag. What is
 * built here shows no real data until Initialize is called on the component.
 */
using KModules.Stylizer;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// The reward stands on a plate that tells how far it is.
public sealed partial class GlubPassButton
{
    const float Width = 280;
    /// <summary>
    /// The reward, its amount and the attention mark are all offset from this height, so they move
    /// along when the plate grows.
    /// </summary>
    const float PlateHeight = 138;

    /// <summary>For the lower right corner of the main menu.</summary>
    public static Button Build()
    {
        // Made before the rest because it has two users: Prize puts it behind the reward, and the
        // component switches it on when the bar is full or old rewards wait.
        var sparkles = new Sparkles { Anchors = new(new(0.18f, 0.4f), new(0.82f, 0.8f)), Active = false };
        var (reward, visual) = Prize(sparkles);
        var (bar, value) = Bar();
        var season = new Label { Look = Looks.NoteOnCard with { Size = 26, MostLines = 2 }, Size = new(Width - 16, 70) };
        var plate = new Control { Size = new(Width, PlateHeight), Place = Places.Bottom };
        var stylizer = WidgetTemplates.AddStyledPlate(plate, MainMenuButtonStyle.Quiet);
        plate.Children.Add(new Column { Anchors = Anchors.Fill, Spacing = 2, Children = { bar, season } });
        // Lies at the bottom like the plate; ToggleClaimVisuals keeps just one of the two active.
        var collect = new Control
        {
            Size = new(250, 104), Place = Places.Bottom, Offset = new(0, 20), Plate = Looks.Gold.Plate, Solid = false,
            Children = { new Label { Look = Looks.Gold.Text with { MostLines = 1 }, Size = new(210, 90), Components = { new LocalizedText(TB_STR_COLLECT) } } },
        };
        var mark = WidgetTemplates.AttentionMark();
        (mark.Anchors, mark.Offset) = (Places.LowerRight, new(-8, PlateHeight - 4));

        // Claim names both the second state and the flag. Setting the flag leads from waiting to
        // Claim, clearing it leads back, so SetFlag must be called with this same constant.
        var animator = new Animator
        {
            Target = reward,
            States =
            [
                new("waiting", Stand(), new AnimatorWay(Claim) { Flag = Claim }),
                new(Claim, Hop(), new AnimatorWay("waiting") { Flag = Claim, FlagIs = false }),
            ],
        };
        var button = new TouchArea
        {
            Name = "GlubPass", Tag = "GoToGlubPass", Size = new(Width, 380), Place = Places.LowerRight, Offset = new(-90, 44),
            Components = { new Appearing(), animator },
            Children = { reward, plate, collect, mark },
        };
        // The component holds references to the very controls in the tree, so setting a text or a
        // value there changes what is on screen. The click can be wired only afterwards, as its
        // handler belongs to this component.
        var pass = button.Components.Add(new GlubPassButton
        {
            Button = button,
            DefaultLayout = plate,
            BattlePointsProgress = bar,
            BattlePointsChestValue = value,
            SeasonOverText = season,
            ClaimLayout = collect,
            RewardVisual = visual,
            FullBarFeedback = sparkles,
            ChestAnimator = animator,
            AttentionMark = mark.Get<AttentionMark>(),
            ColorStylizer = stylizer,
        });
        button.Clicked += pass.OnClick;
        return button;
    }

    /// <summary>Chests need no name here, everything else stands a little higher than its number.</summary>
    static (Control, RewardCommonVisual) Prize(Control sparkles)
    {
        // The chest and the smaller picture share one spot. With a plate of 138 the chest is
        // offset by 240, the picture by 278 and the amount by 172, which leaves room for the
        // number under the picture.
        var chest = new Control { Size = new(250), Anchors = Places.Bottom, Offset = new(0, PlateHeight + 102) };
        var picture = new Control { Size = new(150), Anchors = Places.Bottom, Offset = new(0, PlateHeight + 140) };
        var amount = new Label
        {
            Look = Looks.Text with { Size = 54, MostLines = 1 }, Size = new(Width, 60), Anchors = Places.Bottom, Offset = new(0, PlateHeight + 34),
        };
        var visual = new RewardCommonVisual { Picture = picture, GachaPicture = chest, ValueText = amount, ShowsNames = false };
        // The pivot at the bottom keeps the reward's foot in place while Hop scales it. Hop's
        // width is 2 minus its height, so a squash to 0.9 widens it to 1.1.
        var reward = new Control { Anchors = Anchors.Fill, Pivot = Places.Bottom, Components = { visual }, Children = { sparkles, chest, picture, amount } };
        return (reward, visual);
    }

    static (ProgressBar, Label) Bar()
    {
        // Returned beside the bar, because the component writes the points into it.
        var value = new Label { Look = Looks.Text with { Size = 30 } };
        var crown = new Image { Picture = Icons.GoldCrown, Size = new(68), Anchors = Places.Left, Offset = new(-4, 4) };
        return (new() { Size = new(228, 42), Offset = new(12, 0), Filling = Looks.GoldFilling, Children = { value, crown } }, value);
    }

    /// <summary>
    /// Puts offset and scale back at time 0; otherwise a reward that stops hopping would stay in
    /// the pose where the loop left it.
    /// </summary>
    static Clip Stand() => new Clip().At<Control>(0, body => (body.Offset, body.LocalScale) = (default, new(1)));

    /// <summary>Ducks, jumps, lands softly, and waits a moment.</summary>
    static Clip Hop() => new Clip { Wrap = ClipWrap.Loop }
        .Change<Control>(
            new Curve(new(0, 0), new(0.16f, 0, 0, 300), new(0.34f, 40), new(0.52f, 0, -300, 0), new(1.5f, 0)),
            (body, height) => body.Offset = new(0, height))
        .Change<Control>(
            new Curve(new(0, 1), new(0.14f, 0.9f), new(0.28f, 1.07f), new(0.5f, 1.03f), new(0.58f, 0.91f), new(0.72f, 1.02f), new(0.82f, 1)),
            (body, height) => body.LocalScale = new(2 - height, height));
}
