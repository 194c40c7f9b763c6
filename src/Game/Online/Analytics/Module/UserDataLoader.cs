/*
 * Reads a stored AUserData record by its preferences key and falls back to a new one. Without an
 * entry CreateNew runs at once; an entry that can't be read, or whose record fails IsValid, is
 * logged as an error before CreateNew makes and saves another.
 */
using Tumbloo;

namespace KModules.Analytics;

/// <summary>Brings back what is known about the player, or begins anew.</summary>
public static class UserDataLoader
{
    public static T Load<T>(string preferencesKey) where T : AUserData, new()
    {
        if (!Runtime.Current.Preferences.Has(preferencesKey)) return CreateNew<T>(preferencesKey);
        if (StoredRecord.Read<T>(preferencesKey) is { } stored)
        {
            // A damaged record may have lost it.
            stored.preferencesKey = preferencesKey;
            if (stored.IsValid()) return stored;
            AnalyticsDebug.LogError($"Old user, but data is not valid!\nuserData: {stored}");
        }
        else
        {
            AnalyticsDebug.LogError("Old user, but serialization failed!");
        }

        return CreateNew<T>(preferencesKey);
    }

    public static T CreateNew<T>(string preferencesKey) where T : AUserData, new()
    {
        var made = new T();
        made.InitializeUserData();
        // Set before Save, which is given no key, and after InitializeUserData, so that the
        // caller's key is the one that stays.
        made.preferencesKey = preferencesKey;
        made.Save();
        AnalyticsDebug.Log($"Creating new user ({preferencesKey})\n{made}");
        return made;
    }
}
