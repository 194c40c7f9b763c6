using System.Text.Json.Nodes;
using static Tumbloo.Helper.Backend;

namespace Tumbloo;

/// <summary>A player's progress in a few numbers, to tell two copies of it apart.</summary>
public sealed class OnlineSaveSummary(JsonObject profile)
{
    public int CurrentSoft { get; } = ParseIntOrDefault(profile, AnalyticsKeys.User.CurrentSoft, 0);
    public int CurrentHard { get; } = ParseIntOrDefault(profile, AnalyticsKeys.User.CurrencyHardCurrent, 0);
    public int WorldsUnlocked { get; } = ParseIntOrDefault(profile, AnalyticsKeys.User.WorldsUnlocked, 0);
    public int NumPurchases { get; } = ParseIntOrDefault(profile, "number_of_purchases", 0);

    /// <summary>How many races the player has.</summary>
    public int NumGlubs { get; } = ParseString(profile, AnalyticsKeys.User.GlubLevels, out var levels) ? levels.Split("glub_id").Length - 1 : 0;
    public string Version { get; } = ParseString(profile, "app_version", out var version) ? version : "0.0.0";
}
