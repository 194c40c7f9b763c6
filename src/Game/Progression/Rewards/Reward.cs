/*
 * Holds a bundle of gifts whose currencies and shards exist twice: as pair lists for storage and
 * as maps for the game. After loading, OnValidated rebuilds the three maps from the pairs; before
 * storing, PrepareForSerialization writes the maps back. A change to one form stays unseen in the
 * other until one of these two runs. The Add methods, MergeWith and Multiply work on the game's
 * side alone. There amounts add up and chests may repeat, while races, rarities and artefacts are
 * added once each.
 */
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Everything that a player is given at once. Data files and saves hold the pairs, the game reads the maps.</summary>
public sealed partial class Reward : GrowingRecord
{
    public Dictionary<CurrencyType, int> currencies = [];
    public Dictionary<GlubRaceID, int> shards = [];
    public List<GlubRaceID> glubs = [];
    public List<string> gachas = [];

    /// <summary>One race of each that the player lacks; which ones is drawn before they are given.</summary>
    public List<GlubRarity> randomGlubsOfRarity = [];

    /// <summary>Shards for whatever race comes with them.</summary>
    public int shardsForGlubGiven;
    public int energy;

    /// <summary>Mastery points for the race that is selected when they are given.</summary>
    public int trophies;
    public bool isSurprise;
    public List<string> artefactIds = [];
    public Dictionary<string, int> artefactShards = [];
    public List<CurrencyPair> currencyPairs = [];
    public List<ShardsPair> shardPairs = [];
    public List<ArtefactShardsPair> artefactShardPairs = [];

    /// <summary>
    /// A new instance at each read, so filling one leaves the others alone.
    /// </summary>
    public static Reward Empty => new();

    [JsonIgnore]
    public bool HasGachas => gachas.Count > 0;

    /// <summary>Shards without a race have no picture.</summary>
    [JsonIgnore]
    public bool CanDisplay => shardsForGlubGiven <= 0;

    /// <summary>
    /// Amounts of 0 in the maps count as nothing, so a reward with only 0 coins is empty. The pairs
    /// aren't looked at: freshly loaded ones count only after OnValidated.
    /// </summary>
    [JsonIgnore]
    public bool IsEmpty => energy == 0 && trophies == 0 && shardsForGlubGiven <= 0
        && glubs.Count + gachas.Count + randomGlubsOfRarity.Count + artefactIds.Count == 0
        && currencies.Values.Concat(shards.Values).Concat(artefactShards.Values).All(amount => amount == 0);

    public void AddCurrency(CurrencyType type, int amount) => Add(currencies, type, amount);

    public void AddCurrency(Dictionary<CurrencyType, int> amounts) => Add(currencies, amounts);

    /// <summary>
    /// Replaces what was there, where AddCurrency adds to it. Setting 0 leaves the entry in the
    /// map.
    /// </summary>
    public void SetCurrency(CurrencyType type, int amount) => currencies[type] = amount;

    public void AddShards(GlubRaceID race, int amount) => Add(shards, race, amount);

    public void AddArtefactShards(string id, int amount) => Add(artefactShards, id, amount);

    public void AddEnergy(int amount) => energy += amount;

    public void AddTrophies(int amount) => trophies += amount;

    public void AddShardsForGlubGiven(int value) => shardsForGlubGiven += value;

    /// <summary>The race added last decides whether the whole is a surprise.</summary>
    public void AddGlub(GlubRaceID race, bool surprise)
    {
        if (glubs.Contains(race)) return;
        isSurprise = surprise;
        glubs.Add(race);
    }

    public void AddArtefact(string id) => AddNew(artefactIds, id);

    /// <summary>
    /// Duplicates are kept: the same id twice means two chests.
    /// </summary>
    public void AddGachaId(string id) => gachas.Add(id);

    public void AddRandomGlubOfRarity(GlubRarity rarity) => AddNew(randomGlubsOfRarity, rarity);

    public int GetCurrency(CurrencyType type) => currencies.GetValueOrDefault(type);

    /// <summary>
    /// Hands out the map itself, so what the caller changes in it changes the reward. The other
    /// getters do the same with their collections.
    /// </summary>
    public Dictionary<CurrencyType, int> GetCurrencies() => currencies;

    public Dictionary<GlubRaceID, int> GetShards() => shards;

    public List<GlubRaceID> GetUnlockGlubs() => glubs;

    public List<string> GetGachas() => gachas;

    public List<GlubRarity> GetRandomGlubsOfRarity() => randomGlubsOfRarity;

    public int GetShardsForGlubGiven() => shardsForGlubGiven;

    public List<string> GetArtefacts() => artefactIds;

    public Dictionary<string, int> GetArtefactShards() => artefactShards;

    /// <summary>Fills the maps from the pairs.</summary>
    public void OnValidated()
    {
        // Without clearing, a second run would add the pairs to what the first one left, and
        // double the amounts.
        currencies.Clear();
        shards.Clear();
        artefactShards.Clear();
        // Pairs with the same type are summed: 10 and 5 of one currency become one entry of 15.
        // Pairs of 0 make no entry.
        foreach (var pair in currencyPairs.Where(pair => pair.value != 0)) AddCurrency(pair.type, pair.value);
        foreach (var pair in shardPairs.Where(pair => pair.amount != 0)) AddShards(pair.glubRaceID, pair.amount);
        foreach (var pair in artefactShardPairs.Where(pair => pair.amount != 0)) AddArtefactShards(pair.artefactId, pair.amount);
    }

    /// <summary>Fills the pairs from the maps. Whoever stores a reward that will be validated calls this first.</summary>
    public void PrepareForSerialization()
    {
        // A pair whose type and value still fit is kept as the same object, otherwise a new one is
        // made: pairs of 10 and 5 that were read as 15 become one new pair of 15. The old list can
        // be searched meanwhile, as the field is assigned last.
        currencyPairs = [.. from entry in currencies
            select currencyPairs.Find(pair => (pair.type, pair.value) == (entry.Key, entry.Value)) ?? new() { type = entry.Key, value = entry.Value }];
        shardPairs = [.. from entry in shards
            select shardPairs.Find(pair => (pair.glubRaceID, pair.amount) == (entry.Key, entry.Value)) ?? new() { glubRaceID = entry.Key, amount = entry.Value }];
        artefactShardPairs = [.. from entry in artefactShards
            select artefactShardPairs.Find(pair => (pair.artefactId, pair.amount) == (entry.Key, entry.Value)) ?? new() { artefactId = entry.Key, amount = entry.Value }];
    }

    /// <summary>Adds all that the other holds.</summary>
    public void MergeWith(Reward other)
    {
        // Once a surprise, it stays one, unlike in AddGlub, where the last race decides.
        isSurprise |= other.isSurprise;
        Add(currencies, other.currencies);
        energy += other.energy;
        trophies += other.trophies;
        shardsForGlubGiven += other.shardsForGlubGiven;
        Add(shards, other.shards);
        foreach (var race in other.glubs) AddNew(glubs, race);
        gachas.AddRange(other.gachas);
        foreach (var rarity in other.randomGlubsOfRarity) AddNew(randomGlubsOfRarity, rarity);
        foreach (var id in other.artefactIds) AddNew(artefactIds, id);
        Add(artefactShards, other.artefactShards);
    }

    public Reward Clone()
    {
        var clone = new Reward();
        // Merging into an empty reward gives the clone maps and lists of its own. The pairs aren't
        // carried over, so the clone needs PrepareForSerialization before it is stored.
        clone.MergeWith(this);
        return clone;
    }

    /// <summary>Scales every amount; what is given whole stays as it is.</summary>
    public void Multiply(float factor)
    {
        Scale(currencies);
        energy = Scaled(energy);
        trophies = Scaled(trophies);
        shardsForGlubGiven = Scaled(shardsForGlubGiven);
        Scale(shards);
        Scale(artefactShards);

        // MathF.Round takes halves to the even neighbour: with a factor of 0.5, 3 becomes 2 and 5
        // becomes 2 as well, while 1 becomes 0.
        int Scaled(int amount) => (int)MathF.Round(amount * factor);

        void Scale<T>(Dictionary<T, int> amounts) where T : notnull
        {
            // Loops over a copy because the map is written meanwhile. Entries that fall to 0 stay
            // in it.
            foreach (var (key, amount) in amounts.ToArray()) amounts[key] = Scaled(amount);
        }
    }

    static void Add<T>(Dictionary<T, int> amounts, T key, int amount) where T : notnull =>
        amounts[key] = CurrencyManager.Sum(amounts.GetValueOrDefault(key), amount);

    static void Add<T>(Dictionary<T, int> amounts, Dictionary<T, int> more) where T : notnull
    {
        foreach (var (key, amount) in more) Add(amounts, key, amount);
    }

    static void AddNew<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }

    public sealed class CurrencyPair : GrowingRecord
    {
        public CurrencyType type;
        public int value;
    }

    public sealed class ShardsPair : GrowingRecord
    {
        public GlubRaceID glubRaceID;
        public int amount;
    }

    public sealed class ArtefactShardsPair : GrowingRecord
    {
        public string artefactId = "";
        public int amount;
    }
}
