using System.Numerics;

namespace Tumbloo;

// What spells and water do to a creature over time.
public partial class Glub
{
    const float SubdivideTime = 0.0001f;
    const float TimeToArrangeTower = 0.5f;
    const float TimeToArrangeMirror = 0.5f;

    float m_convertDelay;
    Glub? m_convertedBy;
    float m_freezingTimer;
    Vector2 m_freezingPosition;
    float m_freezingRotation;
    float m_subdivideTimer;
    float m_startSubdividingTimer;
    int m_numSubdivides;
    bool m_isFloating;
    float m_floatingTimer;

    public bool isFloating => m_isFloating;

    public void FreezeDuring(float seconds)
    {
        // It may be on a glide through a hill.
        m_freezingPosition = Helpers.AboveGround(Object.Position, m_sizeFactor);
        m_freezingRotation = Object.Rotation;
        m_freezingTimer = seconds;
    }

    /// <summary>Falls apart into one small creature for each size it had, and itself.</summary>
    public void Subdivide(float delay)
    {
        m_numSubdivides = sizeLevel * (m_playerManager?.playerConfiguration.GetSubdivideSpellMultipler() ?? 1);
        m_startSubdividingTimer = delay;
        m_subdivideTimer = SubdivideTime;
    }

    /// <param name="previousGlub">Held by a spring for a while.</param>
    public void ArrangeTower(Vector2 point, Glub? previousGlub, float springDuration)
    {
        GetPhysics.SetArrangeProcedure(new()
        {
            timer = TimeToArrangeTower,
            duration = TimeToArrangeTower,
            arrangedPos = point,
            originalPos = Object.Position,
            originalRotation = GlubPhysics.HalfSine(Object.Rotation),
        });
        GetPhysics.SetKinematic(true);
        GetVisual.PlayEffect(PoolLocator.EffectType.Tower);
        if (previousGlub != null && Object.IsActive) Run(HoldTo(previousGlub, springDuration));
    }

    public void ArrangeMirror(Vector2 point)
    {
        var rotation = GlubPhysics.HalfSine(Object.Rotation);
        GetPhysics.SetArrangeProcedure(new()
        {
            timer = TimeToArrangeMirror,
            duration = TimeToArrangeMirror,
            arrangedPos = point,
            originalPos = Object.Position,
            arrangedRotation = rotation,
            originalRotation = rotation,
            useKinematics = false,
            layer = playerManager.layer,
        });
        Object.Layer = Game.Physics.Layers.Number(PhysicsLayers.IgnoreOtherGlubs);
    }

    /// <summary>Whether the water carries it.</summary>
    public bool TryFloating(WaterSuddenDeathController water)
    {
        if (m_isFloating) return true;
        if (m_playerManager is not { playerInfo.floatingGlubs: true }) return false;
        StartFloating(water);
        return true;
    }

    public void StartFloating(WaterSuddenDeathController water)
    {
        Game.Log.Write("Start floating");
        playerInfo.suddenDeathWater = water;
        m_isFloating = true;
        GetPhysics.StartFloating();
    }

    public void StopFloating()
    {
        m_isFloating = false;
        GetPhysics.StopFloating();
    }

    void SubdivideStep()
    {
        m_startSubdividingTimer -= m_timeDeltaTime;
        if (m_startSubdividingTimer > 0 || m_subdivideTimer <= 0) return;
        m_subdivideTimer -= m_timeDeltaTime;
        if (m_subdivideTimer > 0) return;
        sizeFactor = 1;
        CreateOffspring(triggeredBySpell: false);
        GetVisual.PlayEffect(PoolLocator.EffectType.Subdivide);
        m_numSubdivides--;
        if (m_numSubdivides > 0) m_subdivideTimer = SubdivideTime;
    }

    void ConvertStep()
    {
        if (m_convertDelay <= 0) return;
        m_convertDelay -= m_timeDeltaTime;
        // Also when that one has died meanwhile: its owner gets the creature.
        if (m_convertDelay <= 0) m_convertedBy?.AssumeControl(this);
    }

    void FreezeStep()
    {
        if (m_freezingTimer <= 0) return;
        (Object.Position, Object.Rotation) = (m_freezingPosition, m_freezingRotation);
        m_freezingTimer -= m_timeDeltaTime;
        GetPhysics.SetVelocity(Vector2.Zero);
    }

    /// <summary>All its time in the water counts together.</summary>
    void CheckFloatingTimer()
    {
        if (!m_isFloating) return;
        m_floatingTimer += m_timeDeltaTime;
        if (m_floatingTimer < playerInfo.floatingTime) return;
        Game.Log.Write("Floating time expired!");
        StopFloating();
        KillByDrowning();
    }

    IEnumerator<Wait> HoldTo(Glub other, float seconds)
    {
        yield return Wait.Seconds(TimeToArrangeTower);
        if (other is not { Exists: true, isBeingDestroyed: false }) yield break;
        var spring = Object.Components.Add(new Spring { Other = other.GetPhysics.Body });
        yield return Wait.Seconds(seconds);
        spring.Destroy();
    }

    /// <summary>A glide to a place of its own, which <see cref="GlubPhysics"/> carries out. Rotations are sines of half the angle.</summary>
    public sealed class ArrangeProcedure
    {
        public float timer;
        public float duration;
        public Vector2 arrangedPos;
        public Vector2 originalPos;
        public float arrangedRotation;
        public float originalRotation;

        /// <summary>Pushes others aside; else it passes through them and returns to its layer.</summary>
        public bool useKinematics = true;
        public int layer;
    }
}
