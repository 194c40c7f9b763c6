using System.Numerics;

namespace Engine;

/// <summary>A finger on the screen: where it is, and how far it moved since the last frame.</summary>
public readonly record struct Finger(long Id, Vector2 Place, Vector2 Move);
