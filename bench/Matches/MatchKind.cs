namespace Tumbloo.Bench;

/// <summary>Who meets in the simulated matches.</summary>
public enum MatchKind
{
    /// <summary>Three of the same rating.</summary>
    Equal,

    /// <summary>One is better than the others, and one is worse.</summary>
    Uneven,

    /// <summary>Nobody thinks: everybody casts anything anywhere, to find what breaks.</summary>
    Random,

    /// <summary>Somebody new meets the first opponents: casts slowly, and mostly on the right ones.</summary>
    Beginner,

    /// <summary>Somebody new in one of the first worlds, who only looks on.</summary>
    Onlooker,

    /// <summary>Three of the same rating, of whom the player only multiplies and never looks at the others.</summary>
    Masher,

    /// <summary>Three experts of the same rating, who see where each spell does most.</summary>
    Expert,

    /// <summary>The next match of the player's own life: against whom the game chooses, with what the player has.</summary>
    Own,
}
