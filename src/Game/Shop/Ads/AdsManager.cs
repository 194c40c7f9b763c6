using Engine;

namespace Tumbloo;

/// <summary>Offers rewarded videos at certain places of the game.</summary>
public sealed class AdsManager
{
    public static AdsManager instance => Runtime.Current.Managers.Get<AdsManager>();

    public enum Placement
    {
        Undefined = 0,
        MainScreen = 1,
        AdsResultPopup = 2,
        ResultScreen = 3,
        RefreshMission = 4,
        MultiplyMission = 5,
        ShopItem = 6,
        Energy = 7,
        FreeChest = 8,
    }
}
