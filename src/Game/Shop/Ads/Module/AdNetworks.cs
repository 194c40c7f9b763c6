namespace KModules.Ads;

/// <summary>A network that the mediation takes ads from.</summary>
public abstract class AAdAdapterSettings
{
    /// <summary>Whether the game was built with it.</summary>
    public bool isAdapterPresent;

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}

public sealed class NetworkASettings : AAdAdapterSettings;

/// <summary>The one that knows the game by names of its own.</summary>
public sealed class NetworkBSettings : AAdAdapterSettings
{
    public string m_IOSAppId = "";
    public string m_AndroidAppId = "";

    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        if (isAdapterPresent && string.IsNullOrWhiteSpace(m_IOSAppId + m_AndroidAppId)) errors.Add("Network B needs its AppId for at least 1 platform");
        return errors.Count == 0;
    }
}

public sealed class NetworkCSettings : AAdAdapterSettings;

public sealed class NetworkDSettings : AAdAdapterSettings;

public sealed class NetworkESettings : AAdAdapterSettings;

public sealed class NetworkFSettings : AAdAdapterSettings;

public sealed class VendorAdsSettings : AAdAdapterSettings;

public sealed class NetworkHSettings : AAdAdapterSettings;

public sealed class NetworkISettings : AAdAdapterSettings;
