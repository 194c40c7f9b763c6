/*
 * Holds an on or off state that a click, Enter or Space flips, and draws it as a knob sliding
 * across a groove. Flip reports the click and then sets IsOn, which stores the state through Show
 * and raises Changed. Painting works out the slide from the time of the last change, so no
 * per-frame update is needed.
 */
using System.Numerics;

namespace Engine;

/// <summary>A switch that is on or off.</summary>
public class Toggle : Control, IPointerListener, IKeyListener
{
    const double SlideSeconds = 0.15;

    bool m_isOn;
    /// <summary>
    /// Infinitely long ago, so the first painting shows the knob at rest.
    /// </summary>
    double m_changedAt = double.NegativeInfinity;

    public Toggle() => Size = new(116, 60);

    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => m_isOn;
        set
        {
            // Checked here as well as in Show, or Changed would be raised without a change.
            if (m_isOn == value) return;
            Show(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Switches it without telling anybody.</summary>
    public void Show(bool on)
    {
        if (m_isOn == on) return;
        m_isOn = on;
        // A switch that changes while inactive starts no slide.
        if (IsActive) m_changedAt = Runtime.Current.Clock.UnscaledTime;
    }

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Clicked or PointerAct.Down;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act == PointerAct.Down) Runtime.Current.Interface.TellPressed(this);
        if (happened.Act == PointerAct.Clicked) Flip();
    }

    bool IKeyListener.Hear(Key key)
    {
        if (key is not (Key.Enter or Key.Space)) return false;
        Flip();
        return true;
    }

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        var area = Area;
        var moved = Ease.OutBack(Math.Clamp((float)((Runtime.Current.Clock.UnscaledTime - m_changedAt) / SlideSeconds), 0, 1));
        // Switching off runs the same curve backwards, from 1 to 0.
        var part = m_isOn ? moved : 1 - moved;
        theme.Groove.Paint(painter, area);
        if (m_isOn && Interactable) theme.Filling.Paint(painter, area.Shrink(4));
        theme.Knob.Paint(painter, new Rect(area.Min + new Vector2((area.Size.X - area.Size.Y) * part, 0), new(area.Size.Y)).Shrink(4));
    }

    void Flip()
    {
        Runtime.Current.Interface.TellClicked(this);
        IsOn = !m_isOn;
    }
}
