namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>The timed offer of one rarity.</summary>
public sealed class TimedOffersRarity : ABaseConfigClass
{
    public float discount;
    public string gameItemId = "";
    public string currencyType = "";
    public int currencyAmount;
}
