using System.Numerics;

namespace Engine;

/// <summary>A meeting of two colliders as one side sees it, with what held at the moment of the touch, before the solver.</summary>
public readonly record struct Touch(
    SceneObject Other,
    Vector2 Point,
    Vector2 Normal,
    Vector2 RelativeVelocity,
    Vector2 OwnVelocity,
    Vector2 OtherVelocity);
