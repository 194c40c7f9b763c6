namespace Tumbloo;

/// <summary>What a race pays for a spell.</summary>
public sealed class SpellManaCost
{
    public SpellID spellId;
    public int spellCost;
}
