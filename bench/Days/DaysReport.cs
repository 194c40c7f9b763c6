namespace Tumbloo.Bench;

/// <summary>Lets many players live through their days, and tells what these say about the economy of the game.</summary>
sealed class DaysReport(int days, int seed, int players)
{
    const int Week = 7;

    readonly IReadOnlyList<PlayedMatch> m_played = PlayedMatch.ReadAll();

    /// <summary>One kind of player, week by week.</summary>
    public void Print(PlayerKind kind)
    {
        var lives = LiveAll(kind);
        Console.WriteLine($"{kind}; the average of {players} players");
        PrintHeader("days");
        for (var from = 0; from < days; from += Week) PrintPeriod(new(lives, from, Math.Min(days, from + Week)));
        PrintPeriod(new(lives, 0, days));

        static void PrintPeriod(Period period) => PrintRow($"{period.From + 1} to {period.To}", period);
    }

    /// <summary>All kinds of players, each in a row.</summary>
    public void Compare(IEnumerable<PlayerKind> kinds)
    {
        PrintHeader($"{days} days, the averages of {players} players");
        foreach (var kind in kinds) PrintRow($"{kind}", new(LiveAll(kind), 0, days));
    }

    static void PrintHeader(string first) => PrintLine(first, Period.Columns.Select(column => column.Title));

    static void PrintRow(string first, Period period) => PrintLine(first, Period.Columns.Select(column => column.Value(period)));

    static void PrintLine(string first, IEnumerable<string> cells) =>
        Console.WriteLine($"| {first,-50} | {string.Join(" | ", Period.Columns.Zip(cells, (column, cell) => cell.PadLeft(column.Title.Length)))} |");

    List<List<Evening>> LiveAll(PlayerKind kind)
    {
        var (lives, next) = (new List<Evening>[players], -1);
        // Threads of their own: games wait for what they start on those of the pool.
        var threads = Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new Thread(LiveOneAfterTheOther)).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        return [.. lives];

        void LiveOneAfterTheOther()
        {
            while (Interlocked.Increment(ref next) is var player && player < players)
                lives[player] = Life.Live(kind, new RepeatedMatches(m_played, kind.Wins), seed * players + player, days);
        }
    }
}
