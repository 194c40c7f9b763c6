namespace Tumbloo;

/// <summary>What the player is on the way to, as the main menu shows it.</summary>
public sealed class GlubPassButtonData
{
    /// <summary>Of the last checkpoint that was reached.</summary>
    public int accumulatedPoints;
    public int checkpointIdx;

    /// <summary>The next one with a reward.</summary>
    public required GlubPassCheckpointConfig nextCheckpoint;

    /// <summary>Rewards that were reached, but not collected.</summary>
    public int prizesToCollect;

    /// <summary>From the last checkpoint to the next one.</summary>
    public int nextCheckpointAccumCost;
    public bool isRepeatableCheckpoint;

    public override string ToString() => $"Checkpoint {checkpointIdx}, accumulatedPoints: {accumulatedPoints}, pointsToReachDiff: {nextCheckpointAccumCost}";
}
