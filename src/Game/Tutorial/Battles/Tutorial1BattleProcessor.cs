/*
 * Leads through the first match in three steps that run strictly one after another: the player's
 * creature, the status bar, then the first cast with a popup and the goal. The constructor
 * registers holes and bubbles by name, and the steps switch them on by these names; an unknown one
 * throws or logs an error. Beside the steps, a listener counts casts, and the update of each frame
 * hides the leaf bubble by that count.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo.Tutorial;

/// <summary>The first match: whose creature this is, how many there are, and how they multiply.</summary>
public sealed class Tutorial1BattleProcessor : BaseTutorialBattleProcessor
{
    // In metres, around a creature.
    static readonly Vector2 s_hole = new(2.5f);

    // Around the foot of a tree, so that the bubble points at its top.
    static readonly Vector2 s_tree = new(0, 6.2f);

    readonly LocalizationVariable m_locVarGlubAmount = new(VariableNames.GlubsToWin);
    readonly AttentionItem m_leafTooltip;
    /// <summary>
    /// Counts down with each cast and hides the leaf bubble below zero, so the fifth cast does it:
    /// 3, 2, 1, 0, -1.
    /// </summary>
    int m_currentSpellCast = 4;

    public Tutorial1BattleProcessor()
    {
        // A finder instead of a tag: once the creature is gone, the next search takes whichever is
        // FirstGlub then.
        AddMask("GlubMask", corner: 1000, addedSize: s_hole).sceneObjectFinder = FindGlub;
        AddTooltip("GlubTooltip", TB_STR_TOOLTIP_GLUB, addedSize: s_hole).sceneObjectFinder = FindGlub;
        AddMask("ProgressMask", corner: 50).sceneObjectFinder = FindBar;
        AddTooltip("ProgressTooltip", TB_STR_TOOLTIP_TUTORIAL_PROGRESS, direction: TooltipTargetDirection.Top).sceneObjectFinder = FindBar;
        m_leafTooltip = AddTooltip("LeafTooltip", TB_STR_TOOLTIP_EATING_PLANTS, "TutorialLeaf", addedSize: s_tree, inDaylight: true);
    }

    protected override void BootTutorial() => this.Listen<SpellCasted>(OnSpellCast);

    protected override IEnumerator<Wait> StartTutorial()
    {
        yield return Wait.For(StepOne());
        yield return Wait.For(StepTwo());
        yield return Wait.For(StepThree());
    }

    protected override void ProcessorUpdate() => UpdateTutorialTootips();

    static SceneObject? FindGlub() => Human?.FirstGlub?.Object;

    static SceneObject? FindBar() => GUIManager.instance?.GetHumanPlayerStatusBar();

    IEnumerator<Wait> StepOne()
    {
        // Stays in force through the first two steps; the finger animation in StepThree enables
        // Offspring, and all spells after its cast.
        DisableAllSpells();
        // Until the match has started, CamController.instance may be null, and the lock and the
        // zoom below would silently do nothing.
        yield return Wait.For(WaitForGameStart());
        CameraLock(true);
        StartDelayCheck("BeforeGlubTooltip + Fade in");
        Greet();
        yield return StepDelay("BeforeGlubTooltip");
        // Switched on before the fade, because the hole lies in the overlay and comes with it.
        ActivateAttentionItem("GlubMask");
        yield return Wait.For(DarkOverlayFadeIn());
        StopDelayCheck();
        ActivateAndAnimateItem("GlubTooltip");
    }

    IEnumerator<Wait> StepTwo()
    {
        StartDelayCheck("BeforeProgressTooltip");
        yield return StepDelay("BeforeProgressTooltip");
        // No fade here: the overlay is still fully shown from StepOne.
        ActivateAttentionItem("ProgressMask");
        ActivateAndAnimateItem("ProgressTooltip");
        StopDelayCheck();
        StartDelayCheck("OnProgressTooltip");
        yield return StepDelay("OnProgressTooltip");
        StopDelayCheck();
    }

    IEnumerator<Wait> StepThree()
    {
        StartDelayCheck("Fade Out + AfterProgressTooltip");
        LookAround();
        yield return Wait.For(DarkOverlayFadeOut());
        // After the fade, so that nothing vanishes while still seen, and before the leaf bubble is
        // shown, which this would switch off too.
        DeactivateAllAttentionItems();
        yield return StepDelay("AfterProgressTooltip");
        StopDelayCheck();
        ShowFirstLevelLeafPopup();
        yield return Wait.For(LaunchFingerAnimationAndWaitForSpellCasted(SpellID.Offspring));
        StartDelayCheck("AfterSpellCast");
        FirstGlubOf(0)?.Object.Find<GlubMood>()?.Feel(GlubMoodKind.Glad, 2);
        yield return StepDelay("AfterSpellCast");
        StopDelayCheck();
        yield return Wait.For(ShowPopup<ReproducePopup>());
        yield return Wait.For(ShowTutorialGoal());
    }

    IEnumerator<Wait> ShowTutorialGoal()
    {
        // Must precede DarkOverlayFadeIn, which checks it for the sound. The fade is still needed,
        // as the bubble lies in the overlay, whose alpha is 0 since StepThree.
        Layer.Evening.Active = false;
        m_locVarGlubAmount.value = GameManager.Instance!.glubsVictoryAmount.ToString();
        ActivateAndAnimateItem("ProgressTooltip", TB_STR_TUTORIAL_1_GLUB_AMOUNT);
        return DarkOverlayFadeIn();
    }

    void ShowFirstLevelLeafPopup() => ActivateAndAnimateItem(m_leafTooltip.name);

    /// <summary>The bubble goes with the plant, or when enough was cast, by whomever. It never covers the news of the match.</summary>
    void UpdateTutorialTootips()
    {
        if (m_currentSpellCast < 0) m_leafTooltip.sceneObject.Active = false;
        // Shade instead of Active, so the bubble returns by itself when the news ends.
        m_leafTooltip.sceneObject.Shade = GUIManager.instance?.News.IsTelling == true ? Color.Clear : Color.White;
    }

    void OnSpellCast(SpellCasted cast) => m_currentSpellCast--;

    /// <summary>The creature is near, and glad to see the player.</summary>
    static void Greet()
    {
        if (Human?.FirstGlub is not { } glub) return;
        CamController.instance?.ZoomTo(glub.Object.Position, 3, seconds: 0.5);
        glub.Object.Find<GlubMood>()?.Feel(GlubMoodKind.Glad, 4);
        GlubSounds.Play("Chirp1", glub.Object.Position);
    }

    /// <summary>Back to the usual view, with some room between the creature and the button.</summary>
    static void LookAround()
    {
        if (CamController.instance is not { } camera || Human?.FirstGlub is not { } glub) return;
        camera.ZoomOut(seconds: 0.5);
        camera.AnimateTo(glub.Object.Position + new Vector2(2, 0), useAnimationCurve: true);
    }
}
