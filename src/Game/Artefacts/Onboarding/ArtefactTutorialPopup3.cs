/*
 * Fills two cards with the example artefacts from the settings when the popup starts, one active
 * and one passive, and leaves both as they are when there are no artefact settings.
 */
namespace Tumbloo;

/// <summary>Shows an artefact of each kind.</summary>
public sealed class ArtefactTutorialPopup3 : Component
{
    public required ArtefactVisual ArtefactVisualActive { get; init; }
    public required ArtefactVisual ArtefactVisualPassive { get; init; }

    protected override void Started()
    {
        if (Temp.Settings.artefactSettings is not { } settings) return;
        var options = new ArtefactVisual.ArtefactDisplayOptions { hideLock = true, hideNotifications = true, glubLevel = -1 };
        ArtefactVisualActive.Init(settings.tutorialSlotExample1, options);
        ArtefactVisualPassive.Init(settings.tutorialSlotExample2, options);
    }
}
