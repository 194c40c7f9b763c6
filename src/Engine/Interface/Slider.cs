/*
 * Turns presses, drags and the left and right keys into a number between two ends, drawn as a knob
 * on a groove. Input goes through Value, which lets Show limit the number and raises Changed only
 * if the stored one became different. Moving an end also goes through Show, so the value may shift
 * without Changed being raised.
 */
using System.Numerics;

namespace Engine;

/// <summary>A value that the player drags between two ends.</summary>
public class Slider : Control, IPointerListener, IKeyListener
{
    const float Groove = 22;

    float m_value;

    public Slider() => Size = new(400, 56);

    public event Action<float>? Changed;

    public float Min
    {
        get;
        set
        {
            field = value;
            Show(m_value);
        }
    }

    public float Max
    {
        get;
        set
        {
            field = value;
            Show(m_value);
        }
    } = 1;

    /// <summary>Only whole numbers: it stands at 4 until 5 is reached.</summary>
    public bool Whole { get; set; }

    /// <summary>Always between both ends; <see cref="Changed"/> hears of every change.</summary>
    public float Value
    {
        get => m_value;
        set
        {
            var before = m_value;
            Show(value);
            if (m_value != before) Changed?.Invoke(m_value);
        }
    }

    /// <summary>Sets the value without telling anybody.</summary>
    public void Show(float value)
    {
        // NaN would pass through the clamp and, being unequal even to itself, count as a change
        // each time.
        if (float.IsNaN(value)) return;
        if (Whole) value = MathF.Truncate(value);
        // Math.Clamp throws if its lower end is above its upper one. With Min above Max the value
        // becomes Min.
        m_value = Math.Clamp(value, Min, Math.Max(Min, Max));
    }

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Dragged;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act is not (PointerAct.Down or PointerAct.Dragged)) return;
        var area = Area;
        // The knob is as wide as the control is high, so its middle travels from half a height
        // inside one end to half a height inside the other. At 400 by 56, a press 200 from the
        // left gives (200 - 28) / 344 = 0.5.
        var part = (FromWindow(happened.Place).X - area.Min.X - area.Size.Y / 2) / Math.Max(1, area.Size.X - area.Size.Y);
        Value = Min + Math.Clamp(part, 0, 1) * (Max - Min);
    }

    bool IKeyListener.Hear(Key key)
    {
        if (key is not (Key.Left or Key.Right)) return false;
        var step = Whole ? 1 : (Max - Min) / 20;
        Value += key == Key.Right ? step : -step;
        return true;
    }

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        var area = Area;
        // Equal ends would divide by zero, so the knob then rests on the left.
        var part = Max > Min ? (m_value - Min) / (Max - Min) : 0;
        var knob = new Rect(area.Min + new Vector2((area.Size.X - area.Size.Y) * part, 0), new(area.Size.Y));
        var groove = new Rect(new(area.Min.X, area.Center.Y - Groove / 2), new(area.Size.X, Groove));
        theme.Groove.Paint(painter, groove);
        var filled = new Rect(groove.Min, new(knob.Center.X - area.Min.X, Groove)).Shrink(4);
        (Interactable ? theme.Filling : theme.Groove).Paint(painter, filled);
        theme.Knob.Paint(painter, knob.Shrink(2));
    }
}
