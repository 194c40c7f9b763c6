/*
 * Tells the player that the selected race has no trophies to win and offers two ways on. Build
 * makes the controls and ties the buttons to the popup, and Opened fills in badge and texts for
 * the race. Either button goes through CloseThen, which reports the choice and raises the event
 * that leads on; closing without a choice only reports a refusal.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Warns before a match that the chosen race can't win trophies, and leads to a way out.</summary>
public sealed class MaxMasteryPopup : SimplePopup, IPopup
{
    /// <summary>
    /// Kept from Opened on, so the report names the race that the popup described.
    /// </summary>
    GlubRaceID m_glubRaceID;

    public static string Path => "Popups/MaxMasteryPopup";

    public required Image Badge { get; init; }
    public required Label Message { get; init; }
    public required Label LeftButtonText { get; init; }

    public static Control Build()
    {
        var badge = new Image { Size = new(260) };
        var message = PopupCard.Text(longestLine: 740);
        var left = new TextButton { Look = Looks.Blue };
        var play = new TextButton { Components = { new LocalizedText(TB_STR_PLAY_WITHOUT_REWARD) } };
        var card = new PopupCard(TB_STR_CANT_RANK_UP)
        {
            Spacing = 28,
            Children = { badge, message, new Row { Spacing = 40, Children = { left, play } } },
        };
        var popup = new MaxMasteryPopup { Area = card, CloseButton = card.AddCloseButton(), Badge = badge, Message = message, LeftButtonText = left.Label };
        left.Clicked += popup.OnUpgradePressed;
        play.Clicked += popup.OnContinuePressed;
        return PopupMotion.OnVeil(popup);
    }

    /// <summary>To the races, for an upgrade or another choice.</summary>
    public void OnUpgradePressed() => CloseThen(accepted: false, new ShouldOpenGlubSelect());

    public void OnContinuePressed() => CloseThen(accepted: true, new ShouldStartGameplay());

    protected override void CloseRequested()
    {
        Report(accepted: false);
        Close();
    }

    protected override void Opened()
    {
        m_glubRaceID = MetagameInfo.Instance.PlayerGlubSelected;
        Badge.Picture = MasteryBadges.GetSprite(MasteryManager.GetGlubMasteryLevel(m_glubRaceID), bigBadge: true);
        // A race at its final limit gains nothing from an upgrade, so the left button offers to
        // select another; otherwise it offers the upgrade. Whether the race is at a limit at all
        // is not checked here.
        var isHighestOfAll = MasteryManager.IsGlubMaxPossibleMastery(m_glubRaceID);
        LocalizedText.Show(Message, isHighestOfAll ? TB_STR_CANT_RANK_UP_MAX_POSSIBLE_TEXT : TB_STR_CANT_RANK_UP_MAX_TEXT);
        LocalizedText.Show(LeftButtonText, isHighestOfAll ? TB_STR_SELECT : TB_STR_UPGRADE);
    }

    void CloseThen(bool accepted, GameEvent next)
    {
        // A second press while the popup closes would otherwise add another action, and with it a
        // second report and event.
        if (IsClosing) return;
        // Added before Close, so that the action is in place when closing begins.
        AddCloseOrOkClickedAction(() =>
        {
            Report(accepted);
            EventManager.Instance.Raise(next);
        });
        Close();
    }

    void Report(bool accepted) => AnalyticsController.Instance.OnNoRewardPopupShown(accepted, m_glubRaceID);
}
