namespace Tumbloo;

/// <summary>One season of the pass: its checkpoints, and the last one that pays again and again.</summary>
public sealed class GlubPassConfig
{
    // Far more than anybody earns in a season: nobody's memory must be filled by a broken balance.
    const int MostCopies = 1000;

    readonly string m_passId;
    readonly List<GlubPassCheckpointConfig> m_checkpoints = [];
    readonly GlubPassCheckpointConfig? m_repeatedCheckpoint;

    public GlubPassConfig(string passId)
    {
        m_passId = passId;
        // The repeated one stands behind all others, wherever its row is.
        foreach (var row in Temp.Settings.data.glubPassRewards.Where(row => row.season == passId).OrderBy(row => row.repeated))
        {
            var (free, paid) = (Temp.Settings.FindReward(row.freeRewardId), Temp.Settings.FindReward(row.paidRewardId));
            var checkpoint = new GlubPassCheckpointConfig(row.points, TotalPoints + row.points, free, paid);
            if (!row.repeated)
            {
                m_checkpoints.Add(checkpoint);
                continue;
            }

            if (m_repeatedCheckpoint != null) LogChannels.GlubPass.Error($"There are several repeated checkpoints in the '{passId}' glub pass!");
            m_repeatedCheckpoint = checkpoint;
        }
    }

    GlubPassConfig(string passId, IEnumerable<GlubPassCheckpointConfig> checkpoints)
    {
        m_passId = passId;
        m_checkpoints.AddRange(checkpoints);
    }

    /// <summary>What it takes to reach the last checkpoint.</summary>
    public int TotalPoints => m_checkpoints.Count == 0 ? 0 : m_checkpoints[^1].threshold;

    public string GetConfigId() => m_passId;

    /// <summary>Its first checkpoints, a point each, to try a whole season in a minute.</summary>
    public GlubPassConfig ForTrials(string passId) =>
        new(passId, m_checkpoints.Take(6).Select((checkpoint, i) => checkpoint with { pointsToReach = Math.Min(i, 1), threshold = i }));

    /// <summary>The first one is the start.</summary>
    public IReadOnlyList<GlubPassCheckpointConfig> GetCheckpoints() => m_checkpoints;

    /// <summary>Where a season has none, it is one that is never reached.</summary>
    public GlubPassCheckpointConfig GetRepeatedCheckpoint() => m_repeatedCheckpoint ?? new(0, TotalPoints, Reward.Empty, Reward.Empty);

    public IEnumerable<GlubPassCheckpointConfig> GetReachedCheckpoints(int points) => m_checkpoints.TakeWhile(checkpoint => checkpoint.threshold <= points);

    /// <summary>How often the points beyond the last checkpoint have paid for the repeated one.</summary>
    public int GetRepeatedCopies(int points) =>
        GetRepeatedCheckpoint().pointsToReach is > 0 and var step ? Math.Clamp((points - TotalPoints) / step, 0, MostCopies) : 0;
}

/// <summary>A place on the pass where rewards wait.</summary>
/// <param name="pointsToReach">From the checkpoint before it; for the repeated one, from each time to the next.</param>
/// <param name="threshold">From the start of the season.</param>
public sealed record GlubPassCheckpointConfig(int pointsToReach, int threshold, Reward freeReward, Reward paidReward)
{
    public string GetName() => $"{freeReward.GetString()}, {paidReward.GetString()}";
}
