using System.Numerics;

namespace Tumbloo;

/// <summary>Decides who eats whom when creatures meet, turns plants into health, and gets creatures out of the ground.</summary>
public class GlubCollision : Component
{
    /// <summary>The tag by which creatures know each other.</summary>
    public const string BOX_TAG = "Box";

    const float UNDEGROUND_TIMER = 0.1f;
    const float FRUIT_BUG_EXECUTE_TIMER = 0.35f;
    const float m_outsideTerrainForceMagnitude = 50;
    const float m_outsideTerrainCheckRadiusFactor = 0.1f;
    const int m_limitUnderTerrain = 6;
    const int m_fallbackLimitUnderTerrain = 24;

    // A creature is squeezed in when its middle is nearer to the ground than this part of its size. Neighbours may push it there for a moment.
    const float SqueezedRadiusFactor = 0.35f;
    const int SqueezedLimit = 10;
    protected const float m_fixedDeltatime = (float)Clock.StepSeconds;

    readonly List<Glub> m_contacts = [];
    readonly List<Glub> m_consumedGlubs = [];
    readonly Collider?[] m_tempCollider2Ds = new Collider?[1];
    Glub m_glub = null!;
    Collider m_collider2d = null!;
    float m_fruitBugTimer;
    Vector2 m_previousPosition;
    int m_currentLimitUnderTerrain;
    int m_fallbackForceDeathCount;
    int m_squeezedCount;
    int m_touchedGrounds;
    uint m_solidLayerMask;
    int m_terrainLayerId;

    /// <summary>It may stand in a corner, between two pieces of ground.</summary>
    public bool isGrounded => m_touchedGrounds > 0;

    protected Glub Glub => m_glub;
    protected bool IsUnderTerrain { get; private set; }
    protected float UnderTerrainCheckTimer { get; set; }

    /// <summary>How much room it takes, upright.</summary>
    public Vector2 GetGlubSize => m_collider2d.Bounds.Size;

    /// <summary>After it changed its size: what it touches may have become smaller than it.</summary>
    public void OnGrown()
    {
        m_consumedGlubs.Clear();
        foreach (var other in m_contacts)
        {
            if (other.sizeFactor < m_glub.sizeFactor) m_consumedGlubs.Add(other);
        }

        // A meal may change its size again, and then starts the list anew.
        for (var i = 0; i < m_consumedGlubs.Count; i++) Eat(m_consumedGlubs[i]);
    }

    /// <summary>For each step in which it eats of a plant.</summary>
    public virtual void OnTreeCollision(float reproductivePower, Tree? tree, out bool isBeingEatenCompletely)
    {
        isBeingEatenCompletely = false;
        m_glub.currentHP += m_glub.playerInfo.treesReproductionRate * reproductivePower * m_fixedDeltatime / (m_glub.sizeLevel * 0.25f + 1);
        m_glub.GetVisual.PlayEffect(PoolLocator.EffectType.Leaves);
    }

    public void OnFruitBugCollision()
    {
        m_fruitBugTimer += m_fixedDeltatime;
        if (m_fruitBugTimer < FRUIT_BUG_EXECUTE_TIMER) return;
        m_fruitBugTimer -= FRUIT_BUG_EXECUTE_TIMER;
        m_glub.UpgradeSize(playVFX: true);
    }

    public void OnManaSunFlowerCollision(float manaBonus)
    {
        m_glub.GetVisual.PlayEffect(PoolLocator.EffectType.SunflowerPetals);
        m_glub.playerManager.EnableManaRegenBonus(manaBonus);
    }

    /// <summary>Somebody cast a spell on it.</summary>
    public virtual void OnSpellCasted() { }

    /// <summary>Once a step, by its creature.</summary>
    public void CollisionFixedUpdate()
    {
        BeforeGroundCheck();
        CheckGround();
        AfterGroundCheck();
    }

    void CheckGround()
    {
        if (m_glub.GetPhysics.isGliding) return;
        if (m_currentLimitUnderTerrain >= m_limitUnderTerrain && GiveUp()) return;
        if (isGrounded) UnderTerrainCheckTimer -= m_fixedDeltatime;
        if (UnderTerrainCheckTimer > 0) return;
        UnderTerrainCheckTimer = UNDEGROUND_TIMER;
        m_squeezedCount = IsGroundWithin(SqueezedRadiusFactor) ? m_squeezedCount + 1 : 0;
        if (m_squeezedCount == 0 || !IsGroundWithin(m_outsideTerrainCheckRadiusFactor))
        {
            // It grew too big for its cave, or somebody who doesn't move holds it there.
            if (m_squeezedCount >= SqueezedLimit) LeaveGround();
            m_previousPosition = Object.Position;
            SetNotTerrainTrappedState(force: false);
            return;
        }

        if (!IsUnderTerrain)
        {
            IsUnderTerrain = true;
            Object.Layer = Game.Physics.Layers.Number(PhysicsLayers.IgnoreOtherGlubs);
        }

        m_currentLimitUnderTerrain++;
        // So deep inside pushes don't help, and nobody may be lost there: it comes out at the top.
        if (m_currentLimitUnderTerrain == m_limitUnderTerrain - 1) LeaveGround();
        var back = m_previousPosition - Object.Position;
        if (back.LengthSquared() < 1e-8f) return;
        // The push is given in the creature's own frame.
        var push = GlubPhysics.RotateVector(Vector2.Normalize(back), -Object.Rotation);
        m_glub.GetPhysics.QueueAddForce(push * (m_outsideTerrainForceMagnitude * m_fixedDeltatime), relative: true);
    }

    public void SetNotTerrainTrappedState(bool force)
    {
        if (!IsUnderTerrain && !force) return;
        IsUnderTerrain = false;
        if (m_glub.HasOwner) Object.Layer = m_glub.playerManager.layer;
        // Others can touch the creature again, so a ghost must not look faded any more.
        m_glub.GetPhysics.ReturnFromVoidAndStopFading();
        m_previousPosition = Object.Position;
        m_currentLimitUnderTerrain = 0;
        m_fallbackForceDeathCount = 0;
    }

    // For what a race does besides.

    protected virtual void BeforeGroundCheck() { }

    protected virtual void AfterGroundCheck() { }

    protected virtual void Touched(Touch touch) { }

    /// <summary>It stands above the ground that held it.</summary>
    protected virtual void GroundLeft() { }

    protected sealed override void Created()
    {
        m_glub = Object.Get<Glub>();
        m_collider2d = Object.Get<Collider>();
        UnderTerrainCheckTimer = Game.Random.Range(0f, UNDEGROUND_TIMER);
        m_previousPosition = Object.Position;
        m_solidLayerMask = Game.Physics.Layers.Mask(PhysicsLayers.Terrain, PhysicsLayers.Border);
        m_terrainLayerId = Game.Physics.Layers.Number(PhysicsLayers.Terrain);
    }

    protected sealed override void TouchBegan(Touch touch)
    {
        MeetOther(touch);
        Touched(touch);
    }

    protected sealed override void TouchEnded(Touch touch)
    {
        if (IsTerrain(touch)) m_touchedGrounds--;
        if (Enemy(touch) is { } other) m_contacts.Remove(other);
    }

    void MeetOther(Touch touch)
    {
        if (IsTerrain(touch)) m_touchedGrounds++;
        if (Enemy(touch) is not { } other) return;
        if (m_glub.sizeFactor > other.sizeFactor && !IsShielded(other, touch)) Eat(other);
        else m_contacts.Add(other);
        m_glub.playerManager.EngagedPlayer(other.playerIndex);
        other.playerManager.EngagedPlayer(m_glub.playerIndex);
    }

    protected bool IsTerrain(Touch touch) => touch.Other.Object.Layer == m_terrainLayerId;

    bool IsGroundWithin(float partOfSize) =>
        Game.Physics.Overlapping(m_collider2d.Bounds.Center, Object.LocalScale.X * partOfSize, m_solidLayerMask, m_tempCollider2Ds) > 0;

    protected void LeaveGround()
    {
        m_squeezedCount = 0;
        Object.Position = WayOut();
        GroundLeft();
    }

    /// <summary>Whoever holds it there would press it in again, so it comes out on top of them.</summary>
    protected virtual Vector2 WayOut() => Helpers.AboveGroundAndGlubs(Object.Position, m_glub.sizeFactor, m_collider2d);

    /// <summary>The dead neither eat nor are eaten again.</summary>
    void Eat(Glub other)
    {
        if (m_glub.isBeingDestroyed || other.isBeingDestroyed) return;
        m_glub.GetVisual.OnMeal();
        m_glub.ConsumeOtherGlub(other);
    }

    Glub? Enemy(Touch touch) =>
        touch.OtherObject.Tag == BOX_TAG && touch.OtherObject.Find<Glub>() is { HasOwner: true } other && m_glub.HasOwner
            && other.playerIndex != m_glub.playerIndex
            ? other
            : null;

    /// <summary>A turtle is safe from whoever touches nothing but its shell.</summary>
    static bool IsShielded(Glub other, Touch touch)
    {
        if (other.GetGlubRaceId != GlubRaceID.Turtle) return false;
        var up = GlubPhysics.RotateVector(Vector2.UnitY, other.Object.Rotation);
        return IsOnTop(touch.Point) && IsOnTop(touch.SecondPoint);

        bool IsOnTop(Vector2 point) => Vector2.Dot(up, Vector2.Normalize(point - other.Object.Position)) > 0.5f;
    }

    /// <summary>The creature couldn't get out for a while. True when it died of that.</summary>
    bool GiveUp()
    {
        if (Game.Physics.At(m_collider2d.Bounds.Center, m_solidLayerMask) != null)
        {
            Game.Log.Write("Buried glub!! Removing it");
            m_glub.Kill();
            return true;
        }

        m_fallbackForceDeathCount += m_currentLimitUnderTerrain;
        if (m_fallbackForceDeathCount >= m_fallbackLimitUnderTerrain)
        {
            Game.Log.Write("Stuck glub! Killing it by force");
            m_glub.Kill();
            return true;
        }

        m_currentLimitUnderTerrain = 0;
        m_glub.SetTrappedInTerrainFlag();
        return false;
    }
}
