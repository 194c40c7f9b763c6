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
    public static readonly DateTime BaseTime = new(1970, 1, 1);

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

    /// <summary>The whole seconds up to now.</summary>
    public static long Now => (long)Elapsed;

    static double Elapsed => (Runtime.Current.Clock.LocalNow.DateTime - BaseTime).TotalSeconds;

    public bool IsTimeAvailable() => ExpirationTime == 0 || ExpirationTime > Now;

    /// <summary>0 for an offer that stays.</summary>
    public float SecondsLeft() => ExpirationTime == 0 ? 0 : (float)(ExpirationTime - Elapsed);

    public void Expire() => (Status, IsRecurrent) = (SmartOfferStatus.Expired, false);

    public override string ToString() =>
        $"OfferId: {OfferId}, Status: {Status}, Type: {Type}, Priority: {Priority}, "
        + $"ExpirationTime: {Date(ExpirationTime)}, ActivationTime: {Date(ActivationTime)}";

    static string Date(long seconds) => (seconds == long.MaxValue ? BaseTime : BaseTime.AddSeconds(seconds)).ToString("s");
}
