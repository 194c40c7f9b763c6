using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// What the player does to buy something, and what is said about it.
public sealed partial class ShopManager
{
    /// <summary>The screen that waits for the store, and for what.</summary>
    (string gameItemId, Action<bool>? finished)? m_waiting;

    /// <summary>What the offer held that was bought last; empty when it was no offer.</summary>
    public string lastPurchaseOfferContent { get; private set; } = "";

    /// <summary>
    /// Buys something for money. When the callback hears that it was paid, the player has the goods already and the offer is
    /// crossed off: nothing is left to give. What is in the goods is shown without the caller's help, too.
    /// </summary>
    /// <param name="onPurchaseFinished">Hears whether it was paid.</param>
    /// <param name="from">Where the player bought it.</param>
    /// <param name="offerContent">What an offer holds, for reports.</param>
    /// <param name="order">For an offer: what it promises beside the product's pack.</param>
    public void Purchase(IShopItemData item, Action<bool>? onPurchaseFinished, string from, string offerContent = "", PurchaseOrder? order = null)
    {
        // The other purchase keeps its own callback.
        if (ShopModule.IsBusy())
        {
            onPurchaseFinished?.Invoke(false);
            return;
        }

        WaitingOverlay.Instance.Show();
        m_waiting = (item.gameItemId, onPurchaseFinished);
        lastPurchaseOfferContent = offerContent;
        if (order != null) PurchaseOrders.Add(item.gameItemId, order);
        ShopModule.PurchaseProduct(item, from);
    }

    /// <summary>Buys something for gems, or takes what is free.</summary>
    /// <param name="onPurchaseFinished">Hears once how it ended.</param>
    /// <param name="card">Where the player pressed, to say there that the gems don't reach.</param>
    public void Purchase(string ingameItemId, Action<OperationResult>? onPurchaseFinished, Control? card = null)
    {
        lastPurchaseOfferContent = "";
        if (GlubAssetsDatabase.Instance.ingameProducts.GetProductDescription(ingameItemId) is not { } product || GetRewardPack(ingameItemId) == null)
        {
            Runtime.Current.Log.Error($"can't find ingame item {ingameItemId}");
            onPurchaseFinished?.Invoke(default);
            return;
        }

        if (product.price > 0 && !MetagameInfo.Instance.CurrencyManager.TryToSpend(
            CurrencyType.Hard, product.price, product.analyticsID, AnalyticsKeys.SpendTypes.Free, disablePopup: true))
        {
            onPurchaseFinished?.Invoke(default);
            OnNotEnoughGems(card);
            return;
        }

        AwardPurchasePayout(ingameItemId, onPurchaseFinished);
    }

    static void OnNotEnoughGems(Control? card)
    {
        if (card != null) Refusal.Show(card, Localization.GetTranslation(NOT_ENOUGH_GEMS));
        EventManager.Instance.Raise(new ShopLack(Shop.Tab.HardCurrency));
    }

    void OnPurchaseComplete(IShopItemData? item, bool isRestore)
    {
        // What is in offers and chests is shown instead.
        if (item != null && !item.gameItemId.Contains("offer") && !item.gameItemId.Contains("gacha"))
            Popup.Open<PurchaseSuccessfulPopup>(CommonPopups.GetPurchaseSuccessPopup());
        EndWaiting(item?.gameItemId, isPaid: true);
    }

    void OnPurchaseFailed(IShopItemData? item, OperationResult result)
    {
        // Nobody asked for what fails by itself.
        if (item != null && m_waiting?.gameItemId == item.gameItemId)
        {
            PurchaseOrders.Take(item.gameItemId);
            if (DescribeFailure(result.failureReason) is { } description)
                SimpleTextPopup.Create(Localization.GetTranslation(TB_STR_PURCHASE_FAILED), Localization.GetTranslation(description));
        }

        EndWaiting(item?.gameItemId, isPaid: false);
    }

    static void OnNothingToRestore() =>
        FadeOutUI.ShowText(Localization.GetTranslation(TB_STR_NOTHING_TO_RESTORE), UISettings.FontMaterialId.CommonOutlineWhite, 50);

    /// <summary>A store that never answered has been given up. What it delivers later comes with its own thanks.</summary>
    void OnShopModuleBusy(bool isBusy)
    {
        if (!isBusy) EndWaiting(m_waiting?.gameItemId, isPaid: false);
    }

    void EndWaiting(string? gameItemId, bool isPaid)
    {
        if (m_waiting is not { } waiting || waiting.gameItemId != gameItemId) return;
        // It may buy the next thing.
        m_waiting = null;
        WaitingOverlay.Instance.Hide();
        waiting.finished?.Invoke(isPaid);
    }

    static string? DescribeFailure(PurchaseFailureReason reason) => reason switch
    {
        PurchaseFailureReason.PURCHASING_UNAVAILABLE => TB_STR_PURCHASE_PURCHASING_UNAVAILABLE,
        PurchaseFailureReason.EXISTING_PURCHASE_PENDING => TB_STR_PURCHASE_PENDING,
        PurchaseFailureReason.PRODUCT_UNAVAILABLE => TB_STR_PURCHASE_PRODUCT_UNAVAILABLE,
        PurchaseFailureReason.SIGNATURE_INVALID => TB_STR_PURCHASE_SIGNATURE_INVALID,
        PurchaseFailureReason.USER_CANCELLED => TB_STR_PURCHASE_USER_CANCELLED,
        PurchaseFailureReason.PAYMENT_DECLINED => TB_STR_PURCHASE_PAYMENT_DECLINED,
        PurchaseFailureReason.DUPLICATE_TRANSACTION => TB_STR_PURCHASE_DUPLICATE_TRANSACTION,
        PurchaseFailureReason.UNKNOWN => TB_STR_PURCHASE_UNKNOWN,
        _ => null,
    };
}
