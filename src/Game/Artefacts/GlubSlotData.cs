namespace Tumbloo;

/// <summary>One artefact slot of a race, for showing and for preparing a match.</summary>
public sealed class GlubSlotData
{
    /// <summary>Its place among all slots of the race.</summary>
    public int outerInd;

    /// <summary>Its place among those of its kind, by which artefacts are installed.</summary>
    public int innerId;
    public bool isActive;
    public bool isLocked;
    public string installedArtefact = "";
    public int installedArtefactLevel = -1;

    /// <summary>The level that opens it; 0 when nobody asked.</summary>
    public int unlocksAt;
}
