/*
 * Creates the controls of the match interface, connects them and returns them as one canvas. Build
 * makes the single parts first, because GUIManager requires them when it is created, and attaches
 * the touch handlers after that. StatusBar, StatusEffect and ManaNode are handed over as methods,
 * so their receivers can make as many copies as they need. No match data is filled in here:
 * GUIManager.Setup does that, and it also reads the offsets chosen here as the resting places of
 * the sliding parts before it moves them out of view.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds what lies over a match.</summary>
public static class HudTemplates
{
    const float Margin = 30;

    /// <summary>The whole interface of a match. Whatever is free of it drags the camera.</summary>
    public static Canvas Build()
    {
        var touch = new PointerEvents();
        var background = new Control { Name = "Background", Anchors = Anchors.Fill, Components = { touch } };
        var bars = new PlayerStatusBarPanel { StatusBarTemplate = StatusBar, StatusBarSpace = 18 };
        var players = new Control { Name = "Players", Place = Places.UpperLeft, Offset = new(Margin, -Margin), Components = { bars } };

        // One glow belongs to the countdown and the other to the news, so either can change
        // without touching the other.
        var (lastSeconds, newsGlow) = (new EdgeGlow(), new EdgeGlow());
        var countdown = Countdown.Build(lastSeconds);
        // GUIManager.PutOut takes this offset as the place to slide in to and replaces just its
        // height for the hidden place, so it has to be set before the match is set up.
        countdown.Offset = new(0, -Margin);

        var (mana, manaBar) = BuildManaBar();
        var spellRow = new Row { Name = "Spells", Spacing = 18 };
        var guide = SpellGuide.Template();
        var sliding = new InOutHUDTransition();
        var bottom = new Row
        {
            Name = "Bottom", Place = Places.Bottom, Offset = new(0, Margin), Spacing = 40,
            Children = { mana, spellRow },
            Components = { sliding },
        };
        // Added after the row exists, since the panel takes that same row as the container for
        // artefact cards, while spell cards go into the inner row.
        var spells = bottom.Components.Add(new SpellsPanel
        {
            SpellCardTemplate = SpellButtons.Build,
            SpellCardsContainer = spellRow,
            Guide = guide.Get<SpellGuide>(),
            LastSeconds = countdown.Get<LastSeconds>(),
            ArtefactCardTemplate = SpellButtons.BuildArtefact,
            ArtefactCardContainer = bottom,
        });

        // A press may merely cancel a spell that is being aimed, so the button has to go on
        // working for the next press.
        var pause = new Button
        {
            Name = "Pause", Look = Looks.Round, Size = new(84), Place = Places.UpperRight,
            Offset = new(-Margin, -Margin),
            Children = { new Image { Picture = Icons.Pause, Size = new(50) } },
            Components = { new BackButton { RemoveOnPress = false }, new InOutHUDTransition() },
        };
        // The pause button ends 114 below the top edge (30 + 84), and this label starts at 126,
        // which leaves a gap of 12. GUIManager.Begun decides whether it is visible.
        var frameRate = new Label
        {
            Name = "FPS", Look = Looks.Small, Place = Places.UpperRight, Offset = new(-Margin, -Margin - 96),
            Touchable = false,
            Components = { new FrameRateText() },
        };
        var news = new MatchNews { Bars = bars, Edges = newsGlow, LastSeconds = countdown.Get<LastSeconds>() };
        var wayBack = WayBack.Build();
        var hud = new GUIManager
        {
            playerStatusBarPanel = bars, ManaBar = manaBar, SpellsPanel = spells, News = news, WayBack = wayBack.Get<WayBack>(),
            BottomContainerInOutTransition = sliding,
            CountdownTransition = countdown.Get<InOutHUDTransition>(),
            PauseTransition = pause.Get<InOutHUDTransition>(),
            FPS = frameRate,
        };
        // The handlers need the finished GUIManager, so they can't be attached where the
        // background is made. A press moves the camera only while no spell button is casting;
        // letting go stops it in any case.
        touch.Down += _ => hud.OnBGTouch();
        touch.Up += _ => hud.OnBGTouchUp();
        pause.Clicked += hud.PauseGamePopup;
        // Controls that the managers hold must also hang here or below one of these children, or
        // they would be updated without being part of the canvas.
        return new()
        {
            Name = "Hud",
            Components = { hud, news },
            Children = { background, lastSeconds, newsGlow, wayBack, players, countdown, bottom, pause, frameRate, guide },
        };
    }

    /// <summary>
    /// Builds one participant's bar anew at each call; PlayerStatusBar gets references to the parts
    /// that change during the match.
    /// </summary>
    static Control StatusBar()
    {
        const float height = 74;
        var portrait = new Control { Size = new(88), Place = Places.Left, Offset = new(-2, 6) };
        var name = new Label
        {
            Look = Looks.OnBar with { Size = 25, Wrap = false, SmallestSize = 14, Alignment = TextAlignment.Left },
            Alignment = Places.Left, Size = new(176, 32), Place = Places.UpperLeft, Offset = new(96, -7),
        };
        var count = new Label { Look = Looks.Text };
        var target = new Label { Look = Looks.OnBar with { Size = 24, Face = Color.Parse("#a9bdd0") } };
        var counts = new Row { Spacing = 4, Place = Places.UpperRight, Offset = new(-28, -1), Children = { count, target } };
        var groove = Plate.Flat(Palette.Night);
        // Starts at 92 and is 290 wide, so it ends at 382, 28 short of the bar's full width of
        // 410. The counts above it keep the same distance of 28.
        var slider = new ProgressBar { Plate = groove, Size = new(290, 24), Margin = 3, Place = Places.LowerLeft, Offset = new(92, 11) };
        // Covers the slider exactly and has the same margin of 3, so both fillings line up. Its
        // own plate is clear, which keeps the slider visible around the white part.
        var flash = new ProgressBar
        {
            Plate = Plate.Flat(Color.Clear), Filling = Plate.Flat(Color.White), Margin = 3,
            Anchors = Anchors.Fill, Size = Vector2.Zero, Active = false,
        };
        slider.Children.Add(flash);

        // Anchored to the bar's right edge by its own left end, so the effects stand 12 outside
        // the bar and the row grows away from it.
        var effects = new Row { Anchors = Places.Right, Pivot = Places.Left, Offset = new(12, 0), Spacing = 10 };
        var sliding = new InOutHUDTransition();
        var bar = new PlayerStatusBar
        {
            Slider = slider, TextMesh = count, Target = target, Nickname = name, Portrait = portrait,
            Flash = flash, StatusEffectTemplate = StatusEffect, StatusEffectsContainer = effects,
            Transition = sliding,
        };
        // The plate inside is 380 wide (410 - 30) and moved 15 to the right, so it begins 30 from
        // the left and the portrait sticks out there.
        return new()
        {
            Name = "StatusBar",
            Size = new(410, height),
            Place = Places.UpperLeft,
            Touchable = false,
            Components = { bar, sliding },
            Children =
            {
                new Control { Anchors = Anchors.Fill, Size = new(-30, -6), Offset = new(15, 0), Plate = Looks.Bar },
                slider, name, counts, portrait, effects,
            },
        };
    }

    static Control StatusEffect(string artefactId)
    {
        // An artefact may have no settings for the status bar, or settings without a picture: then
        // its general sprite is used, and without a colour the plate is cream.
        var look = ArtefactVisualSettings.GetStatusBarSettings(artefactId);
        var picture = look?.sprite ?? ArtefactVisualSettings.GetSprite(artefactId);
        var ring = new Image { Picture = picture, Anchors = Anchors.Fill, FillWay = FillWay.Clockwise };
        // Still known when hardly any time is left.
        var rest = new Image { Picture = picture, Anchors = Anchors.Fill, Shade = Color.White.WithAlpha(0.3f) };
        return new()
        {
            Size = new(60), Plate = Plate.Flat(look?.statusBarEffectBackColor ?? Palette.Cream),
            Components = { new PlayerStatusBarEffect { RadialProgress = ring } },
            Children = { rest, ring },
        };
    }

    /// <summary>
    /// Returns the row for the layout and its component for GUIManager, which sets the mana through
    /// it.
    /// </summary>
    static (Control, ManaBar) BuildManaBar()
    {
        // Measures 18 more than the row in both directions, so 9 show on each side when it is
        // switched on.
        var glow = new Control { Anchors = Anchors.Fill, Size = new(18), Floats = true, Plate = Plate.Flat(Color.Parse("#ffdf5c")), Active = false };
        var text = new Label { Look = Looks.Text with { Size = 46 }, Width = 66 };
        var nodes = new Row();
        // The row of nodes is still empty here; the bar receives ManaNode to fill it.
        var bar = new ManaBar { ManaBarNodeTemplate = ManaNode, ManaBarNodesContainer = nodes, ManaText = text, Glow = glow };
        var row = new Row { Plate = Looks.Bar, Padding = new(20, 12), Spacing = 8, Children = { text, nodes } };
        return (new Row { Name = "Mana", Touchable = false, Children = { glow, row }, Components = { bar } }, bar);
    }

    /// <summary>
    /// Returns the ball beside its plate so that the caller can change how far it is filled. The
    /// plate has no size here, and the ball stretches with whatever size it is given.
    /// </summary>
    static (Control, Image) ManaNode()
    {
        var ball = new Image { Picture = Picture.At("Art/Interface/Mana.svg"), Anchors = Anchors.Fill, FillWay = FillWay.Upwards };
        return (new()
        {
            Plate = Plate.Flat(Color.Parse("#0b1624")) with { Border = Color.Parse("#28425f"), BorderWidth = 3 },
            Children = { ball },
        }, ball);
    }
}
