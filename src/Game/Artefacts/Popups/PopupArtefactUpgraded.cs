/*
 * Shows the level an artefact has just reached, with a text on what the upgrade brought. Build
 * puts the card together, Init fills it and Opened plays the sounds. PopupArtefactDetails opens it
 * and calls Init after the upgrade is stored, which matters because the message and the card are
 * looked up by id alone.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Celebrates an artefact's new level.</summary>
public sealed class PopupArtefactUpgraded : SimplePopup, IPopup
{
    public static string Path => "Popups/PopupArtefactUpgraded";

    public required Label LvlText { get; init; }
    public required Label MessageText { get; init; }
    public required ArtefactVisual ArtefactVisual { get; init; }
    public required Control RarityPlate { get; init; }

    public static Control Build()
    {
        var artefact = ArtefactTemplates.Card(370);
        var stars = CardTemplates.Stars();
        // Switched on here for as long as the popup lives, and still moving when game time is
        // slowed or stopped.
        stars.IgnoresTimeScale = stars.Active = true;
        var plate = ArtefactTemplates.RarityPlate(new(860, 500));
        // Added before the artefact, so that the stars lie behind it.
        plate.Children.Add(stars);
        plate.Children.Add(artefact);
        var (level, message) = (new Label { Look = Looks.Title with { Size = 84 } }, new Label { Look = Looks.OnCard with { Size = 46 }, LongestLine = 760 });
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_ARTEFACT_UPGRADE_TITLE)
        {
            Padding = new(40, 44, 40, 0),
            Spacing = 22,
            Children = { plate, level, new Row { Plate = Plate.Flat(Color.White), Padding = new(48, 12), Children = { message } }, ok },
        };
        return PopupMotion.OnVeil(new PopupArtefactUpgraded
        {
            Area = card, OkButton = ok, LvlText = level, MessageText = message,
            ArtefactVisual = artefact.Get<ArtefactVisual>(), RarityPlate = plate,
        });
    }

    /// <param name="newLevel">Counted from 0.</param>
    public void Init(string artefactId, int newLevel)
    {
        Game.Log.Write("ArtefactUpgraded popup, artefactId: " + artefactId);
        // Players count from 1: a newLevel of 1 is shown as 2.
        LvlText.Text = ArtefactStringsHelper.GetText(TB_STR_ARTEFACT_UPGRADE_LEVEL, newLevel + 1);
        MessageText.Text = ArtefactStringsHelper.GetUpgradeString(artefactId) + " <sprite=20>";
        ArtefactVisual.Init(artefactId, new() { showLevel = true, hideNotifications = true, glubLevel = -1 });
        // No race is involved here, so the plate takes the artefact's own rarity.
        ArtefactTemplates.SetRarity(RarityPlate, ArtefactManager.Instance.GetArtefactData(artefactId).rarity);
    }

    protected override void Opened()
    {
        PopupMotion.Sound("Magic");
        PopupMotion.Sound("Reward");
    }
}
