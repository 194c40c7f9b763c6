using System.Numerics;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>Moves the camera of a match: the player drags and zooms it, the match pans it, and strong things shake it.</summary>
public sealed class CamController : Component
{
    // What one unit of a zoom changes in the height that is seen, and how many units a notch of the wheel has.
    const float m_zoomMultiplier = 0.01f;
    const float WheelUnits = 50;

    // A notch is spread over a few frames, or the picture would jump.
    const float WheelSpeed = 14;

    const float ShakeScale = 0.0025f;

    bool m_touchDown;
    bool m_blockZoom;
    bool m_pinchEnabled = true;
    bool m_debugViewEnabled;
    bool m_blockMovement;
    Vector2 m_lastTouchMove;
    Vector2 m_camMoveDirection;
    float m_wheel;

    bool m_isCameraAnimating;
    bool m_usingAnimationCurve;
    float m_cameraAnimationTimer;
    Vector2 m_cameraStartAnimPos;
    Vector2 m_cameraEndAnimPos;

    bool m_boundsSet;
    Vector2 m_horizontalBounds;
    Vector2 m_verticalBounds;
    CameraShake m_shake = null!;
    Camera m_camera = null!;

    // What the scene begins with.
    float m_firstHeight;
    float m_firstSize;

    public static CamController? instance => Runtime.Current.Managers.Find<CamController>();

    /// <summary>How it moves to a place; the last point ends the motion.</summary>
    public Curve cameraAnimationCurve { get; init; } = Curve.Smooth(0, 1, 0.9f);

    /// <summary>Metres per second while it shows the arena.</summary>
    public float camSpeedWithoutAnimCurve { get; init; } = 1;

    public bool IsCameraAnimating => m_isCameraAnimating;

    /// <summary>The left and the right end.</summary>
    public Vector2 HorizontalBounds => m_horizontalBounds;

    /// <summary>The lower and the upper end.</summary>
    public Vector2 VerticalBounds => m_verticalBounds;

    public void Shake(float duration, float amplitude, Curve? curve = null) => m_shake.Shake(duration, amplitude, curve);

    /// <summary>Moves sideways only. Without the curve it goes at a constant speed, and only to the right.</summary>
    public void AnimateTo(Vector2 position, bool useAnimationCurve)
    {
        m_cameraStartAnimPos = Object.LocalPosition;
        m_cameraEndAnimPos = new(position.X, Object.LocalPosition.Y);
        m_usingAnimationCurve = useAnimationCurve;
        m_isCameraAnimating = true;
        m_cameraAnimationTimer = 0;
        m_camMoveDirection = Vector2.Zero;
    }

    public void LockCameraMovement() => m_blockMovement = true;

    public void UnlockCameraMovement() => m_blockMovement = false;

    public void SetEnableBlockMovement(bool value) => m_blockMovement = value;

    public void SetEnableBlockZoom(bool value) => m_blockZoom = value;

    public void SetPinchEnable(bool enabled) => m_pinchEnabled = enabled;

    /// <summary>In debug builds: no limit holds the camera any more.</summary>
    public void ToggleDebugView() => m_debugViewEnabled = AppConfig.IsDebugBuild && !m_debugViewEnabled;

    /// <summary>Whether the player holds the background and so drags the camera.</summary>
    public void SetCameraMovement(bool shouldMove)
    {
        m_touchDown = shouldMove;
        m_lastTouchMove = PointerPlace;
    }

    public void SetBounds(float left, float right, float bottom, float top)
    {
        (m_horizontalBounds, m_verticalBounds) = (new(left, right), new(bottom, top));
        m_boundsSet = true;
    }

    /// <summary>A positive amount goes nearer; the place under the pointer stays about where it is.</summary>
    public void ZoomOrthoCamera(Vector2 zoomTowards, float amount)
    {
        var before = m_camera.Size;
        var size = before - m_zoomMultiplier * amount;
        m_camera.Size = m_debugViewEnabled ? Math.Max(0.1f, size) : Math.Clamp(size, General.minCameraZoom, General.maxCameraZoom);
        if (Math.Abs(m_camera.Size - before) < 1e-5f) return;
        Object.LocalPosition += (zoomTowards - Object.LocalPosition) * (m_zoomMultiplier * amount / m_camera.Size);
        if (!m_debugViewEnabled) Object.LocalPosition = Object.LocalPosition with { Y = GoodHeight(Object.LocalPosition.Y) };
    }

    /// <summary>From near, the player sees a part of the first picture; from afar, more sky above it. Nothing else leads back out of earth or clouds.</summary>
    float GoodHeight(float height)
    {
        var lowest = m_firstHeight - m_firstSize + m_camera.Size;
        return Math.Clamp(height, lowest, Math.Max(lowest, m_firstHeight + m_firstSize - m_camera.Size));
    }

    protected override void Created()
    {
        if (instance is { Exists: true })
        {
            Object.Destroy();
            return;
        }

        Game.Managers.Set(this);
        m_camera = Object.Get<Camera>();
        (m_firstHeight, m_firstSize) = (Object.LocalPosition.Y, m_camera.Size);
        m_shake = new(Game.Managers.Get<EffectDice>().Random);
    }

    protected override void Destroyed()
    {
        if (instance == this) Game.Managers.Remove<CamController>();
    }

    protected override void Frame(float seconds)
    {
        if (m_isCameraAnimating && GameManager.Instance is not { IsPaused: true, GameHasEnded: false })
        {
            Animate(seconds);
            // Whoever holds the background meanwhile drags it from where it is then.
            m_lastTouchMove = PointerPlace;
        }
        else if (m_blockMovement) (m_lastTouchMove, m_camMoveDirection) = (PointerPlace, Vector2.Zero);
        else if (!TurnWheel(seconds) && !Pinch()) DragOrGlide();

        m_shake.Update(seconds);
        Object.LocalPosition += ShakeScale * m_shake.GetCurrentShakeOffset();
        if (m_boundsSet && !m_debugViewEnabled) Clamp();
    }

    static General General => Temp.Settings.general!;

    Vector2 PointerPlace => m_camera.ToWorld(Game.Input.Pointer);

    void Animate(float seconds)
    {
        if (m_usingAnimationCurve)
        {
            m_cameraAnimationTimer += seconds;
            var part = Math.Clamp(cameraAnimationCurve.Evaluate(m_cameraAnimationTimer), 0, 1);
            Object.LocalPosition = Vector2.Lerp(m_cameraStartAnimPos, m_cameraEndAnimPos, part);
            if (m_cameraAnimationTimer <= cameraAnimationCurve.LastTime) return;
            Object.LocalPosition = m_cameraEndAnimPos;
            m_isCameraAnimating = false;
            return;
        }

        // In a narrow arena the end of it comes before the end of the way.
        var end = m_boundsSet ? Math.Min(m_cameraEndAnimPos.X, Inside(m_cameraEndAnimPos.X, m_horizontalBounds)) : m_cameraEndAnimPos.X;
        var x = Math.Min(Object.LocalPosition.X + camSpeedWithoutAnimCurve * seconds, end);
        Object.LocalPosition = Object.LocalPosition with { X = x };
        m_isCameraAnimating = x < end;
    }

    bool TurnWheel(float seconds)
    {
        if (m_blockZoom || Game.Managers.Get<OpenPopups>().Top != null) m_wheel = 0;
        else m_wheel += Game.Input.Wheel.Y * WheelUnits;
        if (Math.Abs(m_wheel) < 0.5f) return false;
        var amount = m_wheel * Math.Min(1, WheelSpeed * seconds);
        m_wheel -= amount;
        ZoomOrthoCamera(PointerPlace, amount);
        // A drag goes on from here.
        m_lastTouchMove = PointerPlace;
        return true;
    }

    /// <summary>Two fingers that move apart go nearer.</summary>
    bool Pinch()
    {
        if (Game.Input.Fingers is not [var first, var second] || !m_pinchEnabled || m_blockZoom) return false;
        // What a finger dragged before must not glide on afterwards.
        (m_touchDown, m_camMoveDirection) = (false, Vector2.Zero);
        var (before, otherBefore) = (first.Place - first.Move, second.Place - second.Move);
        var amount = Vector2.Distance(first.Place, second.Place) - Vector2.Distance(before, otherBefore);
        ZoomOrthoCamera(m_camera.ToWorld((before + otherBefore) / 2), amount);
        return true;
    }

    void DragOrGlide()
    {
        if (!m_touchDown)
        {
            Object.LocalPosition += m_camMoveDirection;
            m_camMoveDirection *= General.cameraInertiaDumpenFactor;
            return;
        }

        m_camMoveDirection = m_lastTouchMove - PointerPlace;
        if (!LocalSettings.GetBool(Settings.Keys.Debug.verticalScroll)) m_camMoveDirection.Y = 0;
        Object.LocalPosition += m_camMoveDirection;
        m_lastTouchMove = PointerPlace;
    }

    void Clamp()
    {
        var place = Object.LocalPosition;
        Object.LocalPosition = new(Inside(place.X, m_horizontalBounds), Inside(place.Y, m_verticalBounds));
    }

    float Inside(float place, Vector2 bounds) => Math.Max(bounds.X + m_camera.Size, Math.Min(place, bounds.Y - m_camera.Size));
}
