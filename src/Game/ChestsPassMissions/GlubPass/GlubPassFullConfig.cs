namespace Tumbloo;

/// <summary>The rewards of every season of the pass, and the order in which the seasons run.</summary>
public sealed class GlubPassFullConfig
{
    /// <summary>Only debug builds know this season.</summary>
    public const string DebugId = "GlubPass1_Debug";

    const string m_tutorialId = "reserve_tutorial_season_id";

    readonly List<GlubPassConfig> m_configs = Temp.Settings.PossibleGlubPassSeasons.ConvertAll(id => new GlubPassConfig(id));
    readonly GlubPassFallbackSettings m_fallbackSettings = new();

    GlubPassFullConfig()
    {
        if (AppConfig.IsDebugBuild && m_configs is [var first, ..]) m_configs.Add(first.ForTrials(DebugId));
    }

    static GlubPassFullConfig? Current => Runtime.Current.Managers.Find<GlubPassFullConfig>();

    static List<string> Sequence => Temp.Settings.Offers.glubPass?.sequence ?? [];

    /// <summary>Needs the game's configuration.</summary>
    public static void Initialize() => Runtime.Current.Managers.Set(new GlubPassFullConfig());

    /// <summary>The season that beginners play. It has no end, and the checkpoints of the first real one.</summary>
    public static string GetTutorialId() => m_tutorialId;

    public static string GetFirstRealConfigId() => Sequence.FirstOrDefault("");

    /// <summary>After the last season, and after one that the sequence doesn't know, comes the first.</summary>
    public static string GetNextConfigId(string currentId) => Sequence.ElementAtOrDefault(Sequence.IndexOf(currentId) + 1) ?? GetFirstRealConfigId();

    /// <summary>In whole seconds.</summary>
    public static int GetSeasonLength() => (int)(Temp.Settings.Offers.glubPass?.lengthSeconds ?? 0f);

    public static string GetInappId() => Temp.Settings.Offers.glubPass?.inAppId ?? "";

    /// <summary>None before <see cref="Initialize"/>.</summary>
    public static GlubPassFallbackSettings? GetFallbackSettings() => Current?.m_fallbackSettings;

    /// <summary>None only where no season has any checkpoints.</summary>
    public static GlubPassConfig? GetCurrentPassConfig(string id)
    {
        if (Current is not { m_configs: { Count: > 0 } configs }) return null;
        if (id == "") LogChannels.GlubPass.Error("trying to get a config with empty name");
        if (id is "" or m_tutorialId) id = GetFirstRealConfigId();
        if (configs.Find(config => config.GetConfigId() == id) is { } found) return found;
        LogChannels.GlubPass.Error("can't find config with name " + id);
        return configs[0];
    }
}
