using KModules.ShopCore;

namespace Tumbloo;

// The way into the shop, and back to where the player came from.
public sealed partial class ShopManager
{
    string? m_previousSceneName;

    /// <summary>What reports name when the player only wants to look around.</summary>
    public static Shop.Tab TabToOpen => SmartOffersManager.Instance.HasActiveOffers() ? Shop.Tab.Offers
        : GlubPassManager.HaveGlubPassPurchased() ? Shop.Tab.Gacha : Shop.Tab.GlubPass;

    /// <summary>Gems only come from a store.</summary>
    public static bool Sells(CurrencyType currency) =>
        currency == CurrencyType.Hard ? ShopModule.verifiedProductList is { Count: > 0 } : TabOf(currency) != Shop.Tab.Undefined;

    /// <summary>Leads to the stall that sells this currency. Within the shop only the strip moves.</summary>
    /// <param name="openedFrom">What the player pressed.</param>
    public void OpenShop(string openedFrom, CurrencyType currency)
    {
        if (Runtime.Current.Scenes.Active.Name == GameScenes.Shop) EventManager.Instance.Raise(new ShopLack(TabOf(currency)));
        else OpenShop(openedFrom, TabOf(currency), showsTab: true);
    }

    /// <param name="openedFrom">What the player pressed.</param>
    /// <param name="showsTab">Whether the shop opens there, or at its beginning, where the free chest is.</param>
    public void OpenShop(string openedFrom, Shop.Tab tabId, bool showsTab = false)
    {
        var game = Runtime.Current;
        // The first way out of a screen is taken.
        if (game.Scenes.IsLoading) return;
        m_previousSceneName = game.Scenes.Active.Name;
        GlubSelectionController.instance?.SaveSelectedGlub();
        game.Scenes.FindFirst<GlubInfoScreen>()?.SaveRaceId();
        game.Preferences.WriteInt(TabController.tabToShowPrefsKey, showsTab ? (int)tabId : 0);
        game.Scenes.LoadSoon(GameScenes.Shop);
        AnalyticsController.Instance.OnShopOpened(openedFrom, tabId);
    }

    public void OnShopClosed()
    {
        var scenes = Runtime.Current.Scenes;
        if (scenes.IsLoading) return;
        switch (m_previousSceneName)
        {
            case null:
                m_previousSceneName = GameScenes.StageSelect;
                break;
            case GameScenes.GlubSelection:
                Return(() => GlubSelectionController.instance?.SelectLasSelectedGlub());
                break;
            case GameScenes.GlubInfo:
                var race = (GlubRaceID)Runtime.Current.Preferences.ReadInt(PreferenceKeys.LastSelectedGlubInSelectionScreen);
                Return(() => scenes.FindFirst<GlubInfoScreen>()?.SetupRaceId(race));
                break;
            default:
                scenes.LoadSoon(m_previousSceneName);
                break;
        }

        // Told what it needs before it starts.
        void Return(Action tell)
        {
            var shop = scenes.Active;
            scenes.LoadSoon(m_previousSceneName!, additive: true).Completed += loaded =>
            {
                tell();
                scenes.Active = loaded;
                scenes.Unload(shop);
            };
        }
    }

    static Shop.Tab TabOf(CurrencyType currency) => currency switch
    {
        CurrencyType.Soft => Shop.Tab.SoftCurrency,
        CurrencyType.Hard => Shop.Tab.HardCurrency,
        CurrencyType.MagicCurrency => Shop.Tab.MagicCurrency,
        _ => Shop.Tab.Undefined,
    };
}
