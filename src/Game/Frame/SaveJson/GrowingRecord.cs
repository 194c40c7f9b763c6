using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Keeps the members that a newer version of the game stored in it, and is written with them again.</summary>
public abstract class GrowingRecord
{
    [JsonInclude, JsonExtensionData] Dictionary<string, JsonElement>? NewerMembers { get; set; }
}
