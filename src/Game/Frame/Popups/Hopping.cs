namespace Tumbloo;

/// <summary>Lets a small thing hop on the spot, squashed where it lands.</summary>
public sealed class Hopping : Component
{
    const float Height = 34;
    const float Seconds = 0.7f;

    /// <summary>Several side by side follow each other.</summary>
    public float Delay { get; init; }

    protected override void Frame(float seconds)
    {
        var part = (float)((Game.Clock.UnscaledTime - Delay) % Seconds / Seconds);
        var up = MathF.Max(0, 1 - MathF.Pow(part * 2.6f - 1, 2));
        var squash = up > 0 ? 0 : MathF.Sin((part - 0.77f) / 0.23f * MathF.PI) * 0.18f;
        ((Control)Object).Offset = new(0, up * Height - squash * 20);
        Object.LocalScale = new(1 + squash, 1 - squash);
    }
}
