namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>The offer that comes with one world.</summary>
public sealed class WorldOffer : ABaseConfigClass
{
    public float milestonePercentage;
    public string glubRarity = "";
    public string gameItemId = "";
    public string currencyType = "";
    public int currencyAmount;
}
