namespace Engine;

public enum Impact { Light, Medium, Heavy }

/// <summary>Short vibrations of the device. Desktops have none, so they are only counted.</summary>
public sealed class Haptics
{
    readonly int[] m_counts = new int[3];

    /// <summary>For devices that can: called with each impact that the game asks for.</summary>
    public event Action<Impact>? Asked;

    public void Trigger(Impact impact)
    {
        m_counts[(int)impact]++;
        Asked?.Invoke(impact);
    }

    /// <summary>How often the game asked so far.</summary>
    public int Count(Impact impact) => m_counts[(int)impact];
}
