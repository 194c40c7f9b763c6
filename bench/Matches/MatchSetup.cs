namespace Tumbloo.Bench;

/// <summary>
/// Who meets where: "uneven world:3 rating:1100-1200", or "expert level:5", where everybody has this level, or the highest of
/// their race, and nobody grows faster, or "skill:Expert", where the player plays better than the others.
/// </summary>
public sealed record MatchSetup(MatchKind Kind = MatchKind.Equal)
{
    /// <summary>From 1; without it, matches are played in all of them.</summary>
    public int? World { get; init; }

    public int? Level { get; init; }

    // Every race can reach these.

    public float LowestRating { get; init; } = 980;
    public float HighestRating { get; init; } = 1080;

    /// <summary>How well the player plays, unless the kind of match says it.</summary>
    public Skill Skill { get; init; } = Skill.Average;

    public Skill PlayersSkill => Kind switch
    {
        MatchKind.Beginner => Skill.Beginner,
        MatchKind.Onlooker => Skill.None,
        MatchKind.Masher => Skill.Masher,
        _ => Skill,
    };

    /// <summary>True for words that say nothing about a <see cref="Habit"/>.</summary>
    public static bool Knows(string word) =>
        Enum.TryParse<MatchKind>(word, ignoreCase: true, out _) || word.Split(':')[0] is "world" or "level" or "rating" or "skill";

    public static MatchSetup Parse(IEnumerable<string> words) => words.Aggregate(new MatchSetup(), (setup, word) => word.Split(':', '-') switch
    {
        ["world", var number] => setup with { World = int.Parse(number) },
        ["skill", var name] => setup with { Skill = Enum.Parse<Skill>(name) },
        ["level", var number] => setup with { Level = int.Parse(number) },
        ["rating", var low, var high] => setup with { LowestRating = float.Parse(low), HighestRating = float.Parse(high) },
        _ => setup with { Kind = Enum.Parse<MatchKind>(word, ignoreCase: true) },
    });
}
