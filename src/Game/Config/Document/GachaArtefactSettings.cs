namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How often chests pick one artefact.</summary>
public sealed class GachaArtefactSettings : ABaseConfigClass
{
    public int weight;
}
