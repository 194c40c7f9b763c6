using System.Text.Json;

namespace KModules.GameConfiguration;

/// <summary>Turns the text of a configuration into its rows. Whatever is null in it counts as missing.</summary>
public static class ConfigReader
{
    static readonly Json s_json = new() { IgnoresNull = true };

    /// <exception cref="JsonException">The text is no configuration.</exception>
    public static ConfigData Read(string text) => s_json.Read<ConfigData>(text) ?? throw new JsonException("The text is empty.");
}
