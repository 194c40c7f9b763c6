namespace Tumbloo;

public sealed partial class GlubsDataProxy
{
    /// <summary>Where a number of trophies lies between two ranks.</summary>
    public sealed class MasteryRangeInfo
    {
        public int points;
        public int currentLevel;
        public int leftBound;
        public int rightBound;

        /// <summary>The highest rank at the race's present level.</summary>
        public int maxLevel;
        public int maxReachedLevel;
    }

    /// <summary>What levels cost.</summary>
    public sealed class UpgradePrice
    {
        public int gold;
        public int shards;
    }

    /// <summary>The artefacts that fit a race, and the room it has for them.</summary>
    public sealed class GlubArtefactStats
    {
        public string? tribe;
        public int unlockedPassiveSlots;
        public int unlockedActiveSlots;
        public int maxPassiveSlots;
        public int maxActiveSlots;

        // What the level gives, also before the player can use artefacts.
        public int hiddenActiveSlots;
        public int hiddenPassiveSlots;
    }

    /// <summary>The level that opens an artefact slot.</summary>
    public sealed class SlotUnlockData
    {
        public bool isActive;

        /// <summary>Counted from 0 among the slots of its kind.</summary>
        public int innerId;
        public int unlockLevel;
    }

    sealed class GlubSettingsData
    {
        public GlubRarity rarity;
        public float aiSkill;
        public float aiUpgradeRatingBase;
        public float aiUpgradeRatingGrowth;
        public float upgradeRatingBase;
        public float upgradeRatingGrowth;
        public Func<SceneObject>? battleTemplate;
        public Func<SceneObject>? uiTemplate;
        public bool startsUnlocked;
        public List<LevelUpgradeEntry> levelUpgradeEntries = [];
        public List<LevelUpgradeEntry> nightmareLevelUpgradeEntries = [];
        public List<int> masteryLevels = [];
        public OrderedDictionary<SpellID, (int usual, int nightmare)> spells = [];
        public string titleStr = "";
        public string descriptionStr = "";
        public string descriptionShortStr = "";
        public string analyticsName = "";
        public SpellID spellCastedOnMaxHp;
        public int maxLevel;
        public string? tribeId;
        public List<string> bannedArtefactsMatchmaking = [];
        public int aiArtefactRating;

        public List<LevelUpgradeEntry> Levels(bool isNightmare) => isNightmare ? nightmareLevelUpgradeEntries : levelUpgradeEntries;
    }
}
