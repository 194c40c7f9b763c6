using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The banner that falls over a finished match and says how the player did.</summary>
public sealed class EndGamePopup : SimplePopup, IPopup
{
    const string Entry = "entry";
    const string ShowButtons = "showButtons";
    const string Idle = "idle";
    const string Leave = "hide";

    // Above the middle, where the winner is seen.
    const float Height = 130;

    public static string Path => "Popups/EndGamePopup";

    public required Label LabelText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Control Ribbon { get; init; }

    /// <summary>Only for winners.</summary>
    public required IReadOnlyList<Control> Honours { get; init; }

    public static Control Build()
    {
        var title = new Label { Look = Looks.Title with { Size = 110, OutlineWidth = 0.07f }, LongestLine = 1100 };
        var text = new Label { Look = Looks.Text with { Size = 42 }, LongestLine = 1000 };
        var ok = PopupCard.Ok(TB_STR_CONTINUE);
        var ribbon = new Column { Padding = new(120, 26, 120, 34), Children = { title, text } };
        var crown = new Image { Picture = Icons.GoldCrown, Size = new(170), Floats = true, Anchors = Places.Top, Offset = new(0, 62) };
        var confetti = Confetti.Build();
        // Behind the words.
        confetti.Depth = 1;
        var popup = new EndGamePopup
        {
            Area = new Column { Spacing = 34, Children = { ribbon, ok, crown } },
            LabelText = title,
            DescriptionText = text,
            Ribbon = ribbon,
            Honours = [crown, confetti],
            OkButton = ok,
            CloseOnBackground = false,
            CloseAnimationName = Leave,
        };
        var veil = PopupMotion.OnVeil(popup);
        veil.Children.Add(confetti);
        popup.Animation!.PlaysFirst = null;
        popup.Animation.Clips = Clips();
        return veil;
    }

    static Dictionary<string, Clip> Clips() => new()
    {
        [Entry] = new Clip()
            .Change<EndGamePopup>(Curve.Smooth(0, 1, 0.2f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value))
            .Change<EndGamePopup>(new Curve(new(0, 560, 0, -1500), new(0.3f, -24), new(0.42f, 8), new(0.52f, 0)),
                (popup, value) => popup.Area.Offset = new(0, Height + value))
            .Change<EndGamePopup>(new Curve(new(0.26f, 1), new(0.33f, 0.9f), new(0.44f, 1.05f), new(0.55f, 1)),
                (popup, value) => popup.Area.LocalScale = new(2 - value, value)),
        [ShowButtons] = new Clip().Change<EndGamePopup>(new Curve(new(0, 0, 0, 8), new(0.16f, 1.12f), new(0.26f, 1)),
            (popup, value) => popup.OkButton!.LocalScale = new(value)),
        [Idle] = new Clip { Wrap = ClipWrap.Loop }.Change<EndGamePopup>(new Curve(new(0, 1), new(0.9f, 1.045f), new(1.8f, 1)),
            (popup, value) => popup.LabelText.LocalScale = new(value)),
        [Leave] = new Clip()
            .Change<EndGamePopup>(Curve.Smooth(1, 0, 0.2f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value))
            .AtEnd<EndGamePopup>(popup => popup.OnCloseFinished()),
    };

    public void StartAnimationRoutine(int humanPlayerRank, bool byAmount, int glubsToWin)
    {
        LabelText.Text = ResultTexts.PlaceOf(humanPlayerRank);
        // A player who gave up knows why the match ended.
        DescriptionText.Active = !MatchInfo.instance.forfeitedGame;
        DescriptionText.Text = ResultTexts.ReasonOf(humanPlayerRank, byAmount, glubsToWin);
        var hasWon = humanPlayerRank == 0;
        Ribbon.Plate = (hasWon ? Looks.Gold : Looks.Blue).Plate with { Corner = 60, LipHeight = 14 };
        foreach (var honour in Honours) honour.Active = hasWon;
        Run(Show(hasWon));
    }

    IEnumerator<Wait> Show(bool hasWon)
    {
        OkButton!.LocalScale = new(0);
        // The Escape key, too, has to wait for it.
        OkButton.Enabled = false;
        PopupMotion.Sound(hasWon ? "Reward" : "Whoosh");
        Animate(Entry);
        yield return Wait.UnscaledSeconds(Animation!.LengthOf(Entry));
        yield return Wait.EndOfFrame;
        Animate(ShowButtons);
        yield return Wait.UnscaledSeconds(Animation.LengthOf(ShowButtons));
        yield return Wait.EndOfFrame;
        OkButton.Enabled = true;
        Animate(Idle);
        OnShowFinished();
    }
}
