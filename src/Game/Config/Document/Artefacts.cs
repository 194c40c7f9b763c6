namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>An artefact that creatures carry.</summary>
public sealed class Artefacts : ABaseConfigClass
{
    public bool availableFromStart;
    public int chanceUnlocksAtLevel;
    public bool active;
    public string rarity = "";
    public string tribe = "";
    public string efffectId = "";
    public int minGlubLevel;
    public string nameStringId = "";
    public string descriptionStringId = "";
    public string statsStringId = "";
    public string statsUpgrade1StringId = "";
    public string statsUpgrade2StringId = "";
    public string statsUpgradeChargesStringId = "";
}
