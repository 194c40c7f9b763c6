namespace Tumbloo.GameEvents;

/// <summary>The player owns another artefact.</summary>
public sealed class ArtefactUnlocked : GameEvent
{
    public string artefactId = "";
}

/// <summary>An artefact reached another level.</summary>
public sealed class ArtefactUpgraded : GameEvent
{
    public string artefactId = "";
    public int newLevel;
}

/// <summary>An artefact came into a race's slot or left it.</summary>
public sealed class ArtefactInstalled : GameEvent
{
    public GlubRaceID glubRaceID;
    public string artefactId = "";
    public int slotId;
    public bool uninstalled;
    public bool isActive;
}

/// <summary>Shards of an artefact came or, with a negative count, went.</summary>
public sealed class ArtefactShardsAmountChanged : GameEvent
{
    public string artefactId = "";
    public int count;
}
