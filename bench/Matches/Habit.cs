namespace Tumbloo.Bench;

/// <summary>
/// What sets somebody apart: it casts "only:Offspring" or all "without:Grow", brings "artefact:Lightning,5" at that level, or is
/// "levels:1" above the others.
/// </summary>
public sealed record Habit(SpellID? Spell, bool IsOnly, string? Artefact = null, int Level = 0)
{
    public static Habit Parse(string words) => words.Split(':', ',') switch
    {
        ["only", var spell] => new(Enum.Parse<SpellID>(spell), true),
        ["without", var spell] => new(Enum.Parse<SpellID>(spell), false),
        ["artefact", var artefact, var level] => new(null, false, artefact, int.Parse(level)),
        ["levels", var levels] => new(null, false, Level: int.Parse(levels)),
        _ => throw new ArgumentException($"\"{words}\" is no habit."),
    };

    public bool Allows(SpellID spell) => spell == Spell == IsOnly;

    public override string ToString() => this switch
    {
        { Artefact: { } artefact } => $"{artefact} {Level}",
        { Spell: { } spell } => $"{(IsOnly ? "only" : "without")}:{spell}",
        _ => $"levels:{Level}",
    };
}
