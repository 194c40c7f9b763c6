/*
 * Gathers settings for matches, the camera, offers and the free chest in one row class, without
 * logic or checks. ConfigData.General gives the section's first row, or null when there is none,
 * so a reader has to allow for a missing row.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>What holds for every match, the camera, the server's offers and the free chest.</summary>
public sealed class General : ABaseConfigClass
{
    public int localNotificationsMatchesRegistration;
    public float manaGenerationTime;
    public int startMana;
    /// <summary>
    /// Nothing here keeps startMana at or below this value.
    /// </summary>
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
    /// <summary>
    /// The four map limits are independent values; their order, left against right and bottom
    /// against top, is not enforced here.
    /// </summary>
    public float mapLimitLeftThreshold;
    public float mapLimitRightThreshold;
    public float mapLimitBottomThreshold;
    public float mapLimitTopThreshold;
    public float cameraAutoPanningFactor;
    public float maxCameraZoom;
    public float minCameraZoom;
    public bool suddenDeathEnabled;
    public Duration suddenDeathTimer = new();
    public Duration suddenDeathBounce = new();
    public bool suddenDeathUnteam;
    public float suddenDeathRisingVelocity;
    public bool nightmareGlubsEnabled;
    /// <summary>
    /// Stored as given, with no range applied by this class.
    /// </summary>
    public float nightmareGlubsProbability;
    public int minGlubsConsumeBeforeShrink;
    public int maxOffersTotal;
    public int maxOffersPerType;
    public int offerPopupShowMatchFrame;
    public int offerPopupShownLimit;
    public int offerCacheAfterPurchaseMatchesAmount;
    public Duration gachaFreeBoxTimer = new();
}
