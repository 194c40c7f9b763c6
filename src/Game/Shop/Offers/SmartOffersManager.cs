using Engine;

namespace Tumbloo;

/// <summary>Offers that the game's server makes to players.</summary>
public sealed class SmartOffersManager : Singleton<SmartOffersManager>
{
    public void Init() { }

    public IEnumerator<Wait> UpdateConfigRoutine()
    {
        yield break;
    }
}
