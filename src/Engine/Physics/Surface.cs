namespace Engine;

/// <summary>How a collider rubs and bounces. Several may share one; a change reaches all of them in the next step.</summary>
public sealed class Surface
{
    public float Friction { get; set; } = 0.5f;
    public float Bounce { get; set; } = 0.1f;

    public Surface Copy() => new() { Friction = Friction, Bounce = Bounce };
}
