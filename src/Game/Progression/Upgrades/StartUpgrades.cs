/*
 * Gains that change how a match begins. The number of sizes goes into the settings at loading, and
 * both UpgradeMe and the description read it back from there, while full mana has no value to
 * store and needs only the common texts and icon.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>The first creature begins bigger.</summary>
public sealed class AdditionalSizesStartUpgrade : Upgrade
{
    public int m_sizes;

    KeyInfo SizesKey => Key(Type.Int, m_upgradeId, "sizes");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(SizesKey, m_sizes);
    }

    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetAdditionalSizesStart(LocalSettings.GetInt(SizesKey));

    protected override string PrepareStringsVar(string originString) => WithValue(originString, LocalSettings.GetInt(SizesKey));
}

/// <summary>All mana is there when the match begins.</summary>
public sealed class FullManaStartUpgrade : Upgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.FullManaStart();
}
