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
        public required GlubColorPreset glubColorPreset;

        /// <summary>Extra gravity on this participant's creatures, as a part of the world's.</summary>
        public float gravityModifier;
    }
    /// <summary>One artefact of a participant, with what it does at its level.</summary>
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
