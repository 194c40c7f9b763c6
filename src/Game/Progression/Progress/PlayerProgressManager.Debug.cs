/*
 * Changes the player's stored progress at a stroke for testing. The methods write straight into
 * the entries of m_playerProgressData, past prices, limits and events, and save at the end except
 * where noted.
 */
namespace Tumbloo;

// For the debug pages.
public sealed partial class PlayerProgressManager
{
    public void ResetAllMastery()
    {
        // The highest rank and the overall maximum go too, as both only rise in play and
        // milestones are paid against that maximum.
        foreach (var entry in m_playerProgressData.glubProgressEntries) (entry.masteryPoints, entry.maxMasteryLevel) = (0, 0);
        m_playerProgressData.maxReachedMasteryPoints = 0;
        SaveToPrefs();
    }

    public void ResetAllShards()
    {
        foreach (var entry in m_playerProgressData.glubProgressEntries) entry.shards = 0;
        SaveToPrefs();
    }

    public void ResetGlubs()
    {
        foreach (var entry in m_playerProgressData.glubProgressEntries)
            (entry.glubLevel, entry.totalMatches) = (entry.glubRaceId == GlubRaceID.Origin ? 0 : -1, 0);
        SaveToPrefs();
    }

    /// <summary>Stored with the next change.</summary>
    public void DowngradeGlubs()
    {
        foreach (var entry in m_playerProgressData.glubProgressEntries) entry.glubLevel = 0;
    }

    public void UnlockEverything()
    {
        foreach (var entry in m_playerProgressData.worldProgressEntries) entry.unlocked = true;
        SaveToPrefs();
    }

    public void UnlockNextWorld()
    {
        // FirstOrDefault gives 0 when no world is locked, so 0 means nothing to do.
        var next = Enumerable.Range(0, m_playerProgressData.worldProgressEntries.Count).FirstOrDefault(index => !IsWorldUnlocked(index));
        if (next == 0) return;
        UnlockWorld(next);
        SaveToPrefs();
    }
}
