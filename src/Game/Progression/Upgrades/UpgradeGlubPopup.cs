using static KModules.Localization.Identifiers;
using static KModules.Localization.Localization;

namespace Tumbloo;

/// <summary>Shows what a race gained with its new level, each gain on a card of its own.</summary>
public sealed class UpgradeGlubPopup : SimplePopup, IPopup
{
    const int MostWideCards = 3;

    public static string Path => "Popups/UpgradeGlubPopup";

    public required Label PopupTitle { get; init; }
    public required UpgradeCard PowerUnlockCard { get; init; }
    public required UpgradeCard SpellUnlockCard { get; init; }
    public required UpgradeCard MasteryUnlockCard { get; init; }
    public required UpgradeCard ArtefactSlotUnlockCard { get; init; }

    public UpgradeCard[] Cards => [PowerUnlockCard, SpellUnlockCard, MasteryUnlockCard, ArtefactSlotUnlockCard];

    public static Control Build()
    {
        var ok = PopupCard.Ok();
        var cards = new Row { Spacing = 28 };
        var card = new PopupCard { Children = { cards, ok } };
        var popup = new UpgradeGlubPopup
        {
            Area = card,
            OkButton = ok,
            PopupTitle = card.Title,
            PowerUnlockCard = new(Palette.Orange),
            SpellUnlockCard = new(Palette.Blue),
            MasteryUnlockCard = new(null),
            ArtefactSlotUnlockCard = new(Palette.Violet),
        };
        foreach (var gain in popup.Cards) cards.Children.Add(gain);
        return PopupMotion.OnVeil(popup);
    }

    /// <param name="upgrades">The level that the race reached.</param>
    /// <param name="previousUpgrades">The one before it, if any.</param>
    public void Setup(LevelUpgradeEntry upgrades, LevelUpgradeEntry? previousUpgrades, GlubRaceID race)
    {
        if (upgrades.battleSettings is { power: > 0 and var power })
            PowerUnlockCard.Show(Icons.Power, $"+{power}", GetTranslation(TB_STR_GLUB_UPGRADED_POWER_DESCRIPTION));

        foreach (var id in upgrades.upgradesIds.Where(id => !Upgrade.IsSlotUnlock(id)).Take(1))
            SpellUnlockCard.Show(UpgradesDatabase.GetIcon(id), UpgradesDatabase.GetTitle(id), UpgradesDatabase.GetDescription(id));

        if (previousUpgrades != null && upgrades.maxMasteryLevel > previousUpgrades.maxMasteryLevel)
            MasteryUnlockCard.Show(MasteryBadges.GetSprite(upgrades.maxMasteryLevel, bigBadge: true),
                MasteryBadges.GetMasteryName(upgrades.maxMasteryLevel), GetTranslation(TB_STR_GLUB_UPGRADED_MASTERY_DESCRIPTION));

        foreach (var id in upgrades.upgradesIds.Where(Upgrade.IsSlotUnlock).Take(1))
            ArtefactSlotUnlockCard.Show(UpgradesDatabase.GetIcon(id), UpgradesDatabase.GetTitle(id), UpgradesDatabase.GetDescription(id));

        var width = Cards.Count(card => card.Active) > MostWideCards ? 320 : 400;
        foreach (var card in Cards) card.SetWidth(width);
        PopupTitle.Text = (PowerUnlockCard.Active, SpellUnlockCard.Active) switch
        {
            (true, false) => GetTranslation(TB_STR_GLUB_UPGRADED_TITLE_POWER),
            (false, true) => GetTranslation(TB_STR_GLUB_UPGRADED_TITLE_SKILL),
            _ => $"{GetTranslation(TB_STR_GLUB_LEVEL)} {upgrades.level + 1}",
        };
    }

    protected override void CloseRequested()
    {
        EventManager.Instance.Raise(new GlubUpgradePopupClosed());
        Close();
    }
}
