namespace Tumbloo.Bench;

/// <summary>What somebody casts in all its matches: "only:Offspring", or everything "without:Grow".</summary>
public sealed record Habit(SpellID Spell, bool IsOnly)
{
    public static Habit Parse(string words) => words.Split(':') switch
    {
        ["only", var spell] => new(Enum.Parse<SpellID>(spell), true),
        ["without", var spell] => new(Enum.Parse<SpellID>(spell), false),
        _ => throw new ArgumentException($"\"{words}\" is no habit."),
    };

    public bool Allows(SpellID spell) => spell == Spell == IsOnly;

    public override string ToString() => $"{(IsOnly ? "only" : "without")}:{Spell}";
}
