using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the tree of objects: knows where the current object lies on the picture and how it is shaded.</summary>
public sealed class Painter : IDisposable
{
    static readonly Rect s_whole = new(Vector2.Zero, Vector2.One);

    readonly PictureStore m_store = new();
    readonly QuadBatch m_batch = new();
    SKCanvas? m_canvas;
    int m_canvasStates;
    Rect m_window;
    uint m_layers;
    Camera? m_camera;
    Wash? m_wash;

    /// <summary>From the current object's coordinates (y upwards) to pixels.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>The colours of the current object and all above it, multiplied.</summary>
    public Color Shade { get; private set; } = Color.White;

    /// <summary>
    /// For paths and texts: origin and unit of the current object, but y grows downwards as in every picture.
    /// Ask for it again after drawing pictures, which wait for each other.
    /// </summary>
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
        Draw(picture, s_whole, At(center), size, tint);

    /// <summary>The same with any matrix from the picture's middle to pixels: turned, squashed, leaning.</summary>
    public void Draw(Picture picture, Matrix3x2 toPixels, Vector2 size, Color tint) =>
        Draw(picture, s_whole, toPixels, size, tint);

    /// <summary>Draws only a part of the picture, whose lower left corner is (0, 0) and whose upper right one is (1, 1).</summary>
    public void Draw(Picture picture, Rect part, Vector2 center, Vector2 size, Color tint) =>
        Draw(picture, part, At(center), size, tint);

    void Draw(Picture picture, Rect part, Matrix3x2 toPixels, Vector2 size, Color tint)
    {
        var color = tint * Shade;
        if (color.A <= 0.002f) return;
        var (right, up) = (new Vector2(toPixels.M11, toPixels.M12) * (size.X / 2), new Vector2(toPixels.M21, toPixels.M22) * (size.Y / 2));
        var middle = toPixels.Translation;
        var reach = Vector2.Abs(right) + Vector2.Abs(up);
        if (!m_window.Overlaps(new(middle - reach, reach * 2))) return;
        var region = picture.RegionFor(Math.Max(up.Length() / part.Size.Y, right.Length() / part.Size.X / picture.Aspect) * 2, m_store);
        region.Page.LastSeen = Runtime.Current.Clock.FrameCount;
        if (m_wash is { IsSeen: true })
        {
            m_batch.Flush(m_canvas!);
            m_canvas!.ResetMatrix();
        }

        var washed = BeginWash(new(middle.X - reach.X, middle.Y - reach.Y, middle.X + reach.X, middle.Y + reach.Y));
        if (part == s_whole && region.Page.Seen.Count > 0) AddSeen(region, middle - right + up, right * 2, up * -2, color);
        else m_batch.Add(m_canvas!, region, part, [middle - right + up, middle + right + up, middle + right - up, middle - right - up], color);
        if (!washed) return;
        m_batch.Flush(m_canvas!);
        EndWash();
    }

    /// <summary>A large picture without its clear parts. Neighbours share their corners to the last bit, so no gap shows.</summary>
    void AddSeen(in PictureRegion region, Vector2 corner, Vector2 across, Vector2 down, Color color)
    {
        var size = new Vector2(region.Width, region.Height);
        for (var i = 0; i < region.Page.Seen.Count; i++)
        {
            var piece = region.Page.Seen[i];
            var part = new Rect(new Vector2(piece.Left, region.Height - piece.Bottom) / size, new Vector2(piece.Width, piece.Height) / size);
            m_batch.Add(m_canvas!, region, part,
                [At(piece.Left, piece.Top), At(piece.Right, piece.Top), At(piece.Right, piece.Bottom), At(piece.Left, piece.Bottom)], color);
        }

        Vector2 At(int x, int y) => corner + across * (x / size.X) + down * (y / size.Y);
    }

    /// <summary>False where nothing lies over pictures; otherwise, what is drawn until <see cref="EndWash"/> gets its colours.</summary>
    internal bool BeginWash(SKRect reach)
    {
        if (m_wash is not { IsSeen: true }) return false;
        m_canvas!.SaveLayer(reach, null);
        return true;
    }

    internal void EndWash()
    {
        m_wash!.Paint(m_canvas!, m_window.Size);
        m_canvas!.Restore();
    }

    public void Dispose() => m_store.Dispose();

    internal void Begin(SKCanvas canvas)
    {
        (m_canvas, m_camera) = (canvas, null);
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

    /// <summary>Paints all scenes as a camera sees them.</summary>
    internal void PaintWorld(Camera camera, Color shade)
    {
        // A view that sees itself would never end.
        if (m_camera is { Screen: not null }) return;
        var (outerCamera, outerLayers, outerMatrix, outerShade) = (m_camera, m_layers, Matrix, Shade);
        m_camera = camera;
        if (camera.Background is { } back)
        {
            m_batch.Flush(m_canvas!);
            m_canvas!.DrawColor((SKColorF)(back * shade), SKBlendMode.SrcOver);
        }

        var scenes = Runtime.Current.Scenes;
        foreach (var scene in scenes.Loaded) PaintTree(scene.Root, camera.ToPixels, shade, camera.Layers);
        PaintTree(scenes.Lasting.Root, camera.ToPixels, shade, camera.Layers);
        (m_camera, m_layers, Matrix, Shade) = (outerCamera, outerLayers, outerMatrix, outerShade);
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
        var outerWash = m_wash;
        if (item is Control { Wash: { } wash }) m_wash = wash;
        if ((m_layers & 1u << item.Layer) == 0 || TryPaint(item)) PaintBelow(item, matrix, shade);
        m_wash = outerWash;
    }

    void PaintBelow(SceneObject item, Matrix3x2 matrix, Color shade)
    {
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

    Matrix3x2 At(Vector2 place) => Matrix with { Translation = Vector2.Transform(place, Matrix) };

    internal static SKMatrix ToCanvas(Matrix3x2 matrix) =>
        new(matrix.M11, -matrix.M21, matrix.M31, matrix.M12, -matrix.M22, matrix.M32, 0, 0, 1);
}
