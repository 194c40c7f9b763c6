using System.Numerics;

namespace Engine;

/// <summary>A meeting of two colliders as one side sees it, with what held when they met, before the solver pushed them apart.</summary>
public readonly record struct Touch(
    Collider Own,
    Collider Other,
    Vector2 Point,
    Vector2 Normal,
    Vector2 OwnVelocity,
    Vector2 OtherVelocity)
{
    /// <summary>The object of the other side's body, or of its collider when that belongs to no body.</summary>
    public SceneObject OtherObject => Other.Body?.Object ?? Other.Object;

    public Vector2 RelativeVelocity => OwnVelocity - OtherVelocity;
}
