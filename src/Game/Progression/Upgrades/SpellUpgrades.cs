/*
 * Upgrades that act on one spell, with the spell and the amount kept in the settings. Loading
 * writes them through ApplyToLocalSettings; UpgradeMe and the texts then read them back through
 * the same keys, so the fields serve only to bring the values in.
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

    /// <summary>That of the button in a match, to be known again there.</summary>
    public override Color Color => SpellButtons.ColorOf(Spell);

    KeyInfo SpellKey => Key(Type.String, m_upgradeId, "spellId");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(SpellKey, Names.EnumToKeyId(m_spellId));
    }

    protected override string PrepareStringsVar(string originString) => WithSpell(originString, Spell);
}

/// <summary>A new spell.</summary>
public sealed class UnlockSpellUpgrade : SpellUpgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData)
    {
        // Read once, so that the data and the event are about the same spell.
        var spell = Spell;
        playerData.AddSpellData(spell, SpellFactory.CreateSpellData(spell));
        // Comes after AddSpellData, so listeners find the spell already in the configuration.
        playerData.onSpellUnlocked?.Invoke(spell);
    }
}

/// <summary>A spell for less mana.</summary>
public sealed class DecreaseManaCostUpgrade : SpellUpgrade
{
    public int m_decreasing;

    KeyInfo DecreasingKey => Key(Type.Int, m_upgradeId, "decreasing");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(DecreasingKey, m_decreasing);
    }

    /// <summary>
    /// The cost stops at 0: a spell for 3 mana with a decrease of 5 gives -2 and so costs 0.
    /// </summary>
    public override void UpgradeMe(PlayerConfiguration playerData) =>
        playerData.SetSpellManaCost(Spell, Math.Max(0, playerData.GetSpellManaCost(Spell) - LocalSettings.GetInt(DecreasingKey)));

    protected override string PrepareStringsVar(string originString) => WithValue(base.PrepareStringsVar(originString), LocalSettings.GetInt(DecreasingKey));
}
