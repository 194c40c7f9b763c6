namespace Engine;

enum PreferenceKind : byte { Int, Float, Text }

/// <summary>One remembered value. Numbers are kept as their bits, so that they come back exactly.</summary>
readonly record struct PreferenceValue(PreferenceKind Kind, int Bits, string Text);
