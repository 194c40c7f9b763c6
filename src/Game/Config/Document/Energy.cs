using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What a match costs in energy, and how it comes back.</summary>
public sealed class Energy : ABaseConfigClass
{
    public int maxEnergy;
    public int matchEnergyCost;
    public Duration energyReplenish = new();
    public string refillCurrencyType = "";
    public int refillCurrencyAmount;
    public int adsEnergyReward;
    public bool victoryReturn;
}
