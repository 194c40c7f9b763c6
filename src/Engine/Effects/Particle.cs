using System.Numerics;

namespace Engine;

/// <summary>One of many small pictures in flight.</summary>
struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Rotation;
    public float Spin;
    public float Size;
    public float Age;
    public float Life;
    public Color Color;
}
