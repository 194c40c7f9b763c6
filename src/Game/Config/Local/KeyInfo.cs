namespace Tumbloo.Settings.Keys;

/// <summary>A dotted key together with the kind of value expected there.</summary>
public readonly record struct KeyInfo(Type type, string id);
