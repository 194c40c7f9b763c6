namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How chests give the artefact shards of one rarity.</summary>
public sealed class GachaArtefactRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    public float shardsCount;
}
