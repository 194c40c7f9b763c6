/*
 * Scores a decision by the difference in height between its blob and the nearest enemy blob on the
 * casting side.
 */
namespace Tumbloo.AI;

/// <summary>How far the nearest group of others is above or below.</summary>
public sealed class AveragePosEnemyBlobSensor : ValuedSensor<AveragePosEnemyBlobSensor.Config>
{
    /// <summary>
    /// Returned as it is, without passing through the curve.
    /// </summary>
    const float NoEnemies = -1;

    protected override float Compute(AIAgent agent, Decision decision, Config config)
    {
        // Left searches towards smaller Y, Right towards greater.
        if (BlobCalculator.GetNearestEnemyBlob(agent.playerIndex, decision.blob, decision.castingSide == CastingSide.Left) is not { } other) return NoEnemies;
        // With MinY 2 and MaxY 10, a distance of 4 reads the curve at 0.25.
        return ValueLerp(config, Math.Abs(decision.blob.Center.Y - other.Center.Y), config.MinY, config.MaxY);
    }

    public sealed class Config : BaseSensorConfig
    {
        public float MinY;
        public float MaxY;
    }
}
