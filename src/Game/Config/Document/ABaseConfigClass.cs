using System.Reflection;
using System.Text.Json.Serialization;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A row of the game's configuration.</summary>
public abstract class ABaseConfigClass
{
    public string id = "";

    Dictionary<string, object?>? m_dict;

    /// <summary>The row's values under the names of their fields, without the id. Made when somebody first asks.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<string, object?> dict => m_dict ??= GetType()
        .GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .ToDictionary(member => member.Name, member => member.GetValue(this));

    /// <exception cref="InvalidCastException">The field holds another kind; a whole number is no float.</exception>
    public bool TryGetValue<T>(string field, out T value)
    {
        var isKnown = dict.TryGetValue(field, out var found);
        value = isKnown ? (T)found! : default!;
        return isKnown;
    }
}
