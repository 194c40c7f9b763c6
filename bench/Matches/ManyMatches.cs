/*
 * Plays random matches one after another in a single Runtime and adds up their figures. A listener
 * on the log collects errors and buried creatures during start-up and play, while the loop takes
 * the rest from each finished RandomMatch. The result is the number of matches that never ended
 * plus the number of different error texts, so 0 means that neither occurred.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Plays many random matches and tells how they went.</summary>
static class ManyMatches
{
    /// <returns>How many matches failed.</returns>
    public static int Play(int count, int seed)
    {
        var (errors, failed, buried) = (new Dictionary<string, int>(), 0, 0);
        var log = new Log();
        log.Written += entry =>
        {
            // Checked before the level, so these entries count whatever their level is.
            if (entry.Text.StartsWith("Buried glub", StringComparison.Ordinal) || entry.Text.StartsWith("Stuck glub", StringComparison.Ordinal)) buried++;
            if (entry.Level != LogLevel.Error) return;
            // The whole text of an exception is the key, with its stack trace: the same message
            // from two places counts as two errors.
            var text = entry.Exception?.ToString() ?? entry.Text;
            errors[text] = errors.GetValueOrDefault(text) + 1;
        };
        using var game = new Runtime(new() { Seed = seed, Log = log });
        Crowd.Start(game);
        while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);

        var (lengths, reasons, wins, played) = (new List<double>(), new Dictionary<string, int>(), new Dictionary<GlubRaceID, int>(), new Dictionary<GlubRaceID, int>());
        var (spells, most) = (0, 0);
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < count; i++)
        {
            var match = new RandomMatch(game);
            // A match that never ended still goes into all the figures below.
            if (!match.Play())
            {
                failed++;
                Console.WriteLine($"match {i} never ended");
            }

            lengths.Add(match.Seconds);
            var reason = $"{match.Match.ResultReason}, {(match.Match.PlayerWon ? "won" : "lost")}";
            reasons[reason] = reasons.GetValueOrDefault(reason) + 1;
            wins[match.Winner] = wins.GetValueOrDefault(match.Winner) + 1;
            foreach (var player in match.Match.GetPlayerManagerList)
            {
                // Counted by seat, but wins by match: a race that holds two seats of a match and
                // wins it has 1 of 2, so 50 %.
                played[player.GlubRaceID] = played.GetValueOrDefault(player.GlubRaceID) + 1;
                spells += player.SpellsUsed;
            }

            buried += match.GlubsInGround;
            most = Math.Max(most, match.MostGlubs);
        }

        var took = Stopwatch.GetElapsedTime(began).TotalSeconds;
        lengths.Sort();
        Say($"{count} matches in {took:0} s, {lengths.Sum() / took:0} times faster than real time");
        // Needs the sorted lengths, and at least one match.
        Say($"length: {lengths[0]:0} to {lengths[^1]:0} s, half of them under {lengths[count / 2]:0} s; {(double)spells / count:0} spells each; at most {most} creatures at once, {buried} lost in the ground");
        Say($"ends: {string.Join("; ", reasons.OrderByDescending(pair => pair.Value).Select(pair => $"{pair.Value} by {pair.Key}"))}");
        Say($"races: {string.Join(", ", played.OrderBy(pair => pair.Key).Select(pair => $"{pair.Key} {100.0 * wins.GetValueOrDefault(pair.Key) / pair.Value:0} % of {pair.Value}"))}");
        foreach (var (text, times) in errors) Console.WriteLine($"{times} times: {text}");
        return failed + errors.Count;
    }

    static void Say(FormattableString text) => Console.WriteLine(text.ToString(CultureInfo.InvariantCulture));
}
