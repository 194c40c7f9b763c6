namespace Tumbloo;

/// <summary>How far the player is on the pass, as part of the stored progress.</summary>
public sealed class GlubPassStoredValues : GrowingRecord
{
    public List<int>? collectedFreeRewards;
    public List<int>? collectedPaidRewards;
    public int collectedRepeatedRewards;
    public long currentSeasonEndsTimestamp;

    /// <summary>The season's id.</summary>
    public string? currentConfig;
    public List<Reward>? uncollectedRewards;
    public bool hasShownMainScreenOffer;
    public bool hasPremium;
    public int seasonMatches;

    /// <summary>Only from older versions: ends that the season may have, if they were only too far away because the clock was wrong.</summary>
    public List<long>? laterSeasonEnds;

    /// <summary>Whether the numbers of what was collected are those of today's shorter seasons.</summary>
    public bool hasShorterSeasons;
}
