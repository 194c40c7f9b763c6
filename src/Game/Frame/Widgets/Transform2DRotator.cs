namespace Tumbloo;

/// <summary>Turns a part of the interface for ever, like the rays behind a prize.</summary>
public sealed class Transform2DRotator : Component
{
    /// <summary>Degrees for each second.</summary>
    public float Speed { get; init; } = 20;

    public bool StartRandomAngle { get; init; }

    protected override void Started()
    {
        if (StartRandomAngle) Object.LocalRotation = Game.Managers.Get<EffectDice>().Random.Range(0f, 360f);
    }

    protected override void Frame(float seconds) => Object.LocalRotation = (Object.LocalRotation + Speed * Game.Clock.UnscaledFrameSeconds) % 360;
}
