namespace Tumbloo;

/// <summary>The player's past in one world.</summary>
public sealed class WorldProgressEntry : GrowingRecord
{
    public int worldIndex;

    /// <summary>Only in old saves, from before races had mastery points.</summary>
    public int trophiesWon;
    public WorldID worldId;
    public int matchesPlayed;

    /// <summary>How many matches the world before this one took.</summary>
    public int matchesUntilUnlocking;

    /// <summary>Open whatever the trophy road says.</summary>
    public bool unlocked;
}
