/*
 * Holds one daily mission as plain data: a text id, two weights, three goals by size and a
 * distribution.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A daily mission.</summary>
public sealed class MissionsData : ABaseConfigClass
{
    public string descriptionStrId = "";
    public int baseWeight;
    public int triggerWeight;
    public int goalSmall;
    public int goalMedium;
    public int goalLarge;
    public string glubDistribution = "";
}
