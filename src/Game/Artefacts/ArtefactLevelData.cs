/*
 * Copies one progression row of the configuration into fields and gathers its two prices in an
 * UpgradeCost. GetGameplayData of the same manager reads the other values when it describes an
 * artefact for a match.
 */
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

public sealed partial class ArtefactManager
{
    /// <summary>An artefact at one level.</summary>
    public sealed class ArtefactLevelData(ArtefactProgression row)
    {
        /// <summary>
        /// Only the reference is readonly; the prices inside can still be written.
        /// </summary>
        public readonly UpgradeCost upgradeCost = new() { magicCurrency = row.upgradePriceMagicCurrency, shards = row.upgradePriceShards };
        public readonly float customParam1 = row.customParam1;
        public readonly float customParam2 = row.customParam2;
        public readonly float initialCooldownSeconds = row.initialCooldown;
        public readonly float repeatedCooldownSeconds = row.repeatedCooldown;
        public readonly int numberOfUses = row.numberOfUses;
        public readonly int powerIncrease = row.powerIncrease;
    }

    /// <summary>What a level costs.</summary>
    public sealed class UpgradeCost
    {
        public int magicCurrency;
        public int shards;
    }
}
