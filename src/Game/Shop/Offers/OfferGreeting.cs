using KModules.Logger;

namespace Tumbloo;

/// <summary>
/// Lets offers open by themselves in the main menu: the server's whenever one is due, or else the game's own, seldom and never
/// after a defeat.
/// </summary>
public static class OfferGreeting
{
    // How many matches the player had played when the last one opened.
    const string LastKey = "LastOfferGreeting";

    /// <summary>True when one has opened.</summary>
    public static bool Open()
    {
        if (!OpenSent() && !OpenOwn()) return false;
        Runtime.Current.Preferences.WriteInt(LastKey, MetagameInfo.Instance.PlayerProgress.GetTotalMatches());
        return true;
    }

    static bool OpenSent()
    {
        var offers = SmartOffersManager.Instance;
        if (offers.GetCurrentFirstActiveOffer(forPopup: true) is not { } offer) return false;
        KDebug.Log($"{offer}");
        Popup.Open<NewOfferPopup>().Init(offer);
        offers.OnPopUpOfferShown(offer.id);
        return true;
    }

    static bool OpenOwn()
    {
        var (progress, offers) = (MetagameInfo.Instance.PlayerProgress, OffersManager.instance);
        var matches = progress.GetTotalMatches() - Runtime.Current.Preferences.ReadInt(LastKey);
        if (progress.GetLosestreak() > 0 || matches < Temp.Settings.general!.offerPopupShowMatchFrame) return false;
        if (offers.GetTimedOffer() is { IsNews: true } timed) Popup.Open<OfferPopup>().Setup(timed);
        else if (offers.GetWorldOffer() is { IsNews: true } world) Popup.Open<OfferPopup>().Setup(world);
        else return false;
        return true;
    }
}
