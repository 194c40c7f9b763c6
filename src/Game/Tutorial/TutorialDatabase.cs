namespace Tumbloo;

/// <summary>The stages of the tutorial in their order.</summary>
public sealed class TutorialDatabase
{
    public TutorialSettings[] tutorials = [];

    /// <summary>What makes matches easier while they teach.</summary>
    public MatchHelp matchHelp = new();

    public sealed class MatchHelp
    {
        /// <summary>So long the player's creatures multiply by themselves after each spell.</summary>
        public float growthSecondsAfterSpell;

        /// <summary>So many creatures more than the player's let an opponent rest: nobody runs away from a beginner.</summary>
        public int mostLead;

        /// <summary>After that opponents only lose creatures: every lesson ends, however clumsily it is played.</summary>
        public float longMatchSeconds;
    }
}
