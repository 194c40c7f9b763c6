using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>The piggy bank, which fills while the player fights and is bought when it is full.</summary>
public sealed class PiggyBankDatabase
{
    public const string s_rootSettingsId = "piggy";

    public int matchesAfterTutorialToActivate;
    public List<PiggyTierSettings> tiers = [];
    public int secondsUntilExpireNotification;

    public static int MatchesToActivate => LocalSettings.GetInt(GetMatchesToActivateKey());

    public static void Load(string path)
    {
        var settings = SettingsFile.Read<PiggyBankDatabase>(path);
        for (var i = 0; i < settings.tiers.Count; i++) settings.tiers[i].ApplyToLocalSettings(i);
        LocalSettings.Add(GetMatchesToActivateKey(), settings.matchesAfterTutorialToActivate);
        LocalSettings.Add(GetNumTiersKey(), settings.tiers.Count);
        LocalSettings.Add(GetSecondsToExpireNotificationKey(), settings.secondsUntilExpireNotification);
    }

    public static KeyInfo GetMatchesToActivateKey() => new(Type.Int, s_rootSettingsId + ".matchesToActivate");
    public static KeyInfo GetNumTiersKey() => new(Type.Int, s_rootSettingsId + ".numTiers");
    public static KeyInfo GetSecondsToExpireNotificationKey() => new(Type.Int, s_rootSettingsId + ".secondsToExpireNotification");
}
