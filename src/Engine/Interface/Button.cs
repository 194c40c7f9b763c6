using System.Numerics;

namespace Engine;

/// <summary>Answers a click. <see cref="Control.Enabled"/> only stops the clicks, <see cref="Control.Interactable"/> also greys it.</summary>
public class Button : Control, IPointerListener, IKeyListener
{
    const double RiseSeconds = 0.16;

    readonly List<Action> m_handlers = [];
    ButtonLook? m_greyedFrom;
    ButtonLook? m_greyed;
    double m_releasedAt = double.NegativeInfinity;

    /// <summary>Handlers run in the order in which they were added.</summary>
    public event Action Clicked
    {
        add => m_handlers.Add(value);
        remove => m_handlers.Remove(value);
    }

    /// <summary>The theme's unless set.</summary>
    public ButtonLook? Look
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Held down with the pointer on it.</summary>
    public bool IsHeld => Runtime.CurrentOrNone?.Interface is { } owner && owner.Pressed == this && owner.IsOver(this) && TakesInput;

    public void RemoveAllHandlers() => m_handlers.Clear();

    /// <summary>Clicks it from code, whatever its switches say.</summary>
    public void Click()
    {
        // Handlers may remove themselves.
        foreach (var handler in m_handlers.ToArray()) handler();
    }

    protected internal ButtonLook CurrentLook
    {
        get
        {
            var look = Look ?? Runtime.Current.Interface.Theme.Button;
            if (Interactable) return look;
            if (m_greyedFrom != look) (m_greyedFrom, m_greyed) = (look, look.Greyed());
            return m_greyed!;
        }
    }

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Up or PointerAct.Clicked;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act == PointerAct.Down) Runtime.Current.Interface.TellPressed(this);
        if (happened.Act == PointerAct.Up) m_releasedAt = Runtime.Current.Clock.UnscaledTime;
        if (happened.Act == PointerAct.Clicked) ClickByHand();
    }

    bool IKeyListener.Hear(Key key)
    {
        if (key is not (Key.Enter or Key.Space)) return false;
        m_releasedAt = Runtime.Current.Clock.UnscaledTime;
        ClickByHand();
        return true;
    }

    /// <summary>Only the picture sinks: what the pointer touches stays where it is.</summary>
    internal override Matrix3x2 DrawnLocalMatrix => Matrix3x2.CreateTranslation(0, -Sink * CurrentLook.Plate.LipHeight) * base.DrawnLocalMatrix;

    protected internal override void Paint(Painter painter) => (Plate ?? CurrentLook.Plate).Paint(painter, Area, Sink, Glow);

    /// <summary>A little brighter below the mouse, as long as nothing is held.</summary>
    float Glow => Runtime.Current.Interface is { PointerIsFree: true } owner && owner.IsOver(this) && TakesInput ? 0.13f : 0;

    /// <summary>From 0 (up) to 1 (down); comes back with a little swing.</summary>
    float Sink
    {
        get
        {
            if (IsHeld) return 1;
            var part = (float)((Runtime.Current.Clock.UnscaledTime - m_releasedAt) / RiseSeconds);
            return part >= 1 ? 0 : 1 - Ease.OutBack(part);
        }
    }

    void ClickByHand()
    {
        Runtime.Current.Interface.TellClicked(this);
        Click();
    }
}
