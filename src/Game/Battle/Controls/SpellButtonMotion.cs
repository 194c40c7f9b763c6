namespace Tumbloo;

/// <summary>Lets a spell button answer every press: it gives way while it is held, and shakes when it can't cast.</summary>
public sealed class SpellButtonMotion : Component
{
    Routine? m_motion;

    public required Func<bool> CanCast { get; init; }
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
        // A shake may have been in the middle.
        Body.Offset = default;
        if (CanCast())
        {
            PopupMotion.Sound("ButtonPress");
            Body.LocalScale = new(0.88f);
            return;
        }

        PopupMotion.Sound("Error");
        m_motion = Tween.Run(this, 0.35, Ease.Linear, part => Body.Offset = new(MathF.Sin(part * MathF.Tau * 2.5f) * 10 * (1 - part), 0));
    }

    void Spring()
    {
        if (Body.LocalScale.X == 1) return;
        m_motion = Tween.Run(this, 0.22, Ease.OutBack, part => Body.LocalScale = new(0.88f + 0.12f * part));
    }
}
