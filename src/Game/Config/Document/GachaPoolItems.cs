/*
 * Describes one entry of a pool. Rows can share a poolName, while the inherited id finds a single
 * row, so a pool is gathered by filtering.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>Something that a pool can give.</summary>
public sealed class GachaPoolItems : ABaseConfigClass
{
    public string poolName = "";
    public float luckIncrement;
    public bool predetermined;
    public int pullNumber;
    public int weight;
    public float isLucky;
    public string itemType = "";
    public string glubRarity = "";
    public string glubRace = "";
    public int min;
    public int max;
}
