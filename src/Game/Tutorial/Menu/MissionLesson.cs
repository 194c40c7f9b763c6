using KModules.Logger;
using static KModules.Localization.Identifiers;

namespace Tumbloo.Tutorial;

/// <summary>A visit to the menu after a match: the player is paid for a mission, and opens the season pass.</summary>
public abstract class MissionLesson : BaseTutorialMenuProcessor
{
    const string Missions = "GoToMissionsButton";
    const string Claim = "MissionClaimButton";
    const string Close = "MissionCloseButton";
    const string Pass = "GoToGlubPass";
    const string Progress = "StageSelectionCardProgress";

    protected MissionLesson()
    {
        AddMask("ProgressMask", Progress, corner: 34, addedSize: new(44, 36));
        AddTooltip("ProgressTooltip", TB_STR_TOOLTIP_PROGRESS, Progress, TooltipTargetDirection.Top, addedSize: new(44, 36));
        AddMask("GoToMissionMask", Missions, corner: 56, addedSize: new(44));
        AddMask("GoToGlubPassMask", Pass, corner: 84);
        AddTooltip("GoToGlubPassTooltip", TB_STR_TOOLTIP_GACHA, Pass);
        AddMask("MissionClaimMask", corner: 60, addedSize: new(20)).sceneObjectFinder =
            () => Game.Scenes.FindTagged(Claim)?.FindAbove<DailyMissionPlate>()?.Object;
        AddMask("MissionCloseMask", Close, corner: 44);
        AddHandTarget("MissionSelect", Missions, new(0.8f, 0.2f));
        AddHandTarget("MissionClaim", Claim, new(0.85f, 0.25f), rotation: 70);
        AddHandTarget("MissionClose", Close, new(0.8f, 0.2f), rotation: 40);
        AddHandTarget("GlubPassSelect", Pass, new(0.2f, 0.5f), rotation: -70);
    }

    /// <summary>How many missions were collected before this one.</summary>
    protected abstract int MissionIndex { get; }

    static DailyMissionsManager Manager => DailyMissionsManager.instance;

    /// <summary>Matches can be lost, so there may be nothing to collect. Whoever fell behind catches up.</summary>
    bool IsMissionDue =>
        !Manager.IsMissionTimerActivated() && !Manager.IsTutorialIndexMissionClaimed(MissionIndex) && Manager.CompletedDailyMissionsCount() > 0;

    /// <summary>What the bar below the world is about.</summary>
    protected IEnumerator<Wait> ShowProgress()
    {
        yield return Wait.For(StageSelection.instance!.ShowWorld(StageSelection.GetWorldIndexToShowInCarousel()));
        ActivateAttentionItem("ProgressMask");
        yield return Wait.For(DarkOverlayFadeIn());
        ActivateAndAnimateItem("ProgressTooltip");
        yield return StepDelay("OnProgressTooltip");
    }

    protected IEnumerator<Wait> MissionStep()
    {
        if (Manager.IsTutorialIndexMissionClaimed(MissionIndex)) KDebug.Log("Mission tutorial step already done!");
        // A press beside the list closes it too early.
        while (IsMissionDue)
        {
            yield return Wait.For(PointAt("GoToMissionMask", "MissionSelect", Missions));
            yield return WaitForEvent<DailyMissionPopupShown>();
            yield return Wait.For(ClaimMissionStep());
        }
    }

    protected IEnumerator<Wait> GlubPassStep()
    {
        yield return Wait.For(PointAt("GoToGlubPassMask", "GlubPassSelect", Pass));
        CompleteAfterEvent<GlubPassSceneShown>();
    }

    IEnumerator<Wait> PointAt(string mask, string hand, string control)
    {
        DeactivateAllAttentionItems();
        SetUIEnabled(false);
        ActivateAttentionItem(mask);
        if (!IsDarkOverlayVisible()) yield return Wait.For(DarkOverlayFadeIn());
        // A press beside the list has closed it meanwhile.
        if (Game.Scenes.FindTagged(control) is not { } found) yield break;
        ActivateHandTarget(hand);
        ToggleUiObject(found, true);
    }

    /// <summary>One mission is enough for today: the others wait in the dark for the next lessons.</summary>
    IEnumerator<Wait> ClaimMissionStep()
    {
        var (isClosed, isCollected) = (false, false);
        this.Listen<DailyMissionPopupClosed>(_ => isClosed = true);
        this.Listen<DailyMissionCollected>(_ => isCollected = true);
        while (IsMissionDue && !isClosed)
        {
            isCollected = false;
            yield return Wait.For(PointAt("MissionClaimMask", "MissionClaim", Claim));
            yield return Wait.Until(() => isCollected || isClosed);
            SetUIEnabled(false);
            ClearHand();
            if (isClosed) break;
            // The reward flies to the pass, and the missions take their new places.
            yield return Wait.For(DarkOverlayFadeOut());
            yield return Wait.Seconds(0.4);
        }

        if (!isClosed) yield return Wait.For(PointAt("MissionCloseMask", "MissionClose", Close));
        yield return Wait.Until(() => isClosed);
        ClearHand();
    }
}
