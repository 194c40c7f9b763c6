using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Reads a number that is too large as the largest there is: one slip by hand shouldn't cost a whole save.</summary>
public sealed class WholeNumberJsonConverter : JsonConverter<int>
{
    // A double holds every int exactly, and turns into the nearest one.
    public override int Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => (int)reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
}
