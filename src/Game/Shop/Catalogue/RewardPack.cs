namespace Tumbloo;

/// <summary>What marks a pack among others.</summary>
public enum RewardFlavor
{
    None = 0,
    MostPopular = 1,

    /// <summary>Nothing else in its block gives as much for its price.</summary>
    BestValue = 2,
}

/// <summary>What a product brings, and how the shop shows it.</summary>
public sealed class RewardPack
{
    /// <summary>Each block of the shop shows the packs whose names hold its prefix.</summary>
    public string name = "";
    public string inGameName = "";
    public string inGameDescription = "";

    /// <summary>The path of the card that shows it; empty for what is sold elsewhere.</summary>
    public string template = "";

    /// <summary>How large the heap on its picture is, from 1.</summary>
    public int priceTier;

    /// <summary>Sold as an offer, which may hold more than what stands here.</summary>
    public bool isSpecialOffer;
    public List<RewardItem> itemsInPack = [];
    public RewardFlavor rewardFlavor;

    /// <summary>A line for each thing.</summary>
    public static string GetRewardString(IReadOnlyList<RewardItem> items) =>
        string.Join('\n', items.Select((item, i) => i > 0 && item.rewardType == RewardType.Currency ? "+ " + item : $"{item}"));

    public string GetRewardString() => GetRewardString(itemsInPack);
}
