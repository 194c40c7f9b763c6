/*
 * Kills creatures that leave the arena, in two ways: through four sensor edges around it, and
 * through a check of each living creature's position in every frame. Created hangs the edges into
 * the scene and lifts the top one to its height. SetBounds must come after that, because it reads
 * the upper limit from the top edge; it then sets the limits and places the edges. Until SetBounds
 * has run, Frame does nothing.
 */
using System.Numerics;
using KModules.Logger;

namespace Tumbloo;

/// <summary>Takes away creatures that leave the arena: four edges catch them, and whoever slips through is found by its place.</summary>
public sealed class SceneBoundaryController : Component
{
    // How far the edges reach beyond the arena, as parts of its size.
    const float Distance = 0.1f;
    /// <summary>
    /// The arena and a tenth of it on both sides: 1.2 times its size.
    /// </summary>
    const float Length = 1 + 2 * Distance;
    const float EdgeWidth = 2;

    // High above every arena: creatures need room to fly.
    const float TopEdgeHeight = 26;

    /// <summary>
    /// Each edge is one unit long, so its scale along that side is its length in units.
    /// </summary>
    readonly SceneBoundaryEdge m_leftEdge = Edge(new(EdgeWidth, 1));
    readonly SceneBoundaryEdge m_rightEdge = Edge(new(EdgeWidth, 1));
    readonly SceneBoundaryEdge m_topEdge = Edge(new(1, EdgeWidth));
    readonly SceneBoundaryEdge m_bottomEdge = Edge(new(1, EdgeWidth));
    float m_xMinBound;
    float m_xMaxBound;
    float m_yMinBound;
    float m_yMaxBound;

    /// <param name="horizontalBounds">The left and the right end of what the camera shows.</param>
    /// <param name="verticalBounds">The lower end counts; the upper one is where the top edge is.</param>
    public void SetBounds(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        var (left, right, bottom) = (horizontalBounds.X, horizontalBounds.Y, verticalBounds.X);
        // The lower side of the top edge. At height 26, with a thickness of 2 and a scale of 1,
        // that is 25.
        var top = m_topEdge.Object.LocalPosition.Y - HalfHeight(m_topEdge);
        // Min and Max keep the limits in order even if the ends come swapped. Ends of -10 and 10
        // give limits of -11 and 11.
        m_xMinBound = Math.Min(left, right) - HalfWidth(m_leftEdge);
        m_xMaxBound = Math.Max(left, right) + HalfWidth(m_rightEdge);
        m_yMinBound = Math.Min(bottom, top);
        m_yMaxBound = Math.Max(bottom, top);

        var (width, height) = (right - left, top - bottom);
        var middle = new Vector2(left + right, bottom + top) / 2;
        // For ends of -10 and 10 the centre lies at -10 - 2 - 1 = -13, so the inner side is a
        // tenth of the width outside.
        m_leftEdge.Object.LocalPosition = new(left - Distance * width - HalfWidth(m_leftEdge), middle.Y);
        m_rightEdge.Object.LocalPosition = new(right + Distance * width + HalfWidth(m_rightEdge), middle.Y);
        m_bottomEdge.Object.LocalPosition = new(middle.X, bottom - Distance * height - HalfHeight(m_bottomEdge));
        m_topEdge.Object.LocalPosition = m_topEdge.Object.LocalPosition with { X = middle.X };
        foreach (var side in (SceneBoundaryEdge[])[m_leftEdge, m_rightEdge]) side.Object.LocalScale = side.Object.LocalScale with { Y = 3 * Length * height };
        foreach (var side in (SceneBoundaryEdge[])[m_topEdge, m_bottomEdge]) side.Object.LocalScale = side.Object.LocalScale with { X = Length * width };
    }

    protected override void Created()
    {
        m_topEdge.Object.LocalPosition = new(0, TopEdgeHeight);
        foreach (var edge in (SceneBoundaryEdge[])[m_leftEdge, m_rightEdge, m_topEdge, m_bottomEdge]) Object.Children.Add(edge.Object);
    }

    protected override void Frame(float seconds)
    {
        // Both limits are 0 before SetBounds; afterwards the edges' thickness keeps them apart.
        if (GameManager.Instance is not { } match || m_xMinBound == m_xMaxBound) return;
        foreach (var player in match.GetPlayerManagerList)
        {
            foreach (var glub in player.GetAliveGlubs)
            {
                var place = glub.Object.Position;
                // A place exactly on a limit is still inside. A NaN coordinate fails the
                // comparisons and counts as outside.
                if (glub.isBeingDestroyed || (place.X >= m_xMinBound && place.X <= m_xMaxBound && place.Y >= m_yMinBound && place.Y <= m_yMaxBound)) continue;
                KDebug.LogWarning("Glub was outside of the level area and was killed, but using manual check!");
                glub.KillByBounds();
            }
        }
    }

    /// <summary>
    /// Static, since the field initialisers call it. The new object is not kept here because it can
    /// be reached through edge.Object.
    /// </summary>
    static SceneBoundaryEdge Edge(Vector2 size)
    {
        var collider = new BoxCollider { IsSensor = true, Size = size };
        var edge = new SceneBoundaryEdge { BoxCollider = collider };
        _ = new SceneObject("Edge") { Components = { collider, edge } };
        return edge;
    }

    /// <summary>
    /// The collider's size is unscaled, so the scale has to be multiplied in.
    /// </summary>
    static float HalfWidth(SceneBoundaryEdge edge) => edge.GetWidth * edge.Object.LocalScale.X / 2;

    static float HalfHeight(SceneBoundaryEdge edge) => edge.GetHeight * edge.Object.LocalScale.Y / 2;
}
