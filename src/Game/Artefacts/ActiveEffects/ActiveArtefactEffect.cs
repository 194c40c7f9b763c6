using System.Numerics;

namespace Tumbloo;

/// <summary>An artefact that its owner casts in a match: without mana, but with a cooldown and so many uses.</summary>
public abstract class ActiveArtefactEffect(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex)
{
    float m_cooldownLeft = artefactData.initialCooldownSeconds;
    float m_cooldownTotal = artefactData.initialCooldownSeconds;
    float m_repeatedCooldownSeconds = artefactData.repeatedCooldownSeconds;
    int m_usesLeft = artefactData.numberOfUses;
    FingerCircle? m_cachedFingerPointer;

    public enum ControlMode
    {
        TapToActivate = 0,
        TargetToActivate = 1,
    }

    public abstract ControlMode controlMode { get; }

    public MatchInfo.GameplayArtefactData artefactData { get; } = artefactData;
    public int ownerPlayerIndex { get; } = ownerPlayerIndex;
    public int usesLeft => m_usesLeft;
    public bool isInfinite => m_usesLeft < 0;
    public bool isOnCooldown => m_cooldownLeft > 0;
    public float cooldownLeft => Math.Max(0, m_cooldownLeft);
    public bool canBeCast => !isOnCooldown && m_usesLeft != 0;

    public bool IsOwner(int playerIndex) => playerIndex == ownerPlayerIndex;

    /// <summary>From 0 to 1.</summary>
    public float GetCooldownReadyPercentage() => !isOnCooldown || m_cooldownTotal <= 0.0001f ? 1 : 1 - cooldownLeft / m_cooldownTotal;

    /// <summary>Once a frame while the match runs.</summary>
    public void UpdateTimers() => m_cooldownLeft -= Runtime.Current.Clock.FrameSeconds;

    /// <summary>Once in every frame.</summary>
    public virtual void UpdateLogic() { }

    public virtual bool IsValidTarget(Glub glub) => !glub.isBeingDestroyed && !glub.isUnteamed;

    /// <summary>False when it can't be cast there: then it costs nothing.</summary>
    public bool Cast(List<Glub> targets, Vector2 castCenter)
    {
        if (ValidateTargetPosition(castCenter) is not { } point)
        {
            Runtime.Current.Log.Warn(artefactData.artefactId + ": invalid cast point!");
            return false;
        }

        if (!CastInternal(targets, point)) return false;
        OnWasCast();
        return true;
    }

    public void OnWasCast()
    {
        m_cooldownLeft = m_cooldownTotal = m_repeatedCooldownSeconds;
        if (m_usesLeft > 0) m_usesLeft--;
    }

    /// <summary>The circle that aims it, hidden until somebody does; none for artefacts that need no aim.</summary>
    public FingerCircle? GetFingerPointer()
    {
        if (m_cachedFingerPointer is { Exists: true }) return m_cachedFingerPointer;
        m_cachedFingerPointer = CreateFingerPointer();
        if (m_cachedFingerPointer is not { } pointer) return null;
        pointer.artefactId = artefactData.artefactId;
        pointer.Hide();
        // Opponents don't show where they aim.
        if (GameManager.Instance?.HumanPlayer is { } human && !IsOwner(human.index)) pointer.SetVisualsVisible(false);
        return pointer;
    }

    /// <summary>Where to cast instead, or none when it can't be there.</summary>
    public virtual Vector2? ValidateTargetPosition(Vector2 position) => position;

    // For the debug pages.

    public void SetCooldown(float cooldown) => m_cooldownLeft = m_cooldownTotal = cooldown;

    public void AddUses(int count)
    {
        if (!isInfinite) m_usesLeft += count;
    }

    public void MakeInfinite()
    {
        m_repeatedCooldownSeconds = 0;
        m_usesLeft = -1;
        SetCooldown(0);
    }

    protected virtual bool CastInternal(List<Glub> targets, Vector2 castCenter) => false;

    protected virtual FingerCircle? CreateFingerPointer() => null;
}
