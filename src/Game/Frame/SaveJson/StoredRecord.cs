using KModules.Logger;

namespace Tumbloo;

/// <summary>The records that parts of the game keep in the preferences, each as one text under its own key.</summary>
public static class StoredRecord
{
    static Preferences Preferences => Runtime.Current.Preferences;

    static Damage Found => Runtime.Current.Managers.Get<Damage>();

    /// <summary>
    /// All of it that can be read; none when nothing is stored, or nothing of that is left. A damaged text is also kept beside it,
    /// since the next change takes its place.
    /// </summary>
    /// <param name="file">Where it lies if not in the game's preferences.</param>
    public static T? Read<T>(string key, Preferences? file = null) where T : class
    {
        file ??= Preferences;
        var text = file.ReadText(key);
        var record = TumblooJson.Json.ReadWhatFits<T>(text, out var leftOut);
        // Some records are read again and again.
        if (leftOut.Count == 0 || DamagedCopies(key, file).Any(copy => file.ReadText(copy) == text)) return record;
        var kept = DamagedKey(key, DamagedCopies(key, file).Count() + 1);
        file.WriteText(kept, text);
        Found.IsNew = true;
        KDebug.LogWarning($"\"{key}\" is damaged and was kept as \"{kept}\". These parts of it can't be read: {string.Join(", ", leftOut)}");
        return record;
    }

    public static void Write<T>(string key, T record) => Preferences.WriteText(key, TumblooJson.SerializeObject(record));

    /// <summary>The keys under which damaged texts of a record were kept, the oldest first.</summary>
    public static IEnumerable<string> DamagedCopies(string key, Preferences? file = null)
    {
        for (var number = 1; (file ?? Preferences).Has(DamagedKey(key, number)); number++) yield return DamagedKey(key, number);
    }

    /// <summary>Whether something couldn't be read since this was last asked.</summary>
    public static bool TakeDamage()
    {
        var isNew = Found.IsNew;
        Found.IsNew = false;
        return isNew;
    }

    /// <summary>Reads and writes a record on another thread, for nothing but to be quick when it counts.</summary>
    public static Task Preload<T>(string key) where T : new()
    {
        var (json, text) = (TumblooJson.Json, Preferences.ReadText(key));
        return Task.Run(() => json.Write(json.TryRead<T>(text, out var record, out _) ? record : new T()));
    }

    static string DamagedKey(string key, int number) => $"{key}.unreadable-{number}";

    sealed class Damage
    {
        public bool IsNew { get; set; }
    }
}
