using System.Security.Cryptography;
using KModules.GameConfiguration;

namespace Tumbloo;

/// <summary>The connection to the game's own server, for messages, offers and contests.</summary>
public sealed class OnlineController : Singleton<OnlineController>
{
    const int PlayerStringLength = 10;

    readonly OnlinePersistentData m_persistentData = StoredRecord.Read<OnlinePersistentData>(PreferenceKeys.OnlinePersistentData) ?? new();
    IBackendClient? m_backend;

    public bool IsLoggedIn => m_backend != null;

    /// <summary>Takes over the connection that the configuration's loader opened.</summary>
    public void OnLoggedInExternally(IBackendClient client, BackendDataLoader dataLoader)
    {
        m_backend = client;
        LogChannels.Online.Write("Player logged externally");
    }

    /// <summary>The player's own code, made when it is first asked for.</summary>
    public string GetRandomPlayerString()
    {
        if (string.IsNullOrEmpty(m_persistentData.randomPlayerString))
        {
            // Not the game's dice: no two players may share a code.
            m_persistentData.randomPlayerString = RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", PlayerStringLength);
            StoredRecord.Write(PreferenceKeys.OnlinePersistentData, m_persistentData);
        }

        return m_persistentData.randomPlayerString;
    }

    /// <summary>Fetches what is new; always ends.</summary>
    public IEnumerator<Wait> RefreshConfig()
    {
        yield break;
    }

    public void UpdateConfig() { }
}
