/*
 * Sends an event for each turn a purchase takes and keeps the player's running totals. The module
 * reports a start, then success or failure, and brackets restores with a start and a finish; in
 * between, a success counts as restored and leaves the totals alone. All events are built in the
 * one shared eventData, which therefore has to be cleared before each is filled. The interruption
 * token is switched on when a purchase or restore starts and off when it ends.
 */
using KModules.Analytics;

namespace KModules.ShopCore;

/// <summary>Reports purchases, and counts them.</summary>
public sealed class ShopCoreTracker : AScriptableTracker<ShopCoreUserData>
{
    // What a store leaves of the price.
    const float NetShare = 0.7f;

    bool isRestoreOnGoing;

    protected override string preferencesKey => "ShopCoreModule_Analytics_UserData";

    public void OnPurchaseStarted(IShopItemData item, string placement)
    {
        interruptionToken.isActive = true;
        Track("SHOP_PURCHASE_STARTED", item, placement);
    }

    public void OnPurchaseSuccessful(IShopItemData item, string placement)
    {
        interruptionToken.isActive = false;
        // Restored goods were paid for earlier: counting them again would inflate the totals and
        // the revenue.
        if (isRestoreOnGoing)
        {
            eventData.Clear();
            eventData["pack"] = item.storeItemId;
            Track("SHOP_PURCHASE_RESTORED");
            return;
        }

        // Reports count in what the product costs everywhere, not in the player's currency.
        var price = (float)item.pricePointDecimal;
        userData.purchaseCount++;
        userData.totalMoneySpent += price;
        userData.Save();
        Track("SHOP_PURCHASE_ADDED", item, placement);
        // The count is saved, so this holds only for the first purchase on record, not the first
        // in each run.
        if (userData.purchaseCount == 1)
        {
            TrackEvent("UNIQUE_FIRST_PURCHASE", null, AnalyticsModule.ETrackingEndpoint.ATTRIBUTION);
            TrackEvent("UNIQUE_FIRST_PURCHASE", null, AnalyticsModule.ETrackingEndpoint.APP_ANALYTICS);
        }

        // A price point of 4.99 gives about 3.49.
        var revenue = price * NetShare;
        // Still holds price, pack and placement from the event before, which don't belong in this
        // one.
        eventData.Clear();
        eventData["revenue_currency"] = "USD";
        eventData["net_revenue"] = revenue;
        TrackEvent("NET_PURCHASE_ADDED", eventData, AnalyticsModule.ETrackingEndpoint.ATTRIBUTION);
        TrackRevenue(item.gameItemId, 1, revenue);
    }

    public void OnPurchaseFailed(IShopItemData item, string placement, OperationResult result)
    {
        interruptionToken.isActive = false;
        // Has to come before reason and message are set, because Fill clears everything.
        Fill(item, placement);
        eventData["reason"] = result.failureReason.ToString();
        eventData["message"] = result.failureMessage;
        Track("SHOP_PURCHASE_FAILED");
    }

    public void OnPurchaseLost(StoreProduct? product)
    {
        eventData.Clear();
        eventData["pack"] = product?.id ?? "undefined";
        Track("SHOP_PURCHASE_LOST");
    }

    public void OnRestorePurchaseStarted() => interruptionToken.isActive = isRestoreOnGoing = true;

    public void OnRestorePurchaseFinished() => interruptionToken.isActive = isRestoreOnGoing = false;

    /// <summary>
    /// Leaves eventData holding just these three entries, to which a caller may add its own before
    /// sending.
    /// </summary>
    void Fill(IShopItemData item, string placement)
    {
        eventData.Clear();
        eventData["price"] = item.pricePointDecimal;
        eventData["pack"] = item.storeItemId;
        eventData["placement"] = placement;
    }

    void Track(string name, IShopItemData item, string placement)
    {
        Fill(item, placement);
        Track(name);
    }

    void Track(string name) => TrackEvent(name, eventData, AnalyticsModule.ETrackingEndpoint.PRODUCT_ANALYTICS);
}

/// <summary>What the player paid so far.</summary>
public sealed class ShopCoreUserData : AUserData
{
    public float totalMoneySpent;
    public int purchaseCount;

    public override void InitializeUserData() => (totalMoneySpent, purchaseCount) = (0, 0);

    /// <summary>
    /// Zero is valid, as a new player has it. Only the first bad value found is logged.
    /// </summary>
    public override bool IsValid()
    {
        if (totalMoneySpent < 0) ShopCoreDebug.LogError($"total money spent is invalid :: {totalMoneySpent}");
        else if (purchaseCount < 0) ShopCoreDebug.LogError($"purchase count is invalid :: {purchaseCount}");
        else return true;
        return false;
    }

    public override void Populate(Dictionary<string, object?> data)
    {
        data["money_spent"] = totalMoneySpent;
        data["number_of_purchases"] = purchaseCount;
        data["shop_core_module_version"] = ShopModule.VERSION;
    }
}
