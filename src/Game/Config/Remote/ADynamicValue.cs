using System.Text.Json.Serialization;

namespace KModules.GameConfiguration;

/// <summary>A value in a designer's data that something else may replace while the game runs.</summary>
public abstract class ADynamicValue<T>
{
    [JsonInclude] protected T m_defaultValue = default!;
    [JsonInclude] protected string m_dynamicId = "";
    [JsonInclude] protected bool m_isDynamicValid;

    [JsonIgnore] public T value => m_isDynamicValid && TryGetValue(m_dynamicId, out var found) ? found : m_defaultValue;

    public static implicit operator T(ADynamicValue<T> dynamic) => dynamic.value;

    protected abstract bool TryGetValue(string dynamicId, out T value);
}
