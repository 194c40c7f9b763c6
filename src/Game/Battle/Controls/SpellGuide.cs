using System.Numerics;
using Tumbloo.Tutorial;

namespace Tumbloo;

/// <summary>Shows somebody who only taps a spell how to cast it: out of the button, over the creatures, let go.</summary>
public sealed class SpellGuide : Component
{
    const float Seconds = 1.6f;

    SpellButton? m_button;
    float m_time;

    public required FingerTutorial Finger { get; init; }

    /// <summary>Lies over the whole canvas, and lets the pointer through.</summary>
    public static Control Template()
    {
        var finger = new FingerTutorial { Active = false };
        return new()
        {
            Name = "SpellGuide", Anchors = Anchors.Fill, Touchable = false,
            Components = { new SpellGuide { Finger = finger } },
            Children = { finger },
        };
    }

    /// <summary>A lesson that points at something has the only finger.</summary>
    public void Show(SpellButton button)
    {
        if (Game.Scenes.All<FingerTutorial>().All(finger => finger == Finger)) (m_button, Finger.Spell, m_time) = (button, button, 0);
    }

    protected override void LateFrame()
    {
        if (m_button == null) return;
        m_time += Game.Clock.FrameSeconds / Seconds;
        // A player who presses something needs no more help.
        if (m_time > 1 || Game.Input.IsDown() || GameManager.Instance is not { GameHasEnded: false } || NearestGlub() is not { } glub)
        {
            (m_button, Finger.Active) = (null, false);
            return;
        }

        Finger.Active = true;
        var start = Finger.FromWindow(((Control)m_button.Object).WorldArea.Center);
        var end = Finger.FromWindow(Camera.Main!.ToWindow(glub.Object.DrawnPosition));
        Finger.Show(start, Vector2.Lerp(start, end, FingerTutorial.Way.Evaluate(m_time)), m_time);
    }

    static Glub? NearestGlub()
    {
        var middle = Camera.Main?.Object.Position ?? default;
        return GameManager.Instance?.HumanPlayer?.GetAliveGlubs.MinBy(glub => Vector2.DistanceSquared(glub.Object.Position, middle));
    }
}
