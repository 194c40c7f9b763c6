using System.Numerics;

namespace Tumbloo;

/// <summary>Sticks to the ground where it lands, until a spell frees it.</summary>
public sealed class SpikeGlubCollision : GlubCollision
{
    const float m_timeAfterSticking = 0.5f;

    float m_stickTimer;
    bool m_stickedToTerrain;
    bool m_wasUnderTerrain;
    Vector2 m_stickedPosition;

    Body Body => Glub.GetPhysics.Body;

    public override void OnSpellCasted()
    {
        Release();
        UnderTerrainCheckTimer = 0.1f;
        SetNotTerrainTrappedState(force: true);
    }

    protected override void BeforeGroundCheck()
    {
        m_stickTimer -= m_fixedDeltatime;
        // The base class counts down at a touch of the ground. Stuck creatures have none, but may have grown into it.
        if (m_stickedToTerrain) UnderTerrainCheckTimer -= m_fixedDeltatime;
        m_wasUnderTerrain = IsUnderTerrain;
    }

    protected override void AfterGroundCheck()
    {
        if (m_wasUnderTerrain && !IsUnderTerrain) LeaveGround();
        if (m_stickedToTerrain && IsUnderTerrain) Release();
        if (!m_stickedToTerrain) return;
        Body.Velocity = Vector2.Zero;
        Body.SpinDrag = 0;
        Body.Drag = 0;
        Body.RotationLocked = true;
        if (Object.Position != m_stickedPosition) Object.Position = m_stickedPosition;
    }

    protected override void Started() => m_stickTimer = m_timeAfterSticking;

    /// <summary>Sticks there at once: others that do and don't give way would press it in again.</summary>
    protected override void GroundLeft() => Stick();

    /// <summary>On top of others that stick to a cliff, they would climb up to the sky.</summary>
    protected override Vector2 WayOut() => Helpers.AboveGround(Object.Position, Glub.sizeFactor);

    protected override void Touched(Touch touch)
    {
        if (m_stickTimer > 0 || IsUnderTerrain || m_stickedToTerrain || !IsTerrain(touch)) return;
        Stick();
    }

    void Stick()
    {
        Body.Kind = BodyKind.Kinematic;
        m_stickedPosition = Object.Position;
        m_stickedToTerrain = true;
    }

    void Release()
    {
        m_stickedToTerrain = false;
        m_stickTimer = m_timeAfterSticking;
        Body.Kind = BodyKind.Dynamic;
        Body.Velocity = Vector2.Zero;
        Body.Spin = 0;
    }
}
