namespace Tumbloo;

public static partial class GachaManager
{
    /// <summary>What one opening has given so far, which decides what else it can give.</summary>
    public sealed class GachaTempContainer
    {
        public List<PoolItemSetting> itemsAlreadySelected = [];
        public List<GlubRaceID> newUnlockedGlubs = [];
        public Dictionary<GlubRaceID, int> glubShards = [];
        public int energy;
        public List<string> newUnlockedArtefactIds = [];

        public void OnItemAdded(PoolItemSetting item, Reward reward)
        {
            itemsAlreadySelected.Add(item);
            energy += reward.energy;
            foreach (var (race, amount) in reward.shards) glubShards[race] = GetShardsFor(race) + amount;
            newUnlockedGlubs.AddRange(reward.glubs);
            newUnlockedArtefactIds.AddRange(reward.artefactIds);
        }

        public bool HasItemOfType(PoolItemSetting item) =>
            itemsAlreadySelected.Exists(other => (other.itemType, other.currencyType) == (item.itemType, item.currencyType));

        public int GetShardsFor(GlubRaceID race) => glubShards.GetValueOrDefault(race);
    }

    /// <summary>What was in a chest, and how many of its coins stand for what the player couldn't use.</summary>
    public sealed class GachaOpeningResults
    {
        /// <summary>One for each kind of thing, in the order in which they are shown.</summary>
        public List<Reward> rewards = [];
        public int convertedGlubs;
        public int convertedEnergy;
        public int convertedShards;

        public int GetAllConvertedSoft() => convertedGlubs + convertedEnergy + convertedShards;

        public void Add(GachaItemResolver.ResolveRewards item)
        {
            rewards.Add(item.mainReward);
            convertedGlubs += item.convertedGlubs;
            convertedEnergy += item.convertedEnergy;
            convertedShards += item.convertedShards;
        }
    }
}
