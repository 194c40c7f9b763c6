using System.Numerics;

namespace Tumbloo;

/// <summary>
/// A hand that shows how to cast: out of the button, over the creatures, let go. It comes when somebody only taps a spell,
/// and by itself as long as a new player has never cast one.
/// </summary>
public sealed class SpellGuide : Component
{
    // When the hand presses, begins to pull, arrives, lets go and is gone.
    const float Press = 0.3f;
    const float Pull = 0.45f;
    const float Arrive = 1.15f;
    const float LetGo = 1.45f;
    const float End = 1.85f;

    const float SecondsUntilHelp = 3;
    const float SecondsUntilMoreHelp = 9;
    const float CircleRadius = 150;

    SpellButton? m_button;
    float m_time;
    float m_waited;
    float m_patience = SecondsUntilHelp;

    public required Control Hand { get; init; }
    public required Control Circle { get; init; }

    /// <summary>Lies over the whole canvas, and lets the pointer through.</summary>
    public static Control Template()
    {
        // The tip of the finger is its place.
        var hand = new Image { Picture = Picture.At("Art/Interface/Hand.svg"), Pivot = new(0.41f, 0.9f) };
        var circle = new Image { Picture = Picture.At("Art/Interface/SpellCircle.svg") };
        return new()
        {
            Name = "SpellGuide", Anchors = Anchors.Fill, Touchable = false,
            Components = { new SpellGuide { Hand = hand, Circle = circle } },
            Children = { circle, hand },
        };
    }

    public void Show(SpellButton button) => (m_button, m_time, m_waited) = (button, 0, 0);

    /// <summary>Once a frame, with any spell that can be cast now.</summary>
    public void Offer(SpellButton button, PlayerManager player)
    {
        if (m_button != null || player.SpellsUsed > 0 || MetagameInfo.Instance.matchesPlayed > 0) return;
        m_waited += Game.Clock.FrameSeconds;
        if (m_waited < m_patience) return;
        m_patience = SecondsUntilMoreHelp;
        Show(button);
    }

    protected override void Started() => Move();

    protected override void LateFrame()
    {
        if (m_button == null) return;
        m_time += Game.Clock.FrameSeconds;
        // A player who presses something needs no more help.
        if (m_time > End || Game.Input.IsDown() || GameManager.Instance is not { GameHasEnded: false }) m_button = null;
        Move();
    }

    void Move()
    {
        Hand.Active = Circle.Active = m_button != null;
        if (m_button == null || NearestGlub() is not { } glub) return;
        var area = (Control)Object;
        var start = area.FromWindow(((Control)m_button.Object).WorldArea.Center);
        var end = area.FromWindow(Camera.Main!.ToWindow(glub.Object.DrawnPosition));
        var place = Vector2.Lerp(start, end, Ease.InOut(Part(Pull, Arrive)));
        Hand.LocalPosition = Circle.LocalPosition = place;
        Hand.LocalScale = new(1.2f - 0.2f * Part(0, Press) + 0.2f * Part(LetGo, End));
        Hand.Shade = Color.White.WithAlpha(Math.Min(Part(0, 0.15f), 1 - Part(LetGo, End)));
        Circle.LocalScale = new(CircleRadius / 100 * (Part(Pull, Pull + 0.2f) + 0.25f * Part(LetGo, End)));
        Circle.Shade = Color.White.WithAlpha(1 - Part(LetGo, End));
    }

    float Part(float from, float to) => Math.Clamp((m_time - from) / (to - from), 0, 1);

    static Glub? NearestGlub()
    {
        var middle = Camera.Main?.Object.Position ?? default;
        return GameManager.Instance?.HumanPlayer?.GetAliveGlubs.MinBy(glub => Vector2.DistanceSquared(glub.Object.Position, middle));
    }
}
