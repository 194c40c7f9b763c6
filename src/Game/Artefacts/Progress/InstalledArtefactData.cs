namespace Tumbloo;

/// <summary>An artefact in one of a race's slots; the slots of each kind are counted by themselves.</summary>
public sealed class InstalledArtefactData
{
    public int slotId;
    public string artefactId = "";
    public bool isActive;
}
