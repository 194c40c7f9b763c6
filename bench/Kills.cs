using System.Diagnostics;
using System.Globalization;
using Engine;

namespace Tumbloo.Bench;

/// <summary>
/// Kills a game that books one match after the other, at any moment, and starts it again with what is left: each match
/// brings a battle point, so a match without its point or the other way round would be a record that is only half there.
/// Each also brings a chest, which waits a while and is then opened, or would be lost or opened twice.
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
            var reported = Math.Max(known, KillOne(folder, game.Random.Range(0.5f, 3f)));
            using var store = new Preferences(folder, game.Log);
            var text = store.ReadText(PreferenceKeys.PlayerProgressData);
            var progress = text.Length == 0 ? new() : TumblooJson.DeserializeObject<PlayerProgressData>(text)!;
            known = progress.totalMatches;
            var opened = progress.gachaStoredValues?.poolSettings?.Find(pool => pool.poolId == Pool)?.numberOfOpens ?? 0;
            var unopened = progress.gachaStoredValues?.unopenedGachas?.Count ?? 0;
            var points = store.ReadInt(CurrencyManager.BuildCurrencyPrefsID(CurrencyType.BattlePoint));
            var isWhole = !store.Unreadable && known >= reported && points == known && opened + unopened == known;
            if (!isWhole) faults++;
            Console.WriteLine($"{reported} matches were safe, {known} are there with {points} points, {opened} open chests and {unopened} closed ones{(isWhole ? "" : ": LOST")}");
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
        for (var progress = MetagameInfo.Instance.PlayerProgress; ;)
        {
            progress.OnMatchCompleted(new() { trophies = 1, currencies = { [CurrencyType.BattlePoint] = 1 } }, won: true, isTutorial: false);
            GachaManager.QueueGachaForShowing(Chest, null, "test", addToProfile: true);
            // Now and then all that wait.
            while (progress.GetTotalMatches() % 7 == 0 && GachaShowing.TakeNext() != null) { }
            game.Frame(Clock.StepSeconds);
            if (progress.GetTotalMatches() % 5 != 0) continue;
            game.Preferences.Save();
            Console.WriteLine(progress.GetTotalMatches());
        }
    }

    /// <summary>Gives the last number that it said.</summary>
    static int KillOne(string folder, float afterSeconds)
    {
        using var child = Process.Start(new ProcessStartInfo("dotnet", [typeof(Kills).Assembly.Location, Child, folder]) { RedirectStandardOutput = true })!;
        var said = child.StandardOutput.ReadToEndAsync();
        Thread.Sleep(TimeSpan.FromSeconds(afterSeconds));
        child.Kill();
        child.WaitForExit();
        // The last line may have been cut off in the middle.
        var lines = said.Result.Split('\n')[..^1];
        return lines.Length == 0 ? 0 : int.Parse(lines[^1], CultureInfo.InvariantCulture);
    }
}
