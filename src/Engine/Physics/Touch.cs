using System.Numerics;

namespace Engine;

/// <summary>A meeting of two colliders as one side sees it, with what held when they met, before the solver pushed them apart.</summary>
/// <param name="SecondPoint">Where sides lie flat on each other, the other end; else the same point.</param>
/// <param name="Normal">Points from the own side to the other.</param>
public readonly record struct Touch(
    Collider Own,
    Collider Other,
    Vector2 Point,
    Vector2 SecondPoint,
    Vector2 Normal,
    Vector2 OwnVelocity,
    Vector2 OtherVelocity)
{
    /// <summary>The object of the other side's body, or of its collider when that belongs to no body.</summary>
    public SceneObject OtherObject => Other.Body?.Object ?? Other.Object;

    public Vector2 RelativeVelocity => OwnVelocity - OtherVelocity;

    /// <summary>The same as the other side sees it.</summary>
    internal Touch Turned => new(Other, Own, Point, SecondPoint, -Normal, OtherVelocity, OwnVelocity);
}
