using System.Numerics;

namespace Tumbloo;

/// <summary>An artefact that its owner casts in a match: without mana, but with a cooldown and so many uses.</summary>
public abstract class ActiveArtefactEffect(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex)
{
    // Long enough to be noticed for what happens in a moment.
    const float SecondsAtBar = 1.5f;

    float m_cooldownLeft = artefactData.initialCooldownSeconds;
    float m_cooldownTotal = artefactData.initialCooldownSeconds;
    float m_repeatedCooldownSeconds = artefactData.repeatedCooldownSeconds;
    int m_usesLeft = artefactData.numberOfUses;
    FingerCircle? m_cachedFingerPointer;
    RoutineHolder? m_cachedRoutineHolder;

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

    /// <summary>Once a frame, unless the match is paused or over.</summary>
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

    /// <summary>Gives it away: the next aim gets a new one.</summary>
    public FingerCircle? ReleaseFingerPointer()
    {
        var pointer = GetFingerPointer();
        m_cachedFingerPointer = null;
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

    /// <summary>Selects creatures of these participants only.</summary>
    protected FingerCircle CreateDefaultFingerPointer(float radius, Color color, params IEnumerable<int> playerIndicesCollision)
    {
        var pointer = CreateSimpleCustomFingerPointer(FingerCircle.Template(), radius, playerIndicesCollision);
        foreach (var line in pointer.Object.Children) line.Shade = color;
        return pointer;
    }

    /// <param name="template">Made for a radius of 1.</param>
    protected FingerCircle CreateSimpleCustomFingerPointer(SceneObject template, float radius, params IEnumerable<int> playerIndicesCollision)
    {
        template.Name = $"player{ownerPlayerIndex}_{artefactData.artefactId}_pointer";
        template.LocalScale = new(radius);
        var pointer = Runtime.Current.Scenes.Add(template, GameManager.Instance?.GetPointerContainer).Get<FingerCircle>();
        pointer.SetPlayerCollision(playerIndicesCollision);
        return pointer;
    }

    /// <summary>Waits while the match is paused, and ends with it.</summary>
    protected void StartRoutine(IEnumerator<Wait> routine)
    {
        if (m_cachedRoutineHolder is not { Exists: true })
        {
            m_cachedRoutineHolder = new();
            var item = new SceneObject(artefactData.artefactId + "CoroutineHolder") { Components = { m_cachedRoutineHolder } };
            Runtime.Current.Scenes.Add(item, GameManager.Instance?.GetObjectsContainer);
        }

        m_cachedRoutineHolder.Run(routine);
    }

    /// <summary>At the bar of a participant on whom it works, which may happen out of sight.</summary>
    protected void ShowAtBar(int playerIndex, float seconds = SecondsAtBar) =>
        GUIManager.instance?.GetPlayerStatusBar(playerIndex)?.ShowArtefact(artefactData.artefactId, seconds);

    protected void ShowAtAllBars(float seconds)
    {
        foreach (var player in GameManager.Instance?.GetPlayerManagerList ?? []) ShowAtBar(player.index, seconds);
    }

    /// <summary>For routines: seconds in which the match goes on.</summary>
    protected Wait Played(float seconds) => m_cachedRoutineHolder!.Played(seconds);

    sealed class RoutineHolder : Component
    {
        float m_time;

        public Wait Played(float seconds)
        {
            var end = m_time + seconds;
            return Wait.Until(() => m_time >= end);
        }

        protected override void Frame(float seconds)
        {
            if (GameManager.Instance is not { GameHasEnded: false } match) Object.Destroy();
            else if (!match.IsPaused) m_time += seconds;
        }
    }
}
