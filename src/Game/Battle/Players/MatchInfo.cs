namespace Tumbloo;

/// <summary>The description of the current match and who takes part in it.</summary>
public sealed class MatchInfo
{
    /// <summary>One participant, as prepared before the match.</summary>
    public sealed class PlayerInfo
    {
        /// <summary>0 is always the human.</summary>
        public int index;
        public bool human;
        public string nickname = "";
        public GlubColorPreset glubColorPreset = GlubColorPreset.Origin;
        public List<GameplayArtefactData> installedArtefacts = [];
        public GlubBattleSettings battleSettings = new();

        /// <summary>Times what trees give.</summary>
        public float treesReproductionRate = 1;

        /// <summary>Times the size of the circle that casts spells.</summary>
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
