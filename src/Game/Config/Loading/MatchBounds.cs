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
            glubsVictoryAmount: >= 2,
            defaultEnemiesAmount: >= 1 and < PhysicsLayers.MostPlayers,
            maximumHealthPoints: >= 1,
            reproductionRateMultiplier: > 0,
            upgradeSizeStep: >= 0,
            minCameraZoom: > 0,
            cameraInertiaDumpenFactor: >= 0 and < 1,
        } general,
        Energy: { } energy,
        GlubsLevels: not null,
        GlubsSpells: not null,
        MatchMaking: not null,
    } && general.minCameraZoom <= general.maxCameraZoom && energy.matchEnergyCost <= energy.maxEnergy;
}
