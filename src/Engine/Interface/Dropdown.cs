/*
 * Keeps a list of texts and the number of the chosen one, shows that text beside an arrow, and
 * opens a DropdownList on the canvas for choosing. A click, Enter or Space opens the list; Up and
 * Down step through the options whether it is open or not. The number is written only in Show,
 * which keeps it in range; Index adds the Changed event to that, while Show and Options stay
 * silent. The list hangs below the canvas and not below this control, so Watcher has to close it
 * when the control is disabled.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Shows one of several texts, and all of them to choose from when it is clicked.</summary>
public class Dropdown : Control, IPointerListener, IKeyListener
{
    internal const float Margin = 24;
    const float ArrowWidth = 22;

    /// <summary>
    /// Leaves 24 free on the left and 70 on the right (margin, arrow, margin): the label is 94
    /// shorter than the control, and its centre moves 23 to the left.
    /// </summary>
    readonly Label m_label = new Caption
    {
        Anchors = Anchors.Fill,
        Size = new(-3 * Margin - ArrowWidth, 0),
        Offset = new(-(Margin + ArrowWidth) / 2, 0),
        Alignment = Places.Left,
    };

    readonly SKPaint m_arrow = new() { IsAntialias = true, StrokeWidth = 6, StrokeCap = SKStrokeCap.Round };
    IReadOnlyList<string> m_options = [];
    DropdownList? m_list;
    int m_index;

    public Dropdown()
    {
        Size = new(400, 76);
        Children.Add(m_label);
        Components.Add(new Watcher());
    }

    /// <summary>Hears the number of the option that was chosen.</summary>
    public event Action<int>? Changed;

    /// <summary>New ones leave the choice at its number, or at the nearest that there is.</summary>
    public IReadOnlyList<string> Options
    {
        get => m_options;
        set
        {
            m_options = value;
            // An open list has rows built from the old options.
            Close();
            Show(m_index);
        }
    }

    /// <summary>The number of the chosen option.</summary>
    public int Index
    {
        get => m_index;
        set
        {
            // Compared after Show has clamped the value, so a step beyond the last option raises
            // no event.
            var before = m_index;
            Show(value);
            if (m_index != before) Changed?.Invoke(m_index);
        }
    }

    public bool IsOpen => m_list is { Exists: true };

    /// <summary>Chooses an option without telling anybody.</summary>
    public void Show(int index)
    {
        // The inner Max keeps the upper bound at 0 when there are no options; with -1, Clamp would
        // throw.
        m_index = Math.Clamp(index, 0, Math.Max(0, m_options.Count - 1));
        m_label.Text = m_options.Count > 0 ? m_options[m_index] : "";
    }

    public void Open()
    {
        if (IsOpen || m_options.Count == 0 || Canvas is not { } canvas) return;
        m_list = Runtime.Current.Scenes.Add(new DropdownList(this, canvas), canvas);
        m_list.ShowChosen();
    }

    public void Close() => m_list?.DestroyNow();

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Clicked;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act == PointerAct.Down) Runtime.Current.Interface.TellPressed(this);
        if (happened.Act != PointerAct.Clicked) return;
        Runtime.Current.Interface.TellClicked(this);
        Open();
    }

    bool IKeyListener.TakesKeysWhenPressed => true;

    bool IKeyListener.Hear(Key key)
    {
        switch (key)
        {
            case Key.Up: Index--; break;
            case Key.Down: Index++; break;
            case Key.Enter or Key.Space when !IsOpen: Open(); break;
            // Escape on a closed list falls through to the default and is left to others.
            case Key.Enter or Key.Space or Key.Escape when IsOpen: Close(); break;
            default: return false;
        }

        return true;
    }

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        m_label.Shade = Color.White.WithAlpha(Interactable ? 1 : 0.45f);
        var area = Area;
        (Plate ?? theme.Input).Paint(painter, area);
        var ink = theme.InputText.Face * painter.Shade * m_label.Shade;
        m_arrow.ColorF = ink;
        // The drawing surface counts downwards, hence the minus; adding half moves the tip below
        // the two ends.
        var (right, middle) = (area.Max.X - Margin, -area.Center.Y);
        var (tip, half) = (right - ArrowWidth / 2, ArrowWidth / 4);
        painter.Canvas.DrawLine(right - ArrowWidth, middle - half, tip, middle + half, m_arrow);
        painter.Canvas.DrawLine(tip, middle + half, right, middle - half, m_arrow);
    }

    sealed class Caption : Label
    {
        public override TextStyle Style => Runtime.Current.Interface.Theme.InputText;
    }

    sealed class Watcher : Component
    {
        // A press into the list takes the keys away, and Escape shall still close nothing but the list.
        protected internal override void Frame(float seconds)
        {
            // Takes the focus only while nobody else has it.
            if (((Dropdown)Object).IsOpen) Game.Interface.Focus ??= (Dropdown)Object;
        }

        protected internal override void OnDisabled() => ((Dropdown)Object).Close();
    }
}
