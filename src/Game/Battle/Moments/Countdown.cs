/*
 * Builds the controls of the countdown and the animator that leads them from the clock to the ball
 * and on to the news. The clips change the controls made here directly, so controls, clips and
 * states belong together. SuddenDeathTimer gets the clock's label and the animator, and
 * LastSeconds reads that timer to beat the ball and light the edges.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The time until the water comes: a small clock, then a red ball for the last seconds, then the news.</summary>
static class Countdown
{
    public const float BallSize = 252;

    /// <param name="edges">Lie below the rest of the interface.</param>
    public static Control Build(EdgeGlow edges)
    {
        var time = new Label { Look = Looks.Text with { Size = 38 }, Width = 116 };
        var clock = new Row
        {
            Plate = Looks.Bar, Padding = new(24, 8), Spacing = 10, Place = Places.Top,
            Children = { new Image { Picture = Icons.Clock, Size = new(42) }, time },
        };
        var number = new Label { Look = Looks.Title with { Size = 170, Outline = Color.Parse("#6e1410"), OutlineWidth = 0.06f }, Offset = new(0, 4) };
        var ring = new Control { Size = new(BallSize + 10), Plate = Plate.Flat(Color.Clear) with { BorderWidth = 6 } };
        // Apart from the ball that holds it, because LastSeconds sets this scale while counting
        // and the clips set the holder's. On one control they would overwrite each other.
        var beating = new Control
        {
            Size = new(BallSize),
            Children = { ring, new Control { Anchors = Anchors.Fill, Plate = Looks.Ball(Palette.Red).Plate with { BorderWidth = 10 } }, number },
        };
        // Begins at scale 0, which hides it and also keeps LastSeconds.IsSeen false, so that
        // MatchNews stays at its usual height.
        var ball = new Control { Anchors = Places.Top, Offset = new(0, -BallSize / 2), Size = new(BallSize), LocalScale = new(0), Children = { beating } };
        var news = new Label
        {
            Look = Looks.Title with { Size = 72, Face = Color.Parse("#8fe6ff") },
            LongestLine = 1000, Place = Places.Top, Offset = new(0, -70), Shade = Color.Clear,
            Components = { new LocalizedText(TB_STR_SUDDEN_DEATH) },
        };

        // The clock is gone at 0.15, while the ball overshoots to 1.12 at 0.25 and settles at 1.
        // HoldEnd keeps both that way.
        var swelling = new Clip { Wrap = ClipWrap.HoldEnd }
            .Change<Control>(Curve.Smooth(1, 0, 0.15f), (_, value) => clock.LocalScale = new(value))
            .Change<Control>(new Curve(new(0.05f, 0, 0, 9), new(0.25f, 1.12f), new(0.38f, 1)), (_, value) => ball.LocalScale = new(value));
        // The news begins to show at 0.2, before the ball vanishes at 0.3, so IsSeen has no gap
        // between them and holds until the news has faded at 3.2.
        var over = new Clip { Wrap = ClipWrap.HoldEnd }
            .At<Control>(0, _ => PopupMotion.Sound("Whoosh"))
            .Change<Control>(new Curve(new(0, 1), new(0.1f, 1.15f), new(0.3f, 0)), (_, value) => ball.LocalScale = new(value))
            .Change<Control>(new Curve(new(0.2f, 0.5f), new(0.45f, 1.12f), new(0.6f, 1)), (_, value) => news.LocalScale = new(value))
            .Change<Control>(new Curve(new(0.2f, 0), new(0.4f, 1), new(2.6f, 1), new(3.2f, 0)), (_, value) => news.Shade = Color.White.WithAlpha(value));
        var countdown = new Control { Name = "Countdown", Place = Places.Top, Touchable = false, Children = { clock, ball, news } };
        // The ways find their states by name, so a renamed state needs its way changed too. None
        // leads out of TimeOut.
        var animator = new Animator
        {
            Target = countdown,
            States =
            [
                new("Idle", null, new AnimatorWay("FinalCountdown") { Trigger = "FinalCountdown" }),
                new("FinalCountdown", swelling, new AnimatorWay("TimeOut") { Trigger = "TimeOut" }),
                new("TimeOut", over),
            ],
        };
        var timer = new SuddenDeathTimer { TimerText = time, Animator = animator };
        countdown.Components.Add(animator);
        countdown.Components.Add(new InOutHUDTransition());
        countdown.Components.Add(timer);
        countdown.Components.Add(new LastSeconds { Timer = timer, Ball = beating, Number = number, Ring = ring, Edges = edges, Holder = ball, News = news });
        return countdown;
    }
}
