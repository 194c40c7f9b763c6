using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>An offer that the game's server makes.</summary>
public sealed class OnlineOffer
{
    public string id = "";
    public string? layout;
    public string? background;
    public string product_id = "";
    public int offer_duration_seconds;
    public string? offer_type;
    public List<OnlineReward> content = [];

    /// <summary>An offer in an answer of the server; none, since the shop can't show them yet.</summary>
    public static OnlineOffer? FromJsonDictionary(JsonObject data) => null;

    /// <summary>The rewards in a line, numbered except for analytics.</summary>
    public string PrintContent(bool analyticsTrack) =>
        string.Join(", ", content.Select((reward, i) => analyticsTrack ? $"{reward}" : $"{i + 1}: {reward}"));
}
