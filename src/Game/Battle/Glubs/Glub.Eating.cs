namespace Tumbloo;

// What meals do to a creature, and what may be in them.
public partial class Glub
{
    const float m_tutorialEatMultiplier = 0.33f;

    BattleData? m_battleData;
    Infection? m_infection;
    int m_minGlubs;

    public BattleData? GetBattleData => m_battleData;

    /// <summary>Says in the log what each meal does.</summary>
    public bool ShouldLogEvents { get; set; }

    public bool isInfected => m_infection is { timer: > 0 };

    public virtual void ConsumeOtherGlub(Glub other)
    {
        var index = other.playerIndex;
        other.Kill();
        if (playerManager.OnGlubConsumed(index)) GetVisual.Triumph();
        if (playerInfo is { hasCarnivorousBonus: true, carnivorousSettings: { } settings }) IncreaseHealthOnEat(settings, other);
        CatchInfection(index);
        CalculateShrinkOnConsume(other);
    }

    public void IncreaseHealthOnEat(CarnivorousGlubSettings settings, Glub other) =>
        currentHP += settings.baseValue + settings.glubSizeFactor * (other.sizeLevel + 1);

    /// <summary>After some meals it has eaten too much; strong ones take longer, and well defended prey is heavier.</summary>
    public void CalculateShrinkOnConsume(Glub other)
    {
        if (m_battleData is not { } own || other.GetBattleData is not { } prey) return;
        var divisor = Math.Max(m_minGlubs, own.attack - prey.defence);
        if (divisor == 0) return;
        var step = (m_isTutorialActive ? m_tutorialEatMultiplier : 1) / divisor;
        own.eatingAbility -= step;
        var shrinks = own.eatingAbility < 0.0001f;
        if (shrinks)
        {
            own.needToShrinkAmount++;
            own.eatingAbility = 1;
        }

        if (ShouldLogEvents)
        {
            LogChannels.Gameplay.Write($"glub attack {own.attack} enemy defence {prey.defence} power delta {divisor} "
                + $"shrink by {step} need shrink {shrinks}, new capacity {own.eatingAbility}");
        }
    }

    /// <summary>Becomes the other one's creature after a while, unless it is already on the way to somebody.</summary>
    public void ConvertTo(float delay, Glub other)
    {
        if (m_convertDelay > 0) return;
        m_convertDelay = delay;
        m_convertedBy = other;
    }

    /// <summary>Puts an own creature in the place of another one.</summary>
    public void AssumeControl(Glub other)
    {
        var state = other.GetState();
        var index = other.playerIndex;
        other.Kill();
        // It may have died since it began.
        if (playerManager.OnGlubConsumed(index) && !m_isDestroying) GetVisual.Triumph();
        playerManager.SpawnNewGlub(state.position)?.TakeAfter(state, playerInfo.glubColorPreset, mimic: true);
    }

    public void SetTrappedInTerrainFlag()
    {
        m_battleData?.trappedInTerrain = true;
    }

    /// <summary>Poisonous creatures take revenge.</summary>
    void CatchInfection(int eatenPlayerIndex)
    {
        if (isInfected || GameManager.Instance?.GetPlayerManager(eatenPlayerIndex)?.GlubRaceID != GlubRaceID.Poisonous) return;
        m_infection = new() { timer = General.infectionDuration.secondsValue, infectionPlayerIndex = eatenPlayerIndex };
        GetVisual.OnInfected(eatenPlayerIndex);
    }

    void CheckInfection()
    {
        if (m_infection is not { timer: > 0 } infection) return;
        infection.timer -= m_timeDeltaTime;
        if (infection.timer > 0) return;
        var culprit = GameManager.Instance?.GetPlayerManager(infection.infectionPlayerIndex);
        Kill();
        culprit?.OnGlubConsumed(playerIndex);
        new FogSpell { m_scale = 1, playerAlpha = 0.3f, timeAlive = 1 }
            .Cast([], Object.Position, 1, culprit is { playerInfo.human: true } || GameManager.InSandbox);
    }

    void CheckNeedsShrinking()
    {
        for (; m_battleData is { needToShrinkAmount: > 0 } data; data.needToShrinkAmount--) DowngradeSize(playVFX: false);
    }

    /// <summary>Sheds a size, and with it a small creature that may get out.</summary>
    void TrappedInTerrainStep()
    {
        if (m_battleData is not { trappedInTerrain: true } data) return;
        if (sizeLevel != 0)
        {
            DowngradeSize(playVFX: false);
            CreateOffspring(m_createOffspringImpulse, newBaseGlub: true);
        }

        data.trappedInTerrain = false;
    }

    public sealed class BattleData
    {
        public int attack;
        public int defence;
        public int power;

        /// <summary>What is left until it has eaten too much, from 1 to 0.</summary>
        public float eatingAbility = 1;
        public int needToShrinkAmount;
        public bool trappedInTerrain;
    }

    /// <summary>It dies when the time is over.</summary>
    public sealed class Infection
    {
        public float timer = float.MinValue;
        public int infectionPlayerIndex = -1;
    }
}
