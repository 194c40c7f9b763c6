namespace Tumbloo.Bench;

/// <summary>Measured times, to be told by their middle and their worst hundredth.</summary>
sealed class Samples
{
    readonly List<double> m_milliseconds = [];

    public int Count => m_milliseconds.Count;

    public void Add(double milliseconds) => m_milliseconds.Add(milliseconds);

    public double At(double part)
    {
        m_milliseconds.Sort();
        return m_milliseconds.Count == 0 ? 0 : m_milliseconds[(int)((m_milliseconds.Count - 1) * part)];
    }

    public void Print(string what) =>
        Console.WriteLine($"{what,-28}{At(0.5),8:0.00} ms, 99 of 100 under {At(0.99):0.00} ms");
}
