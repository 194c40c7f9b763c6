using System.Buffers;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Engine;

static class JsonText
{
    /// <summary>The same without the members and list places that are null; empty when nothing is left.</summary>
    /// <exception cref="JsonException">The text is no JSON.</exception>
    // Compiled to the end at once, on the thread that reads ahead: the first record would wait for it otherwise.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static string WithoutNull(string text)
    {
        if (!text.Contains("null", StringComparison.Ordinal)) return text;
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        var rest = new ArrayBufferWriter<byte>(text.Length);
        using var writer = new Utf8JsonWriter(rest);
        string? member = null;
        while (reader.Read())
        {
            // Written once it is known to have a value.
            if (reader.TokenType == JsonTokenType.PropertyName)
            {
                member = TextOf(ref reader);
                continue;
            }

            if (reader.TokenType != JsonTokenType.Null)
            {
                if (member != null) writer.WritePropertyName(member);
                Copy(ref reader, writer);
            }

            member = null;
        }

        writer.Flush();
        return Encoding.UTF8.GetString(rest.WrittenSpan);
    }

    static void Copy(ref Utf8JsonReader reader, Utf8JsonWriter writer)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject: writer.WriteStartObject(); break;
            case JsonTokenType.EndObject: writer.WriteEndObject(); break;
            case JsonTokenType.StartArray: writer.WriteStartArray(); break;
            case JsonTokenType.EndArray: writer.WriteEndArray(); break;
            case JsonTokenType.String: writer.WriteStringValue(TextOf(ref reader)); break;
            default: writer.WriteRawValue(reader.ValueSpan); break;
        }
    }

    static string TextOf(ref Utf8JsonReader reader)
    {
        try
        {
            return reader.GetString()!;
        }
        catch (InvalidOperationException e)
        {
            throw new JsonException("A text holds half a character.", e);
        }
    }
}
