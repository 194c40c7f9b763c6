using System.Numerics;

namespace Engine;

/// <summary>Follows the pointer over the interface: what it is over, what it holds and what it drags.</summary>
sealed class PointerHand(Interface owner)
{
    // In units of the reference picture, so that it is the same way for the hand on every window.
    const float DragStart = 12;

    readonly List<Control> m_under = [];
    readonly List<Control> m_underNow = [];
    Vector2 m_place;
    Vector2 m_pressPlace;
    Control? m_refused;

    /// <summary>The topmost solid control below the pointer.</summary>
    public Control? Over { get; private set; }

    /// <summary>Where the held press began; also set when nobody listens there.</summary>
    public Control? PressedOn { get; private set; }

    public Control? Pressed { get; private set; }
    public Control? Dragged { get; private set; }

    public void Handle(in InputEvent item)
    {
        var move = item.Place - m_place;
        m_place = item.Place;
        switch (item.Kind)
        {
            case InputKind.Moved:
                Look();
                Drag(move);
                break;
            case InputKind.Pressed when item.Button == PointerButton.Left:
                Look();
                Press();
                break;
            case InputKind.Released when item.Button == PointerButton.Left:
                Look();
                Drag(move);
                Release();
                break;
            case InputKind.Wheel:
                Look();
                Tell(Find(Over, PointerAct.Wheel), new(PointerAct.Wheel, m_place, item.Turn));
                break;
        }
    }

    /// <summary>Things also move below a resting pointer.</summary>
    public void Look()
    {
        Over = owner.At(m_place);
        m_underNow.Clear();
        for (var at = Over; at != null; at = at.ControlAbove) m_underNow.Add(at);
        for (var i = m_under.Count - 1; i >= 0; i--)
        {
            var left = m_under[i];
            if (m_underNow.Contains(left)) continue;
            m_under.RemoveAt(i);
            Tell(left, new(PointerAct.Left, m_place));
        }

        for (var i = 0; i < m_underNow.Count; i++)
        {
            var entered = m_underNow[i];
            if (m_under.Contains(entered)) continue;
            m_under.Add(entered);
            Tell(entered, new(PointerAct.Entered, m_place));
        }
    }

    public bool IsOver(Control control) => m_under.Contains(control);

    void Press()
    {
        // A release that got lost, as when the window lost the pointer.
        if (PressedOn != null) Release();
        PressedOn = Over;
        m_pressPlace = m_place;
        Pressed = Find(Over, PointerAct.Down) ?? Find(Over, PointerAct.Clicked) ?? Find(Over, PointerAct.Up);
        // What takes input only when the hand lets go wasn't meant.
        m_refused = Pressed is { TakesInput: false } ? Pressed : null;
        if (m_refused != null) Pressed = null;
        owner.Focus = FindWriting(Over);
        Tell(Pressed, new(PointerAct.Down, m_place));
    }

    void Drag(Vector2 move)
    {
        if (PressedOn == null) return;
        if (Dragged == null)
        {
            if (Vector2.Distance(m_place, m_pressPlace) < DragStart * owner.Scale) return;
            m_refused = null;
            Dragged = Find(PressedOn, PointerAct.Dragged) ?? Find(PressedOn, PointerAct.DragBegan);
            if (Dragged == null) return;
            // A list that is dragged by one of its buttons doesn't press it.
            if (Dragged != Pressed)
            {
                Tell(Pressed, new(PointerAct.Up, m_place));
                Pressed = null;
            }

            Tell(Dragged, new(PointerAct.DragBegan, m_place, m_place - m_pressPlace));
            move = m_place - m_pressPlace;
        }

        if (move != Vector2.Zero) Tell(Dragged, new(PointerAct.Dragged, m_place, move));
    }

    void Release()
    {
        var (pressed, dragged) = (Pressed, Dragged);
        (PressedOn, Pressed, Dragged) = (null, null, null);
        Tell(pressed, new(PointerAct.Up, m_place));
        if (pressed != null && m_under.Contains(pressed)) Tell(pressed, new(PointerAct.Clicked, m_place));
        if (m_refused != null && m_under.Contains(m_refused)) owner.TellRefused(m_refused);
        if (dragged == null) return;
        var target = Find(Over, PointerAct.Dropped);
        if (target != dragged) Tell(target, new(PointerAct.Dropped, m_place));
        Tell(dragged, new(PointerAct.DragEnded, m_place));
    }

    static Control? FindWriting(Control? from)
    {
        for (var at = from; at != null; at = at.ControlAbove)
        {
            if (at is IKeyListener { TakesKeysWhenPressed: true } && at.TakesInput) return at;
        }

        return null;
    }

    /// <summary>The nearest control from here upwards that listens. A control that takes no input still keeps others from getting it.</summary>
    static Control? Find(Control? from, PointerAct act)
    {
        for (var at = from; at != null; at = at.ControlAbove)
        {
            if (at is IPointerListener own && own.Wants(act)) return at;
            foreach (var component in at.Components)
            {
                if (component is IPointerListener listener && listener.Wants(act)) return at;
            }
        }

        return null;
    }

    static void Tell(Control? control, in PointerEvent happened)
    {
        if (control is not { TakesInput: true }) return;
        try
        {
            if (control is IPointerListener own && own.Wants(happened.Act)) own.Hear(happened);
            for (var i = 0; i < control.Components.Count; i++)
            {
                if (control.Components[i] is IPointerListener listener && control.Components[i].IsLive) listener.Hear(happened);
            }
        }
        catch (Exception e)
        {
            Runtime.Current.Report(e);
        }
    }
}
