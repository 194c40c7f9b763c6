using System.Text;
using System.Text.Json;

namespace KModules.GameConfiguration;

/// <summary>Turns the text of a configuration into its rows.</summary>
public static class ConfigReader
{
    /// <exception cref="JsonException">The text is no configuration, or has places that hold nothing.</exception>
    public static ConfigData Read(string text)
    {
        // Readers rely on rows, lists and texts being there; one that is not would fail them much later.
        var tokens = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        while (tokens.Read())
        {
            if (tokens.TokenType == JsonTokenType.Null) throw new JsonException($"Nothing stands at character {tokens.TokenStartIndex}.");
        }

        return Json.Plain.Read<ConfigData>(text) ?? throw new JsonException("The text is empty.");
    }
}
