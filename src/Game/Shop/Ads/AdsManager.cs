namespace Tumbloo;

/// <summary>Offers rewarded videos at certain places of the game.</summary>
public sealed class AdsManager
{
    public static AdsManager instance => Runtime.Current.Managers.Get<AdsManager>();

    /// <summary>Videos are switched off: none is shown, and no reward follows.</summary>
    public void ShowRewardedAds(Placement placement) { }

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
