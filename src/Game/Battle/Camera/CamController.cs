using System.Numerics;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>Moves the camera of a match: the player drags and zooms it, the match pans it, and strong things shake it.</summary>
public sealed class CamController : OnlyOne<CamController>
{
    // What one unit of a zoom changes in the height that is seen, and how many units a notch of the wheel has.
    const float m_zoomMultiplier = 0.01f;
    const float WheelUnits = 50;

    // A notch is spread over a few frames, or the picture would jump.
    const float WheelSpeed = 14;

    const float ShakeScale = 0.0025f;

    // The frame rate for which the factor of gliding is given.
    const float FramesPerSecond = 60;

    // How fast the speed of a drag follows the hand: screens and mice of every rate tell the same flick.
    const float FlickSpeed = 30;

    bool m_touchDown;
    bool m_blockZoom;
    bool m_pinchEnabled = true;
    bool m_debugViewEnabled;
    bool m_blockMovement;
    Vector2 m_lastTouchMove;
    // How far it will glide when the hand lets go, or has still to go.
    Vector2 m_camMoveDirection;
    float m_wheel;
    Routine? m_zooming;

    bool m_isCameraAnimating;
    bool m_usingAnimationCurve;
    float m_cameraAnimationTimer;
    float m_cameraStartAnimPos;
    float m_cameraEndAnimPos;

    bool m_boundsSet;
    Vector2 m_horizontalBounds;
    Vector2 m_verticalBounds;
    CameraShake m_shake = null!;
    Vector2 m_shaken;
    Camera m_camera = null!;

    // The picture that is seen before anybody zooms, and where the middle of one that shows as much or more belongs.
    float m_firstSize;
    float m_middle;
    GroundView? m_ground;

    public static CamController? instance => Runtime.Current.Managers.Find<CamController>();

    /// <summary>How it moves to a place; the last point ends the motion.</summary>
    public Curve cameraAnimationCurve { get; init; } = Curve.Smooth(0, 1, 0.9f);

    /// <summary>Metres per second while it shows the arena.</summary>
    public float camSpeedWithoutAnimCurve { get; init; } = 1;

    public bool IsCameraAnimating => m_isCameraAnimating;

    /// <summary>The player can't move it.</summary>
    public bool IsLocked => m_blockMovement;

    /// <summary>The left and the right end.</summary>
    public Vector2 HorizontalBounds => m_horizontalBounds;

    /// <summary>The lower and the upper end.</summary>
    public Vector2 VerticalBounds => m_verticalBounds;

    public void Shake(float duration, float amplitude, Curve? curve = null) => m_shake.Shake(duration, amplitude, curve);

    /// <summary>Moves sideways only. Without the curve it goes at a constant speed, and only to the right.</summary>
    public void AnimateTo(Vector2 position, bool useAnimationCurve)
    {
        (m_cameraStartAnimPos, m_cameraEndAnimPos) = (Object.LocalPosition.X, position.X);
        m_usingAnimationCurve = useAnimationCurve;
        m_isCameraAnimating = true;
        m_cameraAnimationTimer = 0;
        m_camMoveDirection = Vector2.Zero;
    }

    /// <summary>Goes nearer to a place, but not sideways: <see cref="AnimateTo"/> does that.</summary>
    /// <param name="size">Half the height that is seen in the end.</param>
    public void ZoomTo(Vector2 place, float size, double seconds)
    {
        var (height, before) = (Object.LocalPosition.Y, m_camera.Size);
        m_zooming?.Stop();
        m_zooming = Tween.Run(this, seconds, Ease.InOut, part =>
        {
            m_camera.Size = float.Lerp(before, size, part);
            Object.LocalPosition = Object.LocalPosition with { Y = InPicture(float.Lerp(height, place.Y, part)) };
        });
    }

    /// <summary>Back to the picture that a match begins with, or to one that shows so many times as much. Whoever sees more keeps it.</summary>
    public void ZoomOut(double seconds, float times = 1) =>
        ZoomTo(Object.LocalPosition, Math.Max(m_camera.Size, m_firstSize * times), seconds);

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

    /// <summary>From now on it rises and sinks with the ground of this arena.</summary>
    public void FollowGround(Arena arena) => m_ground = new(arena);

    /// <summary>A positive amount goes nearer; the place under the pointer stays about where it is.</summary>
    public void ZoomOrthoCamera(Vector2 zoomTowards, float amount)
    {
        var before = m_camera.Size;
        var size = before - m_zoomMultiplier * amount;
        m_camera.Size = m_debugViewEnabled ? Math.Max(0.1f, size) : Math.Clamp(size, General.minCameraZoom, General.maxCameraZoom);
        if (Math.Abs(m_camera.Size - before) < 1e-5f) return;
        Object.LocalPosition += (zoomTowards - Object.LocalPosition) * (m_zoomMultiplier * amount / m_camera.Size);
    }

    /// <summary>From near, the player sees a part of the first picture, and never only earth or clouds.</summary>
    float InPicture(float height)
    {
        var room = Math.Max(0, m_firstSize - m_camera.Size);
        return Math.Clamp(height, m_middle - room, m_middle + room);
    }

    protected override void Begun()
    {
        m_camera = Object.Get<Camera>();
        (m_middle, m_firstSize) = (Object.LocalPosition.Y, m_camera.Size);
        m_shake = new(Game.Managers.Get<EffectDice>().Random);
    }

    protected override void Frame(float seconds)
    {
        Object.LocalPosition -= m_shaken;
        if (m_isCameraAnimating && GameManager.Instance is not { IsPaused: true, GameHasEnded: false })
        {
            Animate(seconds);
            // Whoever holds the background meanwhile drags it from where it is then.
            m_lastTouchMove = PointerPlace;
        }
        else if (m_blockMovement) (m_lastTouchMove, m_camMoveDirection) = (PointerPlace, Vector2.Zero);
        else if (!TurnWheel(seconds) && !Pinch()) DragOrGlide(seconds);

        RiseAndSink();
        if (!m_debugViewEnabled) Clamp();
        m_shake.Update(seconds);
        m_shaken = ShakeScale * m_shake.GetCurrentShakeOffset();
        Object.LocalPosition += m_shaken;
    }

    static General General => BattleConfig.General;

    Vector2 PointerPlace => m_camera.ToWorld(Game.Input.Pointer);

    void Animate(float seconds)
    {
        float x;
        if (m_usingAnimationCurve)
        {
            m_cameraAnimationTimer += seconds;
            m_isCameraAnimating = m_cameraAnimationTimer <= cameraAnimationCurve.LastTime;
            var part = m_isCameraAnimating ? Math.Clamp(cameraAnimationCurve.Evaluate(m_cameraAnimationTimer), 0, 1) : 1;
            x = float.Lerp(m_cameraStartAnimPos, m_cameraEndAnimPos, part);
        }
        else
        {
            // In a narrow arena the end of it comes before the end of the way.
            var end = m_boundsSet ? Math.Min(m_cameraEndAnimPos, Inside(m_cameraEndAnimPos, m_horizontalBounds)) : m_cameraEndAnimPos;
            x = Math.Min(Object.LocalPosition.X + camSpeedWithoutAnimCurve * seconds, end);
            m_isCameraAnimating = x < end;
        }

        Object.LocalPosition = Object.LocalPosition with { X = x };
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

    void DragOrGlide(float seconds)
    {
        var kept = General.cameraInertiaDumpenFactor;
        if (!m_touchDown)
        {
            var left = m_camMoveDirection * MathF.Pow(kept, FramesPerSecond * seconds);
            Object.LocalPosition += m_camMoveDirection - left;
            m_camMoveDirection = left;
            return;
        }

        var move = m_lastTouchMove - PointerPlace;
        if (!LocalSettings.GetBool(Settings.Keys.Debug.verticalScroll)) move.Y = 0;
        Object.LocalPosition += move;
        m_lastTouchMove = PointerPlace;
        if (seconds <= 0) return;
        var glide = move / (seconds * FramesPerSecond * (1 - kept));
        m_camMoveDirection = Vector2.Lerp(m_camMoveDirection, glide, 1 - MathF.Exp(-FlickSpeed * seconds));
    }

    /// <summary>Beyond the end of the arena there is nothing to follow, however far the hand drags.</summary>
    void RiseAndSink()
    {
        if (m_ground == null) return;
        var picture = new Vector2(m_camera.Aspect, 1) * (2 * Math.Max(m_firstSize, m_camera.Size));
        var middle = m_ground.MiddleAt(Inside(Object.LocalPosition.X, m_horizontalBounds), picture);
        Object.LocalPosition += new Vector2(0, middle - m_middle);
        m_middle = middle;
    }

    void Clamp()
    {
        var place = Object.LocalPosition with { Y = InPicture(Object.LocalPosition.Y) };
        Object.LocalPosition = m_boundsSet ? new(Inside(place.X, m_horizontalBounds), Inside(place.Y, m_verticalBounds)) : place;
    }

    float Inside(float place, Vector2 bounds) => Math.Max(bounds.X + m_camera.Size, Math.Min(place, bounds.Y - m_camera.Size));
}
