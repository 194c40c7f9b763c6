namespace Tumbloo;

/// <summary>The artefacts there are, and which of them the player has.</summary>
public sealed class ArtefactManager : Singleton<ArtefactManager>
{
    public void Init() { }

    /// <summary>A new player's artefacts: none.</summary>
    public static ArtefactProgressData InitProgressData() => new();
}
