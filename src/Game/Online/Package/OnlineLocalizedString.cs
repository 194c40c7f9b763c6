using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>A text of the server's in the game's languages, or one for all of them.</summary>
public sealed class OnlineLocalizedString
{
    [JsonIgnore] public bool localized = true;
    public string? EN;
    public string? ES;
    public string? IT;
    public string? FR;
    public string? DE;
    public string? RU;
    public string? PT;

    public static OnlineLocalizedString FromUnlocalized(string? text) => new() { localized = false, EN = text };

    public static OnlineLocalizedString FromJsonDictionary(JsonObject texts)
    {
        return new() { EN = Text("EN"), ES = Text("ES"), IT = Text("IT"), FR = Text("FR"), DE = Text("DE"), RU = Text("RU"), PT = Text("PT") };

        string? Text(string language) => Helper.Backend.ParseString(texts, language, out var text) ? text : null;
    }

    /// <summary>In the player's language; none if the server has no such text.</summary>
    public string? GetLocalized() => !localized ? EN : Localization.language.name switch
    {
        "German" => DE,
        "Russian" => RU,
        "French" => FR,
        "Spanish" => ES,
        "Portuguese, Brazilian" => PT,
        "Italian" => IT,
        _ => EN,
    };
}
