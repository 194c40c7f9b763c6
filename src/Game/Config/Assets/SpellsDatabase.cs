/*
 * Reads the list of spells from a file and has each one store its own settings.
 */
namespace Tumbloo;

/// <summary>Every spell there is.</summary>
public sealed class SpellsDatabase
{
    public List<SpellSettings> allSpells = [];

    public static void Load(string path)
    {
        foreach (var spell in SettingsFile.Read<SpellsDatabase>(path).allSpells) spell.ApplyToLocalSettings();
    }
}
