using Engine;
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Temp;

/// <summary>The one door to the game's configuration.</summary>
public sealed class Settings : Singleton<Settings>
{
    ConfigData? m_configData;

    public static ConfigData? data => Instance.m_configData;
    public static General? general => data?.General;

    public static KModules.GameConfiguration.ConfigLoader.Notification? Notifications(LocalNotificationsId id) => data?.GetNotification(id.ToString());

    protected override void Created() =>
        m_configData = Game.Resources.Get("GameConfiguration/GameConfig.json", file => Json.Plain.Read<ConfigData>(File.ReadAllText(file))!);
}
