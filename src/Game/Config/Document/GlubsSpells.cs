namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>One spell of a race, with its price in mana.</summary>
public sealed class GlubsSpells : ABaseConfigClass
{
    public string raceId = "";
    public string spellId = "";
    public int manaCost;
    public int nightmareManaCost;
}
