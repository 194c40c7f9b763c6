using Engine;
using KModules.Localization;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds what shows the upgrades of a race.</summary>
public static class UpgradeTemplates
{
    public const string Popup = "Popups/UpgradeGlubPopup";

    public static void AddTo(Resources resources) => resources.AddTemplate(Popup, UpgradeGlubPopup);

    static Control UpgradeGlubPopup()
    {
        var ok = new TextButton { Look = Looks.Green with { Padding = new(90, 22) }, Components = { new LocalizedText(TB_STR_OK), new BackButton() } };
        var cards = new Row { Spacing = 28 };
        var card = new PopupCard { Children = { cards, ok } };
        var popup = new UpgradeGlubPopup
        {
            Area = card,
            OkButton = ok,
            PopupTitle = card.Title,
            PowerUnlockCard = new(Palette.Orange),
            SpellUnlockCard = new(Palette.Blue),
            MasteryUnlockCard = new(Palette.Gold),
            ArtefactSlotUnlockCard = new(Palette.Violet),
        };
        foreach (var gain in popup.Cards) cards.Children.Add(gain);
        return PopupMotion.OnVeil(popup);
    }
}
