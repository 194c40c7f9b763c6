/*
 * Holds one rarity. The rarity text is a separate value from the inherited id that finds the row.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A rarity of races.</summary>
public sealed class GlubRarities : ABaseConfigClass
{
    public int common;
    public string rarity = "";
    public string analyticsName = "";
    public string titleStrId = "";
    public int visualNumberStars;
}
