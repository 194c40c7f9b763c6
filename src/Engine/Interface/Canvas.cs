using System.Numerics;

namespace Engine;

/// <summary>The root of an interface: fills the window, in units of a picture of 1920 × 1080 that always fits into it.</summary>
public class Canvas : Control
{
    Vector2 m_windowSize;

    public Canvas() => Components.Add(new Presence());

    /// <summary>The picture that every screen is laid out for.</summary>
    public static Vector2 Reference => new(1920, 1080);

    /// <summary>None lays it over all that cameras show; with one it stands in the world, filling what that camera sees.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            field = value;
            Resort();
        }
    }

    /// <summary>Canvases with a higher order lie over those with a lower one.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            Depth = -value;
            Resort();
        }
    }

    /// <summary>Window pixels for each unit.</summary>
    public float Scale => Runtime.Current.Interface.Scale;

    /// <summary>How much of each side the device covers, in units.</summary>
    public Edges CoveredEdges
    {
        get
        {
            var (covered, scale) = (Runtime.Current.Device.CoveredEdges, Scale);
            return new(covered.Left / scale, covered.Bottom / scale, covered.Right / scale, covered.Top / scale);
        }
    }

    /// <summary>From a place in the window to where this canvas lies in the world; the same for one without a camera.</summary>
    public Vector2 ToWorld(Vector2 windowPlace) => Camera?.ToWorld(windowPlace) ?? windowPlace;

    internal override bool IsDrawnLast => Camera == null;

    /// <summary>Fits it to the window, and to where its camera looks.</summary>
    internal void FollowWindow()
    {
        var window = Runtime.Current.Device.ScreenSize;
        if (window.X <= 0 || window.Y <= 0) return;
        if (Camera == null && m_windowSize == window) return;
        m_windowSize = window;
        var (scale, view) = (Scale, Camera?.View ?? new(Vector2.Zero, window));
        Size = window / scale;
        Offset = view.Center;
        var world = new Vector2(scale * view.Size.Y / window.Y);
        if (LocalScale != world) LocalScale = world;
    }

    void Resort()
    {
        m_windowSize = default;
        if (!IsActive) return;
        Runtime.Current.Interface.Remove(this);
        Runtime.Current.Interface.Add(this);
    }

    /// <summary>Tells the interface which canvases there are.</summary>
    sealed class Presence : Component
    {
        protected internal override void OnEnabled() => Game.Interface.Add((Canvas)Object);
        protected internal override void OnDisabled() => Game.Interface.Remove((Canvas)Object);
    }
}
