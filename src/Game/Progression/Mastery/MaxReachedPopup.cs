using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Celebrates a new rank of the chosen race, and says what comes next.</summary>
public sealed class MaxReachedPopup : SimplePopup
{
    public required Image BadgeIcon { get; init; }
    public required Label MasteryName { get; init; }
    public required Label Message { get; init; }

    protected override void Opened()
    {
        var race = MetagameInfo.Instance.PlayerGlubSelected;
        var text = MasteryManager.IsGlubMaxPossibleMastery(race) ? TB_STR_NEW_GLUB_RANK_POSSIBLE_MAX_TEXT
            : MasteryManager.IsGlubMaxMastery(race) ? TB_STR_NEW_GLUB_RANK_LOCAL_MAX_TEXT
            : TB_STR_NEW_GLUB_RANK_MORE_LEVELS_TEXT;
        Message.Text = Localization.GetTranslation(text).Replace(VariableNames.RaceTitle, MetagameInfo.Instance.GlubsData.GetTitle(race));
        var level = MasteryManager.GetGlubMasteryLevel(race);
        BadgeIcon.Picture = MasteryBadges.GetSprite(level, bigBadge: true);
        MasteryName.Text = MasteryBadges.GetMasteryName(level) ?? "";
        AnalyticsController.Instance.OnMasteredPopupShown(race);
    }
}
