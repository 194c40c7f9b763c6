using System.Diagnostics;
using System.Globalization;
using Engine;
using KModules.GameConfiguration.ConfigLoader;
using KModules.ShopCore;

namespace Tumbloo.Bench;

/// <summary>
/// Kills a game that books matches and collects missions, at any moment, and starts it again with what is left: each of them
/// brings a battle point, so one without its point or the other way round would be a record that is only half there.
/// Each match also brings a chest, which waits a while and is then opened, or would be lost or opened twice. And each point
/// earns a token on the season pass, which is collected, waits to be, or was left by a season that ended. Meanwhile it buys in
/// the practice store, which keeps books of its own: whatever is paid has to come exactly once.
/// </summary>
static class Kills
{
    public const string Child = "play-to-be-killed";

    const string Chest = "Free";

    const decimal PlayMoney = 1_000_000;
    const decimal Price = 0.99m;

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
            var (points, tokens) = (store.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(CurrencyType.BattlePoint)), CountTokens(store, progress));
            var (reached, collected) = (store.ReadInt("dailyMissionsCompleted"), store.ReadInt("dailyMissionsCollected"));
            var waiting = store.ReadText("dailyMissionsProgress").Split("\"state\":1").Length - 1;
            var (paid, delivered) = CountPurchases(folder, store);
            var isWhole = !store.Unreadable && known >= reported && paid == delivered
                && points == known + collected && waiting == reached - collected && opened + unopened == known && tokens == points;
            if (!isWhole) faults++;
            Console.WriteLine(
                $"{reported} matches were safe, {known} are there and {collected} missions with {points} points, "
                + $"{opened} open chests and {unopened} closed ones, {tokens} tokens, {delivered} of {paid} purchases{(isWhole ? "" : ": LOST")}");
        }

        Directory.Delete(folder, recursive: true);
        return faults == 0;
    }

    /// <summary>Never ends by itself. Says how many matches are on the disk.</summary>
    public static void Play(string folder)
    {
        using var game = new Runtime(new() { DataFolder = folder });
        // Before the purse is filled for the first time.
        ShopSettings.Current.monthlyPlayMoney = PlayMoney;
        Crowd.Start(game);
        while (!Crowd.HasStarted(game)) game.Frame(Clock.StepSeconds);
        GachaManager.QueueUnopenedGachas();
        var settings = Temp.Settings.dailyMissionsSettingsData!;
        settings.battlePointRewardsSmall = settings.battlePointRewardsMedium = settings.battlePointRewardsLarge = 1;
        foreach (var mission in Temp.Settings.tutorialMissionsData) mission.rewardValue = 1;
        PayTokensForPoints();
        PutPointsIntoPacks();
        for (var progress = MetagameInfo.Instance.PlayerProgress; ;)
        {
            progress.OnMatchCompleted(new() { trophies = 1, currencies = { [CurrencyType.BattlePoint] = 1 } }, won: true, isTutorial: false);
            GachaManager.QueueGachaForShowing(Chest, null, "test", addToProfile: true);
            // Now and then all that wait.
            while (progress.GetTotalMatches() % 7 == 0 && GachaShowing.TakeNext() != null) { }
            game.Frame(Clock.StepSeconds);
            GoOnWithMissions();
            GoOnWithPass(progress);
            GoOnWithPurchases(game);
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

    /// <summary>Both cost the same. One is a pack, the other an offer with goods of its own.</summary>
    static void PutPointsIntoPacks()
    {
        ShopManager.Instance.GetRewardPack("gems_1")!.itemsInPack = [new() { rewardType = RewardType.Currency, currencyType = CurrencyType.LeaderboardPoint, currencyAmount = 1 }];
        var store = (PracticeStore)Runtime.Current.Managers.Find<IStoreClient>()!;
        // Some of it comes twice, and some only at the next start.
        store.Disturbance = _ => Task.FromResult(new PracticeAnswer(Deliveries: Runtime.Current.Random.Range(0, 20) switch { 0 => 0, < 5 => 2, _ => 1 }));
    }

    static void GoOnWithPurchases(Runtime game)
    {
        foreach (var popup in game.Scenes.All<SimplePopup>().ToList()) popup.Object.Destroy();
        if (ShopModule.IsBusy()) return;
        var isOffer = game.Random.Range(0, 2) == 0;
        var order = new PurchaseOrder { goods = new() { currencies = { [CurrencyType.LeaderboardPoint] = 1 } } };
        var product = ShopManager.Instance.GetShopItemDataFromGameItemID(isOffer ? "offer1" : "gems_1")!;
        ShopManager.Instance.Purchase(product, null, "test", order: isOffer ? order : null);
    }

    /// <summary>What the store was paid for, and what the player got or is still to get.</summary>
    static (int paid, int delivered) CountPurchases(string folder, Preferences game)
    {
        using var store = new Preferences(Path.Combine(folder, "Store"), new());
        var account = TumblooJson.TryDeserializeObject<PracticeAccount>(store.ReadText("account"), out var found) ? found : new();
        var paid = account.filledInMonth == 0 ? 0 : (int)((PlayMoney - account.purse) / Price);
        var granted = game.ReadText("shop_module_granted").Split(' ');
        return (paid, game.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(CurrencyType.LeaderboardPoint)) + account.open.Count(payment => !granted.Contains(payment.id)));
    }

    /// <summary>Those that the player has, and those that wait.</summary>
    static int CountTokens(Preferences store, PlayerProgressData progress)
    {
        var pass = progress.glubPassStoredValues;
        var collected = store.ReadInt(CurrencyManager.GetCurrencyTotalEarntKey(CurrencyType.LeaderboardToken));
        var reached = store.ReadInt(CurrencyManager.BuildCurrencyPrefsID(CurrencyType.BattlePoint)) - (pass?.collectedRepeatedRewards ?? 0);
        return collected + Math.Max(0, reached) + (pass?.uncollectedRewards?.Count ?? 0);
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
