using System.Numerics;
using Tumbloo.Tutorial;

namespace Tumbloo;

/// <summary>Casts the player's active artefact: by a tap, or pulled into the arena like a spell where it has to be aimed.</summary>
public sealed class ArtefactButton : Component
{
    ActiveArtefactEffect? m_artefact;
    BaseTutorialBattleProcessor? m_tutorialProcessor;
    bool m_isTargeting;
    bool m_canBeCast;
    bool m_isReminding;
    Vector2 m_lastPointerPosition;

    public required Image Icon { get; init; }
    public required Label UsesText { get; init; }

    /// <summary>Holds the number of uses; an artefact without limit has none.</summary>
    public required Control UsesLeftContainer { get; init; }

    /// <summary>Switched off while it can't be cast.</summary>
    public required PointerEvents Events { get; init; }
    public required DisabledEffectSimpleSprite DisabledEffect { get; init; }
    public required SpellButtonFrozenEffect frozenEffect { get; init; }

    /// <summary>Comes when the player's first artefact is ready, and for whoever pulls what wants a tap, or taps what wants a pull.</summary>
    public required Control TutorialTooltip { get; init; }

    /// <summary>Pressed or pulled.</summary>
    public bool IsCasting { get; private set; }

    public bool CanBeCast => m_artefact is { canBeCast: true };

    public void Setup(ActiveArtefactEffect artefact)
    {
        m_artefact = artefact;
        m_tutorialProcessor = Game.Scenes.FindFirst<BaseTutorialBattleProcessor>();
        Icon.Picture = ArtefactVisualSettings.GetSprite(artefact.artefactData.artefactId) ?? Icon.Picture;
        LocalizedText.Show(TutorialTooltip.Get<Tooltip>().Caption, artefact.controlMode == ActiveArtefactEffect.ControlMode.TargetToActivate
            ? Identifiers.TB_STR_ARTEFACT_TUTORIAL_6_TEXT_PULL
            : Identifiers.TB_STR_ARTEFACT_TUTORIAL_6_TEXT);
        artefact.GetFingerPointer()?.Hide();
        UpdateVisuals();
    }

    /// <summary>Lets go without casting. False when nobody held it.</summary>
    public bool Cancel()
    {
        if (!IsCasting) return false;
        (IsCasting, m_isTargeting) = (false, false);
        AimingPointer?.Hide();
        return true;
    }

    protected override void Created()
    {
        Events.Down += _ => OnPointerDown();
        Events.Left += _ => OnPointerExit();
        Events.Up += _ => OnPointerUp();
    }

    protected override void Frame(float seconds)
    {
        if (m_artefact == null) return;
        UpdateVisuals();
        // A player who presses something needs no more help.
        if (m_isReminding && Game.Input.IsDown()) (m_isReminding, TutorialTooltip.Active) = (false, false);
        if (CanBeCast && !m_canBeCast && ArtefactTutorialController.NeedShowGameplayTooltip())
        {
            TutorialTooltip.Active = true;
            ArtefactTutorialController.OnGameplayTooltipShown();
        }

        m_canBeCast = Events.Enabled = CanBeCast;
    }

    // The camera may move while the pointer rests.
    protected override void LateFrame()
    {
        if (m_isTargeting) MovePointer();
    }

    void UpdateVisuals()
    {
        var artefact = m_artefact!;
        UsesLeftContainer.Active = !artefact.isInfinite;
        UsesText.Text = artefact.usesLeft.ToString();
        DisabledEffect.ShowAsDisabled(artefact.usesLeft == 0 ? 1 : 1 - artefact.GetCooldownReadyPercentage());
    }

    void OnPointerDown()
    {
        if (!CanBeCast || m_tutorialProcessor is { Exists: true, IsActive: true }) return;
        IsCasting = true;
        if (!TutorialTooltip.Active) return;
        if (!m_isReminding) ArtefactTutorialController.OnGameplayTooltipHidden();
        (m_isReminding, TutorialTooltip.Active) = (false, false);
    }

    void OnPointerExit()
    {
        if (!IsCasting || m_isTargeting || !Game.Input.IsDown()) return;
        m_isTargeting = true;
        if (AimingPointer is not { } pointer) return;
        MovePointer();
        pointer.Show();
    }

    /// <summary>Casts nothing when a tap slid off the button, nor when an artefact that needs aiming was never pulled out of it.</summary>
    void OnPointerUp()
    {
        var (casts, aimed) = (IsCasting, m_isTargeting);
        (IsCasting, m_isTargeting) = (false, false);
        if (!casts) return;
        if (aimed != (m_artefact!.controlMode == ActiveArtefactEffect.ControlMode.TargetToActivate))
        {
            m_isReminding = TutorialTooltip.Active = true;
            return;
        }

        GameManager.Instance?.HumanPlayer?.CastArtefactSpell(m_artefact.artefactData.artefactId, aimed ? m_lastPointerPosition : Vector2.Zero);
        // Asked anew: the cast may keep the circle that it was aimed with for its effect.
        if (aimed) AimingPointer?.Hide();
    }

    /// <summary>It reddens where nothing can be cast.</summary>
    void MovePointer()
    {
        if (AimingPointer is not { } pointer) return;
        m_lastPointerPosition = Camera.Main?.ToWorld(Game.Input.Pointer) ?? default;
        var valid = m_artefact!.ValidateTargetPosition(m_lastPointerPosition);
        pointer.SetPointerValid(valid != null);
        pointer.Object.Position = valid ?? m_lastPointerPosition;
    }

    FingerCircle? AimingPointer => m_artefact is { controlMode: ActiveArtefactEffect.ControlMode.TargetToActivate } ? m_artefact.GetFingerPointer() : null;
}
