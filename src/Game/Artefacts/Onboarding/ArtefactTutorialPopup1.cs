namespace Tumbloo;

/// <summary>Shows an artefact: without a name, the one that every player gets first.</summary>
public sealed class ArtefactTutorialPopup1 : Component
{
    public required ArtefactVisual ArtefactVisual { get; init; }

    public string? ArtefactId { get; init; }

    protected override void Started()
    {
        if (Temp.Settings.artefactSettings is { } settings)
            ArtefactVisual.Init(ArtefactId ?? settings.initialArtefact, new() { hideLock = true, hideNotifications = true, glubLevel = -1 });
    }
}
