namespace Tumbloo;

/// <summary>Every world, in the order of the trophy road.</summary>
public sealed class WorldsDatabase
{
    public List<WorldSettings> allWorlds = [];

    public static void Load(string path)
    {
        foreach (var world in SettingsFile.Read<WorldsDatabase>(path).allWorlds) world.ApplyToLocalSettings();
    }
}
