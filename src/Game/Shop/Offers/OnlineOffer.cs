using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>An offer that the game's server makes.</summary>
public class OnlineOffer
{
    /// <summary>Never part of the offer itself: it comes with the name under which the server keeps it.</summary>
    public string id = "";
    public OnlineLocalizedString title = new();
    public OnlineLocalizedString body = new();
    public string? layout;
    public string? background;

    /// <summary>What the store sells under the offer's name.</summary>
    public string product_id = "";

    /// <summary>All of them hold for whoever sees the offer.</summary>
    public List<OnlineOfferCondition> conditions = [];

    /// <summary>All of them held when the player saw it first.</summary>
    public List<OnlineOfferTrigger> first_time_triggers = [];

    /// <summary>Since the player saw it first; 0 for an offer that stays.</summary>
    public int offer_duration_seconds;

    /// <summary>The greatest comes first; below 0, nobody sees it.</summary>
    public int priority;

    /// <summary>Few offers of one type are made at a time.</summary>
    public string? offer_type;

    /// <summary>How many times as much the goods are worth; up to 1, nothing is said of it.</summary>
    public int value_label;
    public string? particles_id;
    public string? text_color_title;
    public string? text_color_description;
    public string? text_color_items;
    public List<OnlineReward> content = [];
    public int popup_show_match_frame = 5;
    public int popup_shown_limit = 3;

    /// <summary>An offer in an answer of the server; none if something is missing without which it can't be shown.</summary>
    public static OnlineOffer? FromJsonDictionary(JsonObject data) => data["title"] is JsonObject title && data["body"] is JsonObject body
        ? Read(data, OnlineLocalizedString.FromJsonDictionary(title), OnlineLocalizedString.FromJsonDictionary(body))
        : OnlineOfferNotLocalized.FromJsonDictionary(data);

    /// <summary>As the texts of the game write colours.</summary>
    public static string? CleanColor(string? text) => text?.ToUpperInvariant();

    public void CleanColors() => (text_color_title, text_color_description, text_color_items) =
        (CleanColor(text_color_title), CleanColor(text_color_description), CleanColor(text_color_items));

    /// <summary>The rewards in a line, numbered except for analytics.</summary>
    public string PrintContent(bool analyticsTrack) =>
        string.Join(", ", content.Select((reward, i) => analyticsTrack ? $"{reward}" : $"{i + 1}: {reward}"));

    public string PrintConditions() => Print(conditions);

    public string PrintFirstTriggers() => Print(first_time_triggers);

    public override string ToString() => $"id: {id}, Product Id: {product_id}";

    protected static OnlineOffer? Read(JsonObject data, OnlineLocalizedString title, OnlineLocalizedString body)
    {
        if (!Helper.Backend.ParseString(data, "layout", out var layout)
            || !Helper.Backend.ParseString(data, "background", out var background)
            || !Helper.Backend.ParseString(data, "product_id", out var product)) return null;
        return new()
        {
            title = title, body = body, layout = layout, background = background, product_id = product,
            offer_type = Text("offer_type"), particles_id = Text("particles_id"),
            text_color_title = Colour("text_color_title"), text_color_description = Colour("text_color_description"),
            text_color_items = Colour("text_color_items"),
            offer_duration_seconds = Number("offer_duration_seconds"), priority = Number("priority"), value_label = Number("value_label"),
            content = OnlineReward.FromJsonDictionaryList(data["content"]) ?? [],
            conditions = OnlineOfferCondition.FromJsonDictionaryList(data["conditions"]) ?? [],
            first_time_triggers = OnlineOfferTrigger.FromJsonDictionaryList(data["first_time_triggers"]) ?? [],
        };

        string? Text(string key) => Helper.Backend.ParseString(data, key, out var text) ? text : null;
        string? Colour(string key) => Helper.Backend.ParseColor(data, key, out var colour) ? colour : null;
        int Number(string key) => Helper.Backend.ParseIntOrDefault(data, key, 0);
    }

    static string Print<T>(IEnumerable<T> rules) => string.Join(' ', rules.Select((rule, i) => $"{i + 1}: {rule}"));
}

/// <summary>An offer with texts in one language for all.</summary>
public sealed class OnlineOfferNotLocalized : OnlineOffer
{
    public new string? title;
    public new string? body;

    public static new OnlineOffer? FromJsonDictionary(JsonObject data) =>
        Helper.Backend.ParseString(data, "title", out var title) && Helper.Backend.ParseString(data, "body", out var body)
            ? Read(data, OnlineLocalizedString.FromUnlocalized(title), OnlineLocalizedString.FromUnlocalized(body))
            : null;

    /// <summary>The same offer, which from now on has these texts in every language.</summary>
    public OnlineOffer ToLocalized()
    {
        (base.title, base.body) = (OnlineLocalizedString.FromUnlocalized(title), OnlineLocalizedString.FromUnlocalized(body));
        return this;
    }
}

// Offers as they stand in their files.

public sealed record OnlineOfferLocalizedParser(OnlineOffer? Data);

public sealed record OnlineOfferNotLocalizedParser(OnlineOfferNotLocalized? Data);
