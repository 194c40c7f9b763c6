namespace Tumbloo;

/// <summary>On a carousel's viewport: lets the player drag the strip, or go on by the wheel and the arrow keys.</summary>
public sealed class CarouselHand : Component
{
    // How much of the hand's way the strip goes beyond its first and last card.
    const float BeyondEnds = 0.35f;

    // A flick carries it as far as it would go in this time.
    const float FlickSeconds = 0.2f;

    bool m_drags;
    float m_moved;
    float m_speed;
    float m_turned;

    public required Carousel Carousel { get; init; }

    /// <summary>Holds a card and can be tapped.</summary>
    public static Button Holder() => new TouchArea { Components = { new CarouselItemContainer() } };

    protected override void Created()
    {
        var events = Object.Components.Add(new PointerEvents());
        events.DragBegan += _ =>
        {
            m_drags = true;
            m_moved = m_speed = 0;
            Carousel.OnCarouselBeginDrag();
        };
        events.Dragged += Drag;
        events.Wheel += turned => Turn(turned.Move.X - turned.Move.Y);
    }

    protected override void Frame(float seconds)
    {
        if (Game.Input.WentDown(Key.Left)) GoOnByKey(-1);
        if (Game.Input.WentDown(Key.Right)) GoOnByKey(1);
        if (!m_drags) return;
        m_speed = float.Lerp(m_speed, m_moved / Math.Max(Game.Clock.UnscaledFrameSeconds, 0.001f), 0.4f);
        m_moved = 0;
        // Asked here, because what is switched off in the middle of a drag never hears of its end.
        if (Game.Input.IsDown() && ((Control)Object).TakesInput) return;
        m_drags = false;
        Carousel.OnCarouselEndDrag(m_speed * FlickSeconds);
    }

    void Drag(PointerEvent happened)
    {
        var (view, content) = ((Control)Object, Carousel.Content);
        var way = (view.FromWindow(happened.Place) - view.FromWindow(happened.Place - happened.Move)).X;
        var x = content.Offset.X;
        if (x > Carousel.GetPosForIndex(0) || x < Carousel.GetPosForIndex(Carousel.itemsCount - 1)) way *= BeyondEnds;
        m_moved += way;
        content.Offset = new(x + way, 0);
        Carousel.OnCarouselDrag(content.Offset);
    }

    /// <summary>One card for each notch; touchpads send them in small parts.</summary>
    void Turn(float notches)
    {
        m_turned += notches;
        if (MathF.Abs(m_turned) < 1) return;
        GoOn(MathF.Sign(m_turned));
        m_turned = 0;
    }

    void GoOnByKey(int step)
    {
        if (((Control)Object).TakesInput && Game.Managers.Get<OpenPopups>().Top == null) GoOn(step);
    }

    void GoOn(int step)
    {
        var next = Carousel.GetSelectedIndex() + step;
        if (!m_drags && next >= 0 && next < Carousel.itemsCount) Carousel.SelectItem(next, animated: true);
    }
}
