using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the tree of objects: knows where the current object lies on the picture and how it is shaded.</summary>
public sealed class Painter : IDisposable
{
    readonly PictureStore m_store = new();
    readonly QuadBatch m_batch = new();
    SKCanvas? m_canvas;
    int m_canvasStates;
    Rect m_window;
    uint m_layers;

    /// <summary>From the current object's coordinates (y upwards) to pixels.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>The colours of the current object and all above it, multiplied.</summary>
    public Color Shade { get; private set; } = Color.White;

    /// <summary>For paths and texts: origin and unit of the current object, but y grows downwards as in every picture.</summary>
    public SKCanvas Canvas
    {
        get
        {
            m_batch.Flush(m_canvas!);
            m_canvas!.SetMatrix(ToCanvas(Matrix));
            return m_canvas;
        }
    }

    /// <summary>Draws a picture around a point of the current object. Many in a row cost little more than one.</summary>
    public void Draw(Picture picture, Vector2 center, Vector2 size, Color tint) =>
        Draw(picture, SceneObject.MatrixOf(center, 0, Vector2.One) * Matrix, size, tint);

    /// <summary>The same with any matrix from the picture's middle to pixels: turned, squashed, leaning.</summary>
    public void Draw(Picture picture, Matrix3x2 toPixels, Vector2 size, Color tint)
    {
        var color = tint * Shade;
        if (color.A <= 0.002f) return;
        var (right, up) = (new Vector2(toPixels.M11, toPixels.M12) * (size.X / 2), new Vector2(toPixels.M21, toPixels.M22) * (size.Y / 2));
        var middle = toPixels.Translation;
        var reach = Vector2.Abs(right) + Vector2.Abs(up);
        if (!m_window.Overlaps(new(middle - reach, reach * 2))) return;
        var region = picture.RegionFor(Math.Max(up.Length(), right.Length() / picture.Aspect) * 2, m_store);
        region.Page.LastSeen = Runtime.Current.Clock.FrameCount;
        m_batch.Add(m_canvas!, region, [middle - right + up, middle + right + up, middle + right - up, middle - right - up], color);
    }

    public void Dispose() => m_store.Dispose();

    internal void Begin(SKCanvas canvas)
    {
        m_canvas = canvas;
        m_canvasStates = canvas.SaveCount;
        var size = canvas.DeviceClipBounds;
        m_window = new(Vector2.Zero, new(size.Width, size.Height));
        m_store.Tidy(Runtime.Current.Clock.FrameCount);
    }

    internal void End()
    {
        m_batch.Flush(m_canvas!);
        m_canvas!.RestoreToCount(m_canvasStates);
        m_canvas.ResetMatrix();
        m_canvas = null;
    }

    /// <summary>Paints an object, then what lies below it in the tree, the farthest first.</summary>
    internal void PaintTree(SceneObject item, Matrix3x2 above, Color shade, uint layers = uint.MaxValue)
    {
        m_layers = layers;
        PaintBranch(item, above, shade);
    }

    void PaintBranch(SceneObject item, Matrix3x2 above, Color shade)
    {
        if (!item.Active || !item.Visible) return;
        var matrix = item.DrawnLocalMatrix * above;
        shade *= item.Shade;
        if (shade.A <= 0) return;
        (Matrix, Shade) = (matrix, shade);
        if ((m_layers & 1u << item.Layer) != 0 && !TryPaint(item)) return;
        foreach (var child in item.Children.FarthestFirst)
        {
            if (!child.IsDrawnLast) PaintBranch(child, matrix, shade);
        }

        (Matrix, Shade) = (matrix, shade);
        item.PaintEnd(this);
    }

    bool TryPaint(SceneObject item)
    {
        try
        {
            item.Paint(this);
            return true;
        }
        catch (Exception e)
        {
            // It would fail again in every frame.
            item.Visible = false;
            Runtime.Current.Report(e);
            return false;
        }
    }

    internal static SKMatrix ToCanvas(Matrix3x2 matrix) =>
        new(matrix.M11, -matrix.M21, matrix.M31, matrix.M12, -matrix.M22, matrix.M32, 0, 0, 1);
}
