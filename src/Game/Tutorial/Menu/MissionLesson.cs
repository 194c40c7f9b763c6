/*
 * Offers the steps of a menu visit as coroutines, which a subclass puts in order. ShowProgress
 * explains the progress bar, MissionStep has missions claimed while any is due, and GlubPassStep
 * leads to the season pass and completes the lesson. The last two share PointAt, which switches
 * the interface off and then releases a single control under a hand. Controls, masks and hands are
 * tied together by the names registered in the constructor.
 */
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
        // Has the same added size as the mask, so the bubble is placed from the edge of the
        // enlarged hole; change both together.
        AddTooltip("ProgressTooltip", TB_STR_TOOLTIP_PROGRESS, Progress, TooltipTargetDirection.Top, addedSize: new(44, 36));
        AddMask("GoToMissionMask", Missions, corner: 56, addedSize: new(44));
        AddMask("GoToGlubPassMask", Pass, corner: 84);
        AddTooltip("GoToGlubPassTooltip", TB_STR_TOOLTIP_GACHA, Pass);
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
        // The world has to be in view first, since the mask is laid over the bar on its card.
        yield return Wait.For(StageSelection.instance!.ShowWorld(StageSelection.GetWorldIndexToShowInCarousel()));
        ActivateAttentionItem("ProgressMask");
        yield return Wait.For(DarkOverlayFadeIn());
        ActivateAndAnimateItem("ProgressTooltip");
        yield return StepDelay("OnProgressTooltip");
    }

    protected IEnumerator<Wait> MissionStep()
    {
        if (Manager.IsTutorialIndexMissionClaimed(MissionIndex)) KDebug.Log("Mission tutorial step already done!");
        // Checked anew after each claim. With nothing completed, a running timer or this index
        // already claimed, the loop ends or is never entered.
        while (IsMissionDue)
        {
            yield return Wait.For(PointAt("GoToMissionMask", "MissionSelect", Missions));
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
        // Clears what an earlier step left, such as the progress mask and its bubble, before a new
        // hole opens.
        DeactivateAllAttentionItems();
        SetUIEnabled(false);
        ActivateAttentionItem(mask);
        // After ShowProgress it is evening already, and fading in again would only delay the hand.
        if (!IsDarkOverlayVisible()) yield return Wait.For(DarkOverlayFadeIn());
        ActivateHandTarget(hand);
        ToggleUiObject(control);
    }

    IEnumerator<Wait> ClaimMissionStep()
    {
        // PointAt has just released the missions button, and pressing it is what brings the popup.
        yield return WaitForEvent<DailyMissionPopupShown>();
        SetUIEnabled(false);
        ClearHand();
        yield return Wait.For(DarkOverlayFadeOut());
        DeactivateAllAttentionItems();
        // Both waits are made before the claim button is released, so they already exist when the
        // player acts.
        var (collected, closed) = (WaitForEvent<DailyMissionCollected>(), WaitForEvent<DailyMissionPopupClosed>());
        ActivateHandTarget("MissionClaim");
        ToggleUiObject(Claim);
        yield return collected;
        // Locks the interface again after the claim, so that closing is the one step left.
        SetUIEnabled(false);
        ActivateHandTarget("MissionClose");
        ToggleUiObject(Close);
        yield return closed;
        ClearHand();
    }
}
