/*
 * Sizes itself from the number of columns and cells, never from what the children want. The layout
 * asks ContentLength for the length of each axis that the content decides, then PlaceChildren puts
 * the children into their cells. Both skip inactive and floating children when they count cells,
 * and must agree on that, or the last rows would not fit.
 */
using System.Numerics;

namespace Engine;

/// <summary>Cells of one size, filled row by row from the upper left.</summary>
public class Grid : Control
{
    public int Columns
    {
        get;
        // At least one, because the rows are found by dividing by it.
        set => Change(ref field, Math.Max(1, value));
    } = 1;

    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    protected override bool FitsByDefault => true;

    /// <summary>
    /// Cells don't depend on the children, so a stretched child is allowed here and fills its cell.
    /// </summary>
    protected override bool FollowsChildren => false;

    protected override float ContentLength(int axis)
    {
        var cells = 0;
        foreach (var item in Children)
        {
            if (item is Control { Active: true, Floats: false }) cells++;
        }

        // Rounds up: 7 cells in 3 columns need (7 + 2) / 3 = 3 rows. Without cells there are no
        // rows, and only the padding remains as height.
        var lines = axis == 0 ? Columns : (cells + Columns - 1) / Columns;
        return lines * CellSize[axis] + Math.Max(0, lines - 1) * Spacing[axis] + Padding.Sum[axis];
    }

    protected override void PlaceChildren(int axis)
    {
        var cell = 0;
        foreach (var item in Children)
        {
            if (item is not Control { Active: true } child) continue;
            if (child.Floats)
            {
                PlaceByAnchors(child, axis);
                continue;
            }

            // A child that isn't stretched lies in the middle of its cell.
            var line = axis == 0 ? cell % Columns : cell / Columns;
            var start = line * (CellSize[axis] + Spacing[axis]);
            var length = IsStretched(child, axis) ? CellSize[axis] : Wanted(child, axis);
            var gap = (CellSize[axis] - length) / 2;
            // Rows count from the top but places from below: in a height of 200 with cells of 100
            // and no spacing, row 0 starts at 100 and row 1 at 0.
            PlaceChild(child, axis, axis == 0 ? Padding.Left + start + gap : Length(1) - Padding.Top - start - CellSize.Y + gap, length);
            cell++;
        }
    }
}
