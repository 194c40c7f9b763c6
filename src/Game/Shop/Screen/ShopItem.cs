/*
 * Fills a card from a product and its pack, then carries a click through to the purchase. One of
 * the two Setup overloads has to be called before the card is clicked; which one decides whether
 * the store or the shop manager's own purchase is used. A click runs Buy, which leads to
 * OnFinished directly or by way of BuyNow. There the card is released and the gain is shown.
 */
using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>A card that sells one product, for money or for gems.</summary>
public sealed class ShopItem : Component
{
    const double SecondsOfPress = 0.12;

    // Whoever clicks twice in a row means it once.
    const double SecondsOfDoubleClick = 0.5;

    /// <summary>
    /// Set for products sold for money; Buy tells the two kinds apart by it.
    /// </summary>
    IShopItemData? m_itemData;
    IngameProductDescription? m_ingameItemData;
    RewardPack m_pack = new();
    /// <summary>
    /// True from the click until OnFinished, or until BuyNow gives up. Each way out has to clear
    /// it, or the card stays dead.
    /// </summary>
    bool m_isBuying;
    /// <summary>
    /// Negative infinity lets the first click through at any clock time.
    /// </summary>
    double m_soldAt = double.NegativeInfinity;

    public required Image Picture { get; init; }
    public required Label RewardText { get; init; }
    public required Button BuyButton { get; init; }
    public required Label PriceText { get; init; }

    /// <summary>The place of the picture, which is lit in gold for what gives most for its price.</summary>
    public required Control Panel { get; init; }
    public required Control BestValueObj { get; init; }
    public required Control MostPopularObj { get; init; }

    /// <summary>On the card of the free chest only.</summary>
    public FreeShopItem? FreeItem { get; init; }

    public void Setup(IShopItemData product, RewardPack pack)
    {
        m_itemData = product;
        PriceText.Text = product.priceString;
        // Show derives the price's style from this look, so it has to be set before.
        BuyButton.Look = Looks.Blue;
        Show(pack);
    }

    public void Setup(IngameProductDescription product, RewardPack pack)
    {
        m_ingameItemData = product;
        PriceText.Text = product.price <= 0 ? Localization.GetTranslation(TB_STR_COLLECT) : $"<sprite=1> {CountingNumber.Format(product.price)}";
        BuyButton.Look = product.price <= 0 ? Looks.Green : Looks.Violet;
        Show(pack);
    }

    protected override void Created() => BuyButton.Clicked += OnBuyButtonClick;

    void Show(RewardPack pack)
    {
        m_pack = pack;
        Object.Name = pack.name;
        // Takes the colours of the button's look but keeps the size that the template chose for
        // this card.
        PriceText.Look = BuyButton.Look!.Text with { Size = PriceText.Style.Size, MostLines = 1, SmallestSize = 18 };
        RewardText.Text = pack.inGameName != "" ? Localization.GetTranslation(pack.inGameName) : pack.GetRewardString();
        // An empty pack leaves the template's picture as it is.
        if (pack.itemsInPack is [var first, ..]) Picture.Picture = ProductDescription.PictureOf(first, pack.priceTier);
        MostPopularObj.Active = pack.rewardFlavor == RewardFlavor.MostPopular;
        BestValueObj.Active = pack.rewardFlavor == RewardFlavor.BestValue;
        if (BestValueObj.Active) Panel.Plate = ShopTemplates.GoldPanel;
    }

    void OnBuyButtonClick()
    {
        // A second press would buy a second time.
        if (m_isBuying || Game.Clock.UnscaledTime < m_soldAt + SecondsOfDoubleClick) return;
        m_isBuying = true;
        Run(Buy());
    }

    IEnumerator<Wait> Buy()
    {
        // Leaves the button time to be seen pressed before anything covers it.
        yield return Wait.UnscaledSeconds(SecondsOfPress);
        if (m_itemData != null) ShopManager.Instance.Purchase(m_itemData, OnFinished, AnalyticsKeys.PurchaseOrigins.ShopItem);
        else if (FreeItem != null) FreeItem.Collect(BuyNow);
        else BuyNow();
    }

    void BuyNow()
    {
        // Reached only if no product for money was set, so the other Setup must have run.
        var product = m_ingameItemData!;
        // The stored time rules, whatever the countdown shows.
        if (product.price <= 0 && !ShopManager.Instance.IsFreeChestReady)
        {
            // No purchase follows, so OnFinished won't release the card.
            m_isBuying = false;
            FreeItem?.UpdateState();
            return;
        }

        ShopManager.Instance.Purchase(product.gameItemId, result => OnFinished(result.isSuccessful), BuyButton);
    }

    void OnFinished(bool isBought)
    {
        m_isBuying = false;
        // A failed purchase sets no time of sale, so the player can try again at once.
        if (!isBought) return;
        m_soldAt = Game.Clock.UnscaledTime;
        // For money products the price is null here, and the comparison is false.
        if (m_ingameItemData?.price <= 0)
        {
            // Reported first, because UpdateState then asks whether the chest is ready.
            ShopManager.Instance.OnFreeBoxCollected();
            FreeItem?.UpdateState();
            return;
        }

        Tween.Run(this, 0.2, Ease.Linear, part => Picture.LocalScale = new(1 - 0.1f * MathF.Sin(part * MathF.PI)));
        // Packs with several things, or with something other than currency, have no single counter
        // to fly to.
        if (m_pack.itemsInPack is [{ rewardType: RewardType.Currency } money]) CountMoney(money);
    }

    /// <summary>It flies from the card to its counter, as soon as no thanks cover them.</summary>
    void CountMoney(RewardItem money)
    {
        var now = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(money.currencyType);
        var thanks = Game.Scenes.FindFirst<PurchaseSuccessfulPopup>();
        foreach (var plate in BuyButton.Canvas?.All<CurrencyPlate>(alsoInactive: false) ?? [])
        {
            if (plate.Amounts.GetValueOrDefault(money.currencyType) is not { } counter) continue;
            // The stored amount already contains the purchase. With 600 now and 100 bought, the
            // counter goes back to 500 and then counts up to 600.
            counter.Set(now - money.currencyAmount);
            if (thanks == null) Fly();
            else thanks.AddCloseOrOkClickedAction(Fly);

            void Fly() => counter.Collect(now - money.currencyAmount, now, Picture.WorldArea.Center);
        }
    }
}
