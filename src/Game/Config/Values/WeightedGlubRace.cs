using Tumbloo;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>How often a race is drawn among others.</summary>
public sealed class WeightedGlubRace
{
    public GlubRaceID glubRaceId;
    public float weight;
}
