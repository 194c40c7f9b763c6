using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tumbloo;

public static partial class Helper
{
    /// <summary>Takes values out of the server's answers, which may lack them or hold something else.</summary>
    public static class Backend
    {
        public static bool ParseString(JsonObject map, string key, [NotNullWhen(true)] out string? text)
        {
            text = map[key] is { } value && value.GetValueKind() == JsonValueKind.String ? (string?)value : null;
            return text != null;
        }

        public static int ParseIntOrDefault(JsonObject map, string key, int otherwise) =>
            // The server may write a whole number as 1.0; and what the game wrote itself can only be read as what it was.
            map[key] is { } value && value.GetValueKind() == JsonValueKind.Number ? (int)value.Deserialize<double>() : otherwise;

        /// <summary>A race by the server's name for it.</summary>
        public static bool ParseGlubRace(string? text, out GlubRaceID race)
        {
            race = Enum.GetValues<GlubRaceID>().FirstOrDefault(known => known != GlubRaceID.Undefined && text == IdOf(known));
            return text == IdOf(race);

            static string IdOf(GlubRaceID race) => $"glub_{race}".ToLowerInvariant();
        }

        /// <summary>A colour as the texts of the game write it, without "#".</summary>
        public static bool ParseColor(JsonObject map, string key, [NotNullWhen(true)] out string? colour)
        {
            colour = ParseString(map, key, out var text) ? text.Replace("#", "").ToUpperInvariant() : null;
            return colour != null;
        }
    }
}
