namespace Tumbloo;

/// <summary>Turns something of the arena for ever, like the sails of a windmill.</summary>
public sealed class Simple2DRotator : Component
{
    /// <summary>Degrees for each second.</summary>
    public float Speed { get; init; }

    protected override void Frame(float seconds) => Object.LocalRotation = (Object.LocalRotation + Speed * seconds) % 360;
}
