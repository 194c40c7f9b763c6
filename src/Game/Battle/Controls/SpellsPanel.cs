namespace Tumbloo;

/// <summary>The player's spell buttons, as many as its race can ever have.</summary>
public sealed class SpellsPanel : Component
{
    // In so many matches the water is explained before it comes.
    const int WaterHints = 3;

    readonly OrderedDictionary<SpellID, SpellButton> m_spellButtons = [];
    PlayerManager? m_player;
    ArtefactButton? m_artefactButton;
    bool m_waterExplained;
    Control? m_waterHint;

    public required Func<SpellID, Control> SpellCardTemplate { get; init; }
    public required Control SpellCardsContainer { get; init; }
    public required SpellGuide Guide { get; init; }
    public required LastSeconds LastSeconds { get; init; }
    public required Func<Control> ArtefactCardTemplate { get; init; }

    /// <summary>Stays as it is for a player without an active artefact.</summary>
    public required Control ArtefactCardContainer { get; init; }

    public bool HasCastingButton => CastingButton != null;

    /// <summary>The one that is pressed or pulled.</summary>
    public SpellButton? CastingButton
    {
        get
        {
            foreach (var (_, button) in m_spellButtons)
            {
                if (button.isCasting) return button;
            }

            return null;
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
            button.Setup(player, spell,
                configuration.HasSpell(spell) ? configuration.GetSpellManaCost(spell) : glubs.GetManaCost(player.GlubRaceID, spell, nightmareOn: false));
            button.Tapped += () => Guide.Show(button);
            button.frozenEffect.buttonIndex = m_spellButtons.Count;
            m_spellButtons.Add(spell, button);
        }

        if (player.GetActiveArtefacts.FirstOrDefault() is not { } artefact) return;
        if (player.GetActiveArtefacts.Count > 1) Game.Log.Warn("More than 1 active artefact found! Will take only first of them.");
        m_artefactButton = Game.Scenes.Add(ArtefactCardTemplate(), ArtefactCardContainer).Get<ArtefactButton>();
        m_artefactButton.Setup(artefact);
        m_artefactButton.frozenEffect.buttonIndex = m_spellButtons.Count;
    }

    /// <summary>Lets go of whatever is pressed or pulled, without casting it. False when nothing was.</summary>
    public bool StopAiming()
    {
        var button = CastingButton;
        button?.Cancel();
        return (m_artefactButton?.Cancel() ?? false) || button != null;
    }

    public SceneObject GetSpellButton(SpellID spell) => m_spellButtons[spell].Object;

    protected override void Frame(float seconds)
    {
        if (m_player == null || GameManager.Instance is not { GameHasStarted: true } match) return;
        if (match.GameHasEnded) StopAiming();
        foreach (var (_, button) in m_spellButtons)
        {
            button.frozenEffect.SetFrozen(!m_player.spellsCastingEnabled);
            if (button.state == SpellButton.State.Locked) continue;
            var next = m_player.manaPoints >= button.castCost ? SpellButton.State.Ready : SpellButton.State.NotEnoughMana;
            if (next != button.state) button.state = next;
        }

        m_artefactButton?.frozenEffect.SetFrozen(!m_player.spellsCastingEnabled);
        if (LastSeconds.IsCounting && !m_waterExplained) ExplainWater();
        // What a button says of itself has the same place, and whoever aims needs to see the creatures.
        var artefactNeedsRoom = m_artefactButton is { IsCasting: true } or { TutorialTooltip.Active: true };
        m_waterHint?.Active = !HasCastingButton && !artefactNeedsRoom && !Game.Interface.IsOver(SpellCardsContainer);
    }

    /// <summary>Says who drowns, and which spell of the player helps: above its button, if there is one.</summary>
    void ExplainWater()
    {
        m_waterExplained = true;
        var explained = Game.Preferences.ReadInt(PreferenceKeys.WaterExplained);
        if (explained >= WaterHints) return;
        Game.Preferences.WriteInt(PreferenceKeys.WaterExplained, explained + 1);
        var (spell, helper) = m_spellButtons.FirstOrDefault(entry => entry is { Key: SpellID.Jump or SpellID.Tower, Value.state: not SpellButton.State.Locked });
        m_waterHint = Game.Scenes.Add(SpellButtons.BubbleAbove(), helper?.Object ?? SpellCardsContainer);
        var bubble = m_waterHint.Get<Tooltip>();
        if (helper == null) bubble.PointAtNothing();
        bubble.Caption.Text = helper == null
            ? Localization.GetTranslation(Identifiers.TB_STR_TUTORIAL_WATER)
            : Localization.GetTranslation(Identifiers.TB_STR_TUTORIAL_WATER_SPELL).Replace(VariableNames.SpellTitle, SpellSettings.GetTitle(spell));
        m_waterHint.DestroyAfter(LastSeconds.Timer.secondsLeft);
    }
}
