using Tumbloo;

namespace KModules.Ads;

public sealed class AdsModuleSettings
{
    public const string SettingsResourcePath = "Ads/Settings";

    /// <summary>Whether the mediation hears when the game goes to the background.</summary>
    public bool handleApplicationPauseAutomatically = true;

    /// <summary>How long one has to look at the stand-in for a video.</summary>
    public int emptyVideoSeconds;

    public static AdsModuleSettings Load() => SettingsFile.Read<AdsModuleSettings>(SettingsResourcePath);
}
