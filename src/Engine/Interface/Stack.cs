using System.Numerics;

namespace Engine;

/// <summary>Places its children one after another. Children that are stretched along it share the free space.</summary>
public abstract class Stack : Control
{
    readonly int m_axis;

    private protected Stack(int axis) => m_axis = axis;

    /// <summary>Between two children.</summary>
    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the children lie in the space they leave free, as a part of it.</summary>
    public Vector2 Alignment
    {
        get;
        set => Change(ref field, value);
    } = Places.Center;

    protected override bool FitsByDefault => true;

    protected override float ContentLength(int axis)
    {
        if (axis != m_axis) return base.ContentLength(axis) + Padding.Sum[axis];
        var (count, sum) = (0, 0f);
        foreach (var item in Children)
        {
            if (item is not Control { Active: true, Floats: false } child) continue;
            count++;
            sum += Wanted(child, axis);
        }

        return sum + Spacing * Math.Max(0, count - 1) + Padding.Sum[axis];
    }

    protected override void PlaceChildren(int axis)
    {
        var room = Length(axis) - Padding.Sum[axis];
        var (place, share) = axis == m_axis ? FirstPlace(room) : default;
        foreach (var item in Children)
        {
            if (item is not Control { Active: true } child) continue;
            if (child.Floats)
            {
                PlaceByAnchors(child, axis);
                continue;
            }

            var stretched = IsStretched(child, axis);
            if (axis != m_axis)
            {
                var length = stretched ? room : Wanted(child, axis);
                PlaceChild(child, axis, Padding.LowerLeft[axis] + (room - length) * Alignment[axis], length);
                continue;
            }

            // Columns run downwards.
            var along = stretched ? share : Wanted(child, axis);
            PlaceChild(child, axis, axis == 0 ? place : Length(axis) - place - along, along);
            place += along + Spacing;
        }
    }

    /// <summary>How far from its beginning the first child lies, and what each stretched child gets.</summary>
    (float start, float share) FirstPlace(float room)
    {
        var (count, stretched, used) = (0, 0, 0f);
        foreach (var item in Children)
        {
            if (item is not Control { Active: true, Floats: false } child) continue;
            count++;
            if (IsStretched(child, m_axis)) stretched++;
            else used += Wanted(child, m_axis);
        }

        var free = room - used - Spacing * Math.Max(0, count - 1);
        var start = m_axis == 0 ? Padding.Left : Padding.Top;
        if (stretched > 0) return (start, Math.Max(0, free / stretched));
        return (start + free * (m_axis == 0 ? Alignment.X : 1 - Alignment.Y), 0);
    }
}

/// <summary>Children side by side, the first one on the left.</summary>
public class Row() : Stack(0);

/// <summary>Children below each other, the first one on top.</summary>
public class Column() : Stack(1);
