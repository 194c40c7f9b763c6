/*
 * Builds a card with two windows onto one animated stage, each looking at its own x position, so
 * that a single script drives both scenes. Build makes the pills first, since the script needs the
 * one with the number, and hands the finished card and its button to the popup.
 */
namespace Tumbloo.Tutorial;

/// <summary>Shows both ways to win: to become so many, or to eat all others.</summary>
public sealed class WinPopup : TutorialPopup, IPopup
{
    public static string Path => "Popups/Tutorial/WinPopup";

    public static Control Build()
    {
        var amount = new Label { Look = Looks.OnBar with { Size = 72 }, Components = { new TutorialWinPopup() } };
        var many = SceneCard.Pill(Head(GlubColorPreset.Origin), amount);
        var none = SceneCard.Pill(CrossedOut(BaseTutorialAnimation.Pink), CrossedOut(BaseTutorialAnimation.Blue));
        var stage = new TutorialStage(new TutoriaVictoryConditionsScript { m_X300Text = many });
        var left = stage.Window("MeadowHalf", SceneCard.Half, height: 5, x: TutoriaVictoryConditionsScript.Numbers);
        var right = stage.Window("MeadowHalf", SceneCard.Half, height: 9, x: TutoriaVictoryConditionsScript.Battle);
        // This is the same pill that the script holds, so what the script does to it is seen in
        // this window.
        left.Children.Add(many);
        right.Children.Add(none);
        var card = new SceneCard(Identifiers.TB_STR_TUTORIAL_HOW_CAN_I_WIN, left, right);
        return PopupMotion.OnVeil(new WinPopup { Area = card, OkButton = card.GotIt });
    }

    static Control Head(GlubColorPreset colors)
    {
        var head = new Control { Size = new(84) };
        GlubFactory.CreateUIGlub(GlubRaceID.Origin, head, colors);
        return head;
    }

    /// <summary>
    /// Takes a plain head and hangs a badge with a cross on its lower right corner, shifted 14 to
    /// the right and 6 down so that it juts out.
    /// </summary>
    static Control CrossedOut(GlubColorPreset colors)
    {
        var head = Head(colors);
        head.Children.Add(new Control
        {
            Size = new(46), Place = Places.LowerRight, Offset = new(14, -6), Plate = Looks.Badge,
            Children = { new Image { Picture = Icons.Close, Size = new(28) } },
        });
        return head;
    }
}
