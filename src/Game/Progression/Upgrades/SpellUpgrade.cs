/*
 * Carries one spell from the data to the settings and back: ApplyToLocalSettings stores its key id
 * under the upgrade's own key, and Spell parses that setting anew at each read, so a changed
 * setting counts at once.
 */
using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>Something that concerns one spell, which the data names.</summary>
public abstract class SpellUpgrade : Upgrade
{
    public SpellID m_spellId;

    protected SpellID Spell => Names.EnumFromValue<SpellID>(LocalSettings.GetString(SpellKey) ?? "");

    KeyInfo SpellKey => Key(Type.String, m_upgradeId, "spellId");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(SpellKey, Names.EnumToKeyId(m_spellId));
    }

    protected override string PrepareStringsVar(string originString) => WithSpell(originString, Spell);
}
