namespace Tumbloo;

/// <summary>What the player has of one artefact.</summary>
public sealed class ArtefactStats
{
    public string artefactId = "";
    public bool isUnlocked;

    /// <summary>Counted from 0.</summary>
    public int level;
    public int shards;

    /// <summary>Unlocked, and not shown on any artefact screen since.</summary>
    public bool unseen;
}
