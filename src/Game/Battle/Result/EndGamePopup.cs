/*
 * Announces the player's place on a ribbon that drops into view, with the participants' faces
 * above it and a button to go on. Build puts together the controls and the clips and returns the
 * veil that holds the popup. StartAnimationRoutine must then be called: it fills in texts, colours
 * and faces for the given rank and runs Show. Show plays the entry, the button and the idle loop
 * in turn and lets the button be pressed only near the end. The hide clip ends by calling
 * OnCloseFinished.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The banner that falls over a finished match and says how the player did.</summary>
public sealed class EndGamePopup : SimplePopup, IPopup
{
    /// <summary>
    /// These are the keys of the dictionary from Clips, by which Animate and LengthOf find a clip.
    /// Leave is also handed to the popup as CloseAnimationName, so its key has to stay in the
    /// dictionary.
    /// </summary>
    const string Entry = "entry";
    const string ShowButtons = "showButtons";
    const string Idle = "idle";
    const string Leave = "hide";

    public static string Path => "Popups/EndGamePopup";

    public required Label LabelText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Control Ribbon { get; init; }
    public required FinalFaces Faces { get; init; }

    /// <summary>Only for winners.</summary>
    public required IReadOnlyList<Control> Honours { get; init; }

    public static Control Build()
    {
        var title = new Label { Look = Looks.Title with { Size = 110, OutlineWidth = 0.07f, Wrap = false, SmallestSize = 60 }, Size = new(900, 140) };
        var text = new Label { Look = Looks.Text with { Size = 42, Wrap = false, SmallestSize = 24 }, Size = new(900, 60), Offset = new(0, -72) };
        var ok = PopupCard.Ok(TB_STR_CONTINUE);
        ok.Offset = new(0, -390);
        var ribbon = new Control { Size = new(1000, 258), Offset = new(0, -156), Children = { title, text } };
        // They stand on the ribbon's upper edge.
        var faces = FinalFaces.Build();
        (faces.Offset, faces.Depth) = (new(0, -27), 1);
        var confetti = Confetti.Build();
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(2600), Offset = new(0, 160), Tint = Palette.Gold.WithAlpha(0.6f),
            Touchable = false, Components = { new Transform2DRotator { Speed = 6 } },
        };
        // Behind the faces.
        (confetti.Depth, rays.Depth) = (1, 2);
        var popup = new EndGamePopup
        {
            Area = new Control { Children = { faces, ribbon, ok } },
            LabelText = title,
            DescriptionText = text,
            Ribbon = ribbon,
            Faces = faces.Get<FinalFaces>(),
            Honours = [rays, confetti],
            OkButton = ok,
            CloseOnBackground = false,
            CloseAnimationName = Leave,
        };
        var veil = PopupMotion.OnVeil(popup);
        // The rays and the confetti hang on the veil and not in Area, so they stay in place while
        // the entry clip drops and squashes Area.
        veil.Children.Add(rays);
        veil.Children.Add(confetti);
        // With no first clip, nothing plays until Show calls Animate, when the texts and faces are
        // already set.
        popup.Animation!.PlaysFirst = null;
        popup.Animation.Clips = Clips();
        return veil;
    }

    /// <summary>
    /// The entry fades in while Area falls from 760 to -24 within 0.3 seconds, then swings to 8 and
    /// rests at 0. The squash treats its value as the height and 2 minus it as the width: at 0.9,
    /// just after landing, Area is 1.1 wide. Entry, button and hide clips run once; the idle one
    /// loops, swelling the title by 4.5 per cent and back in 1.8 seconds.
    /// </summary>
    static Dictionary<string, Clip> Clips() => new()
    {
        [Entry] = new Clip()
            .Change<EndGamePopup>(Curve.Smooth(0, 1, 0.2f), (popup, value) => popup.PopupGroup!.Shade = Color.White.WithAlpha(value))
            .Change<EndGamePopup>(new Curve(new(0, 760, 0, -2000), new(0.3f, -24), new(0.42f, 8), new(0.52f, 0)),
                (popup, value) => popup.Area.Offset = new(0, value))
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

    public void StartAnimationRoutine(int humanPlayerRank, bool byAmount)
    {
        LabelText.Text = ResultTexts.PlaceOf(humanPlayerRank);
        var hasWon = humanPlayerRank == 0;
        // A player who gave up knows why the match ended, and a lost lesson was no victory although it counts as one.
        DescriptionText.Active = !MatchInfo.instance.forfeitedGame && !(hasWon && GameManager.Instance is { PlayerWon: false });
        // The title moves up by 34 to make room for the second line, and sits in the middle of the
        // ribbon when that line is hidden.
        LabelText.Offset = new(0, DescriptionText.Active ? 34 : 0);
        DescriptionText.Text = ResultTexts.ReasonOf(humanPlayerRank, byAmount);
        Ribbon.Plate = (hasWon ? Looks.Gold : Looks.Blue).Plate with { Corner = 60, LipHeight = 14 };
        foreach (var honour in Honours) honour.Active = hasWon;
        // Faces.Show takes the hero from the list by this rank, so a rank beyond its end gives a
        // banner without faces instead of an exception.
        if (MatchInfo.instance.playersInfos is { } players && humanPlayerRank < players.Count) Faces.Show(players, humanPlayerRank);
        Run(Show(hasWon));
    }

    IEnumerator<Wait> Show(bool hasWon)
    {
        // Hidden by scale because the showButtons clip grows it from 0; until that clip plays it
        // would otherwise stand there at full size.
        OkButton!.LocalScale = new(0);
        // The Escape key, too, has to wait for it.
        OkButton.Enabled = false;
        PopupMotion.Sound(hasWon ? "Victory" : "Whoosh");
        Animate(Entry);
        // The pause is taken from the clip itself, so changing the entry's curves moves the
        // button's appearance along with them.
        yield return Wait.UnscaledSeconds(Animation!.LengthOf(Entry));
        yield return Wait.EndOfFrame;
        Animate(ShowButtons);
        yield return Wait.UnscaledSeconds(Animation.LengthOf(ShowButtons));
        yield return Wait.EndOfFrame;
        OkButton.Enabled = true;
        Animate(Idle);
        // Reported after the button works, so whatever follows from it finds a popup that can be
        // closed.
        OnShowFinished();
    }
}
