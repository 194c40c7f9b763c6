namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>One pool that a chest draws from.</summary>
public sealed class Gachas : ABaseConfigClass
{
    public string gachaName = "";
    public float multiplier;
    public string visualId = "";
    public string title = "";
    public string poolName = "";
    public int itemsMin;
    public int itemsMax;
}
