/*
 * Describes one reward of a pack and turns it into text for the player. rewardType decides which
 * other fields matter: a Glub reads glubRaceID, a Currency its type and amount, a GlubRarity
 * glubRarity and a Gacha gachaId.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

public enum RewardType
{
    Glub = 0,
    Currency = 1,
    GlubRarity = 2,
    PiggyBank = 3,
    Gacha = 4,
}

/// <summary>One of the things in a pack.</summary>
public sealed class RewardItem
{
    public RewardType rewardType;
    public CurrencyType currencyType;
    public int currencyAmount;
    public GlubRaceID glubRaceID;
    public GlubRarity glubRarity;
    public int piggyTier;
    public string gachaId = "";

    /// <summary>
    /// Puts a name into the translated pattern; ToString passes either a race's title or a rarity's
    /// name.
    /// </summary>
    public static string GetGlubString(string glubType) =>
        string.Format(Localization.GetTranslation(TB_STR_GLUB_DESCRIPTION), glubType);

    public override string ToString() => rewardType switch
    {
        RewardType.Glub => GetGlubString(MetagameInfo.Instance.GlubsData.GetTitle(glubRaceID)),
        RewardType.Currency => $"<sprite={MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(currencyType)}> {CountingNumber.Format(currencyAmount)}",
        RewardType.GlubRarity => GetGlubString(Localization.GetTranslation(MetagameInfo.Instance.GlubsData.GetRarityStrId(glubRarity))),
        RewardType.Gacha => gachaId,
        _ => "fix me",
    };
}
