namespace Tumbloo.AI;

/// <summary>Turns one side of the battle, as seen from one decision, into points.</summary>
public abstract class BaseValuedSensor : Component
{
    /// <summary>The points for what it sees.</summary>
    public abstract float Compute(AIAgent agent, Decision decision);

    /// <summary>The same, with the points that it gives in any case.</summary>
    public abstract float ComputePoints(AIAgent agent, Decision decision);

    /// <summary>The first of the nearest ones.</summary>
    public static Glub? GetNearestEnemyGlub(int ownPlayerIndex, Decision decision, bool checkOnlyWithDecisionSide, out float nearestGlubDistance)
    {
        nearestGlubDistance = float.PositiveInfinity;
        Glub? nearest = null;
        foreach (var blob in BlobCalculator.GetAllEnemyBlobs(ownPlayerIndex))
        {
            var glub = blob.NearestGlubToOrdinate(decision.GetCastingX(), checkOnlyWithDecisionSide, decision.castingSide, out var distance);
            if (distance < nearestGlubDistance) (nearest, nearestGlubDistance) = (glub, distance);
        }

        return nearest;
    }

    /// <summary>The blob with the biggest creature of all others.</summary>
    public static Blob? GetBiggestEnemyGlub(int ownPlayerIndex) => BlobCalculator.GetAllEnemyBlobs(ownPlayerIndex).MaxBy(blob => blob.BiggestGlub.sizeFactor);

    protected static float ValueLerp(BaseSensorConfig config, float value, float from, float to) => Points(config, (value - from) / (to - from));

    protected static float Points(BaseSensorConfig config, float part) =>
        config.MinPoints + (config.MaxPoints - config.MinPoints) * config.Curve.Evaluate(part);
}
