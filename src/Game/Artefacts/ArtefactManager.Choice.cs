using ArtefactRow = KModules.GameConfiguration.ConfigLoader.Artefacts;

namespace Tumbloo;

// Which artefacts come into matches and out of chests.
public sealed partial class ArtefactManager
{
    List<InstalledArtefactData> OnSelectedGlub => GetArtefactGlubData(MetagameInfo.Instance.PlayerGlubSelected).assignedArtefacts;

    /// <summary>An artefact as a match needs it; none when it has no such level.</summary>
    public MatchInfo.GameplayArtefactData? GetGameplayData(string artefactId, int level, int slotId)
    {
        if (GetArtefactConfigData(artefactId) is not { } row || GetLevelData(artefactId, level) is not { } data)
        {
            Game.Log.Error($"no level data for {artefactId} at {level}");
            return null;
        }

        return new()
        {
            slotId = slotId,
            artefactId = artefactId,
            level = level,
            isActive = row.active,
            effectId = row.efffectId,
            customParam1 = data.customParam1,
            customParam2 = data.customParam2,
            numberOfUses = data.numberOfUses,
            initialCooldownSeconds = data.initialCooldownSeconds,
            repeatedCooldownSeconds = data.repeatedCooldownSeconds,
            powerIncrease = data.powerIncrease,
        };
    }

    /// <summary>What the player's race carries into a match. A level that the configuration no longer has counts as the highest it has.</summary>
    public List<MatchInfo.GameplayArtefactData> GetInstalledGameplayData(GlubRaceID race) =>
    [
        .. GetArtefactGlubData(race).assignedArtefacts
            .Select(item => GetGameplayData(item.artefactId, Math.Min(GetArtefactLevel(item.artefactId), GetMaxLevel(item.artefactId)), item.slotId))
            .OfType<MatchInfo.GameplayArtefactData>(),
    ];

    /// <summary>Something for one slot of an opponent. The rarity is drawn first; when nothing of it fits, the slot stays empty.</summary>
    public string? ChooseRandomArtefact(GlubRaceID race, bool isActive, int glubLevel, List<string> alreadySelected)
    {
        var tribe = Glubs.GetArtefactStats(race, -1, false, true).tribe;
        var banned = Glubs.GetBannedArtefactsForMatchmaking(race);
        var rarity = Helper.Distribution.GetRandomButWeight(GetArtefactRarityWeights(isActive));
        var candidates = Temp.Settings.artefacts.Where(Fits).ToList();
        if (candidates.Count > 0) return candidates[Game.Random.Range(0, candidates.Count)].id;
        Game.Log.Error($"couldn't select artefact for {race} active({isActive}) slot with rarity {rarity} and tribe {tribe}");
        return null;

        bool Fits(ArtefactRow row) => row.active == isActive && row.rarity == rarity && FitsTribe(row, tribe)
            && row.minGlubLevel - 1 <= glubLevel && !banned.Contains(row.id) && !alreadySelected.Contains(row.id);
    }

    public Dictionary<string, int> GetArtefactRarityWeights(bool isActive)
    {
        var settings = Temp.Settings.artefactSettings ?? new();
        return new()
        {
            ["Common"] = isActive ? settings.matchmakingArtefactCommonWeightActive : settings.matchmakingArtefactCommonWeightPassive,
            ["Rare"] = isActive ? settings.matchmakingArtefactRareWeightActive : settings.matchmakingArtefactRareWeightPassive,
            ["Epic"] = isActive ? settings.matchmakingArtefactEpicWeightActive : settings.matchmakingArtefactEpicWeightPassive,
            ["Legendary"] = isActive ? settings.matchmakingArtefactLegendaryWeightActive : settings.matchmakingArtefactLegendaryWeightPassive,
            ["Absolute"] = isActive ? settings.matchmakingArtefactAbsoluteWeightActive : settings.matchmakingArtefactAbsoluteWeightPassive,
        };
    }

    /// <summary>The level of the active artefact on the selected race, or -1.</summary>
    public int GetPlayersActiveArtefactLevel()
    {
        var installed = OnSelectedGlub.Find(item => item.isActive);
        return installed == null ? -1 : GetArtefactLevel(installed.artefactId);
    }

    /// <summary>The level of the best artefact on the selected race, or -1.</summary>
    public int GetPlayersHighestEquippedArtefactLevel() => OnSelectedGlub.Select(item => GetArtefactLevel(item.artefactId)).DefaultIfEmpty(-1).Max();

    public bool FeatureUnlockedForBots() => ArtefactTutorialController.IsFeatureUnlocked() || Progress.featureUnlockedForBots;

    /// <summary>Lets opponents carry artefacts once the player is close to a first slot.</summary>
    public void CheckFeatureUnlockForBots()
    {
        if (Progress.featureUnlockedForBots) return;
        if (!ArtefactTutorialController.IsFeatureUnlocked() && !Glubs.GetGlubsIDs().Exists(IsCloseToSlot)) return;
        Progress.featureUnlockedForBots = true;
        PlayerProgress.SaveToPrefs();

        // A race without another slot ahead counts as close.
        bool IsCloseToSlot(GlubRaceID race) => PlayerProgress.GetGlubLevel(race) is >= 0 and var level
            && Temp.Settings.artefactSettings?.levelsToBotsUsingArtefacts >= Glubs.GetLevelOfNextArtefactSlotUnlock(race, level) - level;
    }

    public bool IsArtefactChanceUnlocked(string artefactId) => GetArtefactConfigData(artefactId) is { chanceUnlocksAtLevel: < 2 };

    public int GetArtefactGacahaWeight(string artefactId)
    {
        if (Array.Find(Temp.Settings.gachaArtefactSettings, row => row.id == artefactId) is { } found) return found.weight;
        Game.Log.Error("can't find gacha weight for " + artefactId);
        return -1;
    }

    public ArtefactShardGachaSetting GetArtefactRarityWeight(string rarity)
    {
        if (Array.Find(Temp.Settings.gachaArtefactRaritySettings, row => row.id == rarity) is { } found) return new(found.shardsWeight, found.shardsCount);
        Game.Log.Error("can't find gacha weight for " + rarity);
        return new(0, 1);
    }

    /// <summary>The new artefacts that a chest can give, of one rarity or, with an empty one, of all.</summary>
    public Dictionary<string, int> GetLockedArtefactWeights(string? artefactRarity, List<string> additionalUnlockedArtefacts) =>
        Temp.Settings.artefacts
            .Where(row => string.IsNullOrEmpty(artefactRarity) || row.rarity == artefactRarity)
            .Where(row => IsArtefactChanceUnlocked(row.id) && !additionalUnlockedArtefacts.Contains(row.id) && !IsArtefactUnlocked(row.id))
            .ToDictionary(row => row.id, row => GetArtefactGacahaWeight(row.id));

    /// <summary>The artefacts whose shards a chest can give. The more of them the player holds, the less often they come.</summary>
    public Dictionary<string, int> GetUnlockedArtefactWeights(List<string> additionalUnlockedArtefacts) =>
        Temp.Settings.artefacts
            .Where(row => additionalUnlockedArtefacts.Contains(row.id) || IsArtefactUnlocked(row.id))
            .Where(row => GetArtefactLevel(row.id) < GetMaxLevel(row.id))
            .ToDictionary(row => row.id, ShardsWeight);

    int ShardsWeight(ArtefactRow row)
    {
        long weight = GetArtefactRarityWeight(row.rarity).weight;
        var needed = ArtefactShardManager.GetShardsCap(row.id, GetArtefactLevel(row.id));
        if (needed < 1) return (int)weight;
        var missing = Math.Max(0, needed - ArtefactShardManager.GetShards(row.id));
        return (int)((weight * missing + needed - 1) / needed);
    }

    /// <summary>How chests give the shards of one rarity.</summary>
    public readonly record struct ArtefactShardGachaSetting(int weight, float amountMultiplier);
}
