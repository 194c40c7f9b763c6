/*
 * Runs a creature's life from Init, which ties it to its owner, to its removal. The owner calls
 * GlubUpdate for health, spells and looks, and GlubFixedUpdate for collisions and movement. Death
 * takes two stages: Kill and KillByBounds set m_isDestroying and switch the object off, and the
 * next GlubUpdate tells the owner and destroys it. An unteamed creature has left its owner's count
 * but still gets updates, without health, spells or physics steps.
 */
namespace Tumbloo;

/// <summary>One creature on the field. Its health fills until it multiplies or grows; its owner tells it when to live its next frame and step.</summary>
public partial class Glub : Component
{
    PlayerManager? m_playerManager;
    bool m_isDestroying;
    bool m_unteamed;
    bool m_isTutorialActive;
    /// <summary>
    /// Health per second before the owner's glubReproduceRate is applied; zero while growth is
    /// stopped.
    /// </summary>
    float m_healthGrowth;
    float m_hpIncreaseFactor = 1;
    float m_timeDeltaTime;

    public GlubPhysics GetPhysics { get; private set; } = null!;
    public GlubVisual GetVisual { get; private set; } = null!;
    public GlubCollision? GetCollision { get; private set; }

    public float currentHP { get; set; }

    /// <summary>None for creatures that only show something.</summary>
    public bool HasOwner => m_playerManager != null;
    /// <summary>
    /// Null without an owner despite its type, so ask HasOwner first.
    /// </summary>
    public PlayerManager playerManager => m_playerManager!;
    public MatchInfo.PlayerInfo playerInfo => playerManager.playerInfo;
    /// <summary>
    /// Ownerless creatures share -1, so equal indices prove a common owner only where both have
    /// one.
    /// </summary>
    public int playerIndex => m_playerManager?.index ?? -1;
    public bool isHuman => m_playerManager is { playerInfo.human: true };
    public GlubRaceID GetGlubRaceId => m_playerManager?.GlubRaceID ?? GlubRaceID.Undefined;
    public bool isBeingDestroyed => m_isDestroying;
    public bool IsKilled => m_isDestroying;

    /// <summary>Nobody's any more: an obstacle.</summary>
    public bool isUnteamed => m_unteamed;
    public float XCoord => Object.Position.X;

    /// <summary>How wide and high it is at size 1.</summary>
    public System.Numerics.Vector2 BoxSize => Object.Find<BoxCollider>()?.Size ?? System.Numerics.Vector2.One;

    public Rect GetBounds => GetPhysics.GetBounds();

    protected static KModules.GameConfiguration.ConfigLoader.General General => BattleConfig.General;

    /// <summary>Called right after it was made, before it starts.</summary>
    public void Init(PlayerManager owner)
    {
        m_playerManager = owner;
        owner.IncrementSpawnedGlubCount();
        m_minGlubs = General.minGlubsConsumeBeforeShrink;
        // Has to be set before Started, where CalcHPGrowth multiplies by it.
        m_hpIncreaseFactor = General.reproductionRateMultiplier;
        var strength = owner.GetBattleSettings;
        m_battleData = new() { attack = strength.attack, defence = strength.defence, power = strength.power };
        m_floatingTimer = 0;
        GetPhysics.Init(owner.playerInfo);
    }

    /// <summary>Its owner lets it go in the next frame.</summary>
    public void Kill()
    {
        // Unteam has already reported an unteamed creature as killed, so Kill leaves it standing
        // as an obstacle.
        if (m_isDestroying || m_unteamed) return;
        m_isDestroying = true;
        GetVisual.PlayDeathAnimation();
        Object.Active = false;
    }

    /// <summary>It left the arena: nothing can save it, and nobody sees it go.</summary>
    public void KillByBounds()
    {
        // Unlike Kill, this also takes unteamed creatures; GlubUpdate then removes them from the
        // owner's unteamed ones.
        if (m_isDestroying) return;
        m_isDestroying = true;
        Object.Active = false;
    }

    public void KillByDrowning()
    {
        if (General.suddenDeathUnteam) Unteam();
        else Kill();
    }

    /// <summary>Its owner loses it, but it stays in the way.</summary>
    public void Unteam()
    {
        if (m_isDestroying || m_unteamed || m_playerManager == null) return;
        m_unteamed = true;
        GetPhysics.ReturnFromVoidAndStopFading();
        GetVisual.colorPreset = (GetVisual.colorPreset ?? GlubColorPreset.Origin) with { bodyColor = new(0.5f, 0.5f, 0.5f) };
        // Counts as the kill now, which is why GlubUpdate must not register it a second time when
        // the object goes.
        m_playerManager.RegisterGlubKill(this);
        m_playerManager.AddUnteamed(this);
    }

    /// <summary>
    /// May exceed the maximum; RecalcHealthPoints spends the surplus.
    /// </summary>
    public void IncreaseHealthPoints(float value) => currentHP += value;

    public void ToggleNoHealthGrowth(bool stopped)
    {
        if (stopped) m_healthGrowth = 0;
        else CalcHPGrowth();
    }

    public void Pause() => GetPhysics.Pause();

    public void Resume() => GetPhysics.Resume();

    public void SetVelocity(System.Numerics.Vector2 velocity) => GetPhysics.SetVelocity(velocity);

    public void GlubUpdate()
    {
        m_timeDeltaTime = Game.Clock.FrameSeconds;
        if (m_isDestroying)
        {
            if (m_unteamed) m_playerManager?.RemoveUnteamedGlub(this);
            else m_playerManager?.RegisterGlubKill(this);
            Object.Destroy();
            return;
        }

        GetVisual.VisualUpdate();
        if (m_unteamed || GameManager.Instance is not { GameIsPreparing: false } match) return;
        CheckInfection();
        // CheckInfection may have ended its life, and the dead must not multiply or cast.
        if (m_isDestroying) return;
        // A pause stops health alone; the steps below still run.
        if (!match.IsPaused) RecalcHealthPoints();
        CheckNeedsShrinking();
        SubdivideStep();
        ConvertStep();
        FreezeStep();
        TrappedInTerrainStep();
        CheckFloatingTimer();
    }

    public void GlubFixedUpdate()
    {
        if (m_isDestroying) return;
        GetCollision?.CollisionFixedUpdate();
        // Asked again because the collision step can kill it, as when it is stuck in the ground.
        if (!m_unteamed && !m_isDestroying) GetPhysics.PhysicsFixedUpdate();
    }

    protected sealed override void Created()
    {
        GetPhysics = Object.Get<GlubPhysics>();
        GetVisual = Object.Get<GlubVisual>();
        GetCollision = Object.Find<GlubCollision>();
    }

    protected override void Started()
    {
        CalcHPGrowth();
        m_isTutorialActive = !MetagameInfo.Instance.TutorialStagesFinished;
    }

    void CalcHPGrowth()
    {
        // With healthRegen 10, luck 1.2, a factor of 1 and a race bonus of 0.5, it gains 10 * 1.2
        // * 1 * 1.5 = 18 health per second.
        var luck = Game.Random.Range(0.5f, 1.5f);
        m_healthGrowth = m_playerManager == null
            ? luck * m_hpIncreaseFactor
            : playerInfo.healthRegen * luck * m_hpIncreaseFactor * (playerInfo.mmrInfo.reproductionRateMultiplier + 1);
    }

    void RecalcHealthPoints()
    {
        // With a maximum of 100, 250 health pays out twice and leaves 50. Without the test for a
        // positive maximum, zero would loop forever.
        while (maximumHP > 0 && currentHP >= maximumHP)
        {
            currentHP -= maximumHP;
            HealthMaxedOut();
        }

        // Added after the loop, so a bar that fills now pays out in the next update.
        currentHP += m_timeDeltaTime * m_healthGrowth * (m_playerManager?.glubReproduceRate ?? 1);
    }

    void HealthMaxedOut()
    {
        // With any other spell, or no owner, the full bar is spent for nothing.
        switch (m_playerManager?.spellCastedOnMaxHP)
        {
            case SpellID.Offspring: CreateOffspring(triggeredBySpell: false); break;
            case SpellID.Grow: UpgradeSize(playVFX: false); break;
        }
    }
}
