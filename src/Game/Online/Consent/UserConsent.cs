using Tumbloo;

namespace KModules.UserConsent;

/// <summary>What a player can answer.</summary>
public enum EConsent
{
    DENY = 0,
    ACCEPT = 1,
    CANCEL = 2,
}

/// <summary>What the player agreed to, and the questions about it. Nothing else may decide that.</summary>
public static class UserConsent
{
    public const int LEGAL_TERMS_VERSION = 1;

    /// <summary>New terms are asked for anew.</summary>
    public static readonly string LEGAL_TERMS_ACCEPTED_KEY = $"TOS_AND_PP_{LEGAL_TERMS_VERSION}_ACCEPTED";
    public static readonly string ALLOW_PERSONALIZED_ADS_KEY = $"ALLOW_PERSONALIZED_ADS_{LEGAL_TERMS_VERSION}";

    public static PopupEvents legalTermsEvents => Settings.LegalTerms.Events;

    public static PopupEvents personalizedAdsEvents => Settings.PersonalizedAds.Events;

    public static bool shouldShowLegalTermsPopup
    {
        get => Settings.forceLegalTermsPopup || Preferences.ReadInt(LEGAL_TERMS_ACCEPTED_KEY) == 0;
        set => Preferences.WriteInt(LEGAL_TERMS_ACCEPTED_KEY, value ? 0 : 1);
    }

    /// <summary>True until the player refuses.</summary>
    public static bool allowPersonalizedAds
    {
        get => Preferences.ReadInt(ALLOW_PERSONALIZED_ADS_KEY, 1) == 1;
        set => Preferences.WriteInt(ALLOW_PERSONALIZED_ADS_KEY, value ? 1 : 0);
    }

    static UserConsentSettings Settings => Runtime.Current.Managers.Get<UserConsentSettings>();

    static Preferences Preferences => Runtime.Current.Preferences;

    /// <summary>Asks whether ads may follow the player's interests; ends when the popup is gone.</summary>
    public static async Task ShowPersonalizedAdsPopupAsync()
    {
        var consent = await ShowPopupAsync(Settings.PersonalizedAds);
        if (consent != EConsent.CANCEL) allowPersonalizedAds = consent == EConsent.ACCEPT;
        personalizedAdsEvents.OnClose();
    }

    /// <summary>Asks for the terms of use unless they are accepted.</summary>
    public static async Task ShowLegalTermsPopupAsync(bool forceShow)
    {
        if (!forceShow && !shouldShowLegalTermsPopup) return;
        if (await ShowPopupAsync(Settings.LegalTerms) == EConsent.ACCEPT) shouldShowLegalTermsPopup = false;
        legalTermsEvents.OnClose();
    }

    public static void ResetLegalTermsConsent() => shouldShowLegalTermsPopup = true;

    static async Task<EConsent> ShowPopupAsync(UserConsentQuestion question)
    {
        var tracker = Runtime.Current.Managers.Get<UserConsentTracker>();
        UserConsentDebug.Log($"{question.LogName} shown");
        tracker.OnPopupShown(question.AnalyticsName);
        question.Events.OnOpen();
        var consent = await Popup.Open<AUserConsentPopup>(question.Popup)!.WaitUntilClosed();
        UserConsentDebug.Log($"{question.LogName} button pressed: {consent}");
        tracker.OnPopupButtonPressed(question.AnalyticsName, $"{consent}".ToLowerInvariant());
        return consent;
    }

    /// <summary>For whoever acts on an answer.</summary>
    public sealed class PopupEvents
    {
        public event Action? onOpen;

        /// <summary>Also after a popup that was left without an answer.</summary>
        public event Action? onClose;

        public void OnOpen() => onOpen?.Invoke();

        public void OnClose() => onClose?.Invoke();
    }
}
