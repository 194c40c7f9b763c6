using System.Diagnostics;

namespace KModules.UserConsent;

/// <summary>What the module for the player's consent has to say.</summary>
public static class UserConsentDebug
{
    const string Tag = "<color=#DB8C83>[User Consent] </color>";

    [Conditional("USER_CONSENT_LOG")]
    public static void Log(object? message) => Runtime.Current.Log.Write(Tag + message);

    [Conditional("USER_CONSENT_ERROR")]
    public static void LogError(object? message) => Runtime.Current.Log.Error(Tag + message);
}
