using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>The trophies that a match brings at each mastery level.</summary>
public sealed class RewardMasterySettings
{
    public const string rootSettingsId = "mastery";

    public List<RewardSettings> m_settings = [];
    public int m_spread = 5;

    public static void Load(string path) => SettingsFile.Read<RewardMasterySettings>(path).ApplyToLocalSettings();

    /// <summary>For the first place, or for any other.</summary>
    public static int GetResultTrophies(int masteryLevel, bool won) => LocalSettings.GetInt(GetEarningsTrophiesKey(masteryLevel, won));

    /// <summary>How many more or fewer chance may make of them.</summary>
    public static int GetSpread() => LocalSettings.GetInt(GetSpreadTrohiesKey());

    public static KeyInfo GetEarningsTrophiesKey(int mastery, bool win) => new(Type.Int, $"{rootSettingsId}.{mastery}.{(win ? "win" : "loss")}");

    public static KeyInfo GetSpreadTrohiesKey() => new(Type.Int, rootSettingsId + ".spread");

    void ApplyToLocalSettings()
    {
        for (var i = 0; i < m_settings.Count; i++)
        {
            LocalSettings.Add(GetEarningsTrophiesKey(i, true), m_settings[i].winTrophies);
            LocalSettings.Add(GetEarningsTrophiesKey(i, false), m_settings[i].loseTrophies);
        }

        LocalSettings.Add(GetSpreadTrohiesKey(), m_spread);
    }

    /// <summary>One mastery level; its number is its place in the list.</summary>
    public sealed class RewardSettings
    {
        public int winTrophies;

        /// <summary>Added as it stands: below 0 it takes some away.</summary>
        public int loseTrophies;
    }
}
