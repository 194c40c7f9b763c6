namespace Tumbloo;

/// <summary>Leads the player into artefacts, one screen after the other. Its first step opens them for the whole game.</summary>
public static class ArtefactTutorialController
{
    /// <summary>The last thing done; two of them are only reported, never stored.</summary>
    public enum ArtefactTutorialStep
    {
        NotStarted = 0,
        CanShortcut = 1,
        ReadyToShowInit = 2,
        InitialRewardGiven = 3,
        AfterGachaPopup = 4,
        ArtefactDetailsShown = 5,
        MainMenuTutorialShown = 6,
        TribeTutorialShown = 7,
        GameplayHint = 8,
    }
}
