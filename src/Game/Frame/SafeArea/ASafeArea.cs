/*
 * Insets a control by what the device covers and does so again when its canvas changes. While
 * enabled, the component listens to the change detector of its canvas; a change only marks it
 * dirty, and a later Frame works out the offsets and has the subclass apply them in UpdateAnchors.
 * If there is no canvas at creation, Frame keeps looking for one.
 */
namespace KModules.SafeArea;

/// <summary>Keeps a control clear of what the device covers, on the sides that are chosen.</summary>
public abstract class ASafeArea : Component
{
    Canvas? m_rootCanvas;
    CanvasChangeDetector? m_changeDetector;
    bool m_isDirty;

    public SafeAreaSide Left { get; init; }
    public SafeAreaSide Right { get; init; }
    public SafeAreaSide Bottom { get; init; }
    public SafeAreaSide Top { get; init; }

    /// <summary>As it is applied now.</summary>
    protected SafeAreaOffsets m_offset { get; private set; }

    protected Control m_rect => (Control)Object;

    /// <summary>Looks again in the next frame.</summary>
    public void SetDirty() => m_isDirty = true;

    protected abstract void Prepare();
    protected abstract void UpdateAnchors();

    protected sealed override void Created() => FindCanvas();

    protected sealed override void OnEnabled()
    {
        // No canvas has been found yet; Frame calls this method again once there is one.
        if (m_changeDetector == null) return;
        m_changeDetector.OnChanged += SetDirty;
        Prepare();
        UpdateLayout();
    }

    protected sealed override void OnDisabled()
    {
        m_changeDetector?.OnChanged -= SetDirty;
    }

    protected sealed override void Frame(float seconds)
    {
        if (m_isDirty)
        {
            UpdateLayout();
            m_isDirty = false;
        }

        if (m_rootCanvas == null && FindCanvas()) OnEnabled();
    }

    bool FindCanvas()
    {
        m_rootCanvas = m_rect.Canvas;
        if (m_rootCanvas == null) return false;
        m_changeDetector = CanvasChangeDetector.GetDetector(m_rootCanvas);
        m_isDirty = true;
        return true;
    }

    void UpdateLayout()
    {
        if (!IsLive || m_rootCanvas == null) return;
        var covered = Utils.GetScaledSafeAreaOffsets(m_rootCanvas, m_rect);
        var offset = new SafeAreaOffsets(Left.Inset(covered.left), Right.Inset(covered.right), Bottom.Inset(covered.bottom), Top.Inset(covered.top));
        // A NaN, such as 0 / 0 from a scale of zero, leaves the previous offsets in place, and
        // these are then applied again.
        if (offset.IsValid) m_offset = offset;
        UpdateAnchors();
    }
}

/// <summary>How one side of a control keeps clear of what the device covers.</summary>
public readonly record struct SafeAreaSide(bool HasSafeArea, float MinMargin = 0, float AddMargin = 0)
{
    /// <summary>
    /// With MinMargin 20 and AddMargin 8, 40 covered gives 48 and 5 covered gives 28. Without
    /// HasSafeArea the margins are ignored too.
    /// </summary>
    internal float Inset(float covered) => HasSafeArea ? Math.Max(MinMargin, covered) + AddMargin : 0;
}
