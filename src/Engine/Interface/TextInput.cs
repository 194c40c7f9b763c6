/*
 * Edits a single line of text with a caret, a selection, the clipboard and a view that scrolls
 * sideways. Typing, pasting and erasing go through Replace, which swaps the selection for new text
 * and assigns Text; that setter applies Limit, drops the layout and raises Changed. Arrow keys and
 * the pointer only move m_caret and m_from, through Go. LayOutText rebuilds the layout and the
 * caret places together when next needed, and painting, pointer hits and scrolling rely on both.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One line of text that the player writes.</summary>
public class TextInput : Control, IPointerListener, IKeyListener
{
    const float Margin = 22;

    /// <summary>
    /// Entry i is the width of the first i characters, so there is one entry more than there are
    /// characters. Valid only after LayOutText has run.
    /// </summary>
    readonly List<float> m_places = [];
    TextLayout? m_layout;
    TextLayout? m_hintLayout;
    // The caret, and where a selection began.
    int m_caret;
    int m_from;
    /// <summary>
    /// How far the text is pushed to the left. Painting updates it, and pointer hits use it through
    /// TextStart.
    /// </summary>
    float m_shift;
    double m_typedAt;

    public TextInput() => Size = new(480, 76);

    /// <summary>Hears every change, also those by code.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get;
        set
        {
            if (Limit > 0) value = Beginning(value, Limit);
            if (field == value) return;
            field = value;
            // This outdates m_places too, as LayOutText refills it only when there is no layout.
            // Caret and selection are pulled back into the text before handlers run, since they
            // index into it.
            m_layout = null;
            m_caret = Math.Min(m_caret, value.Length);
            m_from = Math.Min(m_from, value.Length);
            Changed?.Invoke(value);
        }
    } = "";

    /// <summary>Shown while nothing is written.</summary>
    public string Hint { get; set; } = "";

    /// <summary>The most characters it takes; 0 is no limit.</summary>
    public int Limit { get; set; }

    public bool HasFocus => Runtime.Current.Interface.Focus == this;

    public string Selection => Text[SelectionStart..SelectionEnd];

    public void SelectAll() => (m_from, m_caret) = (0, Text.Length);

    int SelectionStart => Math.Min(m_from, m_caret);
    int SelectionEnd => Math.Max(m_from, m_caret);

    protected internal override bool Clips => true;

    bool IKeyListener.TakesKeysWhenPressed => true;

    void IKeyListener.FocusChanged(bool focused)
    {
        m_typedAt = Runtime.Current.Clock.UnscaledTime;
        if (!focused) m_from = m_caret;
    }

    void IKeyListener.Type(string text)
    {
        // The selection is about to go, so its length counts as room: with a limit of 10, 8
        // characters and 3 of them selected, 5 more fit.
        Replace(Limit > 0 ? Beginning(text, Limit - (Text.Length - Selection.Length)) : text);
    }

    bool IKeyListener.Hear(Key key)
    {
        m_typedAt = Runtime.Current.Clock.UnscaledTime;
        var clipboard = Runtime.Current.Device.Clipboard;
        var selecting = Runtime.Current.Input.IsDown(Key.Shift);
        switch (key)
        {
            // Without Shift, an arrow key only collapses a selection to its edge on that side.
            case Key.Left: Go(m_from == m_caret || selecting ? Step(m_caret, -1) : SelectionStart, selecting); break;
            case Key.Right: Go(m_from == m_caret || selecting ? Step(m_caret, 1) : SelectionEnd, selecting); break;
            case Key.Home: Go(0, selecting); break;
            case Key.End: Go(Text.Length, selecting); break;
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            case Key.SelectAll: SelectAll(); break;
            case Key.Copy: clipboard.Text = Selection; break;
            case Key.Cut:
                // Copied first, because Replace leaves nothing selected.
                clipboard.Text = Selection;
                Replace("");
                break;
            // Line breaks become spaces to keep to one line, and going through Type applies the
            // limit.
            case Key.Paste: ((IKeyListener)this).Type(clipboard.Text.ReplaceLineEndings(" ")); break;
            case Key.Enter: Submitted?.Invoke(Text); break;
            case Key.Escape:
                // Others hear the same press: it may also close the popup that the input belongs to.
                Runtime.Current.Interface.Focus = null;
                return false;
            case Key.Space: break;
            default: return false;
        }

        return true;
    }

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Dragged;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act is PointerAct.Down or PointerAct.Dragged)
        {
            // A press sets both ends of the selection; a drag moves only the caret, so the
            // selection reaches from the press to the pointer.
            Go(NearestTo(FromWindow(happened.Place).X - TextStart), selecting: happened.Act == PointerAct.Dragged);
        }
    }

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        var area = Area;
        (Plate ?? theme.Input).Paint(painter, area);
        // Has to come before TextStart is read, as it may change m_shift.
        KeepCaretInView();
        var canvas = painter.Canvas;
        canvas.Save();
        // The canvas counts downwards and the controls upwards, so heights are negated and Max.Y
        // gives the upper edge.
        canvas.ClipRect(new(area.Min.X + Margin - 4, -area.Max.Y, area.Max.X - Margin + 4, -area.Min.Y));
        var (start, half) = (TextStart, theme.InputText.Size * 0.6f);
        var center = -area.Center.Y;
        using var paint = new SKPaint { IsAntialias = true };
        if (HasFocus && m_from != m_caret)
        {
            paint.ColorF = theme.Selection.WithAlpha(painter.Shade.A);
            canvas.DrawRect(new(start + PlaceOf(SelectionStart), center - half, start + PlaceOf(SelectionEnd), center + half), paint);
        }

        if (Text.Length > 0)
        {
            LayOutText().Draw(canvas, new(start, center - LayOutText().Size.Y / 2), painter.Shade);
        }
        else if (Hint.Length > 0)
        {
            m_hintLayout ??= new(Hint, theme.InputText with { Face = theme.InputText.Face.WithAlpha(0.45f), Wrap = false });
            m_hintLayout.Draw(canvas, new(start, center - m_hintLayout.Size.Y / 2), painter.Shade);
        }

        // Shown for the first 0.55 of each second since m_typedAt. Keys, edits and caret moves
        // reset that time, so the caret is visible right after them.
        if (HasFocus && (Runtime.Current.Clock.UnscaledTime - m_typedAt) % 1 < 0.55)
        {
            var ink = theme.InputText.Face;
            paint.ColorF = ink.WithAlpha(painter.Shade.A);
            canvas.DrawRect(new(start + PlaceOf(m_caret) - 1, center - half, start + PlaceOf(m_caret) + 2, center + half), paint);
        }

        canvas.Restore();
    }

    float TextStart => Area.Min.X + Margin - m_shift;

    void KeepCaretInView()
    {
        var room = Area.Size.X - 2 * Margin;
        var caret = PlaceOf(m_caret);
        // The first clamp brings the caret into the room, the second leaves no needless gap at
        // either end of the text. With a room of 436 and the caret at the end of a text 500 wide,
        // a shift of 0 becomes 64.
        m_shift = Math.Clamp(m_shift, caret - room, caret);
        m_shift = Math.Clamp(m_shift, 0, Math.Max(0, PlaceOf(Text.Length) - room));
    }

    void Go(int place, bool selecting)
    {
        m_typedAt = Runtime.Current.Clock.UnscaledTime;
        m_caret = place;
        if (!selecting) m_from = place;
    }

    void Erase(int direction)
    {
        // With nothing selected, the neighbouring sign is selected and then replaced by nothing.
        // At the end of the text Step stays put, and Replace returns early.
        if (m_from == m_caret) m_from = Step(m_caret, direction);
        Replace("");
    }

    void Replace(string text)
    {
        m_typedAt = Runtime.Current.Clock.UnscaledTime;
        var (start, end) = (SelectionStart, SelectionEnd);
        if (start == end && text.Length == 0) return;
        var whole = Text[..start] + text + Text[end..];
        // The caret is there already when a handler looks at the text or changes it again.
        m_caret = m_from = Math.Min(start + text.Length, Text.Length);
        // Kept to tell afterwards whether the assignment had any effect; if not, the caret goes to
        // the end of the old selection.
        var before = Text;
        Text = whole;
        // A handler may have refused the change or cut the end off.
        m_caret = m_from = Text == before ? end : Math.Min(start + text.Length, Text.Length);
    }

    /// <summary>As much as there is room for, with signs of two characters whole.</summary>
    static string Beginning(string text, int room)
    {
        // If the cut would fall inside a pair, the whole pair is left out: "ab" and a
        // two-character sign, cut to 3, gives "ab".
        if (text.Length <= room) return text;
        return room <= 0 ? "" : text[..(char.IsLowSurrogate(text[room]) ? room - 1 : room)];
    }

    /// <summary>
    /// Moves one character and, if that lands inside a pair, one more in the same direction: before
    /// a pair at 1 and 2, a step right from 1 ends at 3.
    /// </summary>
    int Step(int place, int direction)
    {
        var next = Math.Clamp(place + direction, 0, Text.Length);
        // Signs of two characters stay whole.
        return next > 0 && next < Text.Length && char.IsLowSurrogate(Text[next]) ? next + direction : next;
    }

    int NearestTo(float along)
    {
        LayOutText();
        var nearest = 0;
        for (var i = 1; i < m_places.Count; i++)
        {
            if (MathF.Abs(m_places[i] - along) < MathF.Abs(m_places[nearest] - along)) nearest = i;
        }

        return nearest;
    }

    /// <summary>
    /// Takes 0 to Text.Length, the latter being the place behind the last character.
    /// </summary>
    float PlaceOf(int character)
    {
        LayOutText();
        return m_places[character];
    }

    TextLayout LayOutText()
    {
        if (m_layout != null) return m_layout;
        var style = Runtime.Current.Interface.Theme.InputText with { Wrap = false };
        m_places.Clear();
        m_places.Add(0);
        // Lays out each beginning of the text anew, which is costly for long texts; the kept
        // layout limits this to once per change of the text.
        for (var i = 1; i <= Text.Length; i++) m_places.Add(new TextLayout(Plain(Text[..i]), style).Size.X);
        return m_layout = new(Plain(Text), style);
    }

    /// <summary>What the player writes is never a mark: an invisible sign keeps the brackets apart.</summary>
    static string Plain(string text) => text.Replace("<", "<\u200b");
}
