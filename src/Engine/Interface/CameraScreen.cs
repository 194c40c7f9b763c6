namespace Engine;

/// <summary>A control that shows what a camera of its own sees: living things inside a popup.</summary>
public class CameraScreen : Control
{
    /// <summary>Stands somewhere in the world, and no longer fills the window.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field?.Screen = null;
            field = value;
            field?.Screen = this;
        }
    }

    protected internal override void Paint(Painter painter)
    {
        base.Paint(painter);
        if (Camera is not { IsLive: true }) return;
        var (area, canvas) = (Area, painter.Canvas);
        canvas.Save();
        canvas.ClipRect(new(area.Min.X, -area.Max.Y, area.Max.X, -area.Min.Y), antialias: true);
        painter.PaintWorld(Camera, painter.Shade);
        painter.Canvas.Restore();
    }
}
