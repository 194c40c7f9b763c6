/*
 * Moves the plate through the list, fades its colours, and plays a clip when its mission is
 * collected or replaced. PlayChange compares the new mission with what is still shown, so it has
 * to run before the fields and flags change; ShowLook then brings the new colours. Both clips end
 * in Settle, which also cuts them short when another mission comes. The glide runs apart from the
 * clips, in two routines that PlaceAt starts and stops.
 */
using System.Numerics;
using State = Tumbloo.DailyMissionsManager.DailyMissionState;

namespace Tumbloo;

// How the plate moves.
public sealed partial class DailyMissionPlate
{
    const string Collected = "collected";
    const string Renewed = "renewed";
    const double FadeSeconds = 0.25;
    const double SlideSeconds = 0.2;
    const double SlideDelay = 0.75;
    const double CheerSeconds = 1.6;

    ClipPlayer m_animation = null!;
    Routine? m_waitingToSlide;
    Routine? m_sliding;
    double m_cheersAt;

    /// <summary>
    /// True only during the glide itself, not during the wait before it, so the buttons still
    /// answer while the plate stands still.
    /// </summary>
    bool IsSliding => m_sliding is { IsDone: false };

    /// <summary>Glides there if it was somewhere else before, once the player has seen what happened.</summary>
    public void PlaceAt(Vector2 place, bool instant)
    {
        // Both routines are stopped first, or an older glide would keep pulling the plate to its
        // former goal.
        var plate = (Control)Object;
        m_waitingToSlide?.Stop();
        m_sliding?.Stop();
        if (instant) plate.Offset = place;
        else if (plate.Offset != place) m_waitingToSlide = Run(Slide());

        IEnumerator<Wait> Slide()
        {
            // The plate rests for 0.75 seconds and then glides for 0.2, so it arrives after about
            // 0.95.
            yield return Wait.UnscaledSeconds(SlideDelay);
            var from = plate.Offset;
            m_sliding = Tween.Run(this, SlideSeconds, Ease.Out, part => plate.Offset = Vector2.Lerp(from, place, part));
        }
    }

    protected override void Frame(float seconds)
    {
        if (!Sparks.Active) return;
        var time = Game.Clock.UnscaledTime;
        // The scale swings between 0.55 - 0.45 = 0.1 and 0.55 + 0.45 = 1, once in two seconds. The
        // 1.7 for each index keeps the stars out of step.
        foreach (var (index, spark) in Sparks.Children.Index()) spark.LocalScale = new(0.55f + 0.45f * (float)Math.Sin(time * Math.PI + index * 1.7));
        // The time starts at 0, so the first cheer comes at once and the next ones 1.6 seconds
        // apart.
        if (time < m_cheersAt) return;
        m_cheersAt = time + CheerSeconds;
        Picture.Cheer();
    }

    /// <summary>First only the gain is seen, then the mark is stamped, and at last there is another mission to have.</summary>
    static Clip CollectedClip() => new Clip()
        .At<DailyMissionPlate>(0, plate =>
        {
            // Left active by an earlier collect, the burst has to be switched off before switching
            // it on can start it again.
            plate.Burst.Active = false;
            plate.Burst.Active = true;
            // No taps while the refresh column is still unseen: it fades in only from 0.8 on, and
            // Settle enables it at the end.
            plate.RefreshPlate.Enabled = false;
            plate.Picture.Cheer();
        })
        .Change<DailyMissionPlate>(new Curve(new(0.4f, 0), new(0.55f, 1)), (plate, alpha) => plate.Words.Shade = Faded(alpha))
        .Change<DailyMissionPlate>(new Curve(new(0.55f, 1), new(0.8f, s_collected.PicturePresence)), (plate, alpha) => plate.Picture.Shade = Faded(alpha))
        .Change<DailyMissionPlate>(new Curve(new(0.2f, 0), new(0.3f, 1.7f), new(0.5f, 1)), (plate, scale) => plate.CheckMark.LocalScale = new(scale))
        .Change<DailyMissionPlate>(new Curve(new(0.8f, 0), new(1, 1)), (plate, alpha) => plate.RefreshPlate.Shade = Faded(alpha))
        .AtEnd<DailyMissionPlate>(plate => plate.Settle());

    /// <summary>Another mission pops up in the place of the old one.</summary>
    static Clip RenewedClip() => new Clip()
        .At<DailyMissionPlate>(0, _ => PopupMotion.Sound("Pop"))
        .Change<DailyMissionPlate>(new Curve(new(0, 0), new(0.25f, 1)), (plate, alpha) => plate.Words.Shade = plate.ProgressPlate.Shade = Faded(alpha))
        .Change<DailyMissionPlate>(new Curve(new(0, 0.3f, 0, 5), new(0.18f, 1.15f), new(0.3f, 1)), (plate, scale) => plate.Picture.Growth = scale)
        .AtEnd<DailyMissionPlate>(plate => plate.Settle());

    static Color Faded(float alpha) => Color.White.WithAlpha(alpha);

    /// <summary>Call it before it shows the mission.</summary>
    void PlayChange(MissionKey key, State state)
    {
        // For the same mission, a collect button that is still active means it was completed until
        // now, so a collected state is news. Any other update of that mission leaves a running
        // clip alone.
        if (Shows(key))
        {
            if (CollectButton.Active && state == State.Collected) m_animation.Play(Collected);
            return;
        }

        Settle();
        // A plate that has had no mission yet shows its first one without the pop.
        if (m_missionId != default) m_animation.Play(Renewed);
    }

    /// <summary>As everything is when nothing moves.</summary>
    void Settle()
    {
        // Stopped before the values are put back, or a clip in progress would write over them.
        m_animation.Stop();
        Words.Shade = ProgressPlate.Shade = RefreshPlate.Shade = Color.White;
        Picture.Growth = 1;
        CheckMark.LocalScale = Vector2.One;
        RefreshPlate.Enabled = true;
    }

    /// <summary>The colours before fade away over the new ones.</summary>
    void ShowLook(Look look)
    {
        MissionText.Look = MissionText.Style with { Face = look.Text };
        RewardText.Look = RewardText.Style with { Face = look.Text };
        Picture.Plate = look.Frame;
        Picture.Shade = Faded(look.PicturePresence);
        // The same back needs no fade. Going on would also put the current back into the previous
        // one and cut off a fade still under way.
        if (PlateBack.Plate == look.Back) return;
        PreviousBack.Plate = PlateBack.Plate;
        PlateBack.Plate = look.Back;
        Tween.Run(this, FadeSeconds, Ease.Linear, part => PreviousBack.Shade = Faded(1 - part));
    }
}
