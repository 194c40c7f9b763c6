using System.Numerics;

namespace Engine;

/// <summary>Shows the world around its object in the window.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height of what is seen, in world units.</summary>
    public float Size { get; set; } = 5;

    /// <summary>What fills the window behind everything; none leaves what an earlier camera drew.</summary>
    public Color? Background { get; set; } = Color.Black;

    /// <summary>One bit for each layer that it shows.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>The first living camera, or none.</summary>
    public static Camera? Main => Runtime.Current.Cameras.Count > 0 ? Runtime.Current.Cameras[0] : null;

    public float Aspect => Window.X / Window.Y;

    /// <summary>What it sees.</summary>
    public Rect View
    {
        get
        {
            var half = new Vector2(Size * Aspect, Size);
            return new(Object.DrawnPosition - half, half * 2);
        }
    }

    /// <summary>From a place in the window, upwards from its lower left corner, as the pointer gives it.</summary>
    public Vector2 ToWorld(Vector2 place) => Object.DrawnPosition + (place - Window / 2) / PixelsPerUnit;

    public Vector2 ToWindow(Vector2 world) => (world - Object.DrawnPosition) * PixelsPerUnit + Window / 2;

    /// <summary>From the world to pixels, which count downwards.</summary>
    internal Matrix3x2 ToPixels
    {
        get
        {
            var (scale, center) = (PixelsPerUnit, Object.DrawnPosition);
            return new(scale, 0, 0, -scale, Window.X / 2 - center.X * scale, Window.Y / 2 + center.Y * scale);
        }
    }

    protected internal override void OnEnabled() => Runtime.Current.Cameras.Add(this);
    protected internal override void OnDisabled() => Runtime.Current.Cameras.Remove(this);

    static Vector2 Window => Runtime.Current.Device.ScreenSize;

    float PixelsPerUnit => Window.Y / (2 * Size);
}
