using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>The pictures of the chests.</summary>
public sealed class GachaItemVisualSettings
{
    public List<GachaItemVisualData> gachaItemVisuals = [];

    public Picture? GetSprite(string gachaId) => GetChestVisualData(gachaId)?.gachaIcon;

    public GachaItemVisualData? GetChestVisualData(string gachaId) => gachaItemVisuals.Find(visual => visual.gachaId == gachaId);
}

/// <summary>How one kind of chest looks.</summary>
public sealed class GachaItemVisualData
{
    /// <summary>A chest, or a look that several share.</summary>
    public string gachaId = "";
    public string picture = "";

    [JsonIgnore] public Picture? gachaIcon => Picture.At(picture);
}
