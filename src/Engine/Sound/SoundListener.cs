using System.Numerics;

namespace Engine;

/// <summary>The ears: positional sounds are louder the nearer they are to its object, and come from their side.</summary>
public sealed class SoundListener : Component
{
    // The far ear still hears something, as it does in a room.
    const float WidestPan = 0.8f;

    /// <summary>At this distance a sound is half as loud as close by.</summary>
    public float Reach { get; set; } = 10;

    /// <summary>How loud a sound at this place is in each ear, from 0 to 1.</summary>
    public (float left, float right) Hear(Vector2 position)
    {
        var away = (position - Object.Position) / Math.Max(Reach, 0.001f);
        var loudness = 1 / (1 + away.LengthSquared());
        var pan = Math.Clamp(away.X, -WidestPan, WidestPan);
        return (loudness * Math.Min(1, 1 - pan), loudness * Math.Min(1, 1 + pan));
    }

    protected internal override void OnEnabled() => Game.Sound.Listener = this;

    protected internal override void OnDisabled()
    {
        if (Game.Sound.Listener == this) Game.Sound.Listener = null;
    }
}
