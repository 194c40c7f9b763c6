/*
 * Fills a popup with the picture of a currency and the amount that is missing, and offers a way to
 * the shop. Build makes the controls and hands them to the popup; Setup then fills them and
 * decides whether the shop button shows. A press on that button first queues the opening of the
 * shop, then closes the popup.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Tells a player who wants to spend too much how much is missing, and leads to where the shop sells it.</summary>
public sealed class NoMoneyPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/NoMoneyPopup";

    public required Image CurrencyImage { get; init; }
    public required Label LackingAmount { get; init; }

    /// <summary>Only where the shop can be reached and sells what is missing.</summary>
    public required Button ShopButton { get; init; }

    public static Control Build()
    {
        var picture = new Image { Size = new(170) };
        var amount = new Label { Look = Looks.OnCard with { Size = 92 } };
        var (ok, shop) = (PopupCard.Ok(), new TextButton { Name = "Shop", Look = Looks.Orange, Components = { new LocalizedText(TB_STR_SHOP) } });
        var card = new PopupCard(TB_STR_NEED_MORE_RESOURCES)
        {
            Children = { new Row { Spacing = 24, Children = { picture, amount } }, new Row { Spacing = 30, Children = { ok, shop } } },
        };
        return PopupMotion.OnVeil(new NoMoneyPopup { Area = card, OkButton = ok, CurrencyImage = picture, LackingAmount = amount, ShopButton = shop });
    }

    public void Setup(CurrencyType currency, int lackingMoneyAmount)
    {
        CurrencyImage.Picture = MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency);
        LackingAmount.Text = CountingNumber.Format(lackingMoneyAmount);
        var tab = ShopManager.TabOf(currency);
        // With Undefined from TabOf there is no shelf to lead to, and the OK button then stands
        // alone in its row.
        ShopButton.Active = MetagameInfo.Instance.TutorialStagesFinished && tab != Shop.Tab.Undefined;
        // Setup adds a handler at each call, so call it once for a popup.
        ShopButton.Clicked += () =>
        {
            // While the popup is closing already, a further press queues no second opening.
            if (!IsClosing) AddCloseOrOkClickedAction(() => ShopManager.Instance.OpenShop(AnalyticsKeys.Events.ShopOpenedFromNoMoneyPopup, tab, showsTab: true));
            CloseOrOkClicked();
        };
    }
}
