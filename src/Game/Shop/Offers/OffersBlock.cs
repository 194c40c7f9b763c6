namespace Tumbloo;

/// <summary>The stall of all offers: first those of the server, then the game's own.</summary>
public sealed class OffersBlock : Component
{
    Control? m_timedOffer;
    Control? m_worldOffer;

    ShopStall Stall => (ShopStall)Object;

    public static ShopStall Build()
    {
        var block = new OffersBlock();
        var stall = new ShopStall(Palette.Pink) { Components = { block } };
        // Without a store, those of the game wait unseen, too.
        if (SmartOffersManager.Instance.GetAllCurrentActiveOffers() is not { } sent) return stall;
        foreach (var offer in sent) stall.Add(NewOfferShopItem.Build(offer));
        var offers = OffersManager.instance;
        if (offers.GetTimedOffer() is { IsActive: true } timed) stall.Add(block.m_timedOffer = OfferItem.Build(timed));
        if (offers.GetWorldOffer() is { IsActive: true } world) stall.Add(block.m_worldOffer = OfferItem.Build(world));
        return stall;
    }

    protected override void OnEnabled()
    {
        this.Listen<TimedOfferCleared>(OnTimedOfferCleared);
        this.Listen<WorldOfferCleared>(OnWorldOfferCleared);
        this.Listen<WorldOfferRefreshed>(OnWorldOfferRefreshed);
    }

    /// <summary>Cards come and go within a frame; only what is left at its end counts.</summary>
    protected override void LateFrame()
    {
        if (!Stall.Cards.Any()) EventManager.Instance.Raise(new ShopBlockRemoved { tab = Shop.Tab.Offers });
    }

    void OnTimedOfferCleared(TimedOfferCleared cleared) => Remove(ref m_timedOffer);

    void OnWorldOfferCleared(WorldOfferCleared cleared) => Remove(ref m_worldOffer);

    void OnWorldOfferRefreshed(WorldOfferRefreshed refreshed)
    {
        Remove(ref m_worldOffer);
        Stall.Add(m_worldOffer = OfferItem.Build(OffersManager.instance.GetWorldOffer()));
    }

    static void Remove(ref Control? card)
    {
        if (card != null) ShopStall.Remove(card);
        card = null;
    }
}
