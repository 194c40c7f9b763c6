using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Tumbloo.Bench;

/// <summary>
/// Kills a game that books matches and collects missions, at any moment, and starts it again with what is left: each of them
/// brings a battle point, so one without its point or the other way round would be a record that is only half there.
/// Each match also brings a chest, which waits a while and is then opened, or would be lost or opened twice.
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
            var reported = Math.Max(known, KillOne(folder, isPlaying, game.Random.Range(0, isPlaying ? 0.8f : 3)));
            using var store = new Preferences(folder, game.Log);
            var text = store.ReadText(PreferenceKeys.PlayerProgressData);
            var progress = text.Length == 0 ? new() : TumblooJson.DeserializeObject<PlayerProgressData>(text)!;
            known = progress.totalMatches;
            var opened = progress.gachaStoredValues?.poolSettings?.Find(pool => pool.poolId == Pool)?.numberOfOpens ?? 0;
            var unopened = progress.gachaStoredValues?.unopenedGachas?.Count ?? 0;
            var points = store.ReadInt(CurrencyManager.BuildCurrencyPrefsID(CurrencyType.BattlePoint));
            var (reached, collected) = (store.ReadInt("dailyMissionsCompleted"), store.ReadInt("dailyMissionsCollected"));
            var waiting = store.ReadText("dailyMissionsProgress").Split("\"state\":1").Length - 1;
            var isWhole = !store.Unreadable && known >= reported
                && points == known + collected && waiting == reached - collected && opened + unopened == known;
            if (!isWhole) faults++;
            Console.WriteLine(
                $"{reported} matches were safe, {known} are there and {collected} missions with {points} points, "
                + $"{opened} open chests and {unopened} closed ones{(isWhole ? "" : ": LOST")}");
        }

        Directory.Delete(folder, recursive: true);
        return faults == 0;
    }

    /// <summary>Never ends by itself. Says how many matches are on the disk.</summary>
    public static void Play(string folder)
    {
        using var game = new Runtime(new() { DataFolder = folder });
        Crowd.Start(game);
        while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
        GachaManager.QueueUnopenedGachas();
        var settings = Temp.Settings.dailyMissionsSettingsData!;
        settings.battlePointRewardsSmall = settings.battlePointRewardsMedium = settings.battlePointRewardsLarge = 1;
        foreach (var mission in Temp.Settings.tutorialMissionsData) mission.rewardValue = 1;
        for (var progress = MetagameInfo.Instance.PlayerProgress; ;)
        {
            progress.OnMatchCompleted(new() { trophies = 1, currencies = { [CurrencyType.BattlePoint] = 1 } }, won: true, isTutorial: false);
            GachaManager.QueueGachaForShowing(Chest, null, "test", addToProfile: true);
            // Now and then all that wait.
            while (progress.GetTotalMatches() % 7 == 0 && GachaShowing.TakeNext() != null) { }
            game.Frame(Clock.StepSeconds);
            GoOnWithMissions();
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

    /// <summary>Gives the last number that it said.</summary>
    /// <param name="isPlaying">Whether it may first finish its start.</param>
    static int KillOne(string folder, bool isPlaying, float afterSeconds)
    {
        using var child = Process.Start(new ProcessStartInfo("dotnet", [typeof(Kills).Assembly.Location, Child, folder]) { RedirectStandardOutput = true })!;
        var begun = isPlaying ? child.StandardOutput.ReadLine() + '\n' : "";
        var said = child.StandardOutput.ReadToEndAsync();
        Thread.Sleep(TimeSpan.FromSeconds(afterSeconds));
        child.Kill();
        child.WaitForExit();
        // The last line may have been cut off in the middle.
        var lines = (begun + said.Result).Split('\n')[..^1];
        return lines.Length == 0 ? 0 : int.Parse(lines[^1], CultureInfo.InvariantCulture);
    }
}
