using KModules.Logger;

namespace Tumbloo;

/// <summary>The records that parts of the game keep in the preferences, each as one text under its own key.</summary>
public static class StoredRecord
{
    /// <summary>All of it that can be read; none when nothing is stored, or nothing of that is left.</summary>
    public static T? Read<T>(string key) where T : class => Read<T>(key, out _);

    /// <param name="isWhole">Whether nothing had to be left out.</param>
    public static T? Read<T>(string key, out bool isWhole) where T : class
    {
        var record = TumblooJson.Json.ReadWhatFits<T>(Runtime.Current.Preferences.ReadText(key), out var leftOut);
        isWhole = leftOut.Count == 0;
        if (!isWhole) KDebug.LogWarning($"\"{key}\" is damaged. These parts of it can't be read: {string.Join(", ", leftOut)}");
        return record;
    }

    public static void Write<T>(string key, T record) => Runtime.Current.Preferences.WriteText(key, TumblooJson.SerializeObject(record));

    /// <summary>Reads and writes a record on another thread, for nothing but to be quick when it counts.</summary>
    public static Task Preload<T>(string key) where T : new()
    {
        var (json, text) = (TumblooJson.Json, Runtime.Current.Preferences.ReadText(key));
        return Task.Run(() => json.Write(json.TryRead<T>(text, out var record, out _) ? record : new T()));
    }
}
