namespace Tumbloo;

/// <summary>Keeps things for reuse that would otherwise be made and thrown away all the time.</summary>
public abstract class BaseObjectPool<T> : Component where T : class
{
    const int SmallestGrowth = 10;

    public int StartSize { get; private set; }

    /// <summary>How many are made at once when none is left; at least 10 from then on.</summary>
    public int IncrementAmount { get; private set; }

    protected List<T> UsedElements { get; } = [];

    /// <summary>The first one goes next.</summary>
    protected List<T> FreeElements { get; } = [];

    /// <summary>Called again, it makes new elements; those in use still come back later.</summary>
    public void Init(int startSize, int incrementAmount)
    {
        FreeElements.Clear();
        (StartSize, IncrementAmount) = (startSize, incrementAmount);
        Grow(startSize);
    }

    public T? GetFreeElement()
    {
        if (FreeElements.Count == 0)
        {
            IncrementAmount = Math.Max(IncrementAmount, SmallestGrowth);
            Grow(IncrementAmount);
        }

        if (FreeElements.Count == 0) return null;
        var element = FreeElements[0];
        FreeElements.RemoveAt(0);
        UsedElements.Add(element);
        return element;
    }

    public void ReturnElement(T obj)
    {
        UsedElements.Remove(obj);
        FreeElements.Add(obj);
    }

    /// <summary>None when no more can be made.</summary>
    protected virtual T? Create() => throw new NotImplementedException("Create method not implemneted!");

    void Grow(int count)
    {
        for (; count > 0; count--)
        {
            if (Create() is { } element) FreeElements.Add(element);
        }
    }
}
