/*
 * Shows the badge, name and figure of the selected race at its present rank, with a message on how
 * much further it can go. Build lays out the controls, and Opened fills them from MasteryManager
 * and MasteryBadges, starts the celebration and reports the popup. Opened does not check that a
 * rank was just gained; that is up to whoever opens it.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Celebrates a new rank of the chosen race, and says what comes next.</summary>
public sealed class MaxReachedPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/MaxReachedPopup";

    public required Control HeroPlace { get; init; }
    public required Image BadgeIcon { get; init; }
    public required Label MasteryName { get; init; }
    public required Label Message { get; init; }

    public static Control Build()
    {
        var hero = new Control { Size = new(430) };
        var badge = new Image { Size = new(430), Components = { new Appearing { Delay = 0.25, Seconds = 0.45, From = 0.1f } } };
        var name = new Label { Look = Looks.Title with { Size = 110 } };
        var message = new Label { Look = Looks.Text with { Size = 40 }, LongestLine = 1300 };
        var ok = PopupCard.Ok();
        var card = new PopupCard(TB_STR_NEW_RANK_POPUP_TITLE)
        {
            Plate = null,
            Spacing = 14,
            Children = { new Row { Spacing = 60, Children = { hero, badge } }, name, message, new Control { Size = new(0, 14) }, ok },
        };
        var veil = PopupMotion.OnVeil(new MaxReachedPopup
        {
            Area = card, OkButton = ok, HeroPlace = hero, BadgeIcon = badge, MasteryName = name, Message = message,
        });
        veil.Children.Add(new FestiveSky { Stars = { Active = true } });
        return veil;
    }

    protected override void Opened()
    {
        var race = MetagameInfo.Instance.PlayerGlubSelected;
        // The order matters: a race at its final limit has also reached the limit of its level, so
        // the narrower case must come first. With a final limit of 500 and a level limit of 200,
        // 500 points after the last upgrade give the first text, 200 points now the second, and
        // 150 the third.
        var text = MasteryManager.IsGlubMaxPossibleMastery(race) ? TB_STR_NEW_GLUB_RANK_POSSIBLE_MAX_TEXT
            : MasteryManager.IsGlubMaxMastery(race) ? TB_STR_NEW_GLUB_RANK_LOCAL_MAX_TEXT
            : TB_STR_NEW_GLUB_RANK_MORE_LEVELS_TEXT;
        // The race's title goes in after translation, so each language can place it where its
        // sentence needs it.
        Message.Text = Localization.GetTranslation(text).Replace(VariableNames.RaceTitle, MetagameInfo.Instance.GlubsData.GetTitle(race));
        var level = MasteryManager.GetGlubMasteryLevel(race);
        BadgeIcon.Picture = MasteryBadges.GetSprite(level, bigBadge: true);
        // Without a figure the popup still shows the badge, name and message.
        if (GlubFactory.CreateUIGlub(race, HeroPlace) is { } hero)
        {
            hero.JumpPart = 0.4f;
            hero.PlayCelebration();
        }

        PopupMotion.Sound("Reward");
        // A rank outside 0 to MasteryBadges.HighestLevel has no name, and the label then stays
        // empty.
        MasteryName.Text = MasteryBadges.GetMasteryName(level) ?? "";
        AnalyticsController.Instance.OnMasteredPopupShown(race);
    }
}
