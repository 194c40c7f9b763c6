using KModules.GameConfiguration.ConfigLoader;

namespace KModules.GameConfiguration;

/// <summary>The game's configuration: sections of rows. Nobody changes it once it is read.</summary>
public sealed class ConfigData
{
    public string variant = "";
    public Notification[] notification = [];
    public General[] general = [];

    public General? General => general.FirstOrDefault();

    public Notification? GetNotification(string id) => notification.LastOrDefault(row => row.id == id);
}
