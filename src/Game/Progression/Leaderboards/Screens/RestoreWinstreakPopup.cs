/*
 * Offers the player a lost streak for a price at the end of a match. Build makes the card and
 * connects its two buttons, and Init must follow with the old streak and the controller that does
 * the buying. Restoring closes the popup if the controller agrees, while refusing closes it and
 * lets the controller go on to the exit.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The last chance to buy back a streak that was just lost.</summary>
public sealed class RestoreWinstreakPopup : SimplePopup, IPopup
{
    /// <summary>
    /// Null until Init.
    /// </summary>
    EndGameController? m_controller;

    public required Label PriceText { get; init; }
    public required Label GemsText { get; init; }

    public static string Path => "Popups/RestoreWinstreakPopup";

    public static Control Build()
    {
        var sky = new SkyPanel(280);
        sky.Children.Add(new Image { Picture = Picture.At("Art/Contest/StreakLost.svg"), Size = new(400, 288), Offset = new(30, 0) });
        var gems = new Label { Look = Looks.OnCard with { Size = 32 } };
        var restore = new TextButton { Name = "Restore", Look = Looks.Violet with { Padding = new(70, 20) } };
        var no = new TextButton
        {
            Name = "No", Look = Looks.Quiet, Components = { new LocalizedText(TB_STR_RESTORE_WINSTREAK_POPUP_BUTTON_CANCEL), new BackButton() },
        };
        var card = new PopupCard(TB_STR_RESTORE_WINSTREAK_POPUP_TITLE)
        {
            Spacing = 30,
            Children = { PopupCard.Text(TB_STR_RESTORE_WINSTREAK_POPUP_TEXT, 720), sky, gems, new Row { Spacing = 34, Children = { no, restore } } },
        };
        var popup = new RestoreWinstreakPopup { Area = card, CloseOnBackground = false, PriceText = restore.Label, GemsText = gems };
        restore.Clicked += popup.OnRestorePressed;
        no.Clicked += popup.OnNoPressed;
        return PopupMotion.OnVeil(popup);
    }

    public void Init(int oldWinstreak, EndGameController controller)
    {
        m_controller = controller;
        var price = LeaderboardManager.GetSaveWinstreakPrice(oldWinstreak);
        PriceText.Text = string.Format(Localization.GetTranslation(TB_STR_RESTORE_WINSTREAK_POPUP_BUTTON),
            Helper.GUI.CurrencyTypeToSpriteIndex(price.type), price.amount);
        ShowGems();
    }

    public void OnRestorePressed()
    {
        // Stays open when the controller answers false, so that the player can try again or
        // refuse. Without a controller the comparison is null != false, which is true, and the
        // popup closes.
        if (!IsClosing && m_controller?.TryToRestoreWinstreak(AnalyticsKeys.SpendReasons.RestoreWinstreak) != false) Close();
    }

    public void OnNoPressed()
    {
        // A second press while the popup is closing must not send the controller to the exit
        // twice.
        if (IsClosing) return;
        Close();
        m_controller?.ContinueToExit();
    }

    protected override void Opened() => this.Listen<OnCurrencyChanged>(OnCurrencyChanged);

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        // The amount can change while the popup is open, and other currencies don't appear on it.
        if (changed.currencyType == CurrencyType.Hard) ShowGems();
    }

    void ShowGems() => GemsText.Text = $"<sprite=1> {CountingNumber.Format(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard))}";
}
