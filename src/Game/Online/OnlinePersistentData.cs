namespace Tumbloo;

/// <summary>What the game remembers about its dealings with the server.</summary>
public sealed class OnlinePersistentData : GrowingRecord
{
    const int MostOffersBeforeNext = 10;

    public List<string> messagesRead = [];

    /// <summary>The code by which the player can be found; empty until somebody asks for it.</summary>
    public string? randomPlayerString;

    /// <summary>Whether the server knows the code.</summary>
    public bool playerStringSaved;
    public float highestPurchasePrice;

    // The latest ones, the last of them at the end.

    public List<string> offersShown = [];
    public List<string> offersPurchased = [];

    /// <summary>Contests made for debugging.</summary>
    public List<LeaderboardEvent> debugLeaderboardEvents = [];

    public void AddMessageRead(string messageUniqueId) => messagesRead.Add(messageUniqueId);

    /// <summary>Whether no purchase cost as much before.</summary>
    public bool RecordPurchase(decimal pricePointDecimal)
    {
        var price = (float)pricePointDecimal;
        if (price <= highestPurchasePrice) return false;
        highestPurchasePrice = price;
        return true;
    }

    public void RecordOfferShown(string id) => Record(offersShown, id);

    public void RecordOfferPurchased(string id) => Record(offersPurchased, id);

    static void Record(List<string> offers, string id)
    {
        offers.Remove(id);
        if (offers.Count > MostOffersBeforeNext) offers.RemoveAt(0);
        offers.Add(id);
    }
}
