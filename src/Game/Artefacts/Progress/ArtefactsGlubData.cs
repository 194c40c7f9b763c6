namespace Tumbloo;

/// <summary>The artefacts that one race carries.</summary>
public sealed class ArtefactsGlubData
{
    public GlubRaceID glubRaceID;
    public List<InstalledArtefactData> assignedArtefacts = [];
}
