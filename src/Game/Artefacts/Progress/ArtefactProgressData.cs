namespace Tumbloo;

/// <summary>The player's artefacts, as part of the stored progress.</summary>
public sealed class ArtefactProgressData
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
