using KModules.Logger;

namespace Tumbloo;

// The stored record, and what becomes of one that this version of the game can't use as it is.
public sealed partial class PlayerProgressManager
{
    const string m_unreadableKey = PreferenceKeys.PlayerProgressData + ".unreadable-";

    /// <summary>Something of the stored record couldn't be read when it was loaded.</summary>
    public bool IsDamaged { get; private set; }

    static bool IsNewer(string version) => AppConfig.VersionIsGreater(version, AppConfig.CurrentPreferencesVersion);

    /// <summary>None for a new player.</summary>
    PlayerProgressData? ReadStored(string version)
    {
        const string key = PreferenceKeys.PlayerProgressData;
        var preferences = Runtime.Current.Preferences;
        if (!preferences.Has(key)) return null;
        var stored = StoredRecord.Read<PlayerProgressData>(key, out var isWhole);
        var longest = FindLongest(stored);
        IsDamaged = !isWhole;
        if (IsDamaged)
        {
            var number = 1;
            while (preferences.Has(m_unreadableKey + number)) number++;
            preferences.WriteText(m_unreadableKey + number, preferences.ReadText(key));
            KDebug.LogError($"The stored progress is damaged. It was kept as \"{m_unreadableKey}{number}\".");
        }

        // What this version writes may be less than the newer one stored.
        if (IsNewer(version) && !preferences.Has($"{key}.{version}")) preferences.WriteText($"{key}.{version}", preferences.ReadText(key));
        return longest;
    }

    /// <summary>
    /// Earlier versions put a record aside if they couldn't read all of it. If the player had come further with it, it is
    /// taken up again, and the present one lies in its place.
    /// </summary>
    static PlayerProgressData? FindLongest(PlayerProgressData? stored)
    {
        var preferences = Runtime.Current.Preferences;
        for (var number = 1; preferences.Has(m_unreadableKey + number); number++)
        {
            var kept = StoredRecord.Read<PlayerProgressData>(m_unreadableKey + number);
            if (kept == null || kept.totalMatches <= (stored?.totalMatches ?? 0)) continue;
            KDebug.Log($"The progress in \"{m_unreadableKey}{number}\" can be read now.");
            StoredRecord.Write(m_unreadableKey + number, stored);
            stored = kept;
        }

        return stored;
    }

    /// <summary>An entry that lost its name is known by its place.</summary>
    void NameEntries()
    {
        var (worlds, glubs) = (m_playerProgressData.worldProgressEntries, m_playerProgressData.glubProgressEntries);
        foreach (var (i, world) in WorldsData.GetWorldsIds().Index())
        {
            if (i < worlds.Count && worlds[i].worldId == WorldID.Undefined && GetWorldProgress(world) == null) worlds[i].worldId = world;
        }

        foreach (var (i, race) in GlubsData.GetGlubsIDs().Index())
        {
            if (i < glubs.Count && GetGlubProgress(glubs[i].glubRaceId) != glubs[i] && GetGlubProgress(race) == null) glubs[i].glubRaceId = race;
        }
    }
}
