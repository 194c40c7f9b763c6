using Engine;

namespace Tumbloo.Bench;

/// <summary>Lets many experts play who each think a little otherwise, and learns from those who won.</summary>
static class Learning
{
    // By then every race has all of its spells.
    const int Level = 5;

    // What could be luck changes little: a difference of so many usual errors counts whole.
    const float Sure = 3;

    /// <summary>Prints what they know now, as "Matches/Expert.csv" has it.</summary>
    public static void Learn(int matches, int seed)
    {
        var setup = new MatchSetup { Skill = Skill.Expert, Level = Level };
        var played = ManyMatches.Each(matches, seed, new(), (game, _) =>
        {
            var doubts = new Dictionary<(SpellID Spell, int Sight), int>();
            var experience = Experience.Best.Doubted((spell, sight) => doubts[(spell, sight)] = game.Random.Range(0, 2) * 2 - 1);
            var player = new SimulatedMatch(game, setup) { Experience = experience }.Play().Seats[0];
            var spells = GameManager.Instance!.HumanPlayer!.playerConfiguration.GetSpellIds();
            return (Doubts: doubts.Where(doubt => spells.Contains(doubt.Key.Spell)).ToDictionary(), player.IsWinner);
        });
        var usual = played.Average(match => match.IsWinner ? 1f : 0);
        Console.Error.WriteLine($"{usual:P0} won");
        foreach (var line in Experience.Best.Doubted((spell, sight) => Answer((spell, sight))).Table()) Console.WriteLine(line);

        // Who was right when it thought more of a number, or less?
        float Answer((SpellID, int) number)
        {
            var asked = played.FindAll(match => match.Doubts.ContainsKey(number));
            if (asked.Count == 0) return 0;
            var difference = asked.Average(match => match.Doubts[number] * ((match.IsWinner ? 1 : 0) - usual));
            var errors = difference / MathF.Sqrt(usual * (1 - usual) / asked.Count);
            return Math.Clamp(errors * Math.Abs(errors) / (Sure * Sure), -1, 1);
        }
    }
}
