/*
 * Plays a scripted match as one coroutine, in which each wait must end before the next step
 * begins. With spells disabled and the interface hidden, the camera shows the enemy multiplying
 * and then the player's own creature. After that come a popup, a finger that waits until Grow is
 * cast, and the popup about winning. The constructor registers the hint for Grow that the last
 * step shows.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo.Tutorial;

/// <summary>The second match: an opponent multiplies, so the player's creature grows and eats.</summary>
public sealed class Tutorial2BattleProcessor : BaseTutorialBattleProcessor
{
    const int EnemyBirths = 7;

    public Tutorial2BattleProcessor() => AddSpellHint(SpellID.Grow, TB_STR_TUTORIAL_2_GROW_SPELL);

    protected override IEnumerator<Wait> StartTutorial()
    {
        DisableAllSpells();
        yield return Wait.For(WaitForGameStart());
        // Looked up only after the game has started, because the rest of the script relies on both
        // sides having a creature.
        var (own, enemy) = (FirstGlubOf(0)!, FirstGlubOf(1)!);
        own.GetVisual.StopAnimating();
        enemy.GetVisual.StopAnimating();
        GUIManager.instance!.HideUI();
        CameraLock(true);
        yield return StepDelay("OnPlayerFocus");
        var camera = CamController.instance!;
        camera.AnimateTo(enemy.Object.Position, useAnimationCurve: true);
        yield return StepDelay("OnOpponentPan");
        // The delay belongs inside the loop: it spreads the births out, so the player sees the
        // enemy grow one by one.
        for (var i = 0; i < EnemyBirths; i++)
        {
            enemy.CreateOffspring(triggeredBySpell: false);
            yield return StepDelay("EnemyGrowTick");
        }

        yield return StepDelay("AfterEnemyGrow");
        camera.AnimateTo(own.Object.Position, useAnimationCurve: true);
        camera.ZoomTo(own.Object.Position, 3, seconds: 0.8);
        yield return StepDelay("OnPlayerPan");
        own.GetVisual.PlayAnimation("unit_angry");
        yield return StepDelay("OnPlayerAngry");
        camera.ZoomOut(seconds: 0.5);
        CameraLock(false);
        // Several waits have passed since the lookup, so either creature may be gone by now.
        if (own.Exists) own.GetVisual.StartAnimating();
        if (enemy.Exists) enemy.GetVisual.StartAnimating();
        yield return Wait.For(ShowPopup<EatPopup>());
        yield return Wait.For(LaunchFingerAnimationAndWaitForSpellCasted(SpellID.Grow));
        yield return StepDelay("AfterGrowSpell");
        yield return Wait.For(ShowPopup<WinPopup>());
        yield return Wait.For(ShowSpellHint(SpellID.Grow, untilItIsCast: false));
    }
}
