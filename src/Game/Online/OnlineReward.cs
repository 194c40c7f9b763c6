using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>Something the game's server gives, under the server's own name for it.</summary>
public sealed class OnlineReward
{
    // Far more than anybody would give at once: a slip on the server must not fill the memory.
    const int MostChests = 100;

    const string OfferedShards = "shards_offered_glub";

    public string id = "";
    public int amount;

    // Whatever the server says, a gift takes nothing away.
    int Given => Math.Max(0, amount);

    /// <summary>One from an answer of the server; there is one of it unless the answer says how many.</summary>
    public static OnlineReward? FromJsonDictionary(JsonNode? value) => value is JsonObject map && Helper.Backend.ParseString(map, "id", out var id)
        ? new() { id = id, amount = Helper.Backend.ParseIntOrDefault(map, "amount", 1) }
        : null;

    /// <summary>None if this is no list; what is no reward is left out.</summary>
    public static List<OnlineReward>? FromJsonDictionaryList(JsonNode? value) =>
        value is JsonArray list ? [.. list.Select(FromJsonDictionary).OfType<OnlineReward>()] : null;

    /// <summary>All of it as one gift. Shards for the race on offer go to the first race in it, or wait for the race it will give.</summary>
    /// <param name="rewardOverrides">The races that were chosen for this player, for the places that leave the race open.</param>
    public static Reward ToGameReward(IEnumerable<OnlineReward> rewards, IReadOnlyList<GlubRaceID>? rewardOverrides)
    {
        var gift = Collect(rewards, rewardOverrides, out var offeredShards);
        if (offeredShards <= 0) return gift;
        if (gift.GetUnlockGlubs() is [var race, ..]) gift.AddShards(race, offeredShards);
        else gift.AddShardsForGlubGiven(offeredShards);
        return gift;
    }

    /// <summary>One alone, so that there is no race on offer whose shards it could be.</summary>
    public static Reward ToGameReward(OnlineReward onlineReward, IReadOnlyList<GlubRaceID>? rewardOverrides) => Collect([onlineReward], rewardOverrides, out _);

    /// <summary>Whether this version of the game has all of it: a newer server may give more.</summary>
    public static bool AreKnown(IEnumerable<OnlineReward> rewards)
    {
        var gift = new Reward();
        return rewards.All(reward => reward.id == OfferedShards || reward.AddTo(gift, []))
            && gift.gachas.TrueForAll(id => GachaSettings.GetGachaSettings(id) != null)
            && gift.artefactIds.Concat(gift.artefactShards.Keys).All(id => ArtefactManager.Instance.GetArtefactConfigData(id) != null);
    }

    /// <summary>The races that these rewards unlock.</summary>
    public static List<GlubRaceID> GetOfferedGlubs(IEnumerable<OnlineReward> rewards, IReadOnlyList<GlubRaceID>? rewardOverrides) =>
        ToGameReward(rewards, rewardOverrides).GetUnlockGlubs();

    /// <summary>How many races have to be chosen for the player.</summary>
    public static int SpecificRandomRewardCount(IEnumerable<OnlineReward> rewards) => rewards.Count(reward => IsOfRarity(reward.id, "glub_spec_", out _));

    /// <summary>Whether both give the same, in whatever order and portions.</summary>
    public static bool AreRewardsTheSame(IEnumerable<OnlineReward> rewardsA, IEnumerable<OnlineReward> rewardsB)
    {
        var left = new OrderedDictionary<string, int>();
        foreach (var reward in rewardsA) left[reward.id] = left.GetValueOrDefault(reward.id) + reward.amount;
        foreach (var reward in rewardsB)
        {
            if (!left.ContainsKey(reward.id)) return Differ($"first fail at {reward.id}");
            left[reward.id] -= reward.amount;
        }

        var rest = left.FirstOrDefault(entry => entry.Value != 0);
        return rest.Key == null || Differ($"amount not invalidated at {rest.Key}");

        static bool Differ(string where)
        {
            LogChannels.Online.Write($"Rewards are not the same, {where}");
            return false;
        }
    }

    public static string GetItemsText(IEnumerable<OnlineReward> rewards) => $"[{string.Concat(rewards.Select(reward => $"{reward},"))}]";

    public override string ToString() => $"{id}:{amount}";

    static Reward Collect(IEnumerable<OnlineReward> rewards, IReadOnlyList<GlubRaceID>? rewardOverrides, out int offeredShards)
    {
        var gift = new Reward();
        var chosen = new Queue<GlubRaceID>(rewardOverrides ?? []);
        offeredShards = 0;
        foreach (var reward in rewards)
        {
            if (reward.id == OfferedShards) offeredShards += reward.Given;
            else reward.AddTo(gift, chosen);
        }

        return gift;
    }

    /// <summary>False for an id that this version of the game doesn't know: it gives nothing.</summary>
    bool AddTo(Reward gift, Queue<GlubRaceID> chosen)
    {
        if (Helper.Backend.ParseGlubRace(id, out var race)) gift.AddGlub(race, surprise: false);
        else if (StartsWith("artefact_shards_", out var artefact))
        {
            if (artefact != "offered") gift.AddArtefactShards(artefact, Given);
        }
        else if (StartsWith("artefact_", out artefact)) gift.AddArtefact(artefact);
        else if (StartsWith("gacha_", out var chest))
        {
            for (var i = Math.Min(amount, MostChests); i > 0; i--) gift.AddGachaId(ChestId(chest));
        }
        else if (StartsWith("shards_", out var owner) && Helper.Backend.ParseGlubRace(owner, out race)) gift.AddShards(race, Given);
        else if (IsOfRarity(id, "glub_rand_", out var rarity)) gift.AddRandomGlubOfRarity(rarity);
        else if (IsOfRarity(id, "glub_spec_", out _))
        {
            if (chosen.TryDequeue(out race)) gift.AddGlub(race, surprise: false);
        }
        else if (CurrencyOf(id) is { } currency) gift.AddCurrency(currency, Given);
        else return false;
        return true;
    }

    bool StartsWith(string beginning, out string rest)
    {
        var does = id.StartsWith(beginning, StringComparison.Ordinal);
        rest = does ? id[beginning.Length..] : "";
        return does;
    }

    static string ChestId(string name) => name switch
    {
        "free" => "Free",
        "standard" => "Standard",
        "rare" => "Rare",
        "premium" => "Premium",
        "championship" => "Championship",
        _ => name,
    };

    static CurrencyType? CurrencyOf(string id) => id switch
    {
        "coins" => CurrencyType.Soft,
        "gems" => CurrencyType.Hard,
        "leaderboard_tokens" => CurrencyType.LeaderboardToken,
        "magic_dust" or "magic_currency" => CurrencyType.MagicCurrency,
        _ => null,
    };

    /// <param name="beginning">Of the ids that name nothing but a rarity.</param>
    public static bool IsOfRarity(string id, string beginning, out GlubRarity rarity)
    {
        rarity = Enum.GetValues<GlubRarity>().FirstOrDefault(known => id == IdOf(known));
        return id == IdOf(rarity);

        string IdOf(GlubRarity rarity) => beginning + $"{rarity}".ToLowerInvariant();
    }
}
