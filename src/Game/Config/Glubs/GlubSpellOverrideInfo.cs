namespace Tumbloo;

/// <summary>What is different about a race in the hands of an opponent who shows it off.</summary>
public sealed class GlubSpellOverrideInfo
{
    public List<LevelUpgradeEntry>? levelUpgradeEntries;
    public List<SpellManaCost>? manaCosts;
}
