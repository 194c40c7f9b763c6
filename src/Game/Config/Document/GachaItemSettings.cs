namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How one kind of chest item behaves.</summary>
public sealed class GachaItemSettings : ABaseConfigClass
{
    public float conversionRate;
    public bool repeatable;
    public bool scalable;
    public bool onlyWhenLeaderboard;
    public bool onlyAfterArtefactTutorial;
}
