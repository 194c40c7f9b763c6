using Engine;

namespace Tumbloo;

/// <summary>The connection to the game's own server, for messages, offers and contests.</summary>
public sealed class OnlineController : Singleton<OnlineController>
{
    /// <summary>Fetches what is new; always ends.</summary>
    public IEnumerator<Wait> RefreshConfig()
    {
        yield break;
    }

    public void UpdateConfig() { }
}
