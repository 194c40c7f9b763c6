/*
 * Joins the game's static calls to a mediation that shows the ads, with one AdHandler for
 * interstitials and one for rewarded videos. Initialize creates the single module and Begin
 * connects it; until then the static queries answer false and the Show methods refuse. Requests go
 * through a handler to the mediation, whose answers return on the game's thread and leave as
 * AdEvents. Those events belong to AdsModuleEvents, not to the module.
 */
using KModules.UserConsent;
using Tumbloo;

namespace KModules.Ads;

/// <summary>The way to whoever shows ads. Nothing starts it: the game is without.</summary>
public sealed class AdsModule : Component
{
    public const string VERSION = "2.7.5";

    readonly AdsModuleSettings m_settings = AdsModuleSettings.Load();
    readonly IAdsMediation m_mediation = Runtime.Current.Managers.Get<IAdsMediation>(() => new EmptyVideos());
    readonly AdHandler m_interstitialHandler;
    readonly AdHandler m_rewardedVideoHandler;

    AdsModule()
    {
        // Built here because a field initializer cannot read m_mediation, another instance field.
        m_interstitialHandler = new(EAdType.INTERSTITIAL, Interstitial, m_mediation);
        m_rewardedVideoHandler = new(EAdType.REWARDED, RewardedVideo, m_mediation);
    }

    public static AdEvents Interstitial => Runtime.Current.Managers.Get<AdsModuleEvents>().Interstitial;

    public static AdEvents RewardedVideo => Runtime.Current.Managers.Get<AdsModuleEvents>().RewardedVideo;

    static AdsModule? Current => Runtime.Current.Managers.Find<AdsModule>();

    public static bool IsInitialized() => Current != null;

    /// <summary>False when it runs already.</summary>
    public static bool Initialize()
    {
        if (IsInitialized())
        {
            AdsDebug.LogWarning("AdsModule is already initialized");
            return false;
        }

        LastingObject.Add(new AdsModule(), "__AdsModule__").Begin();
        return true;
    }

    public static bool IsInterstitialAvailable() => Current is { m_interstitialHandler.IsAvailable: true };

    public static bool IsRewardedVideoAvailable() => Current is { m_rewardedVideoHandler.IsAvailable: true };

    /// <summary>False when there is one.</summary>
    public static bool LoadInterstitial()
    {
        if (Current is not { m_interstitialHandler.IsAvailable: false } module) return false;
        AdsDebug.Log("Load Interstitial");
        module.m_mediation.LoadInterstitial();
        return true;
    }

    public static bool ShowInterstitial(string placement) => Show(Current?.m_interstitialHandler, "interstitial", placement);

    public static bool ShowRewardedVideo(string placement) => Show(Current?.m_rewardedVideoHandler, "rewarded video", placement);

    /// <summary>Passes on what the player agreed to.</summary>
    public static void SetConsent()
    {
        var allow = UserConsent.UserConsent.allowPersonalizedAds;
        Current?.m_mediation.SetConsent(allow);
        AdsDebug.Log($"Set consent (GDPR & CCPA): {allow}");
    }

    protected override void OnPaused(bool paused)
    {
        if (m_settings.handleApplicationPauseAutomatically) m_mediation.OnApplicationPause(paused);
    }

    static bool Show(AdHandler? handler, string kind, string placement)
    {
        // A null handler means the module isn't running, which is treated like having no ad.
        if (handler is not { IsAvailable: true })
        {
            AdsDebug.LogWarning($"No {kind} available");
            return false;
        }

        if (handler.IsShowing)
        {
            AdsDebug.LogWarning($"Cannot start new {kind} before finishing the previous video.");
            return false;
        }

        AdsDebug.Log($"Show {kind}: placement = {placement}");
        // Has to come before handler.Show, which raises OnAdStartShow at once; the tracker reads
        // the placement in that event and would otherwise report the previous one.
        Runtime.Current.Managers.Get<AdsModuleTracker>().SetPlacement(placement);
        handler.Show();
        return true;
    }

    void Begin()
    {
        // The player's choice can change later, so it is passed on again at each onClose, besides
        // the call just below.
        UserConsent.UserConsent.personalizedAdsEvents.onClose += SetConsent;
        SetConsent();
        var context = Game.Context;
        // Answers may come on another thread. Posting them to the game's context keeps the
        // handlers, which have no locks, and their listeners on one thread.
        m_mediation.Initialize(m_settings, (type, data) =>
            context.Post(() => (type == EAdType.REWARDED ? m_rewardedVideoHandler : m_interstitialHandler).Receive(data)));
        // Gives listeners a first state. The handler asks the mediation for the real value, so
        // with EmptyVideos interstitials report false here and rewarded videos true.
        m_interstitialHandler.Tell(ECallbackType.AdAvailable);
        m_rewardedVideoHandler.Tell(ECallbackType.AdAvailable);
        AdsDebug.Log("Initialized");
    }
}
