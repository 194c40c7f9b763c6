namespace Tumbloo;

/// <summary>Values to draw from again and again, each as often as its weight says.</summary>
public sealed class WeightedRandomBag<T>
{
    const double SmallestWeight = 1e-4;

    readonly List<(double accumulatedWeight, T value)> m_entries = [];
    double m_accumulatedWeight;

    /// <summary>Too small a weight, or none, leaves the value out.</summary>
    public void Add(T value, double weight)
    {
        if (weight < SmallestWeight) return;
        m_accumulatedWeight += weight;
        m_entries.Add((m_accumulatedWeight, value));
    }

    /// <summary>An empty bag gives the default value.</summary>
    public T? GetRandom()
    {
        var threshold = m_accumulatedWeight * Runtime.Current.Random.Unit();
        foreach (var (accumulatedWeight, value) in m_entries)
        {
            if (accumulatedWeight >= threshold) return value;
        }

        return default;
    }
}
