namespace Tumbloo;

// The way into the shop, and back to where the player came from.
public sealed partial class ShopManager
{
    string? m_previousSceneName;

    /// <summary>Whether the shop opens at the stored tab, or at its beginning, where the free chest is.</summary>
    public bool ShowsTab { get; private set; }

    /// <summary>For whoever only wants to look around.</summary>
    public static Shop.Tab TabToOpen => SmartOffersManager.Instance.HasActiveOffers() ? Shop.Tab.Offers
        : GlubPassManager.HaveGlubPassPurchased() ? Shop.Tab.Gacha : Shop.Tab.GlubPass;

    /// <summary>The stall that sells a currency; none when there is no such stall now.</summary>
    public static Shop.Tab TabOf(CurrencyType currency) => currency switch
    {
        CurrencyType.Soft when Instance.isInitialized => Shop.Tab.SoftCurrency,
        CurrencyType.Hard when Instance.isInitialized => Shop.Tab.HardCurrency,
        CurrencyType.MagicCurrency => Shop.Tab.MagicCurrency,
        _ => Shop.Tab.Undefined,
    };

    /// <summary>Within the shop only the strip moves.</summary>
    /// <param name="openedFrom">What the player pressed.</param>
    /// <param name="showsTab">Whether the shop opens there.</param>
    public void OpenShop(string openedFrom, Shop.Tab tabId, bool showsTab = false)
    {
        var game = Runtime.Current;
        if (game.Scenes.Active.Name == GameScenes.Shop)
        {
            EventManager.Instance.Raise(new ShopLack(tabId));
            return;
        }

        // The first way out of a screen is taken.
        if (game.Scenes.IsLoading) return;
        m_previousSceneName = game.Scenes.Active.Name;
        GlubSelectionController.instance?.SaveSelectedGlub();
        game.Scenes.FindFirst<GlubInfoScreen>()?.SaveRaceId();
        ShowsTab = showsTab;
        game.Preferences.WriteInt(TabController.tabToShowPrefsKey, (int)tabId);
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
}
