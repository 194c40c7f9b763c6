/*
 * Stretches a control over its parent, then shrinks it by the offsets that ASafeArea works out.
 */
using System.Numerics;

namespace KModules.SafeArea;

/// <summary>Spans its parent except for what the device covers.</summary>
public sealed class SafeAreaContainer : ASafeArea
{
    protected override void Prepare() => m_rect.Anchors = Anchors.Fill;

    protected override void UpdateAnchors()
    {
        var (lowerLeft, upperRight) = (new Vector2(m_offset.left, m_offset.bottom), new Vector2(-m_offset.right, -m_offset.top));
        // Left 10 and right 30 give a Size.X of -40 and, with Pivot.X 0.5, an Offset.X of -10.
        m_rect.Size = upperRight - lowerLeft;
        m_rect.Offset = lowerLeft + m_rect.Size * m_rect.Pivot;
    }
}
