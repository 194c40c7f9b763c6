namespace Tumbloo;

/// <summary>Random and extreme elements, with the game's own dice; nothing to choose from gives the default value.</summary>
public static class IEnumerableExtensions
{
    /// <summary>The elements in random order; the source stays as it is.</summary>
    public static IEnumerable<T> Shuffle<T>(this IEnumerable<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return Draw([.. source]);
    }

    /// <summary>The same, but the source itself is mixed while the result is read.</summary>
    public static IEnumerable<T> ShuffleModifying<T>(this IList<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return Draw(source);
    }

    /// <summary>The first of those with the greatest key.</summary>
    public static T? MaxBy<T, R>(this IEnumerable<T> source, Func<T, R> evaluate) where R : IComparable<R> => Best(source, evaluate, 1);

    /// <summary>The first of those with the smallest key.</summary>
    public static T? MinBy<T, R>(this IEnumerable<T> source, Func<T, R> evaluate) where R : IComparable<R> => Best(source, evaluate, -1);

    public static T? TakeRandom<T>(this IReadOnlyList<T> source) =>
        source.Count == 0 ? default : source[Runtime.Current.Random.Range(0, source.Count)];

    static IEnumerable<T> Draw<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Runtime.Current.Random.Range(0, i + 1);
            var drawn = list[j];
            yield return drawn;
            (list[j], list[i]) = (list[i], drawn);
        }

        if (list.Count > 0) yield return list[0];
    }

    static T? Best<T, R>(IEnumerable<T> source, Func<T, R> evaluate, int sign) where R : IComparable<R>
    {
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext()) return default;
        var best = elements.Current;
        var bestKey = evaluate(best);
        while (elements.MoveNext())
        {
            var key = evaluate(elements.Current);
            if (key.CompareTo(bestKey) * sign <= 0) continue;
            (best, bestKey) = (elements.Current, key);
        }

        return best;
    }
}
