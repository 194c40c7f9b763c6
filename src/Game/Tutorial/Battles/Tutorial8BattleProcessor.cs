/*
 * Points out up to two opponents in a widened view, then tells the player to look around, and ends
 * with a hint for Jump. The constructor registers the tooltips by name, and StartTutorial finds
 * them again by the same names, so both places must agree. The enemies' tooltips get their targets
 * only once the match has started and its enemies are known.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo.Tutorial;

/// <summary>Two opponents at once, each with a warning over its head, and how to keep an eye on them.</summary>
public sealed class Tutorial8BattleProcessor : BaseTutorialBattleProcessor
{
    // In metres: both are in a picture that is twice as wide.
    const float HalfWidth = 15;

    static readonly Vector2 s_size = new(1.2f);

    public Tutorial8BattleProcessor()
    {
        foreach (var name in new[] { "GlubEnemyTooltip1", "GlubEnemyTooltip2" }) AddTooltip(name, TB_STR_TUTORIAL_ENEMY_GLUB, addedSize: s_size);
        AddTooltip("LookAroundTooltip", TB_STR_LOOK_AROUND, addedSize: s_size, inDaylight: true).sceneObjectFinder = () => Human?.FirstGlub?.Object;
        AddSpellHint(SpellID.Jump, TB_STR_UPGRADE_DESCRIPTION_UNLOCK_SPELL_JUMP);
    }

    protected override void BootTutorial() => EnableAllSpells();

    protected override IEnumerator<Wait> StartTutorial()
    {
        yield return Wait.For(WaitForGameStart());
        var enemies = GameManager.Instance!.GetEnemyList();
        // The index starts at 0 and the names at 1. The finder asks for the first creature at each
        // call, so it can return another one later, or null when none is left.
        foreach (var (i, enemy) in enemies.Take(2).Index()) GetAttentionItem($"GlubEnemyTooltip{i + 1}")!.sceneObjectFinder = () => enemy.FirstGlub?.Object;
        yield return Wait.EndOfFrame;
        var camera = CamController.instance!;
        // Half the width divided by the aspect gives half the height: at an aspect of 2, 15
        // becomes 7.5.
        camera.ZoomTo(camera.Object.Position, HalfWidth / camera.Object.Get<Camera>().Aspect, seconds: 0.6);
        // With the darkness off, the overlay at full alpha shows the bubbles alone.
        Layer.Evening.Active = false;
        SetDarkOverlayAlpha(1);
        // With a single enemy only the first tooltip appears, as the second was given no target.
        foreach (var i in Enumerable.Range(1, Math.Min(2, enemies.Count))) ActivateAndAnimateItem($"GlubEnemyTooltip{i}");
        yield return StepDelay("OnEnemyTooltip");
        yield return Wait.For(DarkOverlayFadeOut());
        DeactivateAllAttentionItems();
        ActivateAndAnimateItem("LookAroundTooltip");
        yield return StepDelay("OnLookAroundTooltip");
        DeactivateAttentionItem("LookAroundTooltip");
        yield return Wait.For(ShowSpellHint(SpellID.Jump, untilItIsCast: true));
    }
}
