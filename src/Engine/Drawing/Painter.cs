using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the tree of objects: knows where the current object lies on the picture and how it is shaded.</summary>
public sealed class Painter
{
    SKCanvas? m_canvas;

    /// <summary>From the current object's coordinates (y upwards) to pixels.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>The colours of the current object and all above it, multiplied.</summary>
    public Color Shade { get; private set; } = Color.White;

    /// <summary>For paths and texts: origin and unit of the current object, but y grows downwards as in every picture.</summary>
    public SKCanvas Canvas
    {
        get
        {
            m_canvas!.SetMatrix(new SKMatrix(Matrix.M11, -Matrix.M21, Matrix.M31, Matrix.M12, -Matrix.M22, Matrix.M32, 0, 0, 1));
            return m_canvas;
        }
    }

    internal void Begin(SKCanvas canvas) => m_canvas = canvas;

    /// <summary>Paints an object, then what lies below it in the tree, the farthest first.</summary>
    internal void PaintTree(SceneObject item, Matrix3x2 above, Color shade)
    {
        if (!item.Active || !item.Visible) return;
        var matrix = item.DrawnLocalMatrix * above;
        shade *= item.Shade;
        if (shade.A <= 0) return;
        (Matrix, Shade) = (matrix, shade);
        item.Paint(this);
        foreach (var child in item.Children)
        {
            if (!child.IsDrawnLast) PaintTree(child, matrix, shade);
        }

        (Matrix, Shade) = (matrix, shade);
        item.PaintEnd(this);
    }
}
