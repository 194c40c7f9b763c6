/*
 * Moves the piggy bank's settings from a file into LocalSettings, where they are found by key.
 * Load reads the document, lets each tier store its values under its position in the list, and
 * then adds the values that hold for all tiers. Writing and reading share the key methods, so a
 * key's name is spelled in one place only.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>The piggy bank, which fills while the player fights and is bought when it is full.</summary>
public sealed class PiggyBankDatabase
{
    /// <summary>
    /// The first part of the keys built here and in PiggyTierSettings, which keeps them together
    /// under one root.
    /// </summary>
    public const string s_rootSettingsId = "piggy";

    public int matchesAfterTutorialToActivate;
    /// <summary>
    /// The order counts: a tier's place, from 0, becomes part of its keys, so moving a tier in the
    /// file renumbers its settings.
    /// </summary>
    public List<PiggyTierSettings> tiers = [];
    public int secondsUntilExpireNotification;

    /// <summary>
    /// Reads the stored setting, not the field above, so Load has to run first for the file's
    /// number to be found.
    /// </summary>
    public static int MatchesToActivate => LocalSettings.GetInt(GetMatchesToActivateKey());

    public static void Load(string path)
    {
        var settings = SettingsFile.Read<PiggyBankDatabase>(path);
        for (var i = 0; i < settings.tiers.Count; i++) settings.tiers[i].ApplyToLocalSettings(i);
        LocalSettings.Add(GetMatchesToActivateKey(), settings.matchesAfterTutorialToActivate);
        // Tiers lie under numbered keys, so the count tells how far the numbers go: with 3 tiers,
        // positions 0 to 2 are filled.
        LocalSettings.Add(GetNumTiersKey(), settings.tiers.Count);
        LocalSettings.Add(GetSecondsToExpireNotificationKey(), settings.secondsUntilExpireNotification);
    }

    public static KeyInfo GetMatchesToActivateKey() => new(Type.Int, s_rootSettingsId + ".matchesToActivate");
    public static KeyInfo GetNumTiersKey() => new(Type.Int, s_rootSettingsId + ".numTiers");
    public static KeyInfo GetSecondsToExpireNotificationKey() => new(Type.Int, s_rootSettingsId + ".secondsToExpireNotification");
}

/// <summary>One size of piggy bank.</summary>
public sealed class PiggyTierSettings
{
    public int gainsPerBattle;

    /// <summary>The product that opens it.</summary>
    public string associatedIAP = "";
    public int expirationSeconds;
    public int capacity;

    public void ApplyToLocalSettings(int position)
    {
        LocalSettings.Add(GetGainsPerBattleKey(position), gainsPerBattle);
        LocalSettings.Add(GetIAPKey(position), associatedIAP);
        LocalSettings.Add(GetExpirationSecondsKey(position), expirationSeconds);
        LocalSettings.Add(GetCapacityKey(position), capacity);
    }

    public static KeyInfo GetGainsPerBattleKey(int position) => Key(Type.Int, position, "gainsPerBattle");
    public static KeyInfo GetIAPKey(int position) => Key(Type.String, position, "iap");
    public static KeyInfo GetExpirationSecondsKey(int position) => Key(Type.Int, position, "expirationSecs");
    public static KeyInfo GetCapacityKey(int position) => Key(Type.Int, position, "capacity");

    /// <summary>
    /// Position 1 with the name "capacity" gives "piggy.1.capacity".
    /// </summary>
    static KeyInfo Key(Type type, int position, string name) => new(type, $"{PiggyBankDatabase.s_rootSettingsId}.{position}.{name}");
}
