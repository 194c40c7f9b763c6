/*
 * Splits a reward into parts of one kind, puts rewards in the order of display, takes out chests
 * and compares two rewards. SplitSorted makes the parts and passes them to Sort, which ranks them
 * by SortingOrder through CompareRewards. IsSameType picks the kind to compare, and its helpers
 * turn that into a result with a ratio. It suits single parts such as SplitSorted returns, since
 * it looks at one kind alone.
 */
namespace Tumbloo;

public sealed partial class Reward
{
    /// <summary>One reward for each part, in the order in which they are shown.</summary>
    public List<Reward> SplitSorted()
    {
        var parts = new List<Reward>();
        foreach (var (type, amount) in currencies)
        {
            // A currency can be present with an amount of zero; it gets no part.
            if (amount != 0) Add(part => part.AddCurrency(type, amount));
        }

        if (energy != 0) Add(part => part.AddEnergy(energy));
        if (trophies != 0) Add(part => part.AddTrophies(trophies));
        foreach (var (race, amount) in shards) Add(part => part.AddShards(race, amount));
        foreach (var race in glubs) Add(part => part.AddGlub(race, false));
        foreach (var id in gachas) Add(part => part.AddGachaId(id));
        foreach (var rarity in randomGlubsOfRarity) Add(part => part.AddRandomGlubOfRarity(rarity));
        if (shardsForGlubGiven > 0) Add(part => part.AddShardsForGlubGiven(shardsForGlubGiven));
        foreach (var id in artefactIds) Add(part => part.AddArtefact(id));
        foreach (var (id, amount) in artefactShards) Add(part => part.AddArtefactShards(id, amount));
        // The order of adding matters just between equal ranks: two chests both rank 105 and stay
        // as they were in the list.
        return Sort(parts);

        void Add(Action<Reward> fill)
        {
            // The part is filled at once, while the captured amounts are current, and takes over
            // the surprise mark, which would otherwise be lost in the split.
            var part = new Reward();
            fill(part);
            part.isSurprise = isSurprise;
            parts.Add(part);
        }
    }

    /// <summary>The place of a reward among others; the smallest comes first.</summary>
    public int SortingOrder() => this switch
    {
        _ when currencies.ContainsKey(CurrencyType.Soft) => 10,
        _ when currencies.ContainsKey(CurrencyType.Hard) => 30,
        _ when currencies.ContainsKey(CurrencyType.LeaderboardToken) => 5,
        { energy: not 0 } => 15,
        { trophies: not 0 } => 35,
        { shards.Count: > 0 } => 45 + (int)shards.First().Key,
        { glubs.Count: > 0 } => 75 + (int)glubs[0],
        { randomGlubsOfRarity.Count: > 0 } => 90 + (int)randomGlubsOfRarity[0],
        { shardsForGlubGiven: > 0 } => 100,
        { gachas.Count: > 0 } => 105,
        { artefactShards.Count: > 0 } => 150,
        { artefactIds.Count: > 0 } => 250,
        _ => 0,
    };

    /// <summary>
    /// The first case that fits gives the rank, so a reward with both Soft and LeaderboardToken
    /// gets 10, not 5. An empty one gets 0 and comes first.
    /// </summary>
    public static int CompareRewards(Reward a, Reward b) => a.SortingOrder().CompareTo(b.SortingOrder());

    /// <summary>Sorts the list itself; equals keep their order.</summary>
    public static List<Reward> Sort(List<Reward> rewards)
    {
        // OrderBy keeps equals in order, which List.Sort doesn't promise. ToList must run before
        // the clearing, or the lazy query would read an emptied list.
        var sorted = rewards.OrderBy(reward => reward, Comparer<Reward>.Create(CompareRewards)).ToList();
        rewards.Clear();
        rewards.AddRange(sorted);
        return rewards;
    }

    /// <summary>
    /// Keeps repeated ids. Ask before ClearGachas, which leaves none to find.
    /// </summary>
    public static List<string> GetAllGachaIds(List<Reward> rewards) => [.. rewards.SelectMany(reward => reward.gachas)];

    /// <summary>Takes the chests out, and with them the rewards that held nothing else. Changes what it is given.</summary>
    public static List<Reward> ClearGachas(List<Reward> rewards)
    {
        // Gives the reward a new list instead of emptying the old one, so whoever still holds the
        // old list keeps its ids.
        foreach (var reward in rewards) reward.gachas = [];
        rewards.RemoveAll(reward => reward.IsEmpty);
        return rewards;
    }

    /// <summary>Whether the other holds the same single kind of thing, and how many times as much of it.</summary>
    public RewardComparisonResult IsSameType(Reward other)
    {
        // The first kind that either side holds decides, and later kinds are ignored. 100 Soft
        // against 250 Soft gives 2.5; 100 Soft against energy ends here as not the same.
        if (currencies.Count + other.currencies.Count > 0) return CompareEntries(currencies, other.currencies, sameKey: true);
        if (energy > 0 || other.energy > 0) return Compare(energy > 0 && other.energy > 0, energy, other.energy);
        if (trophies != 0 || other.trophies != 0) return Compare(other.trophies != 0, trophies, other.trophies);
        // Shards of different races count as the same kind: 10 of one against 30 of another gives
        // 3. Currencies must match in type.
        if (shards.Count + other.shards.Count > 0) return CompareEntries(shards, other.shards, sameKey: false);
        if (glubs.Count + other.glubs.Count > 0) return CompareItems(glubs, other.glubs, sameItem: false);
        if (gachas.Count + other.gachas.Count > 0) return CompareItems(gachas, other.gachas, sameItem: true);
        if (randomGlubsOfRarity.Count + other.randomGlubsOfRarity.Count > 0)
            return CompareItems(randomGlubsOfRarity, other.randomGlubsOfRarity, sameItem: true);
        if (shardsForGlubGiven > 0 || other.shardsForGlubGiven > 0)
            return Compare(shardsForGlubGiven > 0 && other.shardsForGlubGiven > 0, shardsForGlubGiven, other.shardsForGlubGiven);
        if (artefactShards.Count + other.artefactShards.Count > 0) return CompareEntries(artefactShards, other.artefactShards, sameKey: false);
        // Two empty rewards also end here and aren't the same, as neither list has exactly one
        // item.
        return CompareItems(artefactIds, other.artefactIds, sameItem: false);
    }

    static RewardComparisonResult CompareEntries<T>(Dictionary<T, int> mine, Dictionary<T, int> others, bool sameKey) where T : notnull
    {
        // Counts the keys, not the amounts, so two currencies on one side rule out a match.
        if (mine.Count != 1 || others.Count != 1) return new();
        var ((key, amount), (otherKey, otherAmount)) = (mine.First(), others.First());
        return Compare(!sameKey || key.Equals(otherKey), amount, otherAmount);
    }

    /// <summary>
    /// Items have no amount, so a match has the ratio 1. The counts are tested first, which keeps
    /// the index off empty lists.
    /// </summary>
    static RewardComparisonResult CompareItems<T>(List<T> mine, List<T> others, bool sameItem) where T : notnull =>
        Compare(mine.Count == 1 && others.Count == 1 && (!sameItem || mine[0].Equals(others[0])), 1, 1);

    // Nothing is a multiple of nothing.
    static RewardComparisonResult Compare(bool same, int amount, int otherAmount) =>
        same && amount != 0 ? new RewardComparisonResult().Init(otherAmount / (float)amount) : new();

    /// <summary>
    /// A new one without Init means no match: sameType is false and ratio 0.
    /// </summary>
    public sealed class RewardComparisonResult
    {
        public bool sameType;
        /// <summary>
        /// The other amount divided by this one, as a fraction; it means something only if sameType
        /// is true.
        /// </summary>
        public float ratio;

        public RewardComparisonResult Init(float value)
        {
            (sameType, ratio) = (true, value);
            return this;
        }
    }
}
