namespace Tumbloo;

/// <summary>Offers that the game's server makes to players.</summary>
public sealed class SmartOffersManager : Singleton<SmartOffersManager>
{
    /// <summary>Whether any race is for sale now.</summary>
    public bool HasGlubOffered => false;

    public void Init() { }

    public bool IsGlubOffered(GlubRaceID race) => false;

    public GlubRaceID GetRandomOfferedGlub() => GlubRaceID.Undefined;

    /// <param name="forPopup">Only one that is due to be shown by itself.</param>
    public OnlineOffer? GetCurrentFirstActiveOffer(bool forPopup) => null;

    public void OnPopUpOfferShown(string offerId) { }

    /// <summary>In the frame in which the player gets the goods. Whatever it changes is stored with them.</summary>
    public void OnOfferSold(PurchaseOrder order) { }

    public IEnumerator<Wait> UpdateConfigRoutine()
    {
        yield break;
    }
}
