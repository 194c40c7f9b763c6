using Engine;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>
/// A game with the seasons A, B and C, each of a week. Their checkpoints stand at 0, 100, 250 and 500 points, behind them
/// each 500 points pay again. Checkpoint 1 gives 1 coin, or 10 with the pass, checkpoint 2 nothing and 20, checkpoint 3
/// gives 3 and 30, and the last one 5.
/// </summary>
public sealed class PassGame : IDisposable
{
    public const int Week = 7 * 24 * 60 * 60;

    readonly PlayerGame m_game;

    /// <param name="stored">What earlier starts left behind.</param>
    public PassGame(Action<Preferences>? stored = null)
    {
        m_game = new(stored);
        UseSeasons();
    }

    /// <summary>Takes these seasons in use, in any game.</summary>
    public static void UseSeasons()
    {
        var data = Temp.Settings.data;
        data.glubPass =
        [
            new() { lengthSeconds = new(Week), sequence = ["A", "B", "C"], showGlubPassEverySeason = true, seasonMatchesBeforeGlubpassAppearance = 2 },
        ];
        data.glubPassFallback = [];
        data.rewards =
        [
            .. from coins in new[] { 1, 3, 5, 10, 20, 30 }
               select new Rewards { id = $"{coins}", currency = [new() { type = CurrencyType.Soft, amount = coins }] },
        ];
        data.glubPassRewards =
        [
            .. from season in data.GlubPass!.sequence
               from row in new (int points, string free, string paid)[] { (0, "", ""), (100, "1", "10"), (500, "5", ""), (150, "", "20"), (250, "3", "30") }
               select new GlubPassRewards
               {
                   season = season,
                   repeated = row.points == 500,
                   points = row.points,
                   freeRewardId = row.free,
                   paidRewardId = row.paid,
               },
        ];
        GlubPassFullConfig.Initialize();
    }

    /// <summary>As if its time were up now.</summary>
    public static void EndSeason()
    {
        PlayerGame.Progress.GetGlubPassStoredValues()!.currentSeasonEndsTimestamp = Runtime.Current.Clock.UtcNow.ToUnixTimeSeconds();
        GlubPassSeasonManager.CheckRunningSeason();
    }

    public TestGame Game => m_game.Game;

    public GlubPassStoredValues Stored => PlayerGame.Progress.GetGlubPassStoredValues()!;

    public int Points
    {
        get => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);
        set => PlayerGame.Hub.CurrencyManager.SetCurrencyAmount(CurrencyType.BattlePoint, value);
    }

    /// <summary>The season and how long it still lasts.</summary>
    public string Season => $"{GlubPassSeasonManager.CurrentConfigId} {TimeSpan.FromSeconds(Math.Round(GlubPassSeasonManager.SeasonEndsInSeconds()))}";

    /// <summary>Begins as the game does after loading.</summary>
    public void Start()
    {
        _ = GlubPassSeasonManager.Instance;
        Game.Frame();
        AppController.Create();
        Game.Frame();
    }

    public void Dispose() => m_game.Dispose();
}
