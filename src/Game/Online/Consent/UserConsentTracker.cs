/*
 * Sends one analytics event when a consent popup is shown and one when it is answered.
 * UserConsent.ShowPopupAsync calls the two methods in that order, before and after its wait.
 */
using KModules.Analytics;

namespace KModules.UserConsent;

/// <summary>Reports the questions and their answers.</summary>
public sealed class UserConsentTracker : AScriptableTracker<UserConsentUserData>
{
    protected override string preferencesKey => "UserConsent_Analytics_UserData";

    public void OnPopupShown(string name) => Track(AnalyticsEvents_UserConsent.POPUP_SCREEN_SHOWN, name);

    /// <summary>
    /// The button is the answer in lower case: "accept", "deny" or "cancel".
    /// </summary>
    public void OnPopupButtonPressed(string name, string button) => Track(AnalyticsEvents_UserConsent.POPUP_SCREEN_CLICKED, name, button);

    void Track(string eventName, string name, string? button = null)
    {
        // The dictionary is reused, so without this the last "button" would go out with the next
        // shown event.
        eventData.Clear();
        eventData["name"] = name;
        eventData["screen_stage"] = 0;
        if (button != null) eventData["button"] = button;
        TrackEvent(eventName, eventData, AnalyticsModule.ETrackingEndpoint.PRODUCT_ANALYTICS);
    }
}

/// <summary>Tells with every event what the player allows now.</summary>
public sealed class UserConsentUserData : AUserData
{
    public bool allowPersonalizedAds => UserConsent.allowPersonalizedAds;

    /// <summary>
    /// ShowPersonalizedAdsPopupAsync stores the answer after the click is tracked.
    /// </summary>
    public override void Populate(Dictionary<string, object?> data) => data["ads_personalized"] = allowPersonalizedAds;
}

public static class AnalyticsEvents_UserConsent
{
    public const string POPUP_SCREEN_SHOWN = "POPUP_SCREEN_SHOWN";
    public const string POPUP_SCREEN_CLICKED = "POPUP_SCREEN_CLICKED";
}
