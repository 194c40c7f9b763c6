/*
 * Registers the builders of three main menu popups and holds those builders. AddTo hands each one
 * to Resources under a path, the same that the popup's class gives as its Path. Each builder makes
 * the controls first, then the popup that refers to them, and returns what PopupMotion.OnVeil
 * makes of it. Whatever depends on the world or the race is left empty until the popup's Init
 * fills it.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the small popups of the main menu.</summary>
public static class MenuPopupTemplates
{
    /// <summary>
    /// Together with the names in AddTo this must give exactly the Path of each popup class, such
    /// as Popups/StageSelection/PopupGlubUnlock. No shared constant ties the two together, so they
    /// have to be changed at the same time.
    /// </summary>
    const string Folder = "Popups/StageSelection/";
    const float LongestLine = 740;

    public static void AddTo(Resources resources)
    {
        resources.AddTemplate(Folder + "PopupWorldUnlock", WorldUnlockedPopup);
        resources.AddTemplate(Folder + "PopupGlubUnlock", UnlockGlubPopup);
        resources.AddTemplate(Folder + "RateMePopup", RateMePopup);
    }

    static Control WorldUnlockedPopup()
    {
        // Only the size is fixed here; WorldUnlockedPopup.Init puts in the picture of the world.
        var picture = new Image { Size = new(736, 460) };
        var name = new Label { Look = Looks.Title with { Size = 68 } };
        var description = new Label { Look = Looks.OnCard, LongestLine = LongestLine };
        var ok = PopupTemplates.Ok();
        var card = new PopupCard
        {
            Spacing = 24,
            Title = { Components = { new LocalizedText(TB_STR_NEW_WORLD_UNLOCKED) } },
            Children = { picture, name, description, ok },
        };
        return PopupMotion.OnVeil(new WorldUnlockedPopup
        {
            Area = card, OkButton = ok, WorldImage = picture, WorldName = name, WorldDescription = description,
        });
    }

    static Control UnlockGlubPopup()
    {
        // An empty place: UnlockGlubPopup.Init hands it to GlubFactory, which creates the glub for
        // it.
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
        var description = new Label { Look = Looks.OnCard, LongestLine = LongestLine };
        var ok = PopupTemplates.Ok(TB_STR_NEW_GLUB_UNLOCKED_BUTTON);
        var card = new PopupCard
        {
            Spacing = 24,
            Title = { Components = { new LocalizedText(TB_STR_NEW_GLUB_UNLOCKED) } },
            Children = { back, new Column { Children = { name, stars } }, description, ok },
        };
        // One instance serves twice: the card carries it as a component, and the popup keeps it as
        // VisualSettings so that its Init can pass on the race.
        var visual = new GlubCardVisual { GradientBack = back, Stars = stars.Children };
        card.Components.Add(visual);
        return PopupMotion.OnVeil(new UnlockGlubPopup
        {
            Area = card, OkButton = ok, GlubIconContainer = picture, GlubName = name,
            GlubDescription = description, VisualSettings = visual,
        });
    }

    static Control RateMePopup()
    {
        var rate = new TextButton { Components = { new LocalizedText(TB_STR_RATE) } };
        var like = new TextButton { Components = { new LocalizedText(RATEME_BUTTON_YES) } };
        var dislike = new TextButton { Look = Looks.Grey, Components = { new LocalizedText(RATEME_BUTTON_NO) } };
        // Both columns are in the card from the start; RateMePopup.Opened leaves just one of them
        // active.
        var one = new Column { Spacing = 40, Children = { Text(TB_STR_RATE_ME_TEXT), rate } };
        var two = new Column { Spacing = 40, Children = { Text(RATEME_POPUP), new Row { Spacing = 40, Children = { like, dislike } } } };
        var card = new PopupCard
        {
            Width = 828,
            Title = { Look = Looks.Title with { Size = 44 }, Components = { new LocalizedText(TB_STR_RATE_ME) } },
            Children = { one, two },
        };
        // Not given to the popup as its CloseButton. Its click goes to DeclineRateMe instead, so
        // that closing is reported as an answer too.
        var close = card.AddCloseButton();
        var popup = new RateMePopup { Area = card, SingleOptionVisual = one, TwoOptionsVisual = two };
        rate.Clicked += popup.AcceptRateMe;
        like.Clicked += popup.AcceptRateMe;
        dislike.Clicked += popup.OnDontLikeTheGameClicked;
        close.Clicked += popup.DeclineRateMe;
        return PopupMotion.OnVeil(popup);

        // Lines end 140 short of the card's width of 828.
        static Label Text(string identifier) => new() { Look = Looks.OnCard, LongestLine = 688, Components = { new LocalizedText(identifier) } };
    }
}
