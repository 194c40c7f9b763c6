namespace Tumbloo;

/// <summary>The description of the current match and who takes part in it; after the match, who won.</summary>
public sealed partial class MatchInfo
{
    public static MatchInfo instance => Runtime.Current.Managers.Get<MatchInfo>();

    /// <summary>The player gave up.</summary>
    public bool forfeitedGame { get; set; }

    /// <summary>The match taught something: it counts as won, and its reward is fixed.</summary>
    public bool isTutorial { get; set; }

    /// <summary>The player first, then the opponents; after the match in the order of the ranking. None before the first match.</summary>
    public List<PlayerInfo>? playersInfos { get; set; }

    public PlayerInfo? GetHumanPlayerInfo() => playersInfos?.Find(player => player.human);

    public PlayerInfo GetPlayerInfo(int position) => playersInfos![position];

    /// <summary>0 for the winner.</summary>
    public int GetHumanPlayerRank()
    {
        if (playersInfos?.FindIndex(player => player.human) is { } rank and >= 0) return rank;
        Runtime.Current.Log.Warn("An attempt to get a human player's rank when a human player's info is absent");
        return int.MaxValue;
    }

    /// <summary>One participant, as prepared before the match.</summary>
    public sealed class PlayerInfo(int index = 0)
    {
        /// <summary>0 is always the human.</summary>
        public int index = index;
        public string nickname = "";
        public bool human;
        public MMRManager.MMRInfo mmrInfo = new();
        public GlubColorPreset glubColorPreset = GlubColorPreset.Origin;

        /// <summary>The trophies shown for an opponent; -1 for the player's own.</summary>
        public int masteryOverride;
        public List<GameplayArtefactData> installedArtefacts = [];
        public GlubBattleSettings battleSettings = new();

        /// <summary>Multiplies what trees give.</summary>
        public float treesReproductionRate = 1;

        /// <summary>Multiplies the size of the circle that casts spells.</summary>
        public float castRadiusBonus = 1;
        public float manaRegenBonus = 1;

        /// <summary>Extra gravity on this participant's creatures, as a part of the world's.</summary>
        public float gravityModifier;
        public float jumpImpulseModifier = 1;
        public bool hasCarnivorousBonus;
        public CarnivorousGlubSettings? carnivorousSettings;
        public float healthRegen = 1;

        /// <summary>Its creatures float for a while before they drown.</summary>
        public bool floatingGlubs;
        public float floatingTime;

        /// <summary>The water that carries them.</summary>
        public WaterSuddenDeathController? suddenDeathWater;

        /// <summary>By how many creatures it needs fewer than the others.</summary>
        public int lessGlubsToWin;
        public int startManaBonus;
        public int maxManaBonus;
    }

    /// <summary>One artefact of one participant, at the level it has in this match.</summary>
    public sealed class GameplayArtefactData
    {
        public int slotId;
        public string artefactId = "";
        public int level;
        public bool isActive;
        public string effectId = "";
        public float customParam1;
        public float customParam2;
        public int numberOfUses;
        public float initialCooldownSeconds;
        public float repeatedCooldownSeconds;
        public int powerIncrease;
    }
}
