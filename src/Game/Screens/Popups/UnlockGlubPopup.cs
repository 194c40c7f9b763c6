/*
 * Shows the glub, name, description and stars of a newly unlocked race. Build makes the card with
 * empty places, and Init has to follow with the race, since it fills them. When asked to close,
 * the popup raises GlubUnlockPopupClosed, so that others can go on from there.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Announces a race that the player may play with from now on.</summary>
public sealed class UnlockGlubPopup : SimplePopup, IPopup
{
    /// <summary>
    /// Must match the path under which MenuPopupTemplates registers the template.
    /// </summary>
    public static string Path => "Popups/StageSelection/PopupGlubUnlock";

    public required Control GlubIconContainer { get; init; }
    public required Label GlubName { get; init; }
    public required Label GlubDescription { get; init; }
    public required GlubCardVisual VisualSettings { get; init; }

    public static Control Build()
    {
        var picture = new Control { Size = new(320), Touchable = false };
        var stars = CardTemplates.RarityStars(54, top: 0);
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(460), Tint = Color.White.WithAlpha(0.7f),
            Components = { new Transform2DRotator() },
        };
        var back = new Control { Size = new(660, 370), Plate = new() { Corner = 40, LipHeight = 8 }, Children = { rays, picture } };
        var name = new Label { Look = Looks.Title with { Size = 68 } };
        var description = new Label { Look = Looks.OnCard, LongestLine = 740 };
        var ok = PopupCard.Ok(TB_STR_NEW_GLUB_UNLOCKED_BUTTON);
        var card = new PopupCard(TB_STR_NEW_GLUB_UNLOCKED)
        {
            Spacing = 24,
            Children = { back, new Column { Children = { name, stars } }, description, ok },
        };
        // Shared by the card, which carries it as a component, and the popup, whose Init reaches
        // it as VisualSettings.
        var visual = new GlubCardVisual { GradientBack = back, Stars = stars.Children };
        card.Components.Add(visual);
        return PopupMotion.OnVeil(new UnlockGlubPopup
        {
            Area = card, OkButton = ok, GlubIconContainer = picture, GlubName = name,
            GlubDescription = description, VisualSettings = visual,
        });
    }

    public void Init(GlubRaceID race)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        GlubName.Text = glubs.GetTitle(race);
        GlubDescription.Text = glubs.GetDescription(race);
        VisualSettings.Init(race);
        // If the factory returns null, the popup still shows its texts, only without the unlock
        // animation.
        GlubFactory.CreateUIGlub(race, GlubIconContainer)?.PlayUnlock();
    }

    /// <summary>
    /// Takes the place of the base method without calling it, so the popup would stay open if Close
    /// were left out here. The event is raised first, before the popup starts to close.
    /// </summary>
    protected override void CloseRequested()
    {
        EventManager.Instance.Raise(new GlubUnlockPopupClosed());
        Close();
    }
}
