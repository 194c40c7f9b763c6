/*
 * Turns JSON files from the game's resources into objects and defines how colours, places and
 * curves are written in them. Read adds ".json" to the path, parses the file with Format and puts
 * a new T in place of a null result, so callers get default values rather than null. The nested
 * converters work in both directions and have to be changed in pairs, or written files can't be
 * read back.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Reads the designers' files: colours are "#rrggbb", places "[x, y]", curves their points, and everything else has its name.</summary>
public static class SettingsFile
{
    /// <summary>
    /// Enum values are written by name, so renaming one breaks files that use the name, while
    /// reordering them does not.
    /// </summary>
    public static Json Format { get; } = new(new JsonStringEnumConverter(), new ColorText(), new PlaceNumbers(), new CurvePoints());

    /// <summary>A missing or unreadable file is reported and gives what an empty one would.</summary>
    public static T Read<T>(string path) where T : class, new() => Read<T>(Runtime.Current.Resources, path);

    /// <summary>The same for any thread.</summary>
    public static T Read<T>(Resources resources, string path) where T : class, new() =>
        resources.Get(path + ".json", file => Format.Read<T>(File.ReadAllText(file)) ?? new()) ?? new();

    sealed class ColorText : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, System.Type typeToConvert, JsonSerializerOptions options) =>
            Color.TryParse(reader.GetString() ?? "", out var color) ? color : throw new JsonException("A colour is written as #rrggbb.");

        /// <summary>
        /// Alpha is added only below 1: opaque red is #ff0000, and red at half alpha is #ff000080,
        /// since 127.5 is rounded to 128.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
            writer.WriteStringValue($"#{Byte(value.R)}{Byte(value.G)}{Byte(value.B)}{(value.A < 1 ? Byte(value.A) : "")}");

        /// <summary>
        /// Expects a part from 0 to 1; a 2 would give the three digits 1fe.
        /// </summary>
        static string Byte(float part) => $"{(int)MathF.Round(part * 255):x2}";
    }

    sealed class PlaceNumbers : JsonConverter<Vector2>
    {
        /// <summary>
        /// The pattern takes exactly two numbers, so [1], [1, 2, 3] and null all throw.
        /// </summary>
        public override Vector2 Read(ref Utf8JsonReader reader, System.Type typeToConvert, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y] ? new(x, y) : throw new JsonException("A place is written as [x, y].");

        public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, (float[])[value.X, value.Y], options);
    }

    sealed class CurvePoints : JsonConverter<Curve>
    {
        /// <summary>
        /// Points become keys in the order of the file; nothing here sorts them by time.
        /// </summary>
        public override Curve Read(ref Utf8JsonReader reader, System.Type typeToConvert, JsonSerializerOptions options) =>
            new([.. JsonSerializer.Deserialize<List<Point>>(ref reader, options)!
                .Select(point => new CurveKey(point.time, point.value, point.slopeIn, point.slopeOut))]);

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.Keys.Select(key => new Point
            {
                time = key.Time, value = key.Value, slopeIn = key.SlopeIn, slopeOut = key.SlopeOut,
            }), options);
    }

    /// <summary>
    /// The shape of one curve key in the file, so renaming a field changes the format. A field left
    /// out reads as 0: a point with only time and value has slopes of 0.
    /// </summary>
    sealed class Point
    {
        public float time;
        public float value;
        public float slopeIn;
        public float slopeOut;
    }
}
