using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>What each kind of chest may hold, made from the configuration at the start. Before that nothing is known.</summary>
public sealed class GachaSettings
{
    const string s_rootSettingsId = "gachaConfig";

    readonly GachaItemSetting m_itemSettings = new(Temp.Settings.data);
    readonly GachaItemVisualSettings m_visualItemSettings = SettingsFile.Read<GachaItemVisualSettings>("Settings/GachaSettings");
    readonly List<GachaSetting> m_gachaSettings = [.. Temp.Settings.data.gachas.Select(row => row.gachaName).Distinct().Select(ParseGachaSetting)];

    static GachaSettings? Current => Runtime.Current.Managers.Find<GachaSettings>();

    public static void Initialize()
    {
        Runtime.Current.Managers.Set(new GachaSettings());
        var seconds = Temp.Settings.general?.gachaFreeBoxTimer.secondsValue ?? 0;
        LocalSettings.Update(GetFreeBoxTimerKey(), (int)seconds, LocalSettings.UpdateMode.AddIfAbsent);
    }

    public static GachaSetting? GetGachaSettings(string gachaId) => Current?.m_gachaSettings.Find(gacha => gacha.gachaId == gachaId);

    public static GachaItemSetting? GetGachaItemSettings() => Current?.m_itemSettings;

    /// <summary>Several chests can look alike. An unknown one looks like itself.</summary>
    public static string GetGachaVisualId(string gachaId) => GetGachaSettings(gachaId)?.visualId ?? gachaId;

    /// <param name="gachaId">A chest, or a look.</param>
    public static GachaItemVisualData? GetGachaVisuals(string gachaId) => Current?.m_visualItemSettings.GetChestVisualData(gachaId);

    public static string? GetGachaTitleStringId(string gachaId) => GetGachaSettings(gachaId)?.titleStringId;

    public static List<string>? GetAllGachaIds() => Current?.m_gachaSettings.ConvertAll(gacha => gacha.gachaId);

    public static KeyInfo GetFreeBoxTimerKey() => new(Settings.Keys.Type.Int, s_rootSettingsId + ".freeBoxSeconds");

    /// <summary>How many seconds lie between two free chests.</summary>
    public static int GetFreeBoxTimer() => LocalSettings.GetInt(GetFreeBoxTimerKey());

    /// <summary>A chest has a row for each of its pools.</summary>
    public static GachaSetting ParseGachaSetting(string gachaName)
    {
        var rows = Temp.Settings.data.gachas.Where(row => row.gachaName == gachaName).ToList();
        var titles = rows.Select(row => row.title).Where(title => title != "");
        var multipliers = rows.Select(row => row.multiplier).Where(multiplier => multiplier > 0);
        var looks = rows.Select(row => row.visualId).Where(id => id != "");
        return new()
        {
            gachaId = gachaName,
            titleStringId = FirstGiven(titles, "TB_STR_CHEST_NAME_STANDARD", $"Title string ID of gacha '{gachaName}'"),
            multiplier = FirstGiven(multipliers, 1, $"Multiplier of gacha '{gachaName}'"),
            visualId = FirstGiven(looks, "Standard", $"Visual ID of gacha '{gachaName}'"),
            poolSettingsList = rows.ConvertAll(row => new PoolListItem(new(row.poolName), row.itemsMin, row.itemsMax)),
        };
    }

    /// <summary>For what all rows of a table should say alike.</summary>
    internal static T FirstGiven<T>(IEnumerable<T> given, T otherwise, string what)
    {
        var values = given.Distinct().ToList();
        if (values.Count == 0) LogChannels.Gacha.Error($"{what} was not specified!");
        foreach (var other in values.Skip(1))
            LogChannels.Gacha.Error($"{what} has several different values: {values[0]} & {other}!");
        return values.Count == 0 ? otherwise : values[0];
    }

    /// <summary>One kind of chest.</summary>
    public sealed class GachaSetting
    {
        public required string gachaId { get; init; }
        public required string titleStringId { get; init; }
        public required string visualId { get; init; }

        /// <summary>Raises the amounts of what is scalable.</summary>
        public required float multiplier { get; init; }
        public required List<PoolListItem> poolSettingsList { get; init; }
    }

    /// <summary>A pool, and how many things a chest draws from it.</summary>
    public sealed record PoolListItem(GachaPoolSettings poolSettings, int numberOfItemsMin, int numberOfItemsMax);
}
