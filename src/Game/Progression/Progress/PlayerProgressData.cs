namespace Tumbloo;

/// <summary>
/// All that the player has reached, stored as one text. Members are stored under exactly these names, slips included,
/// and in this order.
/// </summary>
public sealed class PlayerProgressData : GrowingRecord
{
    /// <summary>One for each world, in their order.</summary>
    public List<WorldProgressEntry> worldProgressEntries = [];
    public List<GlubProgressEntry> glubProgressEntries = [];

    /// <summary>The most mastery points of all races together that the player ever had; it never falls.</summary>
    public int maxReachedMasteryPoints;
    public GachaStoredValues? gachaStoredValues;
    public int engagementChestIndex;
    public int turorialChestIndex;

    /// <summary>Seconds since 1970, UTC; 0 or less while no free chest is on its way.</summary>
    public long freeChestReadyTiestamp;

    // Tutorial matches don't count in these.
    public int winstreak;
    public int losestreak;
    public int totalMatches;
    public int totalWonMatches;
    public GlubPassStoredValues? glubPassStoredValues;
    public List<SmartOfferData>? currentOffersStatus;
    public List<string>? cachedActiveOffers;
    public int currentCachedOffersMatchesThreshold;
    public LeaderboardProgressData? leaderboard;
    public ArtefactProgressData? artefacts;
}
