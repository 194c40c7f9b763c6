namespace Tumbloo;

/// <summary>An element that shrinks while creatures eat it.</summary>
public abstract class ShrinkableElement : InteractiveElement
{
    bool m_isUsedUp;

    /// <summary>At this size it is used up.</summary>
    public float DestructionThreshold { get; init; } = 0.05f;

    /// <summary>What it loses each second to each who eats.</summary>
    public float ShrinkSpeed { get; init; } = 0.3f;

    /// <summary>The part that shrinks.</summary>
    public SceneObject? ObjectContainer { get; init; }

    public override void InteractiveElementFixedUpdate()
    {
        // It stands there until the frame ends, but has nothing more to give.
        if (m_isUsedUp || GameManager.Instance is { GameIsPreparing: true }) return;
        if (m_touchingGlubs.Count == 0)
        {
            OnStopBeingEaten();
            return;
        }

        // Eating can kill and spawn, but who touches it changes only between steps.
        for (var i = 0; i < m_touchingGlubs.Count; i++)
        {
            var eater = m_touchingGlubs[i];
            if (!eater.Exists || eater.Object.Get<Glub>() is { isUnteamed: true } or { isBeingDestroyed: true }) continue;
            OnBeingEaten(eater);
            if (ProcessBeingEaten(ShrinkSpeed, eater) || !IsEdible()) break;
        }
    }

    /// <summary>True when that was the last bite.</summary>
    public bool ProcessBeingEaten(float speed, GlubCollision? eater)
    {
        if (m_isUsedUp || speed <= 0 || Root is not { IsActive: true } || ObjectContainer is not { } container) return false;
        var before = container.LocalScale;
        var bite = (float)Clock.StepSeconds * speed;
        container.LocalScale = new(Math.Max(0, before.X - bite), Math.Max(0, before.Y - bite));
        EventManager.Instance.Raise(new ShrinkableElementConsumption { shrinkableElement = this, value = before.X - container.LocalScale.X });
        if (container.LocalScale.X > DestructionThreshold) return false;
        m_isUsedUp = true;
        if (eater is { Exists: true }) OnEaten(eater);
        Destruction();
        return true;
    }

    /// <summary>Its name in reports.</summary>
    public abstract string GetAnalyticsId();

    protected virtual void OnBeingEaten(GlubCollision eater) { }

    protected virtual void OnStopBeingEaten() { }

    protected virtual void OnEaten(GlubCollision eater) { }

    /// <summary>Whether more than one can eat of it.</summary>
    protected virtual bool IsEdible() => true;

    /// <summary>It stays in the scene, but nobody sees or touches it any more.</summary>
    protected void SwitchOff()
    {
        if (Root is not { Active: true }) return;
        Root.Active = false;
        EventManager.Instance.Raise(new InteractiveElementDestruction { interactiveElement = this });
    }
}
