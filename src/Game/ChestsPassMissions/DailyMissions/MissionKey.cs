namespace Tumbloo;

/// <summary>Names one daily mission: its kind and, for some, the race it is about.</summary>
public readonly record struct MissionKey(int id)
{
    const int m_missionIdMultiplier = 1000;

    public MissionKey(DailyMissionsSettings.DailyMissionId mission, GlubRaceID race) : this((int)mission * m_missionIdMultiplier + (int)race + 1) { }

    public DailyMissionsSettings.DailyMissionId GetDailyMissionIdFromKeyValue() => (DailyMissionsSettings.DailyMissionId)(id / m_missionIdMultiplier);

    public GlubRaceID GetGlubRaceIDFromKeyValue() => (GlubRaceID)(id % m_missionIdMultiplier - 1);

    public override string ToString() => id.ToString();
}
