namespace Tumbloo;

/// <summary>The pack of every product, whether it is paid with money or gems.</summary>
public sealed class RewardInventory
{
    public List<RewardEntry> rewardPacks = [];

    public RewardPack? FindItemWithID(string gameID) => rewardPacks.Find(entry => entry.gameItemID == gameID)?.rewardPack;
}

public sealed class RewardEntry
{
    public string gameItemID = "";
    public RewardPack rewardPack = new();
}
