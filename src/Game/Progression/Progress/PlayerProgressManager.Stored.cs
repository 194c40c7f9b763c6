using KModules.Logger;

namespace Tumbloo;

// The stored record, and what becomes of one that this version of the game can't use as it is.
public sealed partial class PlayerProgressManager
{
    static bool IsNewer(string version) => AppConfig.VersionIsGreater(version, AppConfig.CurrentPreferencesVersion);

    /// <summary>None for a new player.</summary>
    PlayerProgressData? ReadStored(string version)
    {
        const string key = PreferenceKeys.PlayerProgressData;
        var preferences = Runtime.Current.Preferences;
        if (!preferences.Has(key)) return null;
        // What this version writes may be less than the newer one stored.
        if (IsNewer(version) && !preferences.Has($"{key}.{version}")) preferences.WriteText($"{key}.{version}", preferences.ReadText(key));
        return FindLongest(StoredRecord.Read<PlayerProgressData>(key));
    }

    /// <summary>
    /// Earlier versions put a record aside if they couldn't read all of it. If the player had come further with it, it is
    /// taken up again, and the present one lies in its place.
    /// </summary>
    static PlayerProgressData? FindLongest(PlayerProgressData? stored)
    {
        foreach (var copy in StoredRecord.DamagedCopies(PreferenceKeys.PlayerProgressData))
        {
            var kept = TumblooJson.Json.ReadWhatFits<PlayerProgressData>(Runtime.Current.Preferences.ReadText(copy), out _);
            if (kept == null || kept.totalMatches <= (stored?.totalMatches ?? 0)) continue;
            KDebug.Log($"The progress in \"{copy}\" can be read now.");
            StoredRecord.Write(copy, stored);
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
