using Tumbloo;

namespace KModules.Ads;

/// <summary>What whoever shows ads has to know.</summary>
public sealed class AdsModuleSettings
{
    public const string SettingsResourcePath = "Ads/Settings";

    /// <summary>Under which name the mediation knows the game, for each system.</summary>
    public string m_IOSAppId = "";
    public string m_AndroidAppId = "";

    /// <summary>Whether the mediation hears when the game goes to the background.</summary>
    public bool handleApplicationPauseAutomatically = true;

    /// <summary>How long one has to look at the stand-in for a video.</summary>
    public int emptyVideoSeconds;

    public NetworkASettings networkASettings = new();
    public NetworkBSettings networkBSettings = new();
    public NetworkCSettings networkCSettings = new();
    public NetworkDSettings networkDSettings = new();
    public NetworkESettings networkESettings = new();
    public NetworkFSettings networkFSettings = new();
    public VendorAdsSettings vendorAdsSettings = new();
    public NetworkHSettings networkHSettings = new();
    public NetworkISettings networkISettings = new();

    public static AdsModuleSettings Load() => SettingsFile.Read<AdsModuleSettings>(SettingsResourcePath);

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (string.IsNullOrWhiteSpace(m_IOSAppId + m_AndroidAppId)) errors.Add("AppId needs to be set for at least 1 platform");
        AAdAdapterSettings[] networks =
        [
            networkASettings, networkBSettings, networkCSettings, networkDSettings, networkESettings,
            networkFSettings, vendorAdsSettings, networkHSettings, networkISettings,
        ];
        foreach (var network in networks)
        {
            if (!network.IsValid(out var problems)) errors.AddRange(problems);
        }

        return errors.Count == 0;
    }
}
