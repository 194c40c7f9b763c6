namespace Tumbloo;

/// <summary>What the races' data has to know about the player.</summary>
public interface IGlubsProgress
{
    /// <summary>-1 for a locked race.</summary>
    int GetGlubLevel(GlubRaceID race);

    /// <summary>The highest rank that the race ever had.</summary>
    int GetMaxReachedLevel(GlubRaceID race);

    bool AreArtefactsUnlocked(bool isBot);
}
