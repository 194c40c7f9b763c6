/*
 * Holds the values of one piggy bank tier and stores them in LocalSettings under keys that contain
 * the tier's position. The key methods are public, so readers can build the same key that
 * ApplyToLocalSettings wrote.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>One size of piggy bank.</summary>
public sealed class PiggyTierSettings
{
    public int gainsPerBattle;

    /// <summary>The product that opens it.</summary>
    public string associatedIAP = "";
    public int expirationSeconds;
    public int capacity;

    /// <summary>
    /// The tier doesn't know its own position; the caller passes it, and two tiers given the same
    /// one would share their keys.
    /// </summary>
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
    /// For position 0, the product's key becomes "piggy.0.iap".
    /// </summary>
    static KeyInfo Key(Type type, int position, string name) => new(type, $"{PiggyBankDatabase.s_rootSettingsId}.{position}.{name}");
}
