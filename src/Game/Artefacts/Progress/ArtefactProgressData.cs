namespace Tumbloo;

/// <summary>The player's artefacts, as part of the stored progress.</summary>
public sealed class ArtefactProgressData : GrowingRecord
{
    /// <summary>What each race carries.</summary>
    public List<ArtefactsGlubData> artefactsGlubData = [];

    /// <summary>One for each artefact that anybody ever asked about.</summary>
    public List<ArtefactStats> artefactsData = [];
    public ArtefactTutorialController.ArtefactTutorialStep completedTutorialStep;
    public bool hasSeenGameplayTutorial;

    /// <summary>Once true, opponents carry artefacts for good.</summary>
    public bool featureUnlockedForBots;
}

/// <summary>What the player has of one artefact.</summary>
public sealed class ArtefactStats : GrowingRecord
{
    public string artefactId = "";
    public bool isUnlocked;

    /// <summary>Counted from 0.</summary>
    public int level;
    public int shards;

    /// <summary>Unlocked, and not shown on any artefact screen since.</summary>
    public bool unseen;
}

/// <summary>The artefacts that one race carries.</summary>
public sealed class ArtefactsGlubData : GrowingRecord
{
    public GlubRaceID glubRaceID;
    public List<InstalledArtefactData> assignedArtefacts = [];
}

/// <summary>An artefact in one of a race's slots; the slots of each kind are counted by themselves.</summary>
public sealed class InstalledArtefactData : GrowingRecord
{
    public int slotId;
    public string artefactId = "";
    public bool isActive;
}
