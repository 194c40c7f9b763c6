using System.Numerics;

namespace Tumbloo;

// How a creature grows, shrinks and multiplies.
public partial class Glub
{
    // The longest that one of many offspring waits, so that they don't all appear at once.
    const float maxOffspringDelay = 0.2f;

    readonly Dictionary<SpellID, int> m_accumulatedSpells = [];
    float m_sizeFactor = 1;
    float m_impulseForce = 1;
    Vector2 m_createOffspringImpulse;

    /// <summary>Its scale; 1 at birth.</summary>
    public float sizeFactor
    {
        get => m_sizeFactor;
        set
        {
            if (m_sizeFactor == value) return;
            var before = m_sizeFactor;
            m_sizeFactor = value;
            Object.LocalScale = new(value);
            GetVisual.OnGrow(value);
            GetCollision?.OnGrown();
            GetPhysics.OnSizeChanged(value / before);
        }
    }

    /// <summary>How many steps it grew.</summary>
    public int sizeLevel => General.upgradeSizeStep > 0 ? (int)MathF.Round((m_sizeFactor - 1) / General.upgradeSizeStep) : 0;

    /// <summary>So much health it gathers before it multiplies or grows. Growing raises its own, not that of its children.</summary>
    public float maximumHP { get; protected set; } = General.maximumHealthPoints;

    public virtual void UpgradeSize(bool playVFX)
    {
        if (playVFX) PlayEffect(PoolLocator.EffectType.Grow);
        var strength = m_playerManager?.playerConfiguration.GetGrowSpellMultipler() ?? 1;
        sizeFactor += strength * General.upgradeSizeStep;
        maximumHP += strength * General.upgradeHealthPoints;
    }

    public void DowngradeSize(bool playVFX)
    {
        if (sizeLevel == 0) return;
        if (playVFX) PlayEffect(PoolLocator.EffectType.Shrink);
        var strength = m_playerManager?.playerConfiguration.GetShrinkSpellMultipler() ?? 1;
        sizeFactor = Math.Max(1, m_sizeFactor - strength * General.upgradeSizeStep);
        maximumHP = Math.Max(General.maximumHealthPoints, maximumHP - strength * General.upgradeHealthPoints);
    }

    /// <summary>Its offspring will jump out farther.</summary>
    public void UpgradeImpulse()
    {
        m_impulseForce += 0.4f;
        GetVisual.PlayEffect(PoolLocator.EffectType.Upgrade, color: SpellEffects.Sun);
    }

    public void SetImpulseForce(float force) => m_impulseForce = force;

    public void CreateOffspring(bool triggeredBySpell)
    {
        if (!Object.IsActive) return;
        var push = new Vector2(Game.Random.Range(-4f, 4f), 4 * (m_playerManager?.playerInfo.jumpImpulseModifier ?? 1)) * m_impulseForce;
        m_createOffspringImpulse = push;
        if (triggeredBySpell) Run(CreateOffspringSoon(push));
        else CreateOffspring(push, newBaseGlub: false);
    }

    /// <param name="newBaseGlub">It takes only the look, and appears beside its parent.</param>
    public void CreateOffspring(Vector2 exitAcceleration, bool newBaseGlub)
    {
        if (m_playerManager == null || m_isDestroying) return;
        var place = Object.Position;
        if (newBaseGlub) place.X += GetBounds.Size.X / 2 * (Game.Random.Range(-1f, 1f) < 0 ? -1 : 1);
        // On a glide through a hill, or beside a wall, there may be no room for a child.
        if (m_playerManager.SpawnNewGlub(Helpers.AboveGround(place, newBaseGlub ? 1 : m_sizeFactor)) is not { } offspring) return;
        // The very first one ever jumps to the left, where the tutorial points.
        if (isHuman && m_isTutorialActive && MetagameInfo.Instance.CurrentTutorialStage == 0 && m_playerManager.GlubsCount == 2) exitAcceleration.X = -4;
        offspring.GetPhysics.QueueAddForce(exitAcceleration, relative: true);
        if (newBaseGlub) offspring.GetVisual.TakeAfter(GetVisual.colorPreset);
        else offspring.TakeAfter(GetState(), GetVisual.colorPreset, mimic: false);
        offspring.currentHP = 0;
        offspring.SetAccumulatedSpells(m_accumulatedSpells);
    }

    /// <summary>Everything that another creature can take over from it.</summary>
    public State GetState() => new(m_sizeFactor, m_impulseForce, Object.Position, Object.Rotation, GetPhysics.GetState());

    /// <param name="mimic">Also stands and moves where the other did.</param>
    public void TakeAfter(State state, GlubColorPreset? colors, bool mimic)
    {
        m_impulseForce = state.impulseFactor;
        sizeFactor = state.sizeFactor;
        GetVisual.TakeAfter(colors);
        if (mimic) (Object.Position, Object.Rotation) = (state.position, state.rotation);
        GetPhysics.TakeAfter(state.physicsState, mimic);
    }

    /// <summary>Remembers a spell that reached it.</summary>
    public void AccumulateSpell(SpellID spell) => m_accumulatedSpells[spell] = GetAccumulatedSpellValue(spell) + 1;

    /// <summary>How often a spell reached it and its ancestors.</summary>
    public int GetAccumulatedSpellValue(SpellID spell) => m_accumulatedSpells.GetValueOrDefault(spell);

    public void SetAccumulatedSpells(Dictionary<SpellID, int> spells)
    {
        m_accumulatedSpells.Clear();
        foreach (var (spell, times) in spells) m_accumulatedSpells[spell] = times;
    }

    protected void PlayEffect(PoolLocator.EffectType type, bool rotate = true) => GetVisual.PlayEffect(type, m_sizeFactor * 0.75f, rotate, follow: true);

    IEnumerator<Wait> CreateOffspringSoon(Vector2 push)
    {
        yield return Wait.Seconds(Game.Random.Range(0f, maxOffspringDelay));
        CreateOffspring(push, newBaseGlub: false);
    }

    public readonly record struct State(float sizeFactor, float impulseFactor, Vector2 position, float rotation, GlubPhysics.State physicsState);
}
