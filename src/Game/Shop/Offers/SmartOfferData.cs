namespace Tumbloo;

public enum SmartOfferStatus
{
    Active = 0,

    /// <summary>Would be active if there weren't so many already.</summary>
    Staged = 1,
    Available = 2,
    NotReached = 3,
    Expired = 4,
}

/// <summary>What became of one of the server's offers, as part of the stored progress. Instants are seconds since 1970 on the device's clock.</summary>
public sealed class SmartOfferData : GrowingRecord
{
    public string OfferId = "";
    public SmartOfferStatus Status = SmartOfferStatus.Expired;
    public long ActivationTime = long.MaxValue;
    public int Priority;

    /// <summary>0 for an offer that stays.</summary>
    public long ExpirationTime;
    public string Type = "";
    public List<GlubRaceID>? DecidedGlubRaces;
    public bool IsRecurrent;
    public int WasShownTotalAmount;
    public int WasShownMatchesAgoAmount;
    public bool MustCheckMatches;
}
