/*
 * Builds the controls of the main menu and joins them to one StageSelection component. Build makes
 * the parts first, then the component, which gets references to the same instances, and only then
 * wires the clicks, because the handlers are methods of that component. Worlds, Feature and
 * PlayButton make the larger parts. At the end all goes into a MenuScreen, which is returned as a
 * whole scene together with the popup layer.
 */
using KModules.Stylizer;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Lays the main menu out: the worlds in the middle, the chosen race on the left, and the way into a match below.</summary>
static class StageSelectScene
{
    public static IEnumerable<SceneObject> Build()
    {
        // Made once and used twice: the menu gets it as its container for popups, and the scene is
        // built with it.
        var popups = MenuScreen.PopupLayer();
        var (worlds, carousel) = Worlds();
        var settings = new Button
        {
            Name = "Settings", Look = Looks.Icon(Looks.Blue), Size = new(112, 104), Place = Places.UpperLeft,
            Offset = new(40, -30),
            Children = { new Image { Picture = Icons.Settings, Size = new(74) } },
        };

        var cost = new Label { Look = Looks.Text with { Size = 50 } };
        var token = new Image { Name = "LeaderboardPart", Picture = Icons.Token, Size = new(64), Active = false };
        // Token and cost are made out here because the button shows them while the menu needs them
        // too, as PlayButtonLeaderboardPart and EnergyCost.
        var play = PlayButton(token, cost);
        // Lets touches through to the area around it, which has the click handler. Payment copies
        // the size and pivot of this control for its twin.
        var picture = new Control { Size = new(285), Place = Places.Bottom, Offset = new(0, 86), Touchable = false };
        var (name, level) = (new Label { Look = Looks.OnCard with { Size = 36 } }, new Label { Look = Looks.NoteOnCard with { Size = 26 } });
        // Both marks sit on the plate with the name. Only the second has a fixed content; that of
        // the first is not set here.
        var (count, news) = (WidgetTemplates.AttentionMark(), WidgetTemplates.AttentionMark());
        news.Get<AttentionMark>().SetContent("!");
        var plate = new Column { Plate = Looks.Quiet.Plate, Padding = new(44, 8), Place = Places.Bottom, Children = { name, level, count, news } };
        var glub = new TouchArea
        {
            Name = "Glub", Tag = "GoToGlubSelectionButton", Size = new(320, 380), Place = Places.LowerLeft,
            Offset = new(90, 44),
            Components = { new Appearing() },
            Children = { picture, plate },
        };

        // The four features mirror each other around the middle: -471 and -333 on the left, 333
        // and 471 on the right. The play button is 470 wide and so reaches from -235 to 235
        // between them.
        var artefacts = Feature("Artefacts", Icons.ArtefactShard, -471);
        var artefactNews = WidgetTemplates.AttentionMark();
        artefacts.Children.Add(artefactNews);
        artefacts.Components.Add(new DisabledEffect());
        // Passes a function instead of a text, so the words fit the glub that is selected when
        // they are asked for.
        artefacts.Components.Add(new Refusal(() => ArtefactStringsHelper.GetOpeningString(MetagameInfo.Instance.PlayerGlubSelected)));

        var pass = GlubPassButton.Build();
        var leaderboard = Feature("Leaderboard", Icons.LeaderboardPoint, 471);
        // Starts switched off; the menu holds the button as LeaderboardButton.
        leaderboard.Active = false;
        var contestNews = WidgetTemplates.AttentionMark();
        contestNews.Get<AttentionMark>().SetContent("!");
        leaderboard.Children.Add(TokenUpdater.Build(Places.Bottom, new(0, -24)));
        leaderboard.Children.Add(contestNews);
        var shop = Feature("Shop", Icons.Shop, -333, Palette.Orange);
        // The shop isn't handed to the menu component. Its behaviour comes from here, as that of
        // the missions comes from MissionsButton.
        ShopButton.AddTo(shop);
        var menu = new StageSelection
        {
            Carousel = carousel,
            ComingSoonTemplate = StageSelectionCards.ComingSoon,
            PlayButton = play,
            PopupsContainer = popups,
            GlubIconContainer = picture,
            GlubName = name,
            GlubLevel = level,
            GlubSelectionAttentionMark = count.Get<AttentionMark>(),
            GlubSelectionNewAttentionMark = news.Get<AttentionMark>(),
            ArtefactsButton = artefacts,
            ArtefactsAttentionMark = artefactNews.Get<AttentionMark>(),
            EnergyCost = cost,
            GlubPassButton = pass.Get<GlubPassButton>(),
            LeaderboardButton = leaderboard,
            LeaderboardAttentionMark = contestNews.Get<AttentionMark>(),
            PlayButtonLeaderboardPart = token,
        };
        play.Clicked += menu.OnPlayClick;
        // Added here and not in PlayButton, because it needs the menu, which in turn needs the
        // finished button.
        play.Components.Add(new Refusal(menu.WhatOpensTheWorld));
        glub.Clicked += menu.OnGoToGlubSelectClick;
        settings.Clicked += menu.OnSettingsPressed;
        artefacts.Clicked += menu.OpenArtefactsPopup;
        leaderboard.Clicked += menu.OnLeaderboardButtonPressed;

        var missions = Feature("Missions", Icons.Missions, 333, Palette.Teal, "GoToMissionsButton");
        MissionsButton.AddTo(missions);
        // The component sits on the screen itself, so the screen is its Object. Payment casts that
        // to Control to switch the menu off, and ShowEarnings searches it for counters.
        var screen = new MenuScreen
        {
            Name = "Menu", Components = { menu },
            Content = { Children = { worlds, artefacts, shop, missions, leaderboard, settings, glub, pass, play, StageSelectionAdsButton.Build() } },
        };
        screen.Counters.Children.Add(ProgressTemplates.EnergyPlate());
        // Payment takes the first active CurrencyPlate beneath the screen as the original of its
        // counters, so another one placed ahead of this would be picked instead.
        screen.Counters.Children.Add(ProgressTemplates.CurrencyPlate(CurrencyType.Soft, CurrencyType.Hard));
        return MenuScreen.WholeScene(screen, popups);
    }

    static (Control, Carousel) Worlds()
    {
        // Starts without width and is held at its left edge; the carousel gets it as its content.
        var strip = new Control { Pivot = Places.Left, Size = new(0, StageSelectionCards.Height) };
        var view = new Control
        {
            Name = "Worlds", Anchors = Anchors.FillWidth(0.585f),
            Size = new(0, StageSelectionCards.Height + 60),
            Children = { strip },
            Components = { new Appearing { From = 0.95f, Seconds = 0.18 } },
        };
        // Add gives the component back, so it can go to CarouselHand and to the caller.
        // MovesStepwise is a function, so the end of the tutorial can count without building the
        // menu anew.
        var carousel = view.Components.Add(new Carousel
        {
            Content = strip, Viewport = view, ItemHolder = CarouselHand.Holder,
            ItemTemplate = StageSelectionCards.World, Padding = -8, BaseSnapSpeed = 300,
            MovesStepwise = () => !MetagameInfo.Instance.TutorialStagesFinished,
        });
        view.Components.Add(new CarouselHand { Carousel = carousel });
        return (view, carousel);
    }

    /// <summary>A way to another part of the game, on the ground beside the great button. Each is switched on when there is something behind it.</summary>
    static Button Feature(string name, Picture? icon, float place, Color? tint = null, string tag = "")
    {
        var button = WidgetTemplates.MainMenuButton(icon, MainMenuButtonStyle.Quiet, tint);
        (button.Name, button.Tag) = (name, tag);
        (button.Place, button.Offset) = (Places.Bottom, new(place, 118));
        button.Components.Add(new Appearing());
        return button;
    }

    /// <param name="token">It also costs one while a contest runs.</param>
    static TextButton PlayButton(Image token, Label cost)
    {
        // Floats over the corner of the button and takes no touches, so a press on the price is a
        // press on the button.
        var price = new Row
        {
            Floats = true, Anchors = Places.UpperRight, Offset = new(-56, -4), Spacing = 2, Touchable = false,
            Children = { token, new Image { Picture = Icons.Energy, Size = new(64) }, cost },
        };
        var play = new TextButton
        {
            Name = "Play",
            Tag = "PlayButton",
            Look = Looks.Play with { Text = Looks.Play.Text with { Size = 100, MostLines = 1 } },
            Size = new(470, 150),
            Place = Places.Bottom,
            Offset = new(0, 110),
            Children = { price },
            Components = { new LocalizedText(TB_STR_PLAY), new DisabledEffect(), new Appearing() },
        };
        // The others stand close beside it, however long the word is.
        play.Label.Size = new(430, 130);
        // Comes after the initializer because the player needs the finished button as its target.
        play.Components.Add(new ClipPlayer { Target = play, Clips = { [WidgetClips.ButtonPress] = WidgetClips.Press() } });
        return play;
    }
}
