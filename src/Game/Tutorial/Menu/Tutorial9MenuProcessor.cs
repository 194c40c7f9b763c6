/*
 * Presents the second mission's reward world if the player has it, with the progress tooltip after
 * it; the mission and pass steps follow in either case.
 */
using KModules.Logger;

namespace Tumbloo.Tutorial;

/// <summary>The next world has just opened, and is presented first.</summary>
public sealed class Tutorial9MenuProcessor : MissionLesson
{
    const int m_worldUnlockRequiredIndex = 1;

    protected override int MissionIndex => 2;

    protected override IEnumerator<Wait> StartTutorial()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        SetUIEnabled(false);
        KDebug.Log($"World {m_worldUnlockRequiredIndex} check");
        // Lessons can break off before they pay their trophies.
        if (progress.IsWorldUnlocked(m_worldUnlockRequiredIndex))
        {
            // Needs StageSelection.instance to be set, so this lesson belongs on that screen.
            yield return Wait.For(StageSelection.instance!.ShowWorld(m_worldUnlockRequiredIndex));
            KDebug.Log($"World {m_worldUnlockRequiredIndex} unlocked! Resuming Menu 3 tutorial step.");
            // The length is looked up under this name, which must match the one in the stage's
            // step delays.
            yield return StepDelay("ShowProgressTooltip");
            yield return Wait.For(ShowProgress());
        }

        yield return Wait.For(MissionStep());
        yield return Wait.For(GlubPassStep());
    }
}
