namespace Tumbloo;

/// <summary>Every upgrade, in the order in which those of one level are applied.</summary>
public sealed class UpgradesDatabase
{
    public List<Upgrade> upgrades = [];

    static UpgradesDatabase Current
    {
        get
        {
            // Whoever asks first has the settings loaded, and this with them.
            _ = LocalSettings.instance;
            return Runtime.Current.Managers.Get<UpgradesDatabase>();
        }
    }

    public static void Load(string path)
    {
        foreach (var upgrade in Runtime.Current.Managers.Set(SettingsFile.Read<UpgradesDatabase>(path)).upgrades) upgrade.ApplyToLocalSettings();
    }

    /// <summary>Applies each upgrade that is listed, once.</summary>
    public static void UpgradeMe(PlayerConfiguration configuration, List<UpgradeID> ids)
    {
        foreach (var upgrade in Current.upgrades)
        {
            if (ids.Contains(upgrade.m_upgradeId)) upgrade.UpgradeMe(configuration);
        }
    }

    public static Upgrade? Find(UpgradeID id) => Current.upgrades.Find(upgrade => upgrade.m_upgradeId == id);

    public static string? GetTitle(UpgradeID id) => Find(id, "a title")?.GetTitle();

    public static string? GetDescription(UpgradeID id) => Find(id, "a description")?.GetDescription();

    public static Picture? GetIcon(UpgradeID id) => Find(id, "an icon")?.GetSprite();

    public static Color? GetColor(UpgradeID id) => Find(id, "a color")?.Color;

    static Upgrade? Find(UpgradeID id, string wanted)
    {
        var found = Find(id);
        if (found == null) Runtime.Current.Log.Error($"An attempt to get {wanted} for an unknown upgrade: {id}");
        return found;
    }
}
