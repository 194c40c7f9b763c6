namespace Engine;

/// <summary>Many particles at one moment of an effect.</summary>
public readonly record struct Burst(float Time, Spread Count);
