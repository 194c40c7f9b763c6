/*
 * Declares three row classes with settings for matches: the general ones, energy and matchmaking.
 * They are plain data on top of ABaseConfigClass, and none refers to another. ConfigData keeps a
 * section for each and gives its first row through a property. Unset values are zero, false, empty
 * text or a new Duration, so a number left out looks the same as one set to 0.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What holds for every match, the camera, the server's offers and the free chest.</summary>
public sealed class General : ABaseConfigClass
{
    public int localNotificationsMatchesRegistration;
    public float manaGenerationTime;
    public int startMana;
    public int maxMana;
    public int glubsVictoryAmount;
    public int defaultEnemiesAmount;
    public float upgradeSizeStep;
    public int maximumHealthPoints;
    public int upgradeHealthPoints;
    public bool enableHaptics;
    public Duration spawnImpactCooldown = new();
    public float tutorialReproductionRateMultiplier;
    public float reproductionRateMultiplier;
    public float cameraInertiaDumpenFactor;
    public Duration infectionDuration = new();
    public float mapLimitLeftThreshold;
    public float mapLimitRightThreshold;
    public float mapLimitBottomThreshold;
    public float mapLimitTopThreshold;
    public float cameraAutoPanningFactor;
    /// <summary>
    /// Nothing here keeps this at or above minCameraZoom, so the two need to be edited as a pair.
    /// </summary>
    public float maxCameraZoom;
    public float minCameraZoom;
    public bool suddenDeathEnabled;
    public Duration suddenDeathTimer = new();
    public Duration suddenDeathBounce = new();
    public bool suddenDeathUnteam;
    public float suddenDeathRisingVelocity;
    public bool nightmareGlubsEnabled;
    public float nightmareGlubsProbability;
    public int minGlubsConsumeBeforeShrink;
    public int maxOffersTotal;
    public int maxOffersPerType;
    public int offerPopupShowMatchFrame;
    public int offerPopupShownLimit;
    public int offerCacheAfterPurchaseMatchesAmount;
    public Duration gachaFreeBoxTimer = new();
}

/// <summary>What a match costs in energy, and how it comes back.</summary>
public sealed class Energy : ABaseConfigClass
{
    public int maxEnergy;
    public int matchEnergyCost;
    public Duration energyReplenish = new();
    /// <summary>
    /// Belongs with refillCurrencyAmount: the amount alone does not say what is paid, and an unset
    /// type is empty text, not null.
    /// </summary>
    public string refillCurrencyType = "";
    public int refillCurrencyAmount;
    public int adsEnergyReward;
    public bool victoryReturn;
}

/// <summary>How ratings move, and which opponents they lead to.</summary>
public sealed class MatchMaking : ABaseConfigClass
{
    public float nextWorldEnemyPoolThreshold;
    public float startingPlayerSkill;
    public int winstreakMatches;
    public int maxReproductionRateOffset;
    public float reproductionRateIncreaseStep;
    public float reproductionRateDecreaseStep;
    public float mmrDiffScale;
    /// <summary>
    /// Slopes and intercepts come in pairs, one lower and one higher. A line depends on both parts,
    /// so a slope of 2 with an intercept of 5 gives 11 at 3; changing one part alone moves the
    /// result.
    /// </summary>
    public float mmrRangeWinrateLowerSlope;
    public float mmrRangeLowerIntercept;
    public float mmrRangeWinrateHigherSlope;
    public float mmrRangeHigherIntercept;
    public float defaultWinninfProbabilityDivisor;
    public float defaultWinninfProbabilityDividend;
    public float mmrSpeedMultiplier;
    public float mmrDeltaCap;
}
