using System.Text.RegularExpressions;
using KModules.Analytics;

namespace Tumbloo;

/// <summary>Through it the game's own events reach analytics, once that has started and where the player's country allows it.</summary>
public sealed partial class AnalyticsTracker : AScriptableTracker<AnalyticsGlobalData>
{
    protected override string preferencesKey => "analytics_global_data";

    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, AnalyticsModule.ETrackingEndpoint endPoint)
    {
        if (AnalyticsModule.isInitialized && GeolocationHelper.Instance.EventAvailableInCurrentCountry(eventName)) TrackEvent(eventName, parameters, endPoint);
    }

    /// <summary>Adds what the game knows to events of the modules.</summary>
    public override void PopulateExtraEventData(string eventName, Dictionary<string, object?> eventData)
    {
        switch (eventName)
        {
            case AnalyticsEvents.LAUNCH_SESSION_STARTED:
                if (NotificationsManager.Instance.GetLastNotificationData() is { Length: > 0 } push) eventData["push"] = push;
                break;
            case "SHOP_PURCHASE_STARTED" or "SHOP_PURCHASE_ADDED" or "SHOP_PURCHASE_FAILED":
                if (ShopManager.Instance.lastPurchaseOfferContent is { Length: > 0 } content) eventData["offer_content"] = content;
                if (eventName != "SHOP_PURCHASE_ADDED" || eventData.GetValueOrDefault("pack") is not string pack) break;
                if (PackType().Match(pack) is { Success: true } match) eventData["pack_type"] = match.Groups[1].Value;
                break;
        }
    }

    // The letters at the end of a product's id, before its number.
    [GeneratedRegex(@"([A-Za-z]+)\d*$")]
    private static partial Regex PackType();
}
