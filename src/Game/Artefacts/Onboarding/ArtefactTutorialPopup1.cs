namespace Tumbloo;

/// <summary>Shows the artefact that every player gets first.</summary>
public sealed class ArtefactTutorialPopup1 : Component
{
    public required ArtefactVisual ArtefactVisual { get; init; }

    protected override void Started()
    {
        if (Temp.Settings.artefactSettings is { } settings)
            ArtefactVisual.Init(settings.initialArtefact, new() { hideLock = true, hideNotifications = true, glubLevel = -1 });
    }
}
