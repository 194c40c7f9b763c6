using Tumbloo;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>A number of one race's shards.</summary>
public sealed class GlubShards
{
    public GlubRaceID glubRace;
    public int amount;
}
