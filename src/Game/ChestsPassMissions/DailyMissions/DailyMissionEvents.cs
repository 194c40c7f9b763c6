namespace Tumbloo.GameEvents;

/// <summary>A mission reached its goal.</summary>
public sealed class DailyMissionCompleted : GameEvent
{
    public MissionKey missionKey;
    public bool isGlubPass;
}

/// <summary>A mission's reward was paid.</summary>
public sealed class DailyMissionCollected : GameEvent
{
    public MissionKey missionKey;
    public bool isGlubPass;
}

/// <summary>The player wants another mission in this one's place.</summary>
public sealed class DailyMissionRefreshed : GameEvent
{
    public MissionKey missionKey;
    public bool isGlubPass;
}

/// <summary>The list of missions opened.</summary>
public sealed class DailyMissionPopupShown : GameEvent;

/// <summary>The list of missions closed.</summary>
public sealed class DailyMissionPopupClosed : GameEvent;
