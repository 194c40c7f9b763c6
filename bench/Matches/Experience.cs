using System.Globalization;
using Engine;

namespace Tumbloo.Bench;

/// <summary>What somebody has learned: how many points of mana each sight is worth, for each spell.</summary>
public sealed class Experience
{
    // How far somebody may think otherwise about a number.
    const float Doubt = 0.4f;
    const float LeastDoubt = 0.1f;

    readonly Dictionary<SpellID, float[]> m_worth;

    Experience(Dictionary<SpellID, float[]> worth) => m_worth = worth;

    public static Experience Best { get; } = Read(Path.Combine(AppContext.BaseDirectory, "Matches/Expert.csv"));

    public float Worth(SpellID spell, ReadOnlySpan<float> seen)
    {
        var sum = 0f;
        for (var i = 0; i < seen.Length; i++) sum += m_worth[spell][i] * seen[i];
        return sum;
    }

    /// <summary>Thinks a little otherwise about all that matters: more of a number where the answer is 1, less where it is -1. A 0 stays.</summary>
    public Experience Doubted(Func<SpellID, int, float> answer) => new(m_worth.ToDictionary(row => row.Key, row => row.Value.Select((worth, i) =>
        worth == 0 ? 0 : worth + answer(row.Key, i) * Math.Max(LeastDoubt, Doubt * Math.Abs(worth))).ToArray()));

    /// <summary>Lines as they stand in the file.</summary>
    public IEnumerable<string> Table() => m_worth
        .Select(row => $"{row.Key},{string.Join(',', row.Value.Select(number => number.ToString("0.##", CultureInfo.InvariantCulture)))}")
        .Prepend($"spell,{string.Join(',', Enum.GetNames<Sight>())}");

    static Experience Read(string path) => new(File.ReadLines(path).Skip(1).Select(line => line.Split(',')).ToDictionary(
        cells => Enum.Parse<SpellID>(cells[0]), cells => cells[1..].Select(cell => float.Parse(cell, CultureInfo.InvariantCulture)).ToArray()));
}
