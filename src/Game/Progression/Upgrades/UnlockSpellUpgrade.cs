using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>A new spell.</summary>
public sealed class UnlockSpellUpgrade : Upgrade
{
    public SpellID m_spellId;

    KeyInfo SpellKey => Key(Type.String, m_upgradeId, "spellId");

    SpellID Spell => Names.EnumFromValue<SpellID>(LocalSettings.GetString(SpellKey) ?? "");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(SpellKey, Names.EnumToKeyId(m_spellId));
    }

    public override void UpgradeMe(PlayerConfiguration playerData)
    {
        var spell = Spell;
        playerData.AddSpellData(spell, SpellFactory.CreateSpellData(spell));
        playerData.onSpellUnlocked?.Invoke(spell);
    }

    protected override string PrepareStringsVar(string originString) => WithSpell(originString, Spell);
}
