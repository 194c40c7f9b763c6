using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>A spell for less mana.</summary>
public sealed class DecreaseManaCostUpgrade : Upgrade
{
    public SpellID m_spellId;
    public int m_decreasing;

    KeyInfo SpellKey => Key(Type.String, m_upgradeId, "spellId");

    KeyInfo DecreasingKey => Key(Type.Int, m_upgradeId, "decreasing");

    SpellID Spell => Names.EnumFromValue<SpellID>(LocalSettings.GetString(SpellKey) ?? "");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(SpellKey, Names.EnumToKeyId(m_spellId));
        LocalSettings.Add(DecreasingKey, m_decreasing);
    }

    public override void UpgradeMe(PlayerConfiguration playerData) =>
        playerData.SetSpellManaCost(Spell, Math.Max(0, playerData.GetSpellManaCost(Spell) - LocalSettings.GetInt(DecreasingKey)));

    protected override string PrepareStringsVar(string originString) => WithValue(WithSpell(originString, Spell), LocalSettings.GetInt(DecreasingKey));
}
