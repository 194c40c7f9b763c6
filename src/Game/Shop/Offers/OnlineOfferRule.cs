using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>Something that must be true of the player before an offer is made.</summary>
public abstract class OnlineOfferRule
{
    /// <summary>The name of its kind.</summary>
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GLUB;

    public GlubRaceID GetGlubRace() => Helper.Backend.ParseGlubRace(GLUB, out var race) ? race : GlubRaceID.Origin;

    /// <summary>Those in an answer of the server; none if this is no list. What is no rule is left out.</summary>
    protected static List<T>? ReadList<T>(JsonNode? value) where T : OnlineOfferRule, new() =>
        value is JsonArray list ? [.. list.Select(Read<T>).OfType<T>()] : null;

    protected static T? Read<T>(JsonNode? value) where T : OnlineOfferRule, new()
    {
        if (value is not JsonObject map || !Helper.Backend.ParseString(map, "id", out var id)) return null;
        return new() { id = id, NUM = Helper.Backend.ParseIntOrDefault(map, "NUM", 1), STR = Text("STR"), GLUB = Text("GLUB") };

        string? Text(string key) => Helper.Backend.ParseString(map, key, out var text) ? text : null;
    }

    /// <param name="otherwise">What a kind counts as that a newer server may know.</param>
    protected T Parse<T>(T otherwise) where T : struct, Enum => Enum.GetNames<T>().Contains(id) ? Enum.Parse<T>(id) : otherwise;

    protected string Print<T>(T kind) => $"Type: {kind}, Glub: {GetGlubRace()}, Num: {NUM}";
}

/// <summary>What has to hold as long as the offer is made.</summary>
public sealed class OnlineOfferCondition : OnlineOfferRule
{
    public enum ConditionType
    {
        own_GLUB_glub = 0,
        not_own_GLUB_glub = 1,
        has_GLUB_glub_at_level_he_NUM = 2,
        has_GLUB_glub_at_level_le_NUM = 3,
    }

    public static OnlineOfferCondition? FromJsonDictionary(JsonNode? value) => Read<OnlineOfferCondition>(value);

    public static List<OnlineOfferCondition>? FromJsonDictionaryList(JsonNode? value) => ReadList<OnlineOfferCondition>(value);

    public ConditionType GetConditionType() => Parse(ConditionType.not_own_GLUB_glub);

    public override string ToString() => Print(GetConditionType());
}

/// <summary>What has to hold when the offer is made first.</summary>
public sealed class OnlineOfferTrigger : OnlineOfferRule
{
    public enum TriggerType
    {
        won_NUM_matches = 0,
        lost_NUM_matches = 1,
        played_NUM_matches = 2,
        won_NUM_matches_GLUB_glub = 3,
        lost_NUM_matches_GLUB_glub = 4,
        played_NUM_matches_GLUB_glub = 5,
        won_streak_NUM_matches = 6,
        lost_streak_NUM_matches = 7,

        /// <summary>Since the game was started.</summary>
        opened_GLUB_glub = 8,
        unlocked_NUM_world = 9,
    }

    public static OnlineOfferTrigger? FromJsonDictionary(JsonNode? value) => Read<OnlineOfferTrigger>(value);

    public static List<OnlineOfferTrigger>? FromJsonDictionaryList(JsonNode? value) => ReadList<OnlineOfferTrigger>(value);

    public TriggerType GetTriggerType() => Parse(TriggerType.won_NUM_matches);

    public override string ToString() => Print(GetTriggerType());
}
