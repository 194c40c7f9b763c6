using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Tumbloo;

/// <summary>Writes disguised numbers as plain ones, and reads them from numbers and from texts that hold one.</summary>
public sealed class ElusiveIntJsonConverter : JsonForm<ElusiveInt>
{
    protected override ElusiveInt? ReadOrNone(ref Utf8JsonReader reader)
    {
        var text = reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString(),
            JsonTokenType.Number => Encoding.UTF8.GetString(reader.ValueSpan),
            _ => null,
        };
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? new(value) : null;
    }

    protected override void Write(Utf8JsonWriter writer, ElusiveInt? value) => writer.WriteNumberValue(value?.Get() ?? 0);
}
