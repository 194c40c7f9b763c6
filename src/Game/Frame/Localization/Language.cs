using System.Text.Json.Serialization;

namespace KModules.Localization;

/// <summary>A language the game speaks; its texts stand in the file of the same name.</summary>
[method: JsonConstructor]
public sealed record Language(string name, string code)
{
    public Language(string text) : this(text, text) { }
}
