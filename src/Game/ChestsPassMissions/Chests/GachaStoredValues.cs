namespace Tumbloo;

/// <summary>What chests have given so far, and those that wait to be opened, as part of the stored progress.</summary>
public sealed class GachaStoredValues : GrowingRecord
{
    public List<StoredPoolSettings>? poolSettings;
    public List<UnopenedGachaData>? unopenedGachas;

    public sealed class StoredPoolSettings : GrowingRecord
    {
        public string? poolId;
        public int numberOfDraws;
        public int numberOfOpens;
        public int numberOfDrawsSinceLastLuckyItem;
    }
}
