using System.Numerics;

namespace Tumbloo;

/// <summary>Moves a background layer along with the camera, by a part of its way: far things seem to follow.</summary>
public sealed class ParallaxCameraFollow : Component
{
    Vector2 m_lastKnownPos;

    /// <summary>1 stays where it is on the screen, 0 in the world.</summary>
    public float ParallaxFactor { get; init; } = 1;

    public SceneObject? TransformToFollow { get; set; }

    protected override void LateFrame()
    {
        // The arena may have been built before the match's own camera.
        if (TransformToFollow is not { Exists: true }) TransformToFollow = Camera.Main?.Object;
        if (TransformToFollow is not { } target) return;
        Object.LocalPosition += (target.Position - m_lastKnownPos) * ParallaxFactor;
        m_lastKnownPos = target.Position;
    }
}
