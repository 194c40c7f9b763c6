namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How chests give the shards of one rarity.</summary>
public sealed class GachaRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    public float shardsCount;
}
