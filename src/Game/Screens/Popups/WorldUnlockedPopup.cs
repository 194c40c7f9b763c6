namespace Tumbloo;

/// <summary>Announces a world that the player reached.</summary>
public sealed class WorldUnlockedPopup : SimplePopup
{
    public required Image WorldImage { get; init; }
    public required Label WorldName { get; init; }
    public required Label WorldDescription { get; init; }

    public void Init(WorldID worldID)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        if (worlds.GetStageIconObject(worldID)?.Invoke() is Image icon) WorldImage.Picture = icon.Picture;
        LocalizedText.Show(WorldName, worlds.GetStageNameStrId(worldID));
        LocalizedText.Show(WorldDescription, worlds.GetStageDescriptionStrId(worldID));
    }
}
