namespace Engine;

/// <summary>The game's dice: the same seed gives the same game.</summary>
public sealed class RandomSource(int seed)
{
    readonly Random m_random = new(seed);

    /// <summary>A whole number from <paramref name="first"/> up to, but without, <paramref name="end"/>; an empty range gives its first number.</summary>
    public int Range(int first, int end) => end <= first ? first : m_random.Next(first, end);

    /// <summary>A number between both ends, each of which can come up.</summary>
    public float Range(float first, float last) => first + (last - first) * Unit();

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Unit() => m_random.Next(0, 1 << 24) / (float)((1 << 24) - 1);
}
