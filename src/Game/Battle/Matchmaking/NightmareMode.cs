using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>Opponents of a race that is offered for sale now show how strong it is.</summary>
public static class NightmareMode
{
    public static bool IsNightmareModeEnabled => BattleConfig.General.nightmareGlubsEnabled;

    public static bool IsNightmareModeEnabledFor(GlubRaceID race) =>
        IsNightmareModeEnabled && (SmartOffersManager.Instance.IsGlubOffered(race) || LocalSettings.GetBool(Debug.forceNightmareGlubs));

    public static GlubRaceID ChooseNightmareGlub() => SmartOffersManager.Instance.GetRandomOfferedGlub();

    /// <summary>The races on offer, for reports; empty when no opponent can show one.</summary>
    public static string GetCurrentNightmareState() => string.Join(',', OfferedGlubs().Select(MetagameInfo.Instance.GlubsData.GetAnalyticsName));

    public static void OutputNightmareValues()
    {
        if (!AppConfig.IsDebugBuild || OfferedGlubs() is not { Count: > 0 } races) return;
        LogChannels.Matchmaking.Write($"nightmare mode glubs {string.Join(", ", races)}, chance to get {BattleConfig.General.nightmareGlubsProbability}");
    }

    public static bool ShouldUseNightmareGlub() =>
        IsNightmareModeEnabled && SmartOffersManager.Instance.HasGlubOffered && Runtime.Current.Random.Unit() <= BattleConfig.General.nightmareGlubsProbability;

    static List<GlubRaceID> OfferedGlubs() =>
        IsNightmareModeEnabled ? MetagameInfo.Instance.GlubsData.GetGlubsIDs().FindAll(SmartOffersManager.Instance.IsGlubOffered) : [];
}
