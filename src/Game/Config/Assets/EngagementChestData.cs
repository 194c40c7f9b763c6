using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>A chest and its price in battle points.</summary>
public sealed class EngagementChestData
{
    public string chestId = "";
    public int battlePointPrice;

    [JsonIgnore] public bool IsTutorial { get; set; }

    /// <summary>Its place in its own list.</summary>
    [JsonIgnore] public int Index { get; set; }

    public override string ToString() => $"Id: {chestId}, index: {Index}, tutorial: {IsTutorial}";
}
