using Engine;

namespace Tumbloo;

/// <summary>What designers settled and the game brings along, read at first use.</summary>
public sealed class LocalSettings
{
    public LocalSettings()
    {
        CommonPopups.Load("Settings/CommonPopups");
        SoundSettings.Load("Settings/SoundSettings");
    }

    public static LocalSettings instance => Runtime.Current.Managers.Get<LocalSettings>();
}
