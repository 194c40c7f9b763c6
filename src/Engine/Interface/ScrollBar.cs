/*
 * Maps between a scroll view's position and a thumb in a groove, along one axis. A press or drag
 * sets the view's ScrollPosition, and painting reads it back through Thumb, so the bar stores no
 * position of its own.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows where a scroll view is, and takes the player there.</summary>
sealed class ScrollBar : Control, IPointerListener
{
    const float Thickness = 14;

    readonly ScrollView m_view;

    public ScrollBar(ScrollView view, int axis)
    {
        m_view = view;
        Axis = axis;
        Floats = true;
        Anchors = axis == 0 ? Anchors.FillWidth(0) : Anchors.FillHeight(1);
        Pivot = axis == 0 ? Places.Bottom : Places.Right;
        Size = axis == 0 ? new(-96, Thickness + 12) : new(Thickness + 12, -96);
    }

    public int Axis { get; }

    bool IPointerListener.Wants(PointerAct act) => act is PointerAct.Down or PointerAct.Dragged;

    void IPointerListener.Hear(in PointerEvent happened)
    {
        if (happened.Act is not (PointerAct.Down or PointerAct.Dragged)) return;
        if (Axis == 0 ? !m_view.Horizontal : !m_view.Vertical) return;
        var thumb = Thumb;
        var room = Area.Size[Axis] - thumb.Size[Axis];
        // Half the thumb is taken off so that its middle comes to lie under the pointer.
        var place = FromWindow(happened.Place)[Axis] - Area.Min[Axis] - thumb.Size[Axis] / 2;
        var position = m_view.ScrollPosition;
        // A thumb that fills the groove leaves no room, and the 1 prevents a division by zero.
        position[Axis] = Math.Clamp(place / Math.Max(1, room), 0, 1);
        m_view.ScrollPosition = position;
    }

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        var groove = Area;
        theme.ScrollGroove.Paint(painter, Thin(groove));
        theme.ScrollThumb.Paint(painter, Thin(Thumb));
    }

    Rect Thumb
    {
        get
        {
            var area = Area;
            // A view 600 long with 1800 hidden shows 600 / 2400 = 0.25, so a groove of 500 gets a
            // thumb of 125. Below 60 it stops shrinking.
            var seen = m_view.Area.Size[Axis] / (m_view.Area.Size[Axis] + m_view.Hidden[Axis]);
            var (min, size) = (area.Min, area.Size);
            size[Axis] = Math.Max(60, size[Axis] * seen);
            min[Axis] += (area.Size[Axis] - size[Axis]) * Math.Clamp(m_view.ScrollPosition[Axis], 0, 1);
            return new(min, size);
        }
    }

    Rect Thin(Rect wide) => wide.Shrink(Axis == 0 ? new Edges(0, 6) : new Edges(6, 0));
}
