using Engine;

namespace Tumbloo.Tests;

/// <summary>A player with two contests of ten names each: the first runs since an hour, the second follows after a break of an hour.</summary>
public sealed class ContestGame : IDisposable
{
    public static readonly DateTimeOffset Start = new(2026, 5, 4, 11, 0, 0, TimeSpan.Zero);

    readonly PlayerGame m_game = new();

    public ContestGame()
    {
        PlayerGame.Hub.ForceSkipTutorial();
        Clock = new(Game);
        Game.Runtime.Managers.Set<IProtectedTime>(Clock);
        Manager.TakeContests(Contests);
    }

    public static LeaderboardManager Manager => LeaderboardManager.Instance;

    public static LeaderboardProgressData Saved => PlayerGame.Progress.GetLeaderboard()!;

    public static int Tokens => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardToken);

    public static int Points => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardPoint);

    public TestGame Game => m_game.Game;

    public TrustedClock Clock { get; }

    public List<LeaderboardEvent> Contests { get; } = [Contest("first", 0), Contest("second", 145)];

    /// <summary>1000 coins for the first place, 10 gems for the next two, a chest down to the fifth.</summary>
    /// <param name="hour">Since <see cref="Start"/>.</param>
    public static LeaderboardEvent Contest(string id, double hour, double hours = 144, int players = 10)
    {
        var contest = new LeaderboardEvent
        {
            id = id,
            num_players = players,
            start_time = $"{Start.AddHours(hour):O}",
            end_time = $"{Start.AddHours(hour + hours):O}",
            rewards =
            [
                new() { position = 1, reward = new() { id = "coins", amount = 1000 } },
                new() { position = 3, reward = new() { id = "gems", amount = 10 } },
                new() { position = 5, reward = new() { id = "gacha_free", amount = 1 } },
            ],
        };
        Assert.True(contest.ParseTimes());
        return contest;
    }

    /// <summary>The clock shows another time, and the game notices.</summary>
    public void GoTo(double hour)
    {
        Game.Now = Start.AddHours(hour);
        Manager.RecalcAfterOffline();
    }

    public static void PlayMatch(bool won)
    {
        BeginMatch();
        EndMatch(won);
    }

    public static void BeginMatch()
    {
        PlayerGame.Hub.SetIsLeaderboardMatch(true);
        KEventManager.EventManager.Instance.Raise(new GameEvents.GoToPlay());
    }

    public static void EndMatch(bool won)
    {
        Manager.OnLeaderboardMatchEnded(won);
        PlayerGame.Progress.OnMatchCompleted(GameManager.GetMatchReward(won ? 0 : 1, forfeitedGame: false), won, isTutorial: false);
        KEventManager.EventManager.Instance.Raise(new GameEvents.MatchPlayed { victory = won });
    }

    /// <summary>The game is started again at this time: only the record knows of contests.</summary>
    public void Restart(double hour)
    {
        Manager.Object.Destroy();
        Game.Runtime.Managers.Remove<LeaderboardManager>();
        Game.Frame();
        Game.Now = Start.AddHours(hour);
        Manager.TakeContests(Contests);
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>Shows the game's time, and may be without an answer of the server.</summary>
    public sealed class TrustedClock(TestGame game) : IProtectedTime
    {
        public bool IsProtected { get; set; } = true;
        public TimeSpan Ahead { get; set; }
        public DateTime Now => game.Now.DateTime + Ahead;
        public DateTime UtcNow => game.Now.UtcDateTime + Ahead;

        public void Invalidate() { }

        public void Restart() { }

        public void Synchronise() => KEventManager.EventManager.Instance.Raise(new ProtectedTimeSyncEvent(IsProtected));
    }
}
