using Tumbloo;

namespace KModules.GameConfiguration;

/// <summary>Tells whether matches can be played with a configuration: begun, seen, and won by somebody.</summary>
static class MatchBounds
{
    /// <summary>Whatever else is missing leaves a part of the game empty. A number that is missing is 0.</summary>
    public static bool Allow(ConfigData data) => data is
    {
        General:
        {
            glubsVictoryAmount: >= 2 and <= 200,
            defaultEnemiesAmount: >= 1 and < PhysicsLayers.MostPlayers,
            maximumHealthPoints: >= 1 and <= 10_000,
            upgradeHealthPoints: >= 0 and <= 10_000,
            reproductionRateMultiplier: > 0 and <= 10,
            upgradeSizeStep: >= 0 and <= 2,
            startMana: >= 0 and <= 100,
            maxMana: >= 0 and <= 100,
            manaGenerationTime: >= 0 and <= 100,
            suddenDeathRisingVelocity: >= 0 and <= 10,
            mapLimitLeftThreshold: >= -20 and <= 0,
            mapLimitRightThreshold: >= 0 and <= 20,
            mapLimitBottomThreshold: >= -20 and <= 0,
            mapLimitTopThreshold: >= 0 and <= 100,
            minCameraZoom: >= 1,
            maxCameraZoom: <= 30,
            cameraInertiaDumpenFactor: >= 0 and < 1,
        } general,
        Energy: { matchEnergyCost: >= 0 } energy,
        GlubsLevels: { maxMasteryLevel: > 0 },
        GlubsSpells: not null,
        MatchMaking: not null,
    } && general.minCameraZoom <= general.maxCameraZoom && energy.matchEnergyCost <= energy.maxEnergy;
}
