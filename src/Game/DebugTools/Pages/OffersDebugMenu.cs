/*
 * Offers buttons for the smart offers and for moving the free chest's countdown. The first three
 * hand over directly to SmartOffersManager, while the debug offer needs the stage selection to be
 * present. The two countdown buttons change the timer first and then have the shop update itself
 * from it.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>The server's offers, and the countdown to the free chest.</summary>
public sealed class OffersDebugMenu : ADebugMenu
{
    /// <summary>
    /// In seconds: 50 minutes times 60, matching the button texts, which need changing along with
    /// it.
    /// </summary>
    const float m_freeBoxStep = 3000;

    public override string Name() => "Offers / Shop";

    public override void Construct(IContainer container)
    {
        container.Button("SmartOffers debug log").OnClick(SmartOffersManager.Instance.DebugLogAllOffers);
        container.Button("SmartOffers buy first active").OnClick(SmartOffersManager.Instance.DebugCurrentOfferPurchase);
        container.Button("SmartOffers reset local data").OnClick(SmartOffersManager.Instance.DebugResetLocalOffersData);
        container.Button("Show debug offer").OnClick(ShowDebugOffer);
        container.Separator();
        container.Button("Skip 50m free box").OnClick(SkipFreeBox);
        container.Button("Add 50m free box").OnClick(AddFreeTimer);
    }

    /// <summary>
    /// Looks the screen up at each click, as another scene may be loaded by then; without it only a
    /// warning is logged.
    /// </summary>
    static void ShowDebugOffer()
    {
        if (Runtime.Current.Scenes.FindFirst<StageSelection>() is { } menu) menu.ShowDebugOffer();
        else Runtime.Current.Log.Warn("Not on a stage selection screen. Can't show debug offer.");
    }

    static void SkipFreeBox()
    {
        TimersManager.Instance.SkipSeconds(TimerId.FreeChest, m_freeBoxStep);
        ShopManager.Instance.UpdateBoxTimer();
    }

    static void AddFreeTimer()
    {
        TimersManager.Instance.AddSeconds(TimerId.FreeChest, m_freeBoxStep);
        ShopManager.Instance.UpdateBoxTimer();
    }
}
