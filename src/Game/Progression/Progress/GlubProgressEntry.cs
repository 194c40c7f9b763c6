namespace Tumbloo;

/// <summary>What the player has reached with one race.</summary>
public sealed class GlubProgressEntry : GrowingRecord
{
    public GlubRaceID glubRaceId;

    /// <summary>-1 for a locked race.</summary>
    public int glubLevel = -1;
    public int masteryPoints;

    /// <summary>The highest rank ever; it never falls.</summary>
    public int maxMasteryLevel;
    public int shards;

    // Tutorial matches don't count in these.
    public int totalMatches;
    public int totalWonMatches;

    // As the configuration was when the record was last loaded, to notice when it changes.
    public int currentMaxLevel;
    public int currentShardsForNextLevel;

    public bool IsUnlocked() => glubLevel >= 0;
}
