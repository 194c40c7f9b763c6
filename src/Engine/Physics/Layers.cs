namespace Engine;

/// <summary>The physics layers, by name and number, and which of them meet; all do unless told otherwise.</summary>
public sealed class Layers
{
    public const int Most = 32;

    readonly List<string> m_names = ["Default"];
    readonly uint[] m_meets = new uint[Most];

    public Layers() => Array.Fill(m_meets, uint.MaxValue);

    /// <summary>The number of a layer, which is given to it on first use.</summary>
    public int Number(string name)
    {
        var number = m_names.IndexOf(name);
        if (number >= 0) return number;
        if (m_names.Count == Most) throw new InvalidOperationException($"No room for layer \"{name}\": there are {Most} already.");
        m_names.Add(name);
        return m_names.Count - 1;
    }

    /// <summary>One bit for each of the named layers.</summary>
    public uint Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0u;
        foreach (var name in names) mask |= 1u << Number(name);
        return mask;
    }

    public void SetMeeting(string one, string other, bool meets)
    {
        var (a, b) = (Number(one), Number(other));
        Set(a, b, meets);
        Set(b, a, meets);
        Version++;
    }

    internal int Version { get; private set; }

    internal uint MaskOfThoseMeeting(int layer) => m_meets[layer];

    void Set(int one, int other, bool meets)
    {
        if (meets) m_meets[one] |= 1u << other;
        else m_meets[one] &= ~(1u << other);
    }
}
