using Engine;

namespace Tumbloo;

/// <summary>The colours that tell one participant's creatures from another's.</summary>
public sealed record GlubColorPreset(Color bodyColor, Color eyeColor, Color irisColor);
