using KModules.Ads;
using KModules.GameConfiguration;
using KModules.ShopCore;
using KModules.UserConsent;
using Tumbloo;

namespace KModules.Analytics;

/// <summary>Who reports events.</summary>
public sealed class AnalyticsModuleSettings
{
    public List<AScriptableTracker> trackers { get; } =
    [
        new AnalyticsModuleTracker(),
        Runtime.Current.Managers.Get<AnalyticsTracker>(),
        Runtime.Current.Managers.Get<GameConfigurationTracker>(),
        Runtime.Current.Managers.Get<UserConsentTracker>(),
        Runtime.Current.Managers.Get<ShopCoreTracker>(),
        Runtime.Current.Managers.Get<AdsModuleTracker>(),
    ];
}
