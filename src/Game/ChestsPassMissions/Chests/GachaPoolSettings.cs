using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>What chests draw from: fixed things for its first openings, then others by weight.</summary>
public sealed class GachaPoolSettings
{
    readonly string m_poolId;
    readonly float m_luckIncrement;
    readonly List<PoolItemSetting> m_poolItemSettings;
    readonly List<List<PoolItemSetting>> m_predeterminedPulls;

    public GachaPoolSettings(string poolName)
    {
        m_poolId = poolName;
        var rows = Temp.Settings.data.gachaPoolItems.Where(row => row.poolName == poolName).ToList();
        var increments = rows.Select(row => row.luckIncrement).Where(increment => increment > 0);
        m_luckIncrement = GachaSettings.FirstGiven(increments, 1, $"Luck increment of '{poolName}'");
        m_poolItemSettings = Parse(rows.Where(row => !row.predetermined));
        var pulls = rows.Where(row => row.predetermined).GroupBy(row => row.pullNumber).OrderBy(pull => pull.Key);
        m_predeterminedPulls = [.. pulls.Select(Parse).Where(pull => pull.Count > 0)];
        MakeIdsUnique();
    }

    /// <summary>What the pool has given is stored under it, whichever chest it came from.</summary>
    public string GetPoolId() => m_poolId;

    /// <summary>Those that are drawn by weight.</summary>
    public List<PoolItemSetting> GetPoolItems() => m_poolItemSettings;

    /// <summary>By how much a lucky item becomes likelier with each draw without one.</summary>
    public float GetLuckIncrement() => m_luckIncrement;

    public int GetNumberOfPredeterminedPulls() => m_predeterminedPulls.Count;

    /// <summary>What an opening gives, in the order of its draws. None when it is left to chance.</summary>
    /// <param name="id">0 for the first opening.</param>
    public List<PoolItemSetting>? GetPredeterminedPull(int id) => m_predeterminedPulls.ElementAtOrDefault(id);

    static List<PoolItemSetting> Parse(IEnumerable<GachaPoolItems> rows) => [.. rows.Select(PoolItemSetting.Parse).OfType<PoolItemSetting>()];

    /// <summary>So that the log tells apart what was drawn.</summary>
    void MakeIdsUnique()
    {
        var seen = new HashSet<string>();
        foreach (var item in m_poolItemSettings)
        {
            var (id, number) = (item.itemId, 0);
            while (!seen.Add(item.itemId)) item.itemId = $"{id}_{++number}";
        }
    }
}
