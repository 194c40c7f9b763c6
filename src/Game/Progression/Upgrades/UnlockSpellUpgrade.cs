/*
 * Adds the spell's fresh data to the configuration first, then tells the listeners, who can rely
 * on it.
 */
namespace Tumbloo;

/// <summary>A new spell.</summary>
public sealed class UnlockSpellUpgrade : SpellUpgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData)
    {
        var spell = Spell;
        playerData.AddSpellData(spell, SpellFactory.CreateSpellData(spell));
        playerData.onSpellUnlocked?.Invoke(spell);
    }
}
