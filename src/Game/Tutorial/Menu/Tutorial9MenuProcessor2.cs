namespace Tumbloo.Tutorial;

/// <summary>The third chest brought a new race, unless the player hasn't come that far.</summary>
public sealed class Tutorial9MenuProcessor2() : CreaturesLesson(
    MetagameInfo.Instance.PlayerProgress.NumUnlockedGlubs() > 1 ? Identifiers.TB_STR_TUTORIAL_NEW_GLUB : Identifiers.TB_STR_TOOLTIP_UPGRADES);
