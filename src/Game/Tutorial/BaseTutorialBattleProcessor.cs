namespace Tumbloo.Tutorial;

/// <summary>Guides the player through a match: while it is active, only the spells that it enabled can be cast.</summary>
public class BaseTutorialBattleProcessor : BaseTutorialProcessor
{
    readonly List<SpellID> m_enabledSpells = [];

    /// <summary>The match is over, and the stage with it: also for those who lost.</summary>
    public void OnPlayerWin() => Complete();

    public bool IsEnabledForTutorial(SpellID spell) => m_enabledSpells.Contains(spell);

    public void EnableSpell(SpellID spell) => m_enabledSpells.Add(spell);

    public void DisableSpell(SpellID spell) => m_enabledSpells.Remove(spell);

    public void EnableAllSpells() => m_enabledSpells.AddRange(Enum.GetValues<SpellID>());

    public void DisableAllSpells() => m_enabledSpells.Clear();
}
