using KModules.GameConfiguration;
using KModules.Logger;
using KModules.ShopCore;

namespace Tumbloo;

/// <summary>The connection to the game's own server, for messages, offers, contests and a copy of the player's progress.</summary>
public sealed partial class OnlineController : Singleton<OnlineController>
{
    readonly List<OnlineMessage> m_privateMessages = [];
    IBackendClient? m_backend;
    BackendDataLoader? m_dataLoader;
    ConnectionState m_currentState;
    ConfigState m_configState;
    OnlineConfig? m_currentConfig;
    OnlineConfig? m_nextConfig;

    public enum ConnectionState
    {
        DISABLED = 0,
        NOT_CONNECTED = 1,
        CONNECTING = 2,
        CONNECTED = 3,
    }

    public enum ConfigState
    {
        NOT_RETRIEVED = 0,
        RETRIEVING = 1,
        RETRIEVED = 2,
        ERROR = 3,
    }

    public bool IsLoggedIn => m_currentState == ConnectionState.CONNECTED;

    /// <summary>Whether the last update brought something new: whoever keeps offers or contests takes them again.</summary>
    public bool HasUpdatedConfig { get; private set; }

    /// <summary>What the server sent; none until the first update after its arrival.</summary>
    public OnlineConfig? GetOnlineConfig() => m_currentConfig;

    public ConfigState GetConfigState() => m_configState;

    /// <summary>Takes over the connection that the configuration's loader opened.</summary>
    public void OnLoggedInExternally(IBackendClient client, BackendDataLoader dataLoader)
    {
        (m_backend, m_dataLoader, m_currentState) = (client, dataLoader, ConnectionState.CONNECTED);
        LogChannels.Online.Write("Player logged externally");
        EventManager.Instance.AddListener<MatchPlayed>(OnMatchPlayed);
        _ = GetConfigData(client);
    }

    /// <summary>Waits for the package if it is on its way; always ends.</summary>
    public IEnumerator<Wait> RefreshConfig()
    {
        HasUpdatedConfig = false;
        if (!IsLoggedIn) yield break;
        yield return Wait.Until(() => m_nextConfig != null || m_configState != ConfigState.RETRIEVING);
        yield return Wait.EndOfFrame;
    }

    /// <summary>Puts a package that has arrived to use.</summary>
    public void UpdateConfig()
    {
        if (m_nextConfig is not { } config)
        {
            KDebug.Log("No config as nextConfig when Updating!");
            return;
        }

        (m_currentConfig, m_nextConfig, HasUpdatedConfig) = (config, null, true);
        foreach (var offer in config.GetOffers())
        {
            LogChannels.Online.Write($"Reward: {OnlineReward.ToGameReward(offer.content, null).GetFullString()} - {offer.background} - {offer.layout}");
        }

        LogChannels.Online.Write("Debug texts:");
        foreach (var text in config.GetDebugTexts()) LogChannels.Online.Write($"\t{text}");
        LogChannels.Online.Write("End of debug texts");
        foreach (var message in m_privateMessages) config.AddMessage(message);
    }

    /// <summary>For whoever finds that the package came on another date.</summary>
    public IEnumerator<Wait> RenewConfig()
    {
        if (m_backend is not { } client || m_configState != ConfigState.RETRIEVED) yield break;
        m_configState = ConfigState.NOT_RETRIEVED;
        yield return Wait.For(GetConfigData(client));
        UpdateConfig();
    }

    /// <summary>What is bought without the server counts as well.</summary>
    protected override void Created() => ShopModule.Events.OnPurchaseComplete += OnPurchaseComplete;

    /// <summary>Fetches the package, once unless it is renewed.</summary>
    async Task GetConfigData(IBackendClient client)
    {
        if (m_configState != ConfigState.NOT_RETRIEVED) return;
        m_configState = ConfigState.RETRIEVING;
        var settings = BackendSettings.Current;
        var step = "getting package definitions";
        try
        {
            var url = await client.GetDefinitionsPackage().Within(settings.timeoutSeconds);
            LogChannels.Online.Write("Successfully get config data");
            step = "downloading game config";
            var files = await ZipPackage.Download(url, settings.downloadTimeoutSeconds, text => LogChannels.Online.Write(text));
            LogChannels.Online.Write($"Reading {files.Count} files of the package");
            m_nextConfig = OnlineConfig.Read(files);
            m_nextConfig.ClearOnlineMessagesRead(m_persistentData.messagesRead);
            LogChannels.Online.Write("The package is read");
            m_configState = ConfigState.RETRIEVED;
        }
        catch (Exception e)
        {
            // Without the package there are no offers and no contests, but the game goes on.
            LogChannels.Online.Error($"Error {step}: {e.Message}");
            m_configState = ConfigState.ERROR;
        }
    }
}
