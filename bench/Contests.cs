/*
 * Plays contests with the game's own code under a clock that Play moves by hand. Compare gives
 * each of nine kinds of players a thread, a Runtime and a seed, and prints their lines once all
 * threads are done. Play takes a contest, plays six days of visits, then reads and claims its one
 * reward before the next, and finally sums up places, points and prizes.
 */
using Engine;

namespace Tumbloo.Bench;

/// <summary>Lets players of every kind take part in many contests, and tells what places and prizes they get.</summary>
static class Contests
{
    static readonly TimeSpan[] s_visits = [TimeSpan.FromHours(8.5), TimeSpan.FromHours(13.5), TimeSpan.FromHours(19.5)];

    /// <param name="world">Where everybody plays, counted from 1.</param>
    public static void Compare(int count, int seed, int world)
    {
        Console.WriteLine($"{count} contests each, in world {world}");
        Console.WriteLine("| matches a day | won | played | points | place, of 100: best tenth | median | worst tenth | first | prizes of 100 contests");
        var kinds = (from matches in new[] { 2, 8, 20 } from wins in new[] { 33, 50, 67 } select new PlayerKind(matches, wins)).ToList();
        // Each thread fills only its own slot, so the lines need no lock and keep the order of
        // kinds.
        var lines = new string[kinds.Count];
        // Threads of their own, since each game needs one.
        var threads = kinds.Select((kind, i) => new Thread(() => lines[i] = Play(kind, count, seed + i, world))).ToList();
        threads.ForEach(thread => thread.Start());
        threads.ForEach(thread => thread.Join());
        Array.ForEach(lines, Console.WriteLine);
    }

    static string Play(PlayerKind kind, int count, int seed, int world)
    {
        var now = new DateTimeOffset(2026, 5, 4, 0, 0, 0, TimeSpan.Zero);
        // Both clocks read the variable now at each call, so setting it below moves the game's
        // time.
        using var game = new Runtime(new() { Seed = seed, WallClock = () => now, SteadyClock = () => now - DateTimeOffset.UnixEpoch });
        Crowd.Start(game);
        while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
        var (meta, manager, results) = (MetagameInfo.Instance, LeaderboardManager.Instance, new List<(double Place, int Points, int Matches, string Prize)>());
        // Until reports leave at once, all that wait are stored again with each new one.
        for (now = now.AddMinutes(2); game.Preferences.ReadText(KModules.Analytics.TrackEventCacheDataQueue.EVENTS_TO_TRACK_KEY).Contains("eventName");)
            game.Frame(Clock.StepSeconds);
        meta.ForceSkipTutorial();
        meta.PlayerProgress.UnlockEverything();
        meta.SetSelectedWorldId(world - 1);
        var record = meta.PlayerProgress.GetLeaderboard()!;
        // Single below throws unless exactly one reward waits, so earlier ones must go first.
        record.pendingRewards.Clear();
        while (results.Count < count)
        {
            manager.TakeContests(OnlineConfig.Read(EmbeddedContests.GetFiles(now)).GetLeaderboardEvents());
            var contest = manager.CurrentLeaderboardEvent!;
            // A contest begun on the 4th is played from the 4th to the 9th, and the loop ends at
            // midnight of the 10th.
            var (end, matches) = (now.Date.AddDays(6), 0);
            for (; now < end; now = now.Date.AddDays(1))
            {
                foreach (var (visit, time) in s_visits.Index())
                {
                    now = now.Date + time;
                    if (TokenManager.ShouldGiveDailyTokens(out var tokens)) TokenManager.RefillDailyTokens(tokens);
                    // Too few tokens end the visit early, so matches counts only those really
                    // played.
                    for (var left = kind.MatchesInVisit(visit, s_visits.Length); left > 0 && PlayMatch(); left--) matches++;
                }
            }

            manager.RecalcAfterOffline();
            var result = record.pendingRewards.Single();
            // resultPlace counts from 0: a 4 among 50 players becomes place 10 of 100.
            results.Add(((result.resultPlace + 1) * 100.0 / contest.num_players, result.resultPoints, matches, Describe(result.reward)));
            manager.OnRewardsClaimed(result);
        }

        // Tuples compare by Place first, so the best results lead and the indices below pick
        // tenths: 10, 50 and 90 of 100.
        results.Sort();
        var prizes = results.GroupBy(result => result.Prize)
            .Select(prize => $"{100.0 * prize.Count() / count:0.#} {prize.Key}");
        // The column "first" counts results whose prize is the "Championship" chest, not those in
        // place 1.
        return $"| {kind.Matches,13} | {kind.Wins} % | {results.Average(result => result.Matches),6:0} | {results.Average(result => result.Points),6:0} "
            + $"| {results[count / 10].Place,26:0} | {results[count / 2].Place,6:0} | {results[count * 9 / 10].Place,11:0} "
            + $"| {results.Count(result => result.Prize == "Championship") * 100.0 / count,3:0} % | {string.Join(", ", prizes)}";

        bool PlayMatch()
        {
            var (bank, settings) = (meta.CurrencyManager, Temp.Settings.leaderboard!);
            if (!bank.CanSpend(CurrencyType.LeaderboardToken, settings.matchTokenCost)) return false;
            bank.ModifyAmount(CurrencyType.LeaderboardToken, -settings.matchTokenCost);
            var won = game.Random.Range(0, 100) < kind.Wins;
            // The manager hears of the result before its winstreak is read, so the points go by
            // the streak after this match.
            manager.OnLeaderboardMatchEnded(won);
            bank.ModifyAmount(CurrencyType.LeaderboardPoint, LeaderboardManager.GetPointsForWinstreak(won, manager.GetWinstreak()));
            return true;
        }
    }

    static string Describe(Reward? prize) => prize switch
    {
        null => "nothing",
        { gachas: [var chest, ..] } => chest,
        { shards.Count: > 0 } => "shards",
        _ => "gems",
    };
}
