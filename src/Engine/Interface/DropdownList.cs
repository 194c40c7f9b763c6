/*
 * Covers the whole canvas, so that a click beside the options lands here and closes the list, and
 * holds a scrolling column with one Choice for each option. The constructor works out the side,
 * place and height from where the dropdown lies at that moment. A clicked Choice closes the list
 * and hands its number to the owner's Index, which tells the handlers of Changed.
 */
using System.Numerics;

namespace Engine;

/// <summary>The options of an open dropdown, over all else on its canvas; a click beside them closes it.</summary>
sealed class DropdownList : Control, IPointerListener
{
    const float RowHeight = 64;
    const float MostRows = 6.5f;
    const float Gap = 8;

    readonly Dropdown m_owner;
    readonly ScrollView m_view;

    public DropdownList(Dropdown owner, Canvas canvas)
    {
        m_owner = owner;
        Anchors = Anchors.Fill;
        var rows = new Column { Anchors = Anchors.FillWidth(), Padding = 10 };
        for (var i = 0; i < owner.Options.Count; i++) rows.Children.Add(new Choice(owner, i));

        Matrix3x2.Invert(canvas.WorldMatrix, out var toCanvas);
        var (corner, opposite) = (Vector2.Transform(owner.WorldArea.Min, toCanvas), Vector2.Transform(owner.WorldArea.Max, toCanvas));
        // Counted from the canvas's lower left corner, because the view below is anchored there,
        // while canvas coordinates start at its pivot.
        var place = new Rect(corner - canvas.Area.Min, opposite - corner);
        // Three options give 212; ten stop at 6.5 rows, 436, and the rest is scrolled to. The 20
        // is the column's padding, above and below.
        var height = Math.Min(owner.Options.Count, MostRows) * RowHeight + 20;
        // Upwards only if the list doesn't fit below and the dropdown lies in the lower half,
        // where there is more room above.
        var opensUpwards = place.Min.Y < height + Gap && place.Center.Y < canvas.Area.Size.Y / 2;
        m_view = new ScrollView
        {
            Plate = Runtime.Current.Interface.Theme.Input with { Shadow = 0.4f },
            Content = rows,
            Horizontal = false,
            Anchors = Places.LowerLeft,
            Pivot = opensUpwards ? Places.LowerLeft : Places.UpperLeft,
            Offset = new(place.Min.X, opensUpwards ? place.Max.Y + Gap : place.Min.Y - Gap),
            Size = new(place.Size.X, height),
        };
        Children.Add(m_view);
    }

    /// <summary>Scrolls to where the chosen option is.</summary>
    public void ShowChosen() => m_view.ScrollPosition = new(0, 1 - m_owner.Index / Math.Max(1f, m_owner.Options.Count - 1));

    bool IPointerListener.Wants(PointerAct act) => act == PointerAct.Clicked;

    void IPointerListener.Hear(in PointerEvent happened) => m_owner.Close();

    sealed class Choice : Control, IPointerListener
    {
        readonly Dropdown m_owner;
        readonly int m_number;

        public Choice(Dropdown owner, int number)
        {
            (m_owner, m_number) = (owner, number);
            Anchors = Anchors.FillWidth();
            Height = RowHeight;
            Children.Add(new Label
            {
                Anchors = Anchors.Fill,
                Size = new(10 - 2 * Dropdown.Margin, 0),
                Alignment = Places.Left,
                Text = owner.Options[number],
                Look = Runtime.Current.Interface.Theme.InputText,
            });
        }

        bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Clicked;

        void IPointerListener.Hear(in PointerEvent happened)
        {
            if (happened.Act == PointerAct.Down) Runtime.Current.Interface.TellPressed(this);
            if (happened.Act != PointerAct.Clicked) return;
            Runtime.Current.Interface.TellClicked(this);
            // Closed first, so the list is already gone when handlers of Changed run, and they may
            // open or refill the dropdown.
            m_owner.Close();
            m_owner.Index = m_number;
        }

        protected internal override void Paint(Painter painter)
        {
            var (color, ui) = (Runtime.Current.Interface.Theme.Selection, Runtime.Current.Interface);
            // The chosen row keeps its full colour even below the pointer.
            if (m_owner.Index == m_number) Plate.Flat(color, 18).Paint(painter, Area);
            else if (ui.IsOver(this)) Plate.Flat(color.WithAlpha(0.4f), 18).Paint(painter, Area);
        }
    }
}
