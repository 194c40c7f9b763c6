namespace Tumbloo;

// What the player does with artefacts: unlock, improve, put into the slots of races.
public sealed partial class ArtefactManager
{
    /// <summary>At the start, once progress and configuration are loaded: puts right what an older version or a damaged save left.</summary>
    public void Init()
    {
        var races = Glubs.GetGlubsIDs();
        foreach (var installs in Progress.artefactsGlubData)
        {
            var race = installs.glubRaceID;
            // Nothing is known about its slots, so nothing can be wrong with them.
            if (!races.Contains(race)) continue;
            var slots = Glubs.GetArtefactStats(race, PlayerProgress.GetGlubLevel(race), false, false);
            UnequipArtefactIf(installs, item => !IsArtefactUnlocked(item.artefactId), "artefact not unlocked");
            UnequipArtefactIf(installs, item => !ArtefactMatchesGlubType(item.artefactId, race), "does not match tribe");
            UnequipArtefactIf(installs, item => installs.assignedArtefacts.Count(other => other.artefactId == item.artefactId) > 1,
                "duplicate artefacts equipped");
            UnequipArtefactIf(installs, item => item.slotId < 0 || item.slotId >= UnlockedSlots(slots, IsArtefactActive(item.artefactId)), "invalid slot");
        }
    }

    public void UnlockArtefact(string artefactId, string reason)
    {
        if (FindOrAddStats(artefactId) is not { } stats) return;
        if (stats.isUnlocked)
        {
            Game.Log.Error("trying to unlock artefact in possession");
            return;
        }

        stats.isUnlocked = true;
        stats.unseen = true;
        PlayerProgress.SaveToPrefs();
        AnalyticsController.Instance.OnArtefactUnlocked(artefactId, reason);
        EventManager.Instance.Raise(new ArtefactUnlocked { artefactId = artefactId });
    }

    /// <summary>One level more. Whoever calls has made sure that there is one, and that the shards are there.</summary>
    public void UpgradeArtefact(string artefactId, int costShards)
    {
        if (FindOrAddStats(artefactId) is not { } stats) return;
        stats.level++;
        ArtefactShardManager.SpendShards(artefactId, costShards, stats.level);
        AnalyticsController.Instance.OnArtefactUpgraded(artefactId, stats.level);
        EventManager.Instance.Raise(new ArtefactUpgraded { artefactId = artefactId, newLevel = stats.level });
    }

    /// <summary>Puts an artefact into a slot, in place of what was there. Refused, it leaves the slot empty.</summary>
    public void AddArtefactToGlub(GlubRaceID race, string artefactId, int slotId, bool isActive)
    {
        RemoveArtefactFromGlub(race, slotId, isActive, mute: true);
        if (!CanInstallArtefactToGlub(artefactId, race))
        {
            Game.Log.Error($"Can't install artefact '{artefactId}' into slot '{slotId}' of '{race}' glub.");
            return;
        }

        GetArtefactGlubData(race).assignedArtefacts.Add(new() { slotId = slotId, artefactId = artefactId, isActive = isActive });
        PlayerProgress.SaveToPrefs();
        EventManager.Instance.Raise(new ArtefactInstalled { glubRaceID = race, artefactId = artefactId, slotId = slotId, isActive = isActive });
        AnalyticsController.Instance.OnArtefactSelected(artefactId);
    }

    public void RemoveArtefactFromGlub(GlubRaceID race, int slotId, bool isActive, bool mute)
    {
        if (FindInstalled(race, slotId, isActive) is { } installed) Uninstall(race, installed, isActive);
        else if (!mute) Game.Log.Error($"can't remove artefact from slot {slotId} of {race} as it's empty");
    }

    public void RemoveArtefactFromGlub(GlubRaceID race, string artefactId, bool isActive)
    {
        var installed = GetArtefactGlubData(race).assignedArtefacts.Find(item => item.artefactId == artefactId);
        if (installed != null) Uninstall(race, installed, isActive);
        else Game.Log.Error($"can't remove {artefactId} from {race} as it's not installed");
    }

    /// <summary>Asks for an unlocked slot, not for a free one: what is in it can be replaced.</summary>
    public bool CanInstallArtefactToGlub(string artefactId, GlubRaceID race) =>
        IsArtefactUnlocked(artefactId)
        && ArtefactMatchesGlubType(artefactId, race)
        && ArtefactInstallSlotId(race, artefactId) < 0
        && ArtefactMatchesGlubLevel(artefactId, race)
        && HaveAvailableSlots(race, IsArtefactActive(artefactId));

    public bool ArtefactMatchesGlubType(string artefactId, GlubRaceID race) =>
        GetArtefactConfigData(artefactId) is { } row && FitsTribe(row, Glubs.GetArtefactStats(race, -1, false, false).tribe);

    public bool ArtefactMatchesGlubLevel(string artefactId, GlubRaceID race) =>
        GetArtefactConfigData(artefactId) is { } row && PlayerProgress.GetGlubLevel(race) >= row.minGlubLevel - 1;

    public bool HaveAvailableSlots(GlubRaceID race, bool isActive) => UnlockedSlots(race, PlayerProgress.GetGlubLevel(race), isActive) > 0;

    public string? GetInstalledArtefact(GlubRaceID race, int slotId, bool isActive) => FindInstalled(race, slotId, isActive)?.artefactId;

    /// <summary>The slot that holds the artefact, or -1.</summary>
    public int ArtefactInstallSlotId(GlubRaceID race, string artefactId) =>
        GetArtefactGlubData(race).assignedArtefacts.Find(item => item.artefactId == artefactId)?.slotId ?? -1;

    /// <summary>The first slot that is open at this level and holds nothing, or -1.</summary>
    public int GetFirstEmptySlot(GlubRaceID race, int level, bool isActive)
    {
        var count = UnlockedSlots(race, level, isActive);
        for (var slot = 0; slot < count; slot++)
        {
            if (FindInstalled(race, slot, isActive) == null) return slot;
        }

        return -1;
    }

    public bool HaveUnseenArtefactsForGlub(GlubRaceID race, bool active) => Progress.artefactsData.Exists(stats =>
        stats.unseen && IsArtefactActive(stats.artefactId) == active && CanInstallArtefactToGlub(stats.artefactId, race));

    /// <summary>Takes every artefact that meets the condition off a race, wherever else on it the same one may be.</summary>
    public static void UnequipArtefactIf(ArtefactsGlubData installs, Predicate<InstalledArtefactData> condition, string message)
    {
        foreach (var wrong in installs.assignedArtefacts.FindAll(condition))
        {
            installs.assignedArtefacts.RemoveAll(item => item.artefactId == wrong.artefactId);
            Engine.Runtime.Current.Log.Warn($"Artefact '{wrong.artefactId}' was unequipped on '{installs.glubRaceID}' glub: {message}.");
        }
    }

    static int UnlockedSlots(GlubsDataProxy.GlubArtefactStats stats, bool isActive) => isActive ? stats.unlockedActiveSlots : stats.unlockedPassiveSlots;

    static int UnlockedSlots(GlubRaceID race, int level, bool isActive) => UnlockedSlots(Glubs.GetArtefactStats(race, level, false, false), isActive);

    bool FitsTribe(KModules.GameConfiguration.ConfigLoader.Artefacts row, string? tribe) => !IsSpecificTribeId(row.tribe) || row.tribe == tribe;

    InstalledArtefactData? FindInstalled(GlubRaceID race, int slotId, bool isActive) =>
        GetArtefactGlubData(race).assignedArtefacts.Find(item => item.slotId == slotId && item.isActive == isActive);

    void Uninstall(GlubRaceID race, InstalledArtefactData installed, bool isActive)
    {
        GetArtefactGlubData(race).assignedArtefacts.Remove(installed);
        PlayerProgress.SaveToPrefs();
        EventManager.Instance.Raise(new ArtefactInstalled
        {
            glubRaceID = race,
            artefactId = installed.artefactId,
            slotId = installed.slotId,
            uninstalled = true,
            isActive = isActive,
        });
    }
}
