using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Celebrates a new rank of the chosen race, and says what comes next.</summary>
public sealed class MaxReachedPopup : SimplePopup, IPopup
{
    const float Width = 740;

    public static string Path => "Popups/MaxReachedPopup";

    public required Image BadgeIcon { get; init; }
    public required Label MasteryName { get; init; }
    public required Label Message { get; init; }

    public static Control Build()
    {
        var badge = new Image { Components = { new Appearing { Delay = 0.2, Seconds = 0.4, From = 0.2f } } };
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(500), Tint = Palette.Gold.WithAlpha(0.45f),
            Components = { new Transform2DRotator() },
        };
        var name = new Label { Look = Looks.Title with { Size = 68 } };
        var message = PopupCard.Text(longestLine: Width);
        var ok = PopupCard.Ok();
        var card = new PopupCard
        {
            Spacing = 24,
            Title = { Components = { new LocalizedText(TB_STR_NEW_RANK_POPUP_TITLE) } },
            Children = { new Control { Size = new(Width, 310), Children = { rays, badge } }, name, message, ok },
        };
        return PopupMotion.OnVeil(new MaxReachedPopup { Area = card, OkButton = ok, BadgeIcon = badge, MasteryName = name, Message = message });
    }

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
