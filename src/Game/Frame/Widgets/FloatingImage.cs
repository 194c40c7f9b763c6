namespace Tumbloo;

/// <summary>A picture that floats by; which one is said from code.</summary>
public sealed class FloatingImage : Component
{
    public required Image Image { get; init; }

    public void Init(Picture? sprite) => Image.Picture = sprite;
}
