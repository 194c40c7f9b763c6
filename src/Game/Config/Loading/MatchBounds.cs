using Tumbloo;

namespace KModules.GameConfiguration;

/// <summary>Tells whether matches can be played with a configuration: begun, seen, and won by somebody.</summary>
static class MatchBounds
{
    const float HighestRating = 1_000_000;

    /// <summary>Whatever else is missing leaves a part of the game empty. A number that is missing is 0.</summary>
    /// <remarks>Odd matches are allowed. Far beyond these bounds they stand still, run out of memory, end at once or can't be seen.</remarks>
    public static bool Allow(ConfigData data) => data is
    {
        General:
        {
            glubsVictoryAmount: >= 2 and <= 1000,
            defaultEnemiesAmount: >= 1 and < PhysicsLayers.MostPlayers,
            maximumHealthPoints: >= 1,
            reproductionRateMultiplier: > 0 and <= 1000,
            upgradeSizeStep: >= 0 and <= 10,
            manaGenerationTime: <= 0 or >= 0.001f,
            startMana: <= 1000,
            maxMana: <= 1000,
            // Inwards, some arenas have a start 5 metres from the edge.
            mapLimitLeftThreshold: >= -100 and <= 3,
            mapLimitRightThreshold: >= -3 and <= 100,
            mapLimitBottomThreshold: <= 3,
            minCameraZoom: >= 0.01f,
            cameraInertiaDumpenFactor: >= 0 and < 1,
        } general,
        Energy:
        {
            // What a match gives back can't add up to more than can be counted.
            matchEnergyCost: >= -1000,
            // Seconds: the next point has to come before the end of the calendar.
            energyReplenish.secondsValue: <= 1e11f,
        } energy,
        GlubsLevels: not null,
        GlubsSpells: not null,
        MatchMaking:
        {
            reproductionRateIncreaseStep: <= 10,
            reproductionRateDecreaseStep: >= -10,
            // Infinite ratings find no opponents, and those of the player are stored.
            startingPlayerSkill: >= -HighestRating and <= HighestRating,
            mmrRangeWinrateLowerSlope: >= -HighestRating and <= HighestRating,
            mmrRangeLowerIntercept: >= -HighestRating and <= HighestRating,
            mmrRangeWinrateHigherSlope: >= -HighestRating and <= HighestRating,
            mmrRangeHigherIntercept: >= -HighestRating and <= HighestRating,
            mmrDeltaCap: >= -HighestRating,
        },
    } && general.minCameraZoom <= general.maxCameraZoom && energy.matchEnergyCost <= energy.maxEnergy;
}
