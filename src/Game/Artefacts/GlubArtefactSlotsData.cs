/*
 * Gathers a race's artefact slots at one level into a flat list, active ones first and then
 * passive ones. Init replaces the counts and the list on each call, so the fields are only
 * meaningful after it. A stored debug preference decides whether the list is finally reordered by
 * the level that opens each slot.
 */
namespace Tumbloo;

/// <summary>The artefact slots of a race at one level.</summary>
public sealed class GlubArtefactSlotsData
{
    public const string SORT_SLOTS_BY_UNLOCK_CONFIG_KEY = "SORT_SLOTS_BY_UNLOCK";

    public List<GlubSlotData> glubSlots = [];
    public int unlockedPassiveSlots;
    public int unlockedActiveSlots;
    public int maxPassiveSlots;
    public int maxActiveSlots;

    static Preferences Preferences => Runtime.Current.Preferences;

    /// <summary>For the debug pages.</summary>
    public static void ToggleSortByUnlock()
    {
        // Turns 0 into 1 and 1 into 0. Init reads the same key and sorts for anything above 0, so
        // the change shows at the next Init.
        var sorting = 1 - Preferences.ReadInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY);
        Preferences.WriteInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY, sorting);
        Runtime.Current.Log.Error("sorting " + sorting);
    }

    public void Init(GlubRaceID race, int level, bool isNightmare, bool isPlayer, bool needUnlockData)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var stats = glubs.GetArtefactStats(race, level, isNightmare, !isPlayer);
        (unlockedActiveSlots, maxActiveSlots) = (stats.unlockedActiveSlots, stats.maxActiveSlots);
        (unlockedPassiveSlots, maxPassiveSlots) = (stats.unlockedPassiveSlots, stats.maxPassiveSlots);

        var sort = Preferences.ReadInt(SORT_SLOTS_BY_UNLOCK_CONFIG_KEY) > 0;
        // Sorting needs the unlock levels even when the caller didn't ask for them. With neither
        // wish the lookup is skipped and each slot reports 0.
        var unlocks = sort || needUnlockData ? glubs.GetArtefactSlotsUnlockData(race, isNightmare) : null;
        glubSlots = [];
        FillSlotsData(true, maxActiveSlots, unlockedActiveSlots);
        FillSlotsData(false, maxPassiveSlots, unlockedPassiveSlots);
        // The sort is stable, so slots opening at the same level stay active before passive.
        // outerInd was given before it and may differ from the list position afterwards.
        if (sort) glubSlots = [.. glubSlots.OrderBy(slot => slot.unlocksAt)];

        void FillSlotsData(bool isActive, int count, int unlocked)
        {
            for (var i = 0; i < count; i++)
            {
                glubSlots.Add(new()
                {
                    outerInd = glubSlots.Count,
                    innerId = i,
                    isActive = isActive,
                    isLocked = i >= unlocked,
                    installedArtefact = (isPlayer ? ArtefactManager.Instance.GetInstalledArtefact(race, i, isActive) : null) ?? "",
                    unlocksAt = unlocks == null ? 0 : UnlockLevel(i, isActive),
                });
            }
        }

        int UnlockLevel(int index, bool isActive)
        {
            if (unlocks.Find(unlock => unlock.innerId == index && unlock.isActive == isActive) is { } found) return found.unlockLevel;
            Runtime.Current.Log.Error($"can't find unlock data for slot {index} active: {isActive}");
            return 0;
        }
    }
}
