/*
 * Heals those who eat its crown and shakes while they do. Normally the base class shares the bites
 * among all who touch it. As soon as OnTreeCollision reports a glutton, that eater is kept and
 * every later step bites for it alone.
 */
namespace Tumbloo;

/// <summary>A tree or a bush: gives health to whoever eats of it.</summary>
public sealed class Tree : ShrinkableElement
{
    // A glutton eats it alone, at this speed.
    const float m_beingEatenSpeed = 2;
    const string m_treeShakeName = "tree_shake";

    GlubCollision? m_glutonEater;

    /// <summary>Health for each second.</summary>
    public float ReproductivePower { get; init; } = 80;

    public Collider? Collider { get; init; }

    public ClipPlayer? Animation { get; init; }

    public float Area => Collider?.Bounds.Size is { } size ? size.X * size.Y : 0;

    public override void InteractiveElementFixedUpdate()
    {
        // From full size 1 down to the default threshold of 0.05, a glutton needs about 0.5
        // seconds, a single ordinary eater about 3.2.
        if (m_glutonEater == null) base.InteractiveElementFixedUpdate();
        else ProcessBeingEaten(m_beingEatenSpeed, m_glutonEater);
    }

    public override string GetAnalyticsId() => "leafs";

    protected override void Started() => Animation?.Play(m_treeShakeName);

    protected override void OnBeingEaten(GlubCollision eater)
    {
        // Waiting for the clip to end also keeps the sound from starting anew in each step.
        if (Animation is { IsPlaying: false })
        {
            Animation.Play(m_treeShakeName);
            GlubSounds.Play("Munch", Object.Position);
        }

        eater.OnTreeCollision(ReproductivePower, this, out var isBeingEatenCompletely);
        if (isBeingEatenCompletely) m_glutonEater = eater;
    }

    protected override void OnEaten(GlubCollision eater)
    {
        var glub = eater.Object.Get<Glub>();
        if (glub.isHuman && !GameManager.InSandbox) EventManager.Instance.Raise(new TreeOrBushEaten { glubRaceId = glub.GetGlubRaceId });
    }

    /// <summary>
    /// Ends the loop of the base class in the very step in which a glutton is found.
    /// </summary>
    protected override bool IsEdible() => m_glutonEater == null;
}
