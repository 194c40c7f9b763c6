/*
 * Turns the stored JSON text of an AUserData record back into an object, or makes a new one. An
 * empty text leads straight to CreateNew; a text that can't be parsed, or whose record fails
 * IsValid, is first logged as an error.
 */
using Engine;

namespace KModules.Analytics;

/// <summary>Brings back what is known about the player, or begins anew.</summary>
public static class UserDataLoader
{
    public static T Load<T>(string preferencesKey) where T : AUserData, new()
    {
        var text = Runtime.Current.Preferences.ReadText(preferencesKey);
        if (text == "") return CreateNew<T>(preferencesKey);
        if (!Json.Plain.TryRead<T>(text, out var stored, out _)) AnalyticsDebug.LogError("Old user, but serialization failed!");
        else if (stored.IsValid()) return stored;
        else AnalyticsDebug.LogError($"Old user, but data is not valid!\nuserData: {stored}");
        return CreateNew<T>(preferencesKey);
    }

    public static T CreateNew<T>(string preferencesKey) where T : AUserData, new()
    {
        var made = new T();
        made.InitializeUserData();
        // Comes after InitializeUserData, so the given key wins over one set there.
        made.preferencesKey = preferencesKey;
        made.Save();
        AnalyticsDebug.Log($"Creating new user ({preferencesKey})\n{made}");
        return made;
    }
}
