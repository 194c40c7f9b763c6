/*
 * Leads the player to one button: the interface is switched off, a hole opens in the evening over
 * the button, and only then is the button released and pointed at. The lesson completes with the
 * event GoToGlubSelection.
 */
namespace Tumbloo.Tutorial;

/// <summary>From the menu to the creatures.</summary>
public abstract class CreaturesLesson : BaseTutorialMenuProcessor
{
    const string Creature = "GoToGlubSelectionButton";

    readonly bool m_hasTooltip;

    /// <param name="tooltip">What is said about it, if anything.</param>
    protected CreaturesLesson(string tooltip = "")
    {
        m_hasTooltip = tooltip.Length > 0;
        AddMask("GoToGlubMask", Creature, corner: 84);
        // Registered even when the text is empty; m_hasTooltip then keeps it from being shown.
        AddTooltip("GoToGlubTooltip", tooltip, Creature);
        AddHandTarget("GlubSelect", Creature, new(0.8f, 0.6f), 70);
    }

    protected sealed override IEnumerator<Wait> StartTutorial()
    {
        SetUIEnabled(false);
        ActivateAttentionItem("GoToGlubMask");
        yield return Wait.For(DarkOverlayFadeIn());
        if (m_hasTooltip) ActivateAndAnimateItem("GoToGlubTooltip");
        ToggleUiObject(Creature);
        ActivateHandTarget("GlubSelect");
        CompleteAfterEvent<GoToGlubSelection>();
    }
}
