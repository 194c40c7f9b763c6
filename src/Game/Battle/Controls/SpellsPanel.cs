using Engine;

namespace Tumbloo;

/// <summary>The player's spell buttons, as many as its race can ever have.</summary>
public sealed class SpellsPanel : Component
{
    readonly OrderedDictionary<SpellID, SpellButton> m_spellButtons = [];
    PlayerManager? m_player;

    public required Func<SpellID, Control> SpellCardTemplate { get; init; }
    public required Control SpellCardsContainer { get; init; }

    public bool HasCastingButton
    {
        get
        {
            foreach (var (_, button) in m_spellButtons)
            {
                if (button.isCasting) return true;
            }

            return false;
        }
    }

    public void Setup(PlayerManager player)
    {
        m_player = player;
        var (glubs, configuration) = (MetagameInfo.Instance.GlubsData, player.playerConfiguration);
        foreach (var spell in glubs.GetAllSpellIDs(player.GlubRaceID))
        {
            var button = Game.Scenes.Add(SpellCardTemplate(spell), SpellCardsContainer).Get<SpellButton>();
            // The configuration knows nothing about spells that are still locked.
            button.Setup(player, spell, configuration.HasSpell(spell) ? configuration.GetSpellManaCost(spell) : glubs.GetManaCost(player.GlubRaceID, spell, nightmareOn: false));
            button.frozenEffect.buttonIndex = m_spellButtons.Count;
            m_spellButtons.Add(spell, button);
        }
    }

    public SceneObject GetSpellButton(SpellID spell) => m_spellButtons[spell].Object;

    protected override void Frame(float seconds)
    {
        if (m_player == null || GameManager.Instance is not { GameHasStarted: true } match) return;
        foreach (var (_, button) in m_spellButtons)
        {
            button.frozenEffect.SetFrozen(!m_player.spellsCastingEnabled);
            if (match.GameHasEnded) button.Cancel();
            if (button.state == SpellButton.State.Locked) continue;
            var next = m_player.manaPoints >= button.castCost ? SpellButton.State.Ready : SpellButton.State.NotEnoughMana;
            if (next != button.state) button.state = next;
        }
    }
}
