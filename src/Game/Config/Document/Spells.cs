namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>The texts and traits of a spell.</summary>
public sealed class Spells : ABaseConfigClass
{
    public string titleStrId = "";
    public string descriptionStrId = "";
    public bool accumulative;
    public float aoeModifier;
    public string onCastStrId = "";
    public string analyticsName = "";
}
