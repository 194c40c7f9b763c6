/*
 * Shows the picture and name of a world that the player has reached. Build makes the card, and
 * Init must then be called with the world to fill it.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Announces a world that the player reached.</summary>
public sealed class WorldUnlockedPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/StageSelection/PopupWorldUnlock";

    public required Image WorldImage { get; init; }
    public required Label WorldName { get; init; }

    public static Control Build()
    {
        var picture = new Image { Size = new(736, 460) };
        var name = new Label { Look = Looks.Title with { Size = 68 } };
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_NEW_WORLD_UNLOCKED)
        {
            Spacing = 24,
            Children = { picture, name, ok },
        };
        return PopupMotion.OnVeil(new WorldUnlockedPopup { Area = card, OkButton = ok, WorldImage = picture, WorldName = name });
    }

    public void Init(WorldID worldID)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        // The icon comes from a function that may be missing or may give something other than an
        // Image; WorldImage then stays as it is. Only the picture is taken over, so the size set
        // in Build holds.
        if (worlds.GetStageIconObject(worldID)?.Invoke() is Image icon) WorldImage.Picture = icon.Picture;
        LocalizedText.Show(WorldName, worlds.GetStageNameStrId(worldID));
    }
}
