using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>
/// Turns records into compact JSON and back. Public members count, and those marked with <see cref="JsonIncludeAttribute"/>:
/// fields before properties, base class first, each under its exact name, enumerations as numbers but as names where they
/// are keys. Unknown members are ignored and missing ones keep what the constructor gave them. A record that implements
/// <see cref="IJsonOnDeserialized"/> is told when it was read.
/// </summary>
public sealed class Json
{
    readonly JsonSerializerOptions m_options;

    /// <param name="converters">For types with a JSON form of their own; see <see cref="JsonForm{T}"/>.</param>
    public Json(params JsonConverter[] converters)
    {
        m_options = new()
        {
            IncludeFields = true,
            NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
            // The texts go into files, never into web pages.
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OrderMembers, KeepExistingValues } },
        };
        foreach (var converter in converters) m_options.Converters.Add(converter);
        m_options.MakeReadOnly();
    }

    /// <summary>For records that need no converters.</summary>
    public static Json Plain { get; } = new();

    /// <summary>Whether null in a text counts as missing, also in lists: for records that must survive whatever happened to them.</summary>
    public bool IgnoresNull { get; init; }

    public string Write(object? record) => JsonSerializer.Serialize(record, record?.GetType() ?? typeof(object), m_options);

    /// <summary>The record in a text; none for an empty text or "null".</summary>
    /// <exception cref="JsonException">The text holds something else.</exception>
    public T? Read<T>(string text)
    {
        if (IgnoresNull) text = JsonText.WithoutNull(text);
        return string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, m_options);
    }

    /// <summary>True with a record. False with an error when the text is unreadable, without one when it holds no record.</summary>
    public bool TryRead<T>(string text, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? record, out string? error)
    {
        record = default;
        error = null;
        try
        {
            // Unknown members would keep it, and then the record could never be written.
            JsonText.RefuseHalfCharacters(text);
            record = Read<T>(text);
        }
        catch (JsonException e)
        {
            error = e.Message;
        }

        return record != null;
    }

    /// <summary>All that can be read of a record, for what must survive whatever happened to it; none when that is nothing.</summary>
    /// <param name="leftOut">What can't be read, as it stands in the text.</param>
    public T? ReadWhatFits<T>(string text, out IReadOnlyList<string> leftOut)
    {
        leftOut = [];
        if (TryRead<T>(text, out var record, out var error) || error == null) return record;
        try
        {
            using var document = JsonDocument.Parse(IgnoresNull ? JsonText.WithoutNull(text) : text);
            var sieve = new JsonSieve(m_options);
            leftOut = sieve.LeftOut;
            return sieve.Sift(document.RootElement, typeof(T)) is { } rest ? Read<T>(rest) : default;
        }
        catch (JsonException)
        {
            leftOut = [text];
            return default;
        }
    }

    /// <summary>Sets the members that a text names in a record that exists; lists and records within it are replaced.</summary>
    /// <exception cref="JsonException">The text does not fit the record, which may be half filled.</exception>
    public void Fill(object record, string text)
    {
        var members = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, m_options) ?? [];
        var type = m_options.GetTypeInfo(record.GetType());
        foreach (var member in type.Properties)
        {
            if (member.Set == null || !members.TryGetValue(member.Name, out var value)) continue;
            member.Set(record, value.Deserialize(m_options.GetTypeInfo(member.PropertyType)));
        }

        type.OnDeserialized?.Invoke(record);
    }

    static void OrderMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;

        // Metadata numbers follow the declarations, fields before properties.
        var ordered = type.Properties.OrderBy(Depth).ThenBy(member => Source(member)?.MetadataToken).ToList();
        type.Properties.Clear();
        foreach (var member in ordered) type.Properties.Add(member);

        static System.Reflection.MemberInfo? Source(JsonPropertyInfo member) => member.AttributeProvider as System.Reflection.MemberInfo;

        static int Depth(JsonPropertyInfo member)
        {
            var depth = 0;
            for (var owner = Source(member)?.DeclaringType; owner != null; owner = owner.BaseType) depth++;
            return depth;
        }
    }

    static void KeepExistingValues(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member is not { Get: { } get, Set: { } set }) continue;
            if (type.Options.Converters.FirstOrDefault(c => c.CanConvert(member.PropertyType)) is not IJsonForm form) continue;
            member.Set = (record, value) => set(record, value ?? get(record) ?? form.MakeNew());
        }
    }
}
