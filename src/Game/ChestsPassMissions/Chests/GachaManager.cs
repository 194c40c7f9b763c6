namespace Tumbloo;

/// <summary>Opens chests, and keeps those that wait to be opened. Each is stored from the moment the player gets it.</summary>
public static partial class GachaManager
{
    static Queue<GachaOpeningInfo> Waiting => Runtime.Current.Managers.Get<OpeningQueue>().Infos;

    static PlayerProgressManager PlayerProgress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>Draws what is in a chest. None when there is no such chest. The player gets nothing yet: see <see cref="GachaShowing"/>.</summary>
    /// <param name="type">Why the player got it.</param>
    public static GachaOpeningResults? OpenGacha(string gachaId, string type)
    {
        LogChannels.Gacha.Write($"opening id {gachaId}");
        if (GachaSettings.GetGachaSettings(gachaId) is not { } settings || GachaSettings.GetGachaItemSettings() is not { } itemSettings)
        {
            LogChannels.Gacha.Error($"can't find settings for gacha {gachaId}");
            return null;
        }

        var (opening, results) = (new GachaTempContainer(), new GachaOpeningResults());
        foreach (var (pool, min, max) in settings.poolSettingsList)
        {
            var count = Runtime.Current.Random.Range(min, max + 1);
            if (count < 1) continue;
            for (var i = 0; i < count && PoolManager.GetItemFromPool(pool, itemSettings, opening, i) is { } item; i++)
            {
                var resolved = GachaItemResolver.GetRewardFromPool(item, settings.multiplier, itemSettings, opening);
                opening.OnItemAdded(item, resolved.mainReward);
                results.Add(resolved);
            }

            PoolManager.FinishOpeningPool(pool);
        }

        results.rewards = Reward.GroupAndSort(results.rewards, resolve: false);
        AnalyticsController.Instance.GachaChestOpened(GetAnalyticsId(gachaId), type);
        EventManager.Instance.Raise(new ChestOpened());
        return results;
    }

    public static string GetAnalyticsId(string gachaId) => gachaId.ToLowerInvariant() + "_chest";

    /// <summary>Lets a chest wait for <see cref="ShowQueuedGachas"/>.</summary>
    /// <param name="onFinished">Runs when the player has seen it.</param>
    /// <param name="type">Why the player got it.</param>
    /// <param name="addToProfile">False only for a chest that is stored already.</param>
    public static void QueueGachaForShowing(string gachaId, Action? onFinished, string type, bool addToProfile)
    {
        if (addToProfile) SaveUnopenedGacha(gachaId, type);
        Waiting.Enqueue(new(gachaId, onFinished, type));
    }

    public static void QueueGachasForShowing(List<string> gachaIds, Action? onFinished, string type, bool addToProfile)
    {
        foreach (var id in gachaIds) QueueGachaForShowing(id, onFinished, type, addToProfile);
    }

    public static void ShowQueuedGachas()
    {
        if (HasGachasToShow()) GachaSceneLoad.OpenScene();
    }

    public static bool HasGachasToShow() => Waiting.Count > 0;

    /// <summary>Gives the player a chest and shows it, after whatever is shown already.</summary>
    public static void OpenGachaScene(string gachaId, Action? onFinished, string type)
    {
        QueueGachaForShowing(gachaId, onFinished, type, addToProfile: true);
        ShowQueuedGachas();
    }

    /// <summary>Takes the next chest. It is stored no longer: whoever takes it gives the player what is in it within the same frame.</summary>
    public static GachaOpeningInfo? GetGachaOpeningInfo()
    {
        if (!Waiting.TryDequeue(out var info)) return null;
        ClearUnopenedGacha(info.gachaId, info.type);
        return info;
    }

    public static void SaveUnopenedGacha(string gachaId, string reason)
    {
        if (PlayerProgress.GetStoredGachaValues() is not { } values) return;
        (values.unopenedGachas ??= []).Add(new() { reason = reason, type = gachaId });
        PlayerProgress.SaveGachaValues();
    }

    public static void ClearUnopenedGacha(string type, string reason)
    {
        var unopened = PlayerProgress.GetStoredGachaValues()?.unopenedGachas;
        if (unopened?.FindLastIndex(gacha => gacha.type == type && gacha.reason == reason) is not (>= 0 and var index)) return;
        unopened.RemoveAt(index);
        PlayerProgress.SaveGachaValues();
    }

    /// <summary>Those that the player owns, whether they wait to be shown or were left by an earlier start.</summary>
    public static List<UnopenedGachaData> GetUnopenedGachas() => PlayerProgress.GetStoredGachaValues()?.unopenedGachas ?? [];

    public static bool HasUnopenedGachas() => GetUnopenedGachas().Exists(IsKnown);

    /// <summary>Lets the chests wait again that an earlier start left unopened.</summary>
    public static void QueueUnopenedGachas()
    {
        var waiting = Waiting.Select(info => (info.gachaId, info.type)).ToList();
        foreach (var gacha in GetUnopenedGachas().Where(IsKnown))
        {
            var (id, reason) = (gacha.type ?? "", gacha.reason ?? "");
            if (!waiting.Remove((id, reason))) QueueGachaForShowing(id, null, reason, addToProfile: false);
        }
    }

    public static bool IsFreeBoxReady() => ShopManager.Instance.IsFreeChestReady;

    public static bool IsFreeBoxDisabled() => !MetagameInfo.Instance.TutorialStagesFinished;

    static bool IsKnown(UnopenedGachaData gacha) => GachaSettings.GetGachaSettings(gacha.type ?? "") != null;

    /// <summary>A chest that waits to be opened.</summary>
    /// <param name="type">Why the player got it.</param>
    public sealed record GachaOpeningInfo(string gachaId, Action? onFinished, string type);

    sealed class OpeningQueue
    {
        public Queue<GachaOpeningInfo> Infos { get; } = [];
    }
}
