namespace Tumbloo;

/// <summary>Leaves a small fog wherever it hits something hard.</summary>
public sealed class SmogGlubPhysics : GlubPhysics
{
    readonly FogSpell m_fogSpell = new() { m_scale = 0.15f, timeAlive = 6, playerAlpha = 0.05f };

    /// <summary>The speed that a touch must exceed.</summary>
    public float MinCollision { get; init; } = 4;

    protected override void TouchBegan(Touch touch)
    {
        var speed = touch.RelativeVelocity.Length();
        if (speed > MinCollision) m_fogSpell.Cast([], Object.Position, speed, isHuman: true);
    }
}
