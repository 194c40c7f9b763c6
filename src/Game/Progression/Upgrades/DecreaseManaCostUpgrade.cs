/*
 * Lowers the mana cost of one spell: ApplyToLocalSettings stores the amount under the upgrade's
 * key, and UpgradeMe and the text read it back from there.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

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
    /// The cost stops at zero: 3 lowered by 5 becomes 0.
    /// </summary>
    public override void UpgradeMe(PlayerConfiguration playerData) =>
        playerData.SetSpellManaCost(Spell, Math.Max(0, playerData.GetSpellManaCost(Spell) - LocalSettings.GetInt(DecreasingKey)));

    protected override string PrepareStringsVar(string originString) => WithValue(base.PrepareStringsVar(originString), LocalSettings.GetInt(DecreasingKey));
}
