namespace Tumbloo;

/// <summary>Lets a spell button answer every press: it gives way while it is held, and shakes when it can't cast.</summary>
public sealed class SpellButtonMotion : Component
{
    readonly ShakeHUDTransition m_shake = new() { Offset = 8 };
    Routine? m_motion;

    public required Func<bool> CanCast { get; init; }
    public required Control Body { get; init; }

    /// <summary>Its own, for the button switches the others off.</summary>
    public required PointerEvents Touches { get; init; }

    protected override void Created()
    {
        Body.Components.Add(m_shake);
        Touches.Down += _ => OnDown();
        Touches.Up += _ => Spring();
    }

    void OnDown()
    {
        m_motion?.Stop();
        m_shake.StopShaking();
        if (CanCast())
        {
            PopupMotion.Sound("ButtonPress");
            Body.LocalScale = new(0.88f);
            return;
        }

        PopupMotion.Sound("Error");
        m_shake.StartShaking(times: 3);
    }

    void Spring()
    {
        if (Body.LocalScale.X == 1) return;
        m_motion = Tween.Run(this, 0.22, Ease.OutBack, part => Body.LocalScale = new(0.88f + 0.12f * part));
    }
}
