namespace Tumbloo;

/// <summary>How balloons puff themselves up.</summary>
public sealed class BalloonGlubSettings
{
    /// <summary>Each size needs so many times the health of the one before.</summary>
    public float sizeHpMultiplier;
    public float initialMaxHP;
}
