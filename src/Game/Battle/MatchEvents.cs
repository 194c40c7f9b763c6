namespace Tumbloo.GameEvents;

/// <summary>A match is over.</summary>
public sealed class MatchPlayed : GameEvent
{
    public bool victory;
    public int humanPlayerRank;
    public bool isTutorial;
    public int glubsAmount;
    public List<int> enemiesGlubsAmount = [];
    public int playersDamaged;
    public GlubRaceID glubRaceId;
}

/// <summary>Somebody lost the last creature.</summary>
public sealed class ParticipantOut : GameEvent
{
    public int playerIndex;

    /// <summary>Where it was.</summary>
    public System.Numerics.Vector2 place;
}

/// <summary>The player got one more creature.</summary>
public sealed class GlubSpawned : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>A creature of the player ate another one.</summary>
public sealed class GlubEaten : GameEvent;

/// <summary>A creature of the player ate a plant to its end.</summary>
public sealed class TreeOrBushEaten : GameEvent
{
    public GlubRaceID glubRaceId;
}

/// <summary>Somebody cast a spell.</summary>
public sealed class SpellCasted : GameEvent
{
    public SpellID spellID;
    public int playerIndex;
}

/// <summary>An element of the arena is gone.</summary>
public sealed class InteractiveElementDestruction : GameEvent
{
    public required InteractiveElement interactiveElement;
}

/// <summary>Somebody took a bite; the value is the scale that it cost.</summary>
public sealed class ShrinkableElementConsumption : GameEvent
{
    public required ShrinkableElement shrinkableElement;
    public float value;
}

/// <summary>The water begins to rise.</summary>
public sealed class SuddenDeathStarted : GameEvent;
