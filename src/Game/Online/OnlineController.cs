using Engine;
using KModules.GameConfiguration;

namespace Tumbloo;

/// <summary>The connection to the game's own server, for messages, offers and contests.</summary>
public sealed class OnlineController : Singleton<OnlineController>
{
    IBackendClient? m_backend;

    public bool IsLoggedIn => m_backend != null;

    /// <summary>Takes over the connection that the configuration's loader opened.</summary>
    public void OnLoggedInExternally(IBackendClient client, BackendDataLoader dataLoader)
    {
        m_backend = client;
        LogChannels.Online.Write("Player logged externally");
    }

    /// <summary>Fetches what is new; always ends.</summary>
    public IEnumerator<Wait> RefreshConfig()
    {
        yield break;
    }

    public void UpdateConfig() { }
}
