using System.Numerics;

namespace KModules.SafeArea;

/// <summary>On a canvas: tells when its size, scale or place or the screen's orientation changed.</summary>
public sealed class CanvasChangeDetector : Component
{
    const float Threshold = 1;

    Vector2 m_previousCanvasSize;
    Vector2 m_previousCanvasScale;
    Vector2 m_previousCanvasPosition;
    ScreenOrientation? m_previousScreenOrientation;

    public event Action? OnChanged;

    /// <summary>The one of this canvas, which gets one if it has none.</summary>
    public static CanvasChangeDetector GetDetector(Canvas canvas) => canvas.Find<CanvasChangeDetector>() ?? canvas.Components.Add<CanvasChangeDetector>();

    protected override void Frame(float seconds)
    {
        var canvas = (Canvas)Object;
        var (size, scale, position, orientation) = (canvas.Area.Size, canvas.LocalScale, canvas.LocalPosition, Game.Device.Orientation);
        if (orientation == m_previousScreenOrientation
            && IsNear(size, m_previousCanvasSize) && IsNear(scale, m_previousCanvasScale) && IsNear(position, m_previousCanvasPosition)) return;
        OnChanged?.Invoke();
        (m_previousCanvasSize, m_previousCanvasScale, m_previousCanvasPosition, m_previousScreenOrientation) = (size, scale, position, orientation);
    }

    static bool IsNear(Vector2 a, Vector2 b) => MathF.Abs(a.X - b.X) < Threshold && MathF.Abs(a.Y - b.Y) < Threshold;
}
