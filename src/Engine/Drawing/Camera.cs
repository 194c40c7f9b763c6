using System.Numerics;

namespace Engine;

/// <summary>Shows the world around its object in the window, or on a screen of its own inside an interface.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height of what is seen, in world units.</summary>
    public float Size { get; set; } = 5;

    /// <summary>What lies behind everything; none leaves what was drawn there before.</summary>
    public Color? Background { get; set; } = Color.Black;

    /// <summary>One bit for each layer that it shows.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Where its picture appears; none fills the window.</summary>
    public CameraScreen? Screen { get; internal set; }

    /// <summary>The first living camera that fills the window, or none.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Runtime.Current.Cameras)
            {
                if (camera.Screen == null) return camera;
            }

            return null;
        }
    }

    public float Aspect => Place.Size.X / Place.Size.Y;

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
    public Vector2 ToWorld(Vector2 place) => Object.DrawnPosition + (place - Place.Center) / PixelsPerUnit;

    public Vector2 ToWindow(Vector2 world) => (world - Object.DrawnPosition) * PixelsPerUnit + Place.Center;

    /// <summary>From the world to pixels, which count downwards.</summary>
    internal Matrix3x2 ToPixels
    {
        get
        {
            var (scale, origin) = (PixelsPerUnit, ToWindow(Vector2.Zero));
            return new(scale, 0, 0, -scale, origin.X, Window.Y - origin.Y);
        }
    }

    protected internal override void OnEnabled() => Runtime.Current.Cameras.Add(this);
    protected internal override void OnDisabled() => Runtime.Current.Cameras.Remove(this);

    static Vector2 Window => Runtime.Current.Device.ScreenSize;

    /// <summary>The part of the window that it fills.</summary>
    Rect Place => Screen?.WindowArea ?? new(Vector2.Zero, Window);

    float PixelsPerUnit => Place.Size.Y / (2 * Size);
}
