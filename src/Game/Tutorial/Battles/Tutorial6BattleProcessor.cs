/*
 * Pans from the opponent back to the player's creature, explains Impulse in a popup and ends with
 * a hint for that spell. BootTutorial enables the spells, and StartTutorial then runs its steps in
 * order. The camera is locked only while the script moves it.
 */
namespace Tumbloo.Tutorial;

/// <summary>A look at the opponent and at a new spell, then the player is free.</summary>
public sealed class Tutorial6BattleProcessor : BaseTutorialBattleProcessor
{
    public Tutorial6BattleProcessor() => AddSpellHint(SpellID.Impulse, Identifiers.TB_STR_SPELL_TITLE_IMPULSE);

    protected override void BootTutorial() => EnableAllSpells();

    protected override IEnumerator<Wait> StartTutorial()
    {
        yield return Wait.For(WaitForGameStart());
        var (own, enemy, camera) = (FirstGlubOf(0)!, FirstGlubOf(1)!, CamController.instance!);
        GUIManager.instance!.HideUI();
        CameraLock(true);
        yield return StepDelay("BeforePanToEnemy");
        camera.AnimateTo(enemy.Object.Position, useAnimationCurve: true);
        yield return StepDelay("OnPanToEnemy");
        camera.AnimateTo(own.Object.Position, useAnimationCurve: true);
        yield return StepDelay("OnPanToPlayer");
        CameraLock(false);
        yield return StepDelay("BeforePopup");
        KModules.Logger.KDebug.Log("Calling m_impulsePopup.");
        yield return Wait.For(ShowPopup<ImpulsePopup>());
        // Must come before the hint, which stays until the player casts the spell and so needs a
        // working interface.
        SetUIEnabled(true);
        yield return Wait.For(ShowSpellHint(SpellID.Impulse, untilItIsCast: true));
    }
}
