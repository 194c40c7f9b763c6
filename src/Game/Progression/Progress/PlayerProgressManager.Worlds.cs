/*
 * Answers which worlds are open and how much was played there, from the world entries of the
 * player's record. An index is a place in that list, which Init builds in the order of the world
 * data, so entries must exist before most of these calls. Whether an opening was shown is kept
 * apart from the record, in the preferences.
 */
namespace Tumbloo;

public sealed partial class PlayerProgressManager
{
    const string m_unlockedWorldIntroducedKey = "player_progress_unlocked_world_introduced_";

    public WorldProgressEntry? GetWorldProgress(WorldID worldID) => m_playerProgressData.worldProgressEntries.Find(entry => entry.worldId == worldID);

    /// <summary>
    /// Throws for an index outside the list, whereas UnlockWorld ignores one.
    /// </summary>
    public WorldProgressEntry GetWorldProgress(int index) => m_playerProgressData.worldProgressEntries[index];

    /// <summary>-1 for an unknown world.</summary>
    public int GetWorldInd(WorldID worldId) => m_playerProgressData.worldProgressEntries.FindIndex(entry => entry.worldId == worldId);

    /// <summary>Whoever calls it saves.</summary>
    public void UnlockWorld(int id)
    {
        if (m_playerProgressData.worldProgressEntries.ElementAtOrDefault(id) is { } entry) entry.unlocked = true;
    }

    public void CompleteTutorialWorld()
    {
        // UnlockWorld changes just the entry in memory, so the save has to follow.
        UnlockWorld(1);
        SaveToPrefs();
    }

    /// <summary>
    /// The first world is open before the list is even looked at; another index must have an entry.
    /// </summary>
    public bool IsWorldUnlocked(int worldIndex) =>
        worldIndex == 0 || GetWorldProgress(worldIndex) is var entry && (entry.unlocked || WorldProgress.GetWorldInfo(entry.worldId).isUnlocked);

    /// <summary>Whether it is open whatever the trophy road says.</summary>
    public bool IsWorldDebugUnlocked(WorldID worldId) => GetWorldProgress(worldId)?.unlocked ?? false;

    /// <summary>
    /// Counts open worlds without stopping at a gap: with 0 and 2 open and 1 closed it gives 2.
    /// </summary>
    public int GetWorldsUnlockedNumber() => Enumerable.Range(0, m_playerProgressData.worldProgressEntries.Count).Count(IsWorldUnlocked);

    public int NumUnlockedWorlds() => GetWorldsUnlockedNumber();

    public WorldID GetHighestUnlockedWorldId()
    {
        // Is -1 for an empty list, which skips the loop and ends in the tutorial world.
        var last = m_playerProgressData.worldProgressEntries.Count - 1;
        while (last > 0 && !IsWorldUnlocked(last)) last--;
        return last < 0 ? WorldID.TutorialWorld : GetWorldProgress(last).worldId;
    }

    /// <summary>How many matches the world before it took.</summary>
    public int GetGamesToUnlock(WorldID worldId) => GetWorldProgress(worldId)?.matchesUntilUnlocking ?? 0;

    public int GetMatchesPlayed(WorldID worldId) => GetWorldProgress(worldId)?.matchesPlayed ?? 0;

    /// <summary>Whether the player was shown that the world is open.</summary>
    public bool IsWorldIntroduced(int index) => index == 0 || Runtime.Current.Preferences.Has(m_unlockedWorldIntroducedKey + index);

    /// <summary>
    /// The key ends in the index, not the WorldID, so reordering worlds would move these marks to
    /// others.
    /// </summary>
    public void OnWorldIntroduced(int index) => Runtime.Current.Preferences.WriteInt(m_unlockedWorldIntroducedKey + index, 1);
}
