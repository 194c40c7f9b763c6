/*
 * Derives a beginner's progress from the races' own data: those that start unlocked have level 0,
 * others -1.
 */
namespace Tumbloo;

/// <summary>Somebody who has just begun.</summary>
public sealed class NewPlayerProgress : IGlubsProgress
{
    public int GetGlubLevel(GlubRaceID race) => MetagameInfo.Instance.GlubsData.GetStartsUnlocked(race) ? 0 : -1;

    public int GetMaxReachedLevel(GlubRaceID race) => 0;

    public bool AreArtefactsUnlocked(bool isBot) => false;
}
