using System.Numerics;
using Tumbloo.Tutorial;

namespace Tumbloo;

/// <summary>Casts a spell: pressed, pulled out into the arena, and let go over the creatures it shall reach.</summary>
public sealed class SpellButton : Component
{
    State m_state = State.Locked;
    SpellID m_spellId;
    PlayerManager? m_player;
    FingerCircle? m_pointerObject;
    BaseTutorialBattleProcessor? m_tutorialProcessor;

    public enum State { Ready, NotEnoughMana, Locked }

    public required Image AbilityIcon { get; init; }
    public required Label ManaText { get; init; }

    /// <summary>In place of the price of a spell that the player's race has to learn first.</summary>
    public required Control LockSign { get; init; }

    /// <summary>Switched off, nothing can be pressed.</summary>
    public required PointerEvents Events { get; init; }

    /// <summary>Shines while the player has the mana for it.</summary>
    public required Control YellowBorderOncost { get; init; }
    public required SpellButtonFrozenEffect frozenEffect { get; init; }
    public required DisabledEffectSimpleSprite DisabledEffect { get; init; }

    /// <summary>Pressed and let go without being pulled out, which casts nothing.</summary>
    public event Action? Tapped;

    /// <summary>In points of mana.</summary>
    public int castCost { get; private set; }

    /// <summary>In metres.</summary>
    public float CastRadius => m_player?.RadiusOf(m_spellId) ?? 0;

    /// <summary>Pressed, and able to cast.</summary>
    public bool isCasting { get; set; }

    public State state
    {
        get => m_state;
        set
        {
            m_state = value;
            DisabledEffect.ShowAsDisabled(value != State.Ready);
            Events.Enabled = value == State.Ready;
            YellowBorderOncost.Active = value == State.Ready;
            LockSign.Active = value == State.Locked;
            ManaText.Active = value != State.Locked;
        }
    }

    public void Setup(PlayerManager player, SpellID spellId, int manaCost)
    {
        (m_player, m_spellId, castCost) = (player, spellId, manaCost);
        var metagame = MetagameInfo.Instance;
        AbilityIcon.Picture = LocalSettings.GetSprite(SpellSettings.GetIconKey(spellId, metagame.PlayerGlubSelected));
        var isUnlocked = player.playerConfiguration.HasSpell(spellId)
            && (metagame.MatchSettingsOverride?.spellsIdsAvailable.Contains(spellId) ?? true);
        state = isUnlocked ? State.NotEnoughMana : State.Locked;
        ManaText.Text = castCost.ToString();
        m_tutorialProcessor = Game.Scenes.FindFirst<BaseTutorialBattleProcessor>();
        m_pointerObject = player.GetPlayerSpellCircle(spellId, Vector2.Zero);
        m_pointerObject.Hide();
    }

    /// <summary>The mana, unless it is something else.</summary>
    public string WhatIsMissing() =>
        state == State.NotEnoughMana ? Refusal.Missing($"<sprite={TextIcons.Mana}> {MathF.Ceiling(castCost - m_player!.manaPoints)}") : "";

    /// <summary>Lets go without casting.</summary>
    public void Cancel()
    {
        if (!isCasting) return;
        isCasting = false;
        m_pointerObject?.Hide();
    }

    protected override void Created()
    {
        Events.Down += _ => OnPointerDown();
        Events.Left += _ => OnPointerExit();
        Events.Up += _ => OnPointerUp();
    }

    protected override void LateFrame()
    {
        // The camera may move while the pointer rests.
        if (isCasting && m_pointerObject is { IsVisible: true } circle) circle.Object.Position = PointerPlace;
    }

    Vector2 PointerPlace => Camera.Main?.ToWorld(Game.Input.Pointer) ?? default;

    void OnPointerDown()
    {
        if (m_player == null || m_player.manaPoints < castCost) return;
        m_player.beingCastedSpell = m_spellId;
        isCasting = m_tutorialProcessor is not { Exists: true, IsActive: true } tutorial || tutorial.IsEnabledForTutorial(m_spellId);
    }

    void OnPointerExit()
    {
        if (!isCasting || m_pointerObject is not { IsVisible: false } circle || !Game.Input.IsDown()) return;
        m_player!.UpdatePlayerSpellCircleSize(m_spellId);
        circle.Object.Position = PointerPlace;
        circle.Show();
    }

    void OnEndDrag()
    {
        if (!isCasting || m_pointerObject is not { IsVisible: true } circle) return;
        m_player!.CastSpell(m_spellId, circle.Object.Position, circle.Object.LocalScale.X);
        Cancel();
    }

    void OnPointerUp()
    {
        if (m_pointerObject is { IsVisible: true })
        {
            OnEndDrag();
            return;
        }

        if (isCasting) Tapped?.Invoke();
        isCasting = false;
    }
}
