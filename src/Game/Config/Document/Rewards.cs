/*
 * Holds a bundle of gifts as plain data: five lists that start empty, and three numbers that start
 * at zero.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A bundle of gifts.</summary>
public sealed class Rewards : ABaseConfigClass
{
    public List<Currency> currency = [];
    public List<GlubShards> glubShards = [];
    public List<string> gachas = [];
    public List<string> glubs = [];
    public List<string> randomGlubsRarity = [];
    public int shardsForGivenGlub;
    public int energy;
    public int trophies;
}
