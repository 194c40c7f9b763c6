/*
 * Names a reward for the log and for analytics. GetString and GetAnalyticsBundle go through the
 * kinds in the same order and stop at the first one present, so a new kind belongs at the same
 * place in both. GetFullString covers the whole reward by splitting it first.
 */
namespace Tumbloo;

public sealed partial class Reward
{
    /// <summary>The first part in words, for the log.</summary>
    public string GetString()
    {
        // If nothing fits, the default pair has an amount of 0, so money also tells whether
        // anything was found.
        var (currency, money) = currencies.FirstOrDefault(entry => entry.Value != 0);
        if (money != 0) return $"{money} {currency}";
        if (energy != 0) return $"{energy} energy";
        if (trophies != 0) return $"{trophies} trophies";
        var (race, count) = shards.FirstOrDefault(entry => entry.Value > 0);
        if (count > 0) return $"{count} {race} shards";
        if (glubs.Count > 0) return $"{glubs[0]} glub";
        if (randomGlubsOfRarity.Count > 0) return $"{randomGlubsOfRarity[0]} glub";
        if (shardsForGlubGiven > 0) return $"{shardsForGlubGiven} shards for glub given";
        if (gachas.Count > 0) return $"{gachas[0]} gacha";
        if (artefactIds.Count > 0) return $"{artefactIds[0]} artefact";
        if (artefactShards.Count > 0) return $"{artefactShards.First().Value} {artefactShards.First().Key} artefact shards";
        return "none";
    }

    /// <summary>
    /// An empty reward has no parts and gives an empty text, not "none".
    /// </summary>
    public string GetFullString() => string.Join(',', SplitSorted().Select(part => part.GetString()));

    /// <summary>The first part as analytics names it.</summary>
    public AnalyticsBundle GetAnalyticsBundle()
    {
        var (currency, money) = currencies.FirstOrDefault(entry => entry.Value != 0);
        if (money != 0) return new(MetagameInfo.Instance.CurrencyManager.GetCurrencyAnalyticsID(currency), money);
        if (energy != 0) return new("energy", energy);
        if (trophies != 0) return new("trophies", trophies);
        if (shards.Values.FirstOrDefault(amount => amount > 0) is > 0 and var count) return new("shards", count);
        // One glub is reported however many there are, whether already chosen or still random.
        if (glubs.Count + randomGlubsOfRarity.Count > 0) return new("glub", 1);
        if (shardsForGlubGiven > 0) return new("shardsForGlubGiven", shardsForGlubGiven);
        if (gachas.Count > 0) return new(GachaManager.GetAnalyticsId(gachas[0]), 1);
        if (artefactIds.Count > 0) return new("artefact", 1);
        // With nothing to report the name is empty and the amount 0, which IsEmpty recognises.
        return artefactShards.Values.FirstOrDefault(amount => amount > 0) is > 0 and var pieces ? new("artefactShards", pieces) : new("", 0);
    }

    /// <summary>What analytics hears of a reward.</summary>
    public readonly record struct AnalyticsBundle(string rewardName, int amount)
    {
        /// <summary>
        /// A default bundle has a null name and counts as empty too.
        /// </summary>
        public bool IsEmpty => string.IsNullOrEmpty(rewardName) || amount == 0;
    }
}
