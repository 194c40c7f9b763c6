namespace Tumbloo.Bench;

/// <summary>What sets somebody apart: the spells that are cast, an artefact at a level from 1, or so many levels above the others.</summary>
public sealed record Habit(SpellID? Spell = null, bool IsOnly = false, string? Artefact = null, int Level = 0, int LevelsAbove = 0)
{
    /// <summary>
    /// "only:Offspring", "without:Grow", "artefact:Lightning,5" and "levels:1"; or several: "spells" leaves out each spell in turn,
    /// "artefact:Lightning" has its first, middle and highest level, "artefacts" those of all.
    /// </summary>
    public static IEnumerable<Habit> Parse(string words) => words.Split(':', ',') switch
    {
        ["only", var spell] => [new(Enum.Parse<SpellID>(spell), true)],
        ["without", var spell] => [new(Enum.Parse<SpellID>(spell))],
        ["spells"] => Enum.GetValues<SpellID>().Select(spell => new Habit(spell)),
        ["artefact", var artefact, var level] => [new(Artefact: artefact, Level: int.Parse(level))],
        ["artefact", var artefact] => SomeLevels(artefact),
        ["artefacts"] => ArtefactManager.Instance.GetAllArtefactIDs().SelectMany(SomeLevels),
        ["levels", var levels] => [new(LevelsAbove: int.Parse(levels))],
        _ => throw new ArgumentException($"\"{words}\" is no habit."),
    };

    public bool Allows(SpellID spell) => Spell == null || spell == Spell == IsOnly;

    /// <summary>False when it changes nothing for this race, or the race can't have it.</summary>
    public bool Fits(GlubRaceID race, int level)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        return (Spell is not { } spell || glubs.CalcPlayerConfiguration(race, level, nightmareOn: false, isBot: true).HasSpell(spell))
            && (Artefact is not { } artefact || ArtefactManager.Instance.ArtefactMatchesGlubType(artefact, race))
            && level + LevelsAbove <= glubs.GetMaxLevel(race);
    }

    public override string ToString() => this switch
    {
        { Artefact: { } artefact } => $"{artefact} {Level}",
        { Spell: { } spell } => $"{(IsOnly ? "only" : "without")}:{spell}",
        _ => $"levels:{LevelsAbove}",
    };

    static IEnumerable<Habit> SomeLevels(string artefact)
    {
        var levels = ArtefactManager.Instance.GetMaxLevel(artefact) + 1;
        return [new(Artefact: artefact, Level: 1), new(Artefact: artefact, Level: (levels + 1) / 2), new(Artefact: artefact, Level: levels)];
    }
}
