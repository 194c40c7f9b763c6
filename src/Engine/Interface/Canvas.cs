using System.Numerics;

namespace Engine;

/// <summary>The root of an interface: fills the window, in units of a picture of 1920 × 1080 that always fits into it.</summary>
public class Canvas : Control
{
    /// <summary>The picture that every screen is laid out for.</summary>
    public static Vector2 Reference => new(1920, 1080);

    Vector2 m_windowSize;

    public Canvas() => Components.Add(new Presence());

    /// <summary>Canvases with a higher order lie over those with a lower one.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (!IsActive) return;
            Runtime.Current.Interface.Remove(this);
            Runtime.Current.Interface.Add(this);
        }
    }

    /// <summary>Window pixels for each unit.</summary>
    public float Scale => LocalScale.X;

    internal override bool IsDrawnLast => true;

    /// <summary>Fits it to the window.</summary>
    internal void FollowWindow(Vector2 windowSize)
    {
        if (m_windowSize == windowSize || windowSize.X <= 0 || windowSize.Y <= 0) return;
        m_windowSize = windowSize;
        var scale = Interface.ScaleFor(windowSize);
        LocalScale = new(scale);
        Size = windowSize / scale;
        Offset = windowSize / 2;
    }

    /// <summary>Tells the interface which canvases there are.</summary>
    sealed class Presence : Component
    {
        protected internal override void OnEnabled() => Game.Interface.Add((Canvas)Object);
        protected internal override void OnDisabled() => Game.Interface.Remove((Canvas)Object);
    }
}
