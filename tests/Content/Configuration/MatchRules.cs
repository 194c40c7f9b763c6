/*
 * Checks the numbers that shape a match: energy, the general settings and the search for
 * opponents. Most are simple ranges, some of which take their limit from another setting, so
 * changing one value can break the rule of another. Two rules calculate first: how long growth
 * alone needs to win, and from where to where opponents are looked for.
 */
using KModules.GameConfiguration;

namespace Tumbloo.Tests;

/// <summary>Matches must be winnable and of the right length, their opponents of the player's strength.</summary>
sealed class MatchRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "Match.md")
{
    public override void CheckAll()
    {
        CheckGeneral();
        CheckOpponents();
        var energy = Data.Energy!;
        // A match that costs more than the most energy one can hold could never be paid for.
        CheckRange(energy.matchEnergyCost, 1, energy.maxEnergy, "energy", nameof(energy.matchEnergyCost));
        Check(energy.energyReplenish > 0 && energy.refillCurrencyAmount > 0, "energy", "energy must come back, and a refill cost something");
    }

    void CheckGeneral()
    {
        var general = Data.General!;
        const string place = "general";
        CheckRange(general.defaultEnemiesAmount, 1, 2, place, nameof(general.defaultEnemiesAmount));
        CheckRange(general.maximumHealthPoints, 30, 50, place, "maximumHealthPoints (a Balloon always begins with 40)");
        // The limit is another setting: lowering maxMana below startMana is reported here.
        CheckRange(general.startMana, 0, general.maxMana, place, nameof(general.startMana));
        CheckRange(general.cameraInertiaDumpenFactor, 0, 0.99f, place, nameof(general.cameraInertiaDumpenFactor));
        CheckRange(general.suddenDeathRisingVelocity, 0.4f, 2, place, "suddenDeathRisingVelocity (floating creatures sink when it is low)");
        CheckRange(general.nightmareGlubsProbability, 0, 1, place, nameof(general.nightmareGlubsProbability));
        CheckRange(general.minCameraZoom, 1, general.maxCameraZoom, place, nameof(general.minCameraZoom));
        CheckRange(general.mapLimitTopThreshold, 15, 100, place, "mapLimitTopThreshold (who flies out of the picture is lost)");
        // The upper limit is the timer itself, so a shorter timer may need a smaller bounce.
        CheckRange(general.suddenDeathBounce, 1, general.suddenDeathTimer, place, nameof(general.suddenDeathBounce));
        Check(general.mapLimitLeftThreshold <= 0 && general.mapLimitBottomThreshold <= 0, place,
            "the left and the lower limit must not be above 0, or they cut off the arena");
        Check(general.manaGenerationTime > 0 && general.upgradeSizeStep > 0 && general.minGlubsConsumeBeforeShrink > 0, place,
            "mana, sizes and meals must be above 0");
        Check(general.gachaFreeBoxTimer > 0, place, "gachaFreeBoxTimer must be above 0, or free chests have no end");

        // The doublings from one creature to victory, times health, divided by the rate. For 16
        // creatures, 40 health and a rate of 1 that is 4 x 40 / 1 = 160 seconds. A timer of 120
        // allows 120 to 360, so it passes; a timer of 200 doesn't. A rate of 0 gives infinity,
        // which is reported as well.
        var growth = Math.Log2(general.glubsVictoryAmount) * general.maximumHealthPoints / general.reproductionRateMultiplier;
        CheckRange((float)growth, general.suddenDeathTimer, 3 * general.suddenDeathTimer, place,
            "the seconds in which growth alone wins (glubsVictoryAmount, maximumHealthPoints, reproductionRateMultiplier against suddenDeathTimer)");
    }

    /// <summary>
    /// Checks the settings that choose opponents by skill and weaken or strengthen them.
    /// </summary>
    void CheckOpponents()
    {
        var matching = Data.MatchMaking!;
        const string place = "matchMaking";
        Check(matching.winstreakMatches > 0 && matching.mmrDiffScale > 0 && matching.mmrDeltaCap > 0, place,
            "winstreakMatches, mmrDiffScale and mmrDeltaCap must be above 0");
        Check(matching is { mmrSpeedMultiplier: > 0, defaultWinninfProbabilityDivisor: 1, defaultWinninfProbabilityDividend: 1 }, place,
            "a victory must raise the skill, by a chance from 0 to 1: leave the two numbers of probability at 1");
        CheckRange(matching.nextWorldEnemyPoolThreshold, 0, 1, place, nameof(matching.nextWorldEnemyPoolThreshold));
        // Only the product is limited: 3 x 0.2 = 0.6 passes, 5 x 0.2 = 1 doesn't. Raising either
        // number may need a lower value for the other.
        CheckRange(matching.maxReproductionRateOffset * matching.reproductionRateDecreaseStep, 0, 0.9f, place,
            "maxReproductionRateOffset x reproductionRateDecreaseStep");

        // Both limits change evenly with the victories, so if they are in order at 0 and at
        // winstreakMatches, they are in order everywhere between.
        foreach (var victories in new[] { 0, matching.winstreakMatches })
        {
            // The lower intercept is subtracted, the higher one added. With slopes 10 and 20 and
            // intercepts 100 and 50, no victory gives -100 to 50, and five give -50 to 150.
            var low = matching.mmrRangeWinrateLowerSlope * victories - matching.mmrRangeLowerIntercept;
            var high = matching.mmrRangeWinrateHigherSlope * victories + matching.mmrRangeHigherIntercept;
            Check(low < high, place, $"after {victories} victories opponents are looked for from {low} to {high}: raise the second");
        }
    }
}
