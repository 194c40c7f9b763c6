/*
 * Lists the artefacts and opens PopupArtefactDetails for the one pressed, without a race, so
 * nothing can be installed from here. Opened fills the list, and CloseRequested brings the badges
 * of StageSelection up to date before closing.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The catalogue of all artefacts.</summary>
public sealed class PopupArtefacts : SimplePopup, IPopup
{
    public static string Path => "Popups/StageSelection/PopupArtefacts";

    public required ArtefactsList ArtefactsList { get; init; }

    public static Control Build()
    {
        var list = ArtefactsList.Build(id => Popup.Open<PopupArtefactDetails>().Init(id));
        (list.Floats, list.Place, list.Offset, list.Size) = (true, Places.Bottom, new(0, 20), new(1652, 884));
        var card = new PopupCard(TB_STR_ARTEFACT_POPUP_GALLERY)
        {
            Size = new(1700, 980),
            Alignment = Places.Top,
            Children = { list },
        };
        return PopupMotion.OnVeil(new PopupArtefacts { Area = card, CloseButton = card.AddCloseButton(), ArtefactsList = list.Get<ArtefactsList>() });
    }

    /// <summary>Marks everything as seen, but what was new still looks so until the popup closes.</summary>
    protected override void Opened()
    {
        // Filled before the call below, which would otherwise take away the news that the list is
        // to mark.
        ArtefactsList.Init();
        ArtefactManager.Instance.OnSeenArtefactsScreen();
    }

    protected override void CloseRequested()
    {
        // Without a StageSelection there are no badges to refresh, and the popup just closes.
        StageSelection.instance?.RefreshArtefactButtonNoticationBadge();
        StageSelection.instance?.RefreshGlubSelectionNotificationBadge();
        Close();
    }
}
