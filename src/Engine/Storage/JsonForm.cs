using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

interface IJsonForm
{
    object MakeNew();
}

/// <summary>
/// How one type looks in JSON. Where a text holds something else, a record's member keeps its value, or gets a new one
/// if it had none; in a list such a place stays empty.
/// </summary>
public abstract class JsonForm<T> : JsonConverter<T>, IJsonForm where T : class, new()
{
    public sealed override bool HandleNull => true;

    /// <summary>The value, or none if the text holds something else.</summary>
    protected abstract T? ReadOrNone(ref Utf8JsonReader reader);

    protected abstract void Write(Utf8JsonWriter writer, T? value);

    public sealed override void Write(Utf8JsonWriter writer, T? value, JsonSerializerOptions options) => Write(writer, value);

    public sealed override T? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var value = ReadOrNone(ref reader);
        if (value == null) reader.Skip();
        return value;
    }

    object IJsonForm.MakeNew() => new T();
}
