using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>A letter from the server to the player, perhaps with gifts.</summary>
public sealed class OnlineMessage
{
    public string message_unique_id = "";
    public OnlineLocalizedString title = new();
    public OnlineLocalizedString body = new();
    public List<OnlineReward> rewards = [];
}

/// <summary>A message in one language for all.</summary>
public sealed class OnlineMessageNotLocalized
{
    public string message_unique_id = "";
    public string title = "";
    public string body = "";
    public List<OnlineReward> rewards = [];

    /// <summary>None if one of the texts is missing.</summary>
    public static OnlineMessageNotLocalized? FromJsonDictionary(JsonObject message)
    {
        if (!Helper.Backend.ParseString(message, "title", out var title)
            || !Helper.Backend.ParseString(message, "body", out var body)
            || !Helper.Backend.ParseString(message, "message_unique_id", out var id)) return null;
        return new() { message_unique_id = id, title = title, body = body, rewards = OnlineReward.FromJsonDictionaryList(message["rewards"]) ?? [] };
    }

    public OnlineMessage ToLocalized() => new()
    {
        message_unique_id = message_unique_id,
        title = OnlineLocalizedString.FromUnlocalized(title),
        body = OnlineLocalizedString.FromUnlocalized(body),
        rewards = rewards,
    };
}

// Messages as they stand in their files.

public sealed record OnlineMessageLocalizedParser(OnlineMessage? Data);

public sealed record OnlineMessageNotLocalizedParser(OnlineMessageNotLocalized? Data);
