/*
 * Holds the settings of seasons. The sequence is a list, so its order is kept, and it starts empty
 * rather than null.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How seasons follow each other.</summary>
public sealed class GlubPass : ABaseConfigClass
{
    public int seasonMatchesBeforeGlubpassAppearance;
    public bool showGlubPassEverySeason;
    public Duration lengthSeconds = new();
    public string inAppId = "";
    public List<string> sequence = [];
}
