using System.Diagnostics;
using Engine;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Bench;

/// <summary>
/// Kills a game that books matches and collects missions, at any moment, and starts it again with what is left: each of them
/// brings a battle point, so one without its point or the other way round would be a record that is only half there.
/// Each match also brings a chest, which waits a while and is then opened, or would be lost or opened twice. And each point
/// earns a token on the season pass, which is collected, waits to be, or was left by a season that ended. Meanwhile it goes
/// shopping: see <see cref="KilledShopping"/>.
/// </summary>
static class Kills
{
    public const string Child = "play-to-be-killed";

    const string Chest = "Free";

    // One of those that this chest draws from.
    const string Pool = "CoinsPool";

    /// <summary>True when nothing was ever lost.</summary>
    public static bool Survive(int times)
    {
        var folder = Directory.CreateTempSubdirectory("kills").FullName;
        using var game = new Runtime(new());
        var (known, faults) = (0, 0);
        for (var i = 0; i < times; i++)
        {
            // Some die while they start.
            var isPlaying = i % 5 > 0;
            var (reported, end) = KillOne(folder, isPlaying, game.Random.Range(0, isPlaying ? 0.8f : 3));
            reported = Math.Max(known, reported);
            using var store = new Preferences(folder, game.Log);
            var text = store.ReadText(PreferenceKeys.PlayerProgressData);
            var progress = text.Length == 0 ? new() : TumblooJson.DeserializeObject<PlayerProgressData>(text)!;
            known = progress.totalMatches;
            var opened = progress.gachaStoredValues?.poolSettings?.Find(pool => pool.poolId == Pool)?.numberOfOpens ?? 0;
            var unopened = progress.gachaStoredValues?.unopenedGachas?.Count ?? 0;
            var (points, tokens) = (store.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(CurrencyType.BattlePoint)), CountTokens(store, progress));
            var (reached, collected) = (store.ReadInt("dailyMissionsCompleted"), store.ReadInt("dailyMissionsCollected"));
            var waiting = store.ReadText("dailyMissionsProgress").Split("\"state\":1").Length - 1;
            var bought = KilledShopping.Count(folder, store);
            var isWhole = !store.Unreadable && known >= reported && bought.IsWhole
                && points == known + collected && waiting == reached - collected && opened + unopened == known && tokens == points;
            if (!isWhole) faults++;
            Console.WriteLine(
                $"{reported} matches were safe, {known} are there and {collected} missions with {points} points, "
                + $"{opened} open chests and {unopened} closed ones, {tokens} tokens, {bought}, ended {end}{(isWhole ? "" : ": LOST")}");
        }

        Directory.Delete(folder, recursive: true);
        return faults == 0;
    }

    /// <summary>Never ends by itself. Says how many matches are on the disk.</summary>
    public static void Play(string folder)
    {
        using var game = new Runtime(new() { DataFolder = folder });
        KilledShopping.FillPurse();
        Crowd.Start(game);
        while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
        GachaManager.QueueUnopenedGachas();
        var settings = Temp.Settings.dailyMissionsSettingsData!;
        settings.battlePointRewardsSmall = settings.battlePointRewardsMedium = settings.battlePointRewardsLarge = 1;
        foreach (var mission in Temp.Settings.tutorialMissionsData) mission.rewardValue = 1;
        PutOnlyCoinsIntoChests();
        PayTokensForPoints();
        KilledShopping.Begin();
        for (var progress = MetagameInfo.Instance.PlayerProgress; ;)
        {
            progress.OnMatchCompleted(new() { currencies = { [CurrencyType.BattlePoint] = 1 } }, won: true, isTutorial: false);
            GachaManager.QueueGachaForShowing(Chest, null, "test", addToProfile: true);
            // Now and then all that wait.
            while (progress.GetTotalMatches() % 7 == 0 && GachaShowing.TakeNext() != null) { }
            game.Frame(Clock.StepSeconds);
            GoOnWithMissions();
            GoOnWithPass(progress);
            KilledShopping.BuySomething();
            game.Frame(Clock.StepSeconds);
            if (progress.GetTotalMatches() % 5 != 0) continue;
            game.Preferences.Save();
            Console.WriteLine(progress.GetTotalMatches());
        }
    }

    /// <summary>Reaches them all, collects one after the other, and begins with new ones.</summary>
    static void GoOnWithMissions()
    {
        var missions = DailyMissionsManager.instance;
        var first = missions.GetActiveMissions(sorted: true).normalMissions[0];
        switch (missions.GetDailyMissionState(first, isGlubPass: false))
        {
            case DailyMissionsManager.DailyMissionState.InProgress: missions.CompleteAllActiveMissions(); break;
            case DailyMissionsManager.DailyMissionState.Completed: missions.Collect(first, isGlubPass: false); break;
            default: missions.GenerateMissions(isTutorial: false); break;
        }
    }

    /// <summary>Races would end offers, and magic stones are counted.</summary>
    static void PutOnlyCoinsIntoChests()
    {
        Temp.Settings.data.gachas = [.. Temp.Settings.data.gachas.Where(row => row.gachaName != Chest || row.poolName == Pool)];
        GachaSettings.Initialize();
    }

    static void PayTokensForPoints()
    {
        var data = Temp.Settings.data;
        data.rewards = [.. data.rewards, new() { id = "token", currency = [new() { type = CurrencyType.LeaderboardToken, amount = 1 }] }];
        data.glubPassRewards =
        [
            .. from season in data.GlubPass!.sequence
               select new GlubPassRewards { season = season, repeated = true, points = 1, freeRewardId = "token" },
        ];
        GlubPassFullConfig.Initialize();
    }

    /// <summary>Collects a token now and then, ends a season, and hands out what earlier ones left.</summary>
    static void GoOnWithPass(PlayerProgressManager progress)
    {
        switch (progress.GetTotalMatches() % 6)
        {
            case 0 or 1 or 2 when GlubPassManager.GetAllUnclaimedRewards() is [var token, ..]:
                RewardManager.QueueRewardForShowing([token], null, "test", GlubPassManager.OnRepeatedRewardCollected);
                // With those that earlier seasons left.
                while (RewardManager.HasRewardsToShow()) GachaShowing.TakeNext();
                break;
            case 3:
                progress.GetGlubPassStoredValues()!.currentSeasonEndsTimestamp = 1;
                GlubPassSeasonManager.CheckRunningSeason();
                break;
            case 4:
                GlubPassManager.GiveUncollectedRewards(() => { });
                break;
        }
    }

    /// <summary>Those that the player has, and those that wait.</summary>
    static int CountTokens(Preferences store, PlayerProgressData progress)
    {
        var pass = progress.glubPassStoredValues;
        var collected = store.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(CurrencyType.LeaderboardToken));
        var reached = store.ReadInt(CurrencyManager.BuildCurrencyPrefsID(CurrencyType.BattlePoint)) - (pass?.collectedRepeatedRewards ?? 0);
        return collected + Math.Max(0, reached) + (pass?.uncollectedRewards?.Count ?? 0);
    }

    /// <summary>Gives the last number that it said, and how it ended.</summary>
    /// <param name="isPlaying">Whether it may first finish its start.</param>
    static (int reported, string end) KillOne(string folder, bool isPlaying, float afterSeconds)
    {
        using var child = Process.Start(new ProcessStartInfo("dotnet", [typeof(Kills).Assembly.Location, Child, folder]) { RedirectStandardOutput = true })!;
        var begun = isPlaying ? child.StandardOutput.ReadLine() + '\n' : "";
        var said = child.StandardOutput.ReadToEndAsync();
        Thread.Sleep(TimeSpan.FromSeconds(afterSeconds));
        child.Kill();
        child.WaitForExit();
        // The last line may have been cut off in the middle.
        var lines = (begun + said.Result).Split('\n')[..^1];
        var numbers = lines.TakeWhile(line => int.TryParse(line, out _)).ToList();
        return (numbers.Count == 0 ? 0 : int.Parse(numbers[^1]), numbers.Count < lines.Length ? lines[^1] : "at any moment");
    }
}
