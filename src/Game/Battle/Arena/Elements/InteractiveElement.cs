namespace Tumbloo;

/// <summary>Something in the arena that creatures can touch and use up.</summary>
public abstract class InteractiveElement : Component
{
    protected readonly List<GlubCollision> m_touchingGlubs = [];

    /// <summary>The whole of it, which goes when it is used up.</summary>
    public SceneObject? Root { get; init; }

    /// <summary>The area in which creatures touch it.</summary>
    public ColliderTriggerListener? ColliderTriggerListener { get; init; }

    /// <summary>From now on it touches this.</summary>
    public virtual void OnGlubTouched(GlubCollision glubCollision) { }

    public virtual void Destruction() => Root?.Destroy();

    /// <summary>Once a step, by the arena.</summary>
    public virtual void InteractiveElementFixedUpdate() { }

    protected sealed override void Created()
    {
        if (ColliderTriggerListener is not { } listener) return;
        listener.TriggerEnterAction = touch =>
        {
            if (GlubOf(touch) is not { } glub) return;
            m_touchingGlubs.Add(glub);
            OnGlubTouched(glub);
        };
        listener.TriggerExitAction = touch =>
        {
            if (GlubOf(touch) is { } glub) m_touchingGlubs.Remove(glub);
        };
    }

    protected sealed override void Destroyed() => EventManager.Instance.Raise(new InteractiveElementDestruction { interactiveElement = this });

    static GlubCollision? GlubOf(Touch touch) => touch.OtherObject.Tag == GlubCollision.BOX_TAG ? touch.OtherObject.Find<GlubCollision>() : null;
}
