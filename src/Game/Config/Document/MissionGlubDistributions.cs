using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A way to choose the race of a mission.</summary>
public sealed class MissionGlubDistributions : ABaseConfigClass
{
    public bool onlyOwnedGlubs;
    public List<WeightedGlubRace> weightedList = [];
}
