using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>Takes out of a text what can't be read as the type that belongs in its place, and leaves all the rest.</summary>
sealed class JsonSieve(JsonSerializerOptions options)
{
    /// <summary>What was taken out, as it stood there.</summary>
    public List<string> LeftOut { get; } = [];

    /// <summary>What remains of a value; none when it is something else altogether.</summary>
    public string? Sift(JsonElement value, Type type)
    {
        var text = value.GetRawText();
        if (CanRead(text, type)) return text;
        // What nobody knows is sifted by its own form.
        if (type == typeof(JsonElement) && value.ValueKind == JsonValueKind.Object) type = typeof(Dictionary<string, JsonElement>);
        if (type == typeof(JsonElement) && value.ValueKind == JsonValueKind.Array) type = typeof(List<JsonElement>);
        var form = options.GetTypeInfo(type);
        switch (form.Kind, value.ValueKind)
        {
            case (JsonTypeInfoKind.Enumerable, JsonValueKind.Array):
                return $"[{Join(value.EnumerateArray().Select(item => Sift(item, form.ElementType!)))}]";
            case (JsonTypeInfoKind.Dictionary or JsonTypeInfoKind.Object, JsonValueKind.Object):
                return $"{{{Join(value.EnumerateObject().Select(member => Sift(member, form)))}}}";
            default:
                LeftOut.Add(text);
                return null;
        }
    }

    string? Sift(JsonProperty member, JsonTypeInfo owner)
    {
        var name = $"\"{Encoding.UTF8.GetString(JsonMarshal.GetRawUtf8PropertyName(member))}\":";
        // Alone in its record, since a key has to fit as well, and a member can have a form of its own.
        if (CanRead($"{{{name}{member.Value.GetRawText()}}}", owner.Type)) return name + member.Value.GetRawText();
        var type = owner.ElementType ?? owner.Properties.FirstOrDefault(known => name == $"\"{known.Name}\":")?.PropertyType;
        var rest = Sift(member.Value, type ?? typeof(JsonElement));
        if (rest == null) return null;
        if (CanRead($"{{{name}{rest}}}", owner.Type)) return name + rest;
        LeftOut.Add(name + rest);
        return null;
    }

    bool CanRead(string text, Type type)
    {
        try
        {
            JsonText.RefuseHalfCharacters(text);
            JsonSerializer.Deserialize(text, type, options);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    static string Join(IEnumerable<string?> parts) => string.Join(',', parts.OfType<string>());
}
