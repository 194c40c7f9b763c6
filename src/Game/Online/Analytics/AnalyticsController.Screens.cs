/*
 * Reports which screens and popups the player sees, what was answered in them, and how the
 * tutorials advance. Each method turns its arguments into a small map and sends it at once through
 * Track, keeping no state. Stage and RateMeVersion supply the shared wording, so that events about
 * the same tutorial or popup carry equal values. OnTutorialFinished alone goes beyond the default
 * endpoint.
 */
using ETrackingEndpoint = KModules.Analytics.AnalyticsModule.ETrackingEndpoint;
using Events = Tumbloo.AnalyticsKeys.Events;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    public void OnStageScreenShown() => Track(Events.StageScreenShown);

    public void OnGlubsScreenShown() => Track(Events.GlubsScreenShown);

    public void OnGlubsInfoPopupShown(GlubRaceID glubRaceId) => Track(Events.GlubInfoScreenShown, new() { ["glub_id"] = GlubId(glubRaceId) });

    public void OnDailyMissionPopupShown() => Track(Events.MissionScreenShown);

    /// <summary>
    /// The overload is picked by the type of the second argument. Both send the same event, with
    /// either a tab or a section key, never both.
    /// </summary>
    public void OnShopOpened(string openedFrom, Shop.Tab tabId) =>
        Track(Events.ShopScreenShown, new() { ["from"] = openedFrom, ["tab"] = tabId.ToString() });

    public void OnShopOpened(string openedFrom, Shop.Section sectionId) =>
        Track(Events.ShopScreenShown, new() { ["from"] = openedFrom, ["section"] = sectionId.ToString() });

    public void OnRateMePopupShown(bool singleOption) => Track(Events.RateMePopupShown, new() { ["version"] = RateMeVersion(singleOption) });

    /// <summary>
    /// Dislike is tested first and wins over a selected rating: both flags true give "didnt_like",
    /// only rateSelected gives "rate", and neither gives "close".
    /// </summary>
    public void OnRateMePopupPressed(bool rateSelected, bool didntLikeTheGame, bool singleOption) =>
        Track(Events.RateMePopupPressed, new()
        {
            ["version"] = RateMeVersion(singleOption),
            ["result"] = didntLikeTheGame ? "didnt_like" : rateSelected ? "rate" : "close",
        });

    /// <summary>
    /// The event carries the answer too, so call it once the player has accepted or closed the
    /// popup.
    /// </summary>
    public void OnNoRewardPopupShown(bool accepted, GlubRaceID glubRaceID) =>
        Track(Events.NoRewardPopupShown, new() { ["result"] = accepted ? "accept" : "close", ["glub_id"] = GlubId(glubRaceID) });

    public void OnMasteredPopupShown(GlubRaceID glubRaceId) => Track(Events.MasteredPopupShown, new() { ["glub_id"] = GlubId(glubRaceId) });

    public void OnAdsOffered(AdsManager.Placement placement) => Track(Events.AdsOffered, new() { ["placement"] = placement.ToString() });

    public void OnTutorialStepStarted(string stepId, bool isArtefactsTutorial) =>
        Track(Events.TutorialStepStarted, new() { ["step"] = stepId, ["stage"] = Stage(isArtefactsTutorial) });

    public void OnTutorialStepFinished(string stepId, bool isArtefactsTutorial) =>
        Track(Events.TutorialStepCompleted, new() { ["step"] = stepId, ["stage"] = Stage(isArtefactsTutorial) });

    /// <summary>One of the few events that every service hears.</summary>
    public void OnTutorialFinished(bool isArtefactsTutorial)
    {
        Dictionary<string, object?> parameters = new() { ["stage"] = Stage(isArtefactsTutorial) };
        // Going through the enum means that an endpoint added to it later gets this event without
        // a change here. The same map is handed to each of them, so a tracker must not alter it.
        foreach (var endpoint in Enum.GetValues<ETrackingEndpoint>()) Track(Events.TutorialCompleted, parameters, endpoint);
    }

    static string Stage(bool isArtefactsTutorial) => isArtefactsTutorial ? "artefacts" : "core_gameplay";

    static string RateMeVersion(bool singleOption) => singleOption ? "single_option" : "two_options";
}
