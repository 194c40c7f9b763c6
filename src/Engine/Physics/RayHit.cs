using System.Numerics;

namespace Engine;

/// <summary>The first thing a ray met.</summary>
public readonly record struct RayHit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
