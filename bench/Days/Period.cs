/*
 * Turns the evenings of many players into the cells of a table row, each an average, a share or a
 * wait over all lives. Evening 0 comes before the first day, so the days From + 1 to To lie
 * between evenings From and To, and every life needs To + 1 entries. Running totals are
 * subtracted, counts that restart daily are added up, and what is left is read on the last
 * evening.
 */
namespace Tumbloo.Bench;

/// <summary>Some days in the lives of many players, told by their averages.</summary>
/// <param name="Lives">What everybody had on each evening, the one before the first day included.</param>
sealed record Period(List<List<Evening>> Lives, int From, int To)
{
    /// <summary>What came in these days, and what is left of it after them.</summary>
    public static readonly (string Title, Func<Period, string> Value)[] Columns =
    [
        ("races", days => days.New(evening => evening.Races, "0.0")),
        ("levels", days => days.New(evening => evening.Levels, "0.0")),
        ("worlds", days => days.New(evening => evening.Worlds, "0.0")),
        ("artefacts", days => days.New(evening => evening.Artefacts, "0.0")),
        ("their levels", days => days.New(evening => evening.ArtefactLevels, "0.0")),
        ("points", days => days.New(evening => evening.Points)),
        ("coins won", days => days.New(evening => evening.Coins.Earned)),
        ("left", days => days.Left(evening => evening.Coins.Left)),
        ("gems won", days => days.New(evening => evening.Gems.Earned)),
        ("left", days => days.Left(evening => evening.Gems.Left)),
        ("magic won", days => days.New(evening => evening.Magic.Earned)),
        ("left", days => days.Left(evening => evening.Magic.Left)),
        ("shards left", days => days.Left(evening => evening.Shards)),
        ("days with news", days => days.Part((today, yesterday) => !today.BroughtNothingNew(yesterday))),
        ("longest wait", days => days.LongestWaits()),
        ("days without level", days => days.Part(HasNoLevel)),
        ("for coins", days => days.Part((today, yesterday) => HasNoLevel(today, yesterday) && today.Lack == Lack.Coins)),
        ("shards", days => days.Part((today, yesterday) => HasNoLevel(today, yesterday) && today.Lack == Lack.Shards)),
        ("both", days => days.Part((today, yesterday) => HasNoLevel(today, yesterday) && today.Lack == Lack.Both)),
        ("vain matches", days => days.Sum(evening => evening.VainMatches)),
        ("offers after matches", days => days.Sum(evening => evening.Offers, "0.0")),
        ("after defeats", days => days.Sum(evening => evening.OffersAfterDefeats, "0.0")),
    ];

    /// <summary>
    /// Days on which all races already have their highest level count here too, but under none of
    /// coins, shards or both, so those three columns can add up to less than this one.
    /// </summary>
    static bool HasNoLevel(Evening today, Evening yesterday) => today.Levels == yesterday.Levels;

    static string Text(double number, string format) => number.ToString(format);

    /// <summary>
    /// For running totals: 12 levels on evening 7 and 15 on evening 14 make 3 for the days 8 to 14.
    /// </summary>
    string New(Func<Evening, int> what, string format = "0") => Mean(life => what(life[To]) - what(life[From]), format);

    string Left(Func<Evening, int> what) => Mean(life => what(life[To]));

    /// <summary>
    /// The range leaves out evening From, which belongs to the period before, and its open end
    /// takes in evening To.
    /// </summary>
    string Sum(Func<Evening, int> what, string format = "0") => Mean(life => life[(From + 1)..(To + 1)].Sum(what), format);

    /// <summary>
    /// Needs at least one life, as the average of none throws.
    /// </summary>
    string Mean(Func<List<Evening>, int> what, string format = "0") => Text(Lives.Average(what), format);

    /// <summary>Of all days.</summary>
    string Part(Func<Evening, Evening, bool> isCounted) =>
        Text(100.0 * Lives.Sum(life => Days(life).Count(day => isCounted(day.Today, day.Yesterday))) / (Lives.Count * (To - From)), "0") + " %";

    /// <summary>Days in a row without anything new: for half of all players at most, and for the one who waited longest.</summary>
    string LongestWaits()
    {
        var waits = Lives.ConvertAll(LongestWait);
        waits.Sort();
        // With waits of 1, 2, 3 and 9 the index is 2, so this gives "3, 9".
        return $"{waits[waits.Count / 2]}, {waits[^1]}";
    }

    int LongestWait(List<Evening> life)
    {
        var (longest, waiting) = (0, 0);
        // Nothing, nothing, news, nothing makes waiting 1, 2, 0, 1 and longest 2. A wait that
        // began before the period counts only from its first day.
        foreach (var (today, yesterday) in Days(life)) longest = Math.Max(longest, waiting = today.BroughtNothingNew(yesterday) ? waiting + 1 : 0);
        return longest;
    }

    /// <summary>
    /// From 7 to 14 this gives seven pairs, evenings 8 and 7 first, 14 and 13 last.
    /// </summary>
    IEnumerable<(Evening Today, Evening Yesterday)> Days(List<Evening> life) =>
        Enumerable.Range(From + 1, To - From).Select(day => (life[day], life[day - 1]));
}
