/*
 * Hands the factor for Subdivide to the player's configuration. The spell is fixed in the code, so
 * the factor alone needs a key beside the common ones; it is written at loading and read back for
 * both the effect and the text.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>Subdivide makes more creatures of each size; a whole number, unlike the other factors.</summary>
public sealed class SubdivideSpellMultiplierUpgrade : Upgrade
{
    public int m_multiplier;

    KeyInfo MultiplierKey => Key(Type.Int, m_upgradeId, "multiplier");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(MultiplierKey, m_multiplier);
    }

    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetSubdivideSpellMultipler(LocalSettings.GetInt(MultiplierKey));

    protected override string PrepareStringsVar(string originString) =>
        WithValue(WithSpell(originString, SpellID.Subdivide), LocalSettings.GetInt(MultiplierKey));
}
