/*
 * Packs a mission's kind and race into one integer, so that the pair can be stored as a single
 * JSON number or property name. The constructor composes the number and the two getters take it
 * apart by division and remainder, so all three depend on the same multiplier. The converter
 * passes on only that number.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Names one daily mission: its kind and, for some, the race it is about.</summary>
[JsonConverter(typeof(MissionKeyTypeConverter))]
public readonly record struct MissionKey(int id)
{
    const int m_missionIdMultiplier = 1000;

    /// <summary>
    /// Mission 11 with a race of value 4 gives 11 * 1000 + 4 + 1 = 11005; 11005 / 1000 is 11 again,
    /// and 11005 % 1000 - 1 is 4. The added 1 makes room for a race of value -1. Races above 998
    /// would spill into the mission.
    /// </summary>
    public MissionKey(DailyMissionsSettings.DailyMissionId mission, GlubRaceID race) : this((int)mission * m_missionIdMultiplier + (int)race + 1) { }

    public DailyMissionsSettings.DailyMissionId GetDailyMissionIdFromKeyValue() => (DailyMissionsSettings.DailyMissionId)(id / m_missionIdMultiplier);

    public GlubRaceID GetGlubRaceIDFromKeyValue() => (GlubRaceID)(id % m_missionIdMultiplier - 1);

    public override string ToString() => id.ToString();
}

/// <summary>In stored records missions stand under their numbers.</summary>
sealed class MissionKeyTypeConverter : JsonConverter<MissionKey>
{
    public override MissionKey Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => new(reader.GetInt32());

    public override void Write(Utf8JsonWriter writer, MissionKey value, JsonSerializerOptions options) => writer.WriteNumberValue(value.id);

    /// <summary>
    /// NumberStyles.None admits digits only, so a sign, a space or a number too large for an int
    /// ends in the exception.
    /// </summary>
    public override MissionKey ReadAsPropertyName(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        int.TryParse(reader.GetString(), NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            ? new(id)
            : throw new JsonException("This is no mission's number.");

    public override void WriteAsPropertyName(Utf8JsonWriter writer, MissionKey value, JsonSerializerOptions options) =>
        writer.WritePropertyName(value.ToString());
}
