using System.Collections.Immutable;

namespace Tumbloo;

/// <summary>Disguises values in memory, where tools for cheating look for them.</summary>
public interface IConcealer<T>
{
    T Conceal(T value);
    T Reveal(T value);

    /// <summary>From now on another disguise; what was concealed before must be concealed anew.</summary>
    void Refresh();
}

/// <summary>Shifts whole numbers by one of eight amounts.</summary>
public sealed class IntConcealer : IConcealer<int>
{
    static readonly ImmutableArray<int> m_randomOffsets = [1183645291, -770413358, 402988167, -1934172605, 1570036841, -58214973, 876391722, -1220457186];

    int m_offsetIndex;

    // Both wrap around, so that every number survives.

    public int Conceal(int value) => unchecked(value + m_randomOffsets[m_offsetIndex]);

    public int Reveal(int value) => unchecked(value - m_randomOffsets[m_offsetIndex]);

    public void Refresh() => m_offsetIndex = (m_offsetIndex + 1) % m_randomOffsets.Length;
}
