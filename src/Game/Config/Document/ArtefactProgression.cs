/*
 * Holds the numbers for one artefact level. The inherited id is what finds a row; artefactId and
 * level are ordinary values, so collecting one artefact's levels means filtering the rows.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>An artefact at one of its levels.</summary>
public sealed class ArtefactProgression : ABaseConfigClass
{
    public string artefactId = "";
    public int level;
    public int upgradePriceShards;
    public int upgradePriceMagicCurrency;
    public float customParam1;
    public float customParam2;
    public Duration initialCooldown = new();
    public Duration repeatedCooldown = new();
    public int numberOfUses;
    public int powerIncrease;
}
