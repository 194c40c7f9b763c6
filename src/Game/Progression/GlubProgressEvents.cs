namespace Tumbloo.GameEvents;

/// <summary>A race gained or lost mastery points.</summary>
public sealed class MastryPointsChanged : GameEvent
{
    public GlubRaceID glubRace;
    public int change;
}

/// <summary>A race gained or lost shards; the count is the change.</summary>
public sealed class ShardsAmountChanged : GameEvent
{
    public GlubRaceID glubRace;
    public int count;
}

/// <summary>A race reached its first level.</summary>
public sealed class GlubUnlocked : GameEvent
{
    public GlubRaceID glubRaceId;
    public string reason = "";
}

/// <summary>A race reached another level, the first one included.</summary>
public sealed class GlubUpgraded : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>A new level opened a slot for artefacts.</summary>
public sealed class SlotUnlocked : GameEvent
{
    public int newGlubLevel;
    public GlubRaceID glubRaceID;
}

/// <summary>The player may enter another world.</summary>
public sealed class WorldUnlocked : GameEvent
{
    public WorldID worldId;
}
