/*
 * Copies the developers' switches from a settings file into LocalSettings. Load reads the file
 * into a short-lived DebugSettings object and stores each field under its own key from Debug, so
 * changing such an object afterwards has no effect on what was stored.
 */
using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>What developers may force while they try the game out.</summary>
public sealed class DebugSettings
{
    /// <summary>Whoever leads grows slower, whoever is behind faster.</summary>
    public bool rubberbandingActive;
    public bool verticalScroll;
    public bool forceNightmareGlubs;
    /// <summary>
    /// Races are kept as plain text and not checked here, so a misspelt name passes through Load
    /// unnoticed.
    /// </summary>
    public string forcedPlayerRace = "";
    public string forcedEnemy1Race = "";
    public string forcedEnemy2Race = "";
    public string forcedEnemy3Race = "";

    public static void Load(string path) => ApplyToLocalSettings(SettingsFile.Read<DebugSettings>(path));

    static void ApplyToLocalSettings(DebugSettings settings)
    {
        // Fields and keys are paired by hand: a new field needs its own line here, or its value is
        // dropped after reading.
        LocalSettings.Add(Debug.rubberbanding, settings.rubberbandingActive);
        LocalSettings.Add(Debug.verticalScroll, settings.verticalScroll);
        LocalSettings.Add(Debug.forcedPlayerRace, settings.forcedPlayerRace);
        LocalSettings.Add(Debug.forcedEnemy1Race, settings.forcedEnemy1Race);
        LocalSettings.Add(Debug.forcedEnemy2Race, settings.forcedEnemy2Race);
        LocalSettings.Add(Debug.forcedEnemy3Race, settings.forcedEnemy3Race);
        LocalSettings.Add(Debug.forceNightmareGlubs, settings.forceNightmareGlubs);
    }
}
