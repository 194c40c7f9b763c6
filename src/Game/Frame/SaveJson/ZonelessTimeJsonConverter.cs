using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Keeps what the protected clock showed: with a time zone it would mean something else after a journey.</summary>
public sealed class ZonelessTimeJsonConverter : JsonConverter<DateTime>
{
    public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => WithoutZone(reader.GetDateTime());

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) => writer.WriteStringValue(WithoutZone(value));

    static DateTime WithoutZone(DateTime time) => DateTime.SpecifyKind(time, DateTimeKind.Unspecified);
}
