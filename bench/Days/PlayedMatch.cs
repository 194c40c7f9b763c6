using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Bench;

/// <summary>What the player did in one match, as far as rewards and missions ask.</summary>
/// <param name="Rank">0 for the winner.</param>
/// <param name="Glubs">Creatures at the end, and those of both rivals.</param>
/// <param name="Damaged">How many rivals lost somebody to the player.</param>
/// <param name="Plants">Eaten to their ends.</param>
public sealed record PlayedMatch(int Rank, int Seconds, int Glubs, int RivalGlubs, int Damaged, int Eaten, int Spawned, int Plants)
{
    const string File = "Days/Matches.csv";

    /// <summary>Those that <see cref="Count"/> wrote down.</summary>
    public static IReadOnlyList<PlayedMatch> ReadAll() =>
        [.. System.IO.File.ReadLines(Path.Combine(AppContext.BaseDirectory, File)).Skip(1).Select(Parse)];

    /// <summary>Lets a mind play matches in the player's place, and prints what happened in them.</summary>
    public static void Count(int matches, int seed)
    {
        const int matchesInAGame = 8;
        var games = ParallelEnumerable.Range(0, (matches + matchesInAGame - 1) / matchesInAGame).AsOrdered().Select(i =>
        {
            using var game = new Runtime(new() { Seed = seed + i });
            Crowd.Start(game);
            while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
            return PlayOn(game).Take(Math.Min(matchesInAGame, matches - i * matchesInAGame)).ToList();
        });
        Console.WriteLine("rank,seconds,glubs,rival glubs,damaged,eaten,spawned,plants");
        foreach (var match in games.SelectMany(played => played)) Console.WriteLine(match);
    }

    public bool IsWon => Rank == 0;

    /// <summary>The game hears of it as it does from a real match, and pays for it.</summary>
    /// <param name="race">The one that is selected.</param>
    public void Happen(GlubRaceID race)
    {
        var events = EventManager.Instance;
        for (var i = 0; i < Eaten; i++) events.Raise(new GlubEaten());
        for (var i = 0; i < Spawned; i++) events.Raise(new GlubSpawned { glubRaceId = race });
        for (var i = 0; i < Plants; i++) events.Raise(new TreeOrBushEaten { glubRaceId = race });
        if (MetagameInfo.Instance.IsLeaderboardMatch) LeaderboardManager.Instance.OnLeaderboardMatchEnded(IsWon);
        GlubPassSeasonManager.OnMatchCompleted();
        MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(GameManager.GetMatchReward(Rank, forfeitedGame: false), IsWon, isTutorial: false);
        events.Raise(new MatchPlayed
        {
            victory = IsWon,
            humanPlayerRank = Rank,
            glubsAmount = Glubs,
            enemiesGlubsAmount = [RivalGlubs],
            playersDamaged = Damaged,
            glubRaceId = race,
        });
    }

    public override string ToString() => string.Join(',', [Rank, Seconds, Glubs, RivalGlubs, Damaged, Eaten, Spawned, Plants]);

    static PlayedMatch Parse(string line)
    {
        var numbers = Array.ConvertAll(line.Split(','), text => int.Parse(text));
        return new(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6], numbers[7]);
    }

    static IEnumerable<PlayedMatch> PlayOn(Runtime game)
    {
        var (eaten, spawned, plants, end) = (0, 0, 0, new MatchPlayed());
        var events = EventManager.Instance;
        events.AddListener<GlubEaten>(_ => eaten++);
        events.AddListener<GlubSpawned>(_ => spawned++);
        events.AddListener<TreeOrBushEaten>(_ => plants++);
        events.AddListener<MatchPlayed>(match => end = match);
        while (true)
        {
            eaten = spawned = plants = 0;
            var seconds = (int)new SimulatedMatch(game, new()).Play().Seconds;
            yield return new(end.humanPlayerRank, seconds, end.glubsAmount, end.enemiesGlubsAmount.Sum(), end.playersDamaged, eaten, spawned, plants);
        }
    }
}
