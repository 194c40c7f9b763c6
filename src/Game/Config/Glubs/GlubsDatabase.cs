namespace Tumbloo;

/// <summary>Every race, in the order in which the whole game shows them.</summary>
public sealed class GlubsDatabase
{
    public List<GlubLoadingInfo> allGlubs = [];

    public static void Load(string path)
    {
        foreach (var glub in SettingsFile.Read<GlubsDatabase>(path).allGlubs) glub.ApplyToLocalSettings();
    }
}
