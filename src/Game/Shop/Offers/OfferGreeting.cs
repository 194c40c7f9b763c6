using KModules.Logger;

namespace Tumbloo;

/// <summary>Lets offers open by themselves in the main menu: the server's before the game's own, seldom, and never after a defeat.</summary>
public static class OfferGreeting
{
    // How many matches the player had played when the last one opened.
    const string LastKey = "LastOfferGreeting";

    /// <summary>True when one has opened.</summary>
    public static bool Open()
    {
        var (progress, preferences) = (MetagameInfo.Instance.PlayerProgress, Runtime.Current.Preferences);
        var matches = progress.GetTotalMatches();
        if (progress.GetLosestreak() > 0 || matches - preferences.ReadInt(LastKey) < Temp.Settings.general!.offerPopupShowMatchFrame) return false;
        if (!OpenNews()) return false;
        preferences.WriteInt(LastKey, matches);
        return true;
    }

    static bool OpenNews()
    {
        var (server, own) = (SmartOffersManager.Instance, OffersManager.instance);
        if (server.GetCurrentFirstActiveOffer(forPopup: true) is { } offer)
        {
            KDebug.Log(offer.PrintContent(analyticsTrack: false));
            Popup.Open<NewOfferPopup>().Init(offer);
            server.OnPopUpOfferShown(offer.id);
        }
        else if (own.GetTimedOffer() is { IsNews: true } timed) Popup.Open<OfferPopup>().Setup(timed);
        else if (own.GetWorldOffer() is { IsNews: true } world) Popup.Open<OfferPopup>().Setup(world);
        else return false;
        return true;
    }
}
