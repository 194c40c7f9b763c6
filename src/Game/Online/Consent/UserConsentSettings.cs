using Tumbloo;

namespace KModules.UserConsent;

/// <summary>The questions that the game can ask.</summary>
public sealed class UserConsentSettings
{
    /// <summary>Asks for the terms of use at every chance, for whoever works on them.</summary>
    public bool forceLegalTermsPopup;

    public UserConsentQuestion LegalTerms { get; } = new(UserConsentPopup.BuildLegalTerms, "consent", "Legal terms");

    public UserConsentQuestion PersonalizedAds { get; } = new(UserConsentPopup.Build, "personalized_ads", "Personalized ads");
}

public sealed record UserConsentQuestion(Func<SceneObject> Popup, string AnalyticsName, string LogName)
{
    public UserConsent.PopupEvents Events { get; } = new();
}
