/*
 * Builds the result screen in code: its controls, their places and the EndGameController that
 * brings them to life. Build creates the parts, gathers them on one Canvas, hands them to the
 * controller through its required properties and connects three buttons to its methods. Nothing
 * about the match is read here; the result text, the cards and the reward are filled in when the
 * controller starts. SocialPlate makes the corner plate together with the component that the
 * controller needs.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>What comes after a match.</summary>
static class ResultScene
{
    /// <summary>
    /// Cards are built for this many participants in advance, and the controller turns off those it
    /// has no player for. A longer list of players would get no further cards.
    /// </summary>
    const int MostPlayers = 4;

    public static IEnumerable<SceneObject> Build()
    {
        var text = new Label { Look = Looks.Title with { Size = 84 }, LongestLine = 1100 };
        var ribbon = new Row
        {
            Name = "Ribbon",
            Plate = Looks.Gold.Plate with { Corner = 50 },
            Padding = new(110, 14), Place = Places.Top, Offset = new(0, -36),
            Children = { text },
        };

        var cards = new Row { Name = "Players", Spacing = 54, Offset = new(0, 42) };
        for (var i = 0; i < MostPlayers; i++) cards.Children.Add(CardTemplates.ShortGlubCard());

        var reward = new Label { Look = Looks.Text with { Size = 54 }, Components = { new LocalizedText(TB_STR_RESULT_SCREEN_REWARD) } };
        var plate = new Row { Plate = Looks.Bar, Padding = new(54, 8), Children = { reward } };
        // It gets no text here: ResultScreenRewardPlate holds its label and switches it between
        // claiming and going on, depending on whether there is a reward.
        var claim = new TextButton { Name = "Claim", Look = Looks.Green with { Padding = new(110, 22) }, Components = { new BackButton() } };
        var rewards = new ResultScreenRewardPlate { Plate = plate, ButtonText = claim.Label };
        var video = new TextButton
        {
            Name = "Video",
            Look = Looks.Gold with { Padding = new(70, 22) },
            Components = { new LocalizedText(TB_STR_CLAIM_X_MULTIPLIER) },
        };
        var buttons = new Row { Spacing = 40, Children = { video, claim } };
        // The rewards component sits on the column and not on the plate, so it stays on an active
        // object when SetupRewards hides the plate.
        var lower = new Column { Place = Places.Bottom, Offset = new(0, 44), Spacing = 24, Components = { rewards }, Children = { plate, buttons } };

        var trophies = new Label { Look = Looks.Text with { Size = 38 } };
        var counter = new Row { Name = "Trophies", Padding = new(30, 8), Place = Places.UpperRight, Offset = new(-30, -30), Children = { trophies } };
        var allTrophies = counter.Components.Add(new TrophiesCounter { CounterText = trophies, Background = counter });

        var (socialPlate, social) = SocialPlate();
        var rays = new Image
        {
            Picture = Picture.At("Art/Interface/Rays.svg"),
            Size = new(2300), Offset = new(0, 60), Tint = Color.White.WithAlpha(0.3f), Touchable = false,
            Components = { new Transform2DRotator { Speed = 6 } },
        };
        var confetti = Confetti.Build();

        // Starts hidden until ShowWinstreak turns it on. Its X of 0 is also where HideOffer sends
        // it back to, so moving it sideways here means changing that call as well.
        var streak = WinstreakRibbon.Build();
        (streak.Active, streak.Offset) = (false, new(0, -212));
        var gems = new Label { Look = Looks.Text with { Size = 32 }, Anchors = Places.Bottom, Offset = new(0, -36) };
        // Stands at the right, where the ribbon makes room by moving to -264. It is inactive until
        // ShowOffer turns it on, and the gems label is its child, so both appear and vanish
        // together.
        var save = new TextButton
        {
            Name = "SaveStreak", Look = Looks.Violet with { Padding = new(48, 22) }, Offset = new(526, -206), Active = false,
            Components = { new LocalizedText(TB_STR_SAVE_WINSTREAK), new Appearing() },
            Children = { gems },
        };

        // Whether it shows is decided once, while the screen is being built.
        var piggy = PiggyBankAnimatedButton.Build();
        (piggy.Active, piggy.Place, piggy.Offset) = (PiggyBankController.IsActive, Places.LowerRight, new(-40, 44));
        var screen = new Canvas
        {
            Name = "ResultScreen",
            Plate = new() { Top = Palette.SkyTop, Bottom = Palette.SkyBottom, Corner = 0 },
            Children = { rays, confetti, ribbon, cards, streak, save, lower, socialPlate, counter, piggy },
        };
        // The canvas itself serves as BGImage, so a defeat recolours the whole background. The
        // cards are passed in the order of the row, and the controller gives card i to player i,
        // so the row reads from the winner on. The confetti is CupsFx, which is active just for a
        // first place with trophies.
        var controller = new EndGameController
        {
            BGImage = screen,
            Ribbon = ribbon,
            ResultText = text,
            RewardsPlate = rewards,
            TrophiesCounter = allTrophies,
            AdsButton = video,
            PlayersRow = cards,
            ShortGlubCards = [.. cards.Children.Cast<Control>()],
            SocialPlate = social,
            CupsFx = confetti,
            WinstreakRibbon = streak.Get<WinstreakRibbon>(),
            SaveWinstreakButton = save,
            GemsText = gems,
        };
        // Added when all its properties are set, since Started uses nearly all of them at once.
        screen.Components.Add(controller);
        video.Clicked += controller.OnAdsButtonPressed;
        claim.Clicked += controller.OnClaimButtonPressed;
        save.Clicked += controller.OnSaveWinstreakButtonPressed;
        return MenuScreen.WholeScene(screen);
    }

    /// <summary>
    /// Returns the control for the canvas and its component for the controller, which initialises
    /// the one and shows or hides the other. The curve leads from the share of trophies to the
    /// share of players: somebody with 12 of 100 reachable trophies is at 0.55, which Evaluate
    /// turns into 55 per cent.
    /// </summary>
    static (Control, SocialValidationPopup) SocialPlate()
    {
        // Most players are at the beginning.
        var players = new SocialValidationController
        {
            PlayersCurve = new(new(0, 0.97f), new(0.03f, 0.8f), new(0.12f, 0.55f), new(0.3f, 0.3f), new(0.6f, 0.12f), new(1, 0.01f)),
        };
        var social = new SocialValidationPopup { Controller = players };
        var text = new Label
        {
            Look = Looks.OnBar with { Size = 28, Alignment = TextAlignment.Left },
            LongestLine = 330,
            Components = { new LocalizedText(TB_STR_SOCIAL_VALIDATION) },
        };
        var plate = new Row
        {
            Name = "SocialPlate",
            Plate = Looks.Bar with { Corner = 36 },
            Padding = new(26, 18),
            Spacing = 18,
            Place = Places.LowerLeft,
            Offset = new(40, 44),
            Components = { players, social },
            Children = { new Image { Picture = Icons.Heart, Size = new(60) }, text },
        };
        return (plate, social);
    }
}
