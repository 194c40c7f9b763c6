namespace Tumbloo;

/// <summary>Lets a spell button answer every press: it gives way while it is held, and shakes when it can't cast.</summary>
public sealed class SpellButtonMotion : Component
{
    Routine? m_motion;

    public required Func<bool> CanCast { get; init; }

    /// <summary>Says why it can't, if anything is to be said.</summary>
    public required Func<string> Reason { get; init; }
    public required Control Body { get; init; }

    /// <summary>Its own, for the button switches the others off.</summary>
    public required PointerEvents Touches { get; init; }

    protected override void Created()
    {
        Touches.Down += _ => OnDown();
        Touches.Up += _ => Spring();
    }

    void OnDown()
    {
        m_motion?.Stop();
        if (!CanCast())
        {
            Refusal.Show(Body, Reason());
            return;
        }

        PopupMotion.Sound("ButtonPress");
        Body.LocalScale = new(0.88f);
    }

    void Spring()
    {
        if (Body.LocalScale.X == 1) return;
        m_motion = Tween.Run(this, 0.22, Ease.OutBack, part => Body.LocalScale = new(0.88f + 0.12f * part));
    }
}
