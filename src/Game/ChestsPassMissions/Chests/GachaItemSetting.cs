using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;
using KModules.Logger;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo;

/// <summary>How chests treat each kind of thing, each rarity and each race.</summary>
public sealed class GachaItemSetting
{
    const int DefaultWeight = 100;

    readonly Dictionary<(PoolItemType, CurrencyType), GachaItemSettings> m_items = [];
    readonly Dictionary<GlubRarity, GachaRaritySettings> m_rarities;
    readonly Dictionary<GlubRaceID, GachaGlubSettings> m_glubs;

    public GachaItemSetting(ConfigData data)
    {
        foreach (var row in data.gachaItemSettings)
        {
            if (PoolItemSetting.TryParsePoolItemType(row.id, out var type, out var currency)) m_items[(type, currency)] = row;
            else ReportUnknown(row);
        }

        m_rarities = ByName<GlubRarity, GachaRaritySettings>(data.gachaRaritySettings);
        m_glubs = ByName<GlubRaceID, GachaGlubSettings>(data.gachaGlubSettings);
        AddMissing(m_rarities, Enum.GetValues<GlubRarity>(), new() { shardsWeight = DefaultWeight, shardsCount = 1 });
        AddMissing(m_glubs, GlubLoadingInfo.GetGlubsIDs(), new() { weight = DefaultWeight });
    }

    /// <summary>None for a kind about which nothing is known.</summary>
    public GachaItemSettings? GetItemSettings(PoolItemSetting item) => m_items.GetValueOrDefault((item.itemType, item.currencyType));

    /// <summary>How often chests give the shards of a rarity.</summary>
    public int GetRarityWeight(GlubRarity rarity) => m_rarities.GetValueOrDefault(rarity)?.shardsWeight ?? 0;

    /// <summary>How many times as many shards of a rarity chests give.</summary>
    public float GetRarityCountMultiplier(GlubRarity rarity) => m_rarities.GetValueOrDefault(rarity)?.shardsCount ?? 0;

    /// <summary>How often a chest that can give any race gives this one.</summary>
    public int GetGlubWeight(GlubRaceID race) => m_glubs.GetValueOrDefault(race)?.weight ?? DefaultWeight;

    static Dictionary<TName, TRow> ByName<TName, TRow>(TRow[] rows) where TName : struct, Enum where TRow : ABaseConfigClass
    {
        var known = new Dictionary<TName, TRow>();
        foreach (var row in rows)
        {
            if (Names.TryGetEnum<TName>(row.id, out var name)) known[name] = row;
            else ReportUnknown(row);
        }

        return known;
    }

    static void AddMissing<TName, TRow>(Dictionary<TName, TRow> known, IEnumerable<TName> names, TRow otherwise) where TName : struct, Enum
    {
        foreach (var name in names)
        {
            if (known.TryAdd(name, otherwise)) LogChannels.Gacha.Error($"There's no info about '{name}' in gacha config!");
        }
    }

    static void ReportUnknown(ABaseConfigClass row) => KDebug.LogError($"The configuration names an unknown {row.GetType().Name}: {row.id}");
}
