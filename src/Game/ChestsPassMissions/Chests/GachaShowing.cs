using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>
/// One thing that "GachaScene" shows: how a contest ended, gifts, or a chest. Taking it gives the player all that is in
/// it at once, so that nothing is lost or comes twice, whenever the game ends. The scene only shows it.
/// </summary>
public sealed class GachaShowing
{
    Action? m_onFinished;

    GachaShowing() { }

    /// <summary>How a contest ended, until the player claims the prize.</summary>
    public LeaderboardManager.LeaderboardResultInfo? LeaderboardResult { get; private set; }

    /// <summary>The chest; none for gifts.</summary>
    public string? GachaId { get; private set; }

    /// <summary>What the player got, one for each card. A chest can be empty.</summary>
    public List<Reward> Rewards { get; private set; } = [];

    /// <summary>Won, but not yet told to the screen below.</summary>
    static List<GlubRaceID> NewRaces => Runtime.Current.Managers.Get<Winnings>().Races;

    /// <summary>Gives the player what comes next. None when nothing waits.</summary>
    public static GachaShowing? TakeNext()
    {
        if (LeaderboardManager.Instance.GetResultInfo() is { } result) return new() { LeaderboardResult = result };
        if (RewardManager.GetRewardOpeningInfo() is { } gifts)
        {
            var showing = new GachaShowing { Rewards = gifts.rewards, m_onFinished = gifts.onFinished };
            foreach (var reward in gifts.rewards)
            {
                if (gifts.isOwned) NewRaces.AddRange(reward.glubs);
                else Give(reward, gifts.reason);
            }

            gifts.onGranted?.Invoke();
            return showing;
        }

        if (GachaManager.GetGachaOpeningInfo() is not { } chest) return null;
        var opened = new GachaShowing { m_onFinished = chest.onFinished };
        opened.Open(chest.gachaId, chest.type);
        return opened;
    }

    /// <summary>Pays the prize of a contest. The first chest in it is shown next, in the place of the result; without one the showing is over.</summary>
    public void ClaimLeaderboardReward()
    {
        // A second tap.
        if (LeaderboardResult is not { } result) return;
        LeaderboardResult = null;
        const string reason = AnalyticsKeys.PurchaseReasons.LeaderboardReward;
        var meta = MetagameInfo.Instance;
        if (result.remainingTokens > 0)
        {
            var coins = TokenManager.ConvertTokensToCoins(result.remainingTokens);
            meta.CurrencyManager.IncreaseBalance(
                CurrencyType.Soft, coins, AnalyticsKeys.PurchaseReasons.TokensConversion, AnalyticsKeys.PurchaseTypes.Free, "");
            if (meta.PlayerProgress.GetLeaderboard() is { } leaderboard) leaderboard.allConvertedTokens += result.remainingTokens;
            meta.PlayerProgress.SaveToPrefs();
        }

        if (result.reward is { } prize) Give(prize, reason);
        LeaderboardManager.Instance.OnRewardsClaimed(result);
        if (result.reward?.gachas is not [var first, .. var others]) return;
        GachaManager.QueueGachasForShowing(others, null, reason, addToProfile: true);
        Open(first, reason);
    }

    /// <summary>Belongs after the scene was told to unload. Brings what waits next.</summary>
    public void Close()
    {
        GachaSceneLoad.OnSceneClosing();
        m_onFinished?.Invoke();
        RewardManager.OnRewardGiven();
        EventManager.Instance.Raise(new GachaSceneClosed());
        // Whatever tells of new races would be covered by the next chest.
        if (GachaSceneLoad.IsSceneOpen) return;
        GlubRaceID[] races = [.. NewRaces.Where(race => LevelInstead(race) == null)];
        NewRaces.Clear();
        foreach (var race in races) EventManager.Instance.Raise(new GlubUnlockedVisual { glubRaceId = race });
    }

    /// <summary>What a race means that the player got but had before: its next level. None for a new race, which is at its first.</summary>
    public static string? LevelInstead(GlubRaceID race) =>
        MetagameInfo.Instance.PlayerProgress.GetGlubLevel(race) is > 0 and var level ? $"{Localization.GetTranslation(TB_STR_GLUB_LEVEL)} {level + 1}" : null;

    static void Give(Reward reward, string reason, string subreason = "")
    {
        NewRaces.AddRange(reward.glubs);
        reward.Apply(reason, AnalyticsKeys.PurchaseTypes.Free, subreason, sendVisualEvent: false);
    }

    void Open(string gachaId, string type)
    {
        GachaId = gachaId;
        if (GachaManager.OpenGacha(gachaId, type) is not { } results)
        {
            // It waits for a configuration that knows it.
            GachaManager.SaveUnopenedGacha(gachaId, type);
            return;
        }

        Rewards = results.rewards;
        if (Rewards.Count == 0) LogChannels.Gacha.Write($"no items in gacha {gachaId}");
        var reason = GachaManager.GetAnalyticsId(gachaId);
        foreach (var reward in Rewards)
        {
            if (reward.GetCurrency(CurrencyType.Soft) is > 0 and var coins)
            {
                var dropped = coins - results.GetAllConvertedSoft();
                var (energy, races, shards) = (results.convertedEnergy, results.convertedGlubs, results.convertedShards);
                LogChannels.Gacha.Write($"gacha converted {energy} energy {races} glubs {shards} shards; {dropped} originally dropped");
                // Reports tell apart where they came from; the player sees their sum.
                GiveCoins(energy, "convert_energy");
                GiveCoins(races, "convert_glub");
                GiveCoins(shards, "convert_shards");
                GiveCoins(dropped, "coins_drop");
            }
            else
            {
                Give(reward, reason);
            }
        }

        void GiveCoins(int amount, string subreason)
        {
            if (amount > 0) Give(new() { currencies = { [CurrencyType.Soft] = amount } }, reason, subreason);
        }
    }

    sealed class Winnings
    {
        public List<GlubRaceID> Races { get; } = [];
    }
}
