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
        var bytes = Encoding.UTF8.GetBytes(text);
        var reader = new Utf8JsonReader(bytes);
        var rest = new ArrayBufferWriter<byte>(bytes.Length);
        var (name, isFirst) = (0..0, true);
        while (reader.Read())
        {
            var token = (int)reader.TokenStartIndex..(int)reader.BytesConsumed;
            // Written with its colon, once it is known to have a value.
            if (reader.TokenType == JsonTokenType.PropertyName)
            {
                name = token;
                continue;
            }

            if (reader.TokenType != JsonTokenType.Null)
            {
                if (!isFirst && reader.TokenType is not (JsonTokenType.EndObject or JsonTokenType.EndArray)) rest.Write(","u8);
                rest.Write(bytes.AsSpan(name));
                rest.Write(bytes.AsSpan(token));
                isFirst = reader.TokenType is JsonTokenType.StartObject or JsonTokenType.StartArray;
            }

            name = 0..0;
        }

        return Encoding.UTF8.GetString(rest.WrittenSpan);
    }

    /// <exception cref="JsonException">A text or name holds half a character, or the whole is no JSON.</exception>
    public static void RefuseHalfCharacters(string text)
    {
        if (!text.Contains("\\u", StringComparison.Ordinal)) return;
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text));
        try
        {
            while (reader.Read())
            {
                if (reader.ValueIsEscaped) reader.GetString();
            }
        }
        catch (InvalidOperationException e)
        {
            throw new JsonException(e.Message, e);
        }
    }
}
