/*
 * Tries the interface parts on a canvas without starting the whole game: how widgets draw, how
 * panels slide and shake, how an animated button takes clicks and how content avoids covered
 * screen edges. The constructor prepares the theme, templates and text pictures, and each test
 * adds its controls to m_canvas. Time is then played in small steps, so a check can fall before,
 * during or after a movement.
 */
using System.Numerics;
using Engine;
using KModules.Localization;
using KModules.SafeArea;
using KModules.Stylizer;

namespace Tumbloo.Tests.Screens;

public sealed class WidgetTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Canvas m_canvas;

    public WidgetTests()
    {
        // Theme, templates and text pictures are set before the canvas and the widgets that the
        // tests build on it.
        Game.Interface.Theme = Looks.Theme;
        WidgetTemplates.AddTo(Game.Resources);
        TextIcons.AddTo(Game.TextPictures);
        m_canvas = m_game.Add(new Canvas { Name = "PopupCanvas" });
    }

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Theory, InlineData(1920, 1080), InlineData(1280, 720)]
    public void Every_widget_draws(int width, int height)
    {
        Game.Device.ScreenSize = new(width, height);
        var tabs = WidgetTemplates.Tabs();
        var bubbles = new Row { Spacing = 90, Offset = new(0, 60) };
        foreach (var direction in Enum.GetValues<TooltipTargetDirection>())
        {
            var bubble = WidgetTemplates.Tooltip(direction);
            bubble.Get<Tooltip>().SetCaption(direction == TooltipTargetDirection.Right ? Identifiers.TB_STR_TOOLTIP_TUTORIAL_PROGRESS : Identifiers.TB_STR_TOOLTIP_EATING_PLANTS);
            bubbles.Children.Add(bubble);
        }

        var (music, sound) = (WidgetTemplates.ToggleButton(Icons.Heart), WidgetTemplates.ToggleButton(Icons.Heart));
        music.Get<ToggleButton>().Init(true, null);
        sound.Get<ToggleButton>().Init(false, null);
        var shop = new Button
        {
            Look = Looks.Icon(Looks.Orange), Size = new(112, 104),
            Children = { new Image { Picture = Icons.Shop }, WidgetTemplates.AttentionMark() },
        };
        Game.Scenes.Add(new Row
        {
            Spacing = 50, Offset = new(0, -180),
            Children =
            {
                music, sound, shop,
                WidgetTemplates.MainMenuButton(Icons.Shop, MainMenuButtonStyle.Calm(Palette.Orange)),
                WidgetTemplates.MainMenuButton(Icons.Crown, MainMenuButtonStyle.Calling(Palette.Violet)),
            },
        }, m_canvas);
        Game.Scenes.Add(bubbles, m_canvas);
        Game.Scenes.Add(new Control { Offset = new(0, 320), Children = { tabs } }, m_canvas);
        // Shows each registered text picture next to its number, so a missing or wrong one can be
        // seen in the saved image.
        Game.Scenes.Add(new Label
        {
            Text = string.Join(" ", Game.TextPictures.Paths.Keys.Select(number => $"<sprite={number}>{number}")),
            Offset = new(0, -400),
        }, m_canvas);
        tabs.Get<NavigationTab>().RefreshItems(["Angebote", "Truhen", "Münzen und Edelsteine", "Artefakte"]);
        tabs.Get<NavigationTab>().SelectButtonTab(1);
        shop.All<AttentionMark>().Single().SetContent(12);
        shop.All<AttentionMark>().Single().Activate();
        m_game.Frame();
        FadeOutUI.ShowText("Not enough gems", new(20, height * 0.2f), UISettings.FontMaterialId.CommonOutlineWhite, 50);
        FadeOutUI.ShowCurrency(25, CurrencyType.Soft, shop.Position);
        m_game.Play(0.5);
        // The picture is taken after half a second, while the fading texts are meant to be on the
        // screen. After 2 seconds in all they must have removed themselves. The height in the name
        // keeps the two sizes apart.
        Pictures.Save(Game, $"widgets-{height}");
        m_game.Play(1.5);
        Assert.Empty(Game.Scenes.All<FadeOutUI>());
    }

    [Fact]
    public void A_panel_waits_slides_in_and_shakes_without_losing_its_place()
    {
        var slide = new InOutHUDTransition();
        var shake = new ShakeHUDTransition();
        var panel = Game.Scenes.Add(new Control { Offset = new(0, -300), Components = { slide, shake } }, m_canvas);
        slide.SetPositions(new(0, 40), new(0, -300));
        // The slide starts after 0.5 seconds. At 0.48 the panel still rests at -300, at 0.68 it is
        // on its way, and at 1.18 it must stand exactly at 40.
        slide.PlayIn(0.5f);
        m_game.Play(0.48);
        Assert.Equal(-300, panel.Offset.Y);
        m_game.Play(0.2);
        Assert.InRange(panel.Offset.Y, -299, 39);
        m_game.Play(0.5);
        Assert.Equal(new(0, 40), panel.Offset);

        shake.StartShaking();
        m_game.Play(1.04);
        Assert.NotEqual(0, panel.Offset.X);
        // Asked again in the middle of a swing.
        shake.StartShaking();
        m_game.Play(0.06);
        shake.StopShaking();
        Assert.Equal(new(0, 40), panel.Offset);

        // With a number of swings given, the shaking ends by itself and brings the panel back to
        // its place.
        shake.StartShaking(times: 2);
        m_game.Play(0.1);
        Assert.NotEqual(0, panel.Offset.X);
        m_game.Play(0.5);
        Assert.Equal((false, new(0, 40)), (shake.IsShaking, panel.Offset));
    }

    [Fact]
    public void An_animated_button_is_pressed_once_while_it_moves()
    {
        var clicks = 0;
        var button = new Button { Size = new(200) };
        button.Components.Add(new ClipPlayer { Target = button, Unscaled = true, Clips = { [WidgetClips.ButtonPress] = WidgetClips.Press() } });
        button.Components.Add(new AnimatedButton());
        button.Clicked += () => clicks++;
        Game.Scenes.Add(button, m_canvas);
        // The second click comes while the press clip still runs and must not count. After half a
        // second the button takes clicks again.
        Click();
        Click();
        Assert.Equal(1, clicks);
        m_game.Play(0.5);
        Click();
        Assert.Equal(2, clicks);

        // Press and release need a frame each, so that the button sees them as two separate
        // events.
        void Click()
        {
            Game.Input.PressPointer(button.Position);
            m_game.Frame();
            Game.Input.ReleasePointer(button.Position);
            m_game.Frame();
        }
    }

    [Fact]
    public void Content_keeps_clear_of_what_the_device_covers()
    {
        Game.Device.ScreenSize = new(3840, 2160);
        Game.Device.CoveredEdges = new(30, 100, 0, 140);
        // Each edge keeps the larger of the covered part and its minimum, plus any extra. Left
        // isn't set, so the 30 covered there are ignored.
        var safe = new SafeAreaContainer { Top = new(true, 80, 10), Bottom = new(true), Right = new(true, 5) };
        var panel = Game.Scenes.Add(new Control { Pivot = Places.LowerLeft, Components = { safe } }, m_canvas);
        m_game.Frame();
        // The canvas is 1920 by 1080 units, so two pixels make one unit here. The bottom keeps 100
        // / 2 = 50, the top max(70, 80) + 10 = 90 and the right 5, which leaves 1915 by 940.
        Assert.Equal(new Rect(new(0, 50), new(1915, 940)), Placed());

        // A new window size is noticed without being told.
        Game.Device.ScreenSize = new(1920, 1080);
        m_game.Play(0.1);
        // Now a pixel is a unit: the bottom keeps 100 and the top max(140, 80) + 10 = 150, which
        // leaves a height of 830.
        Assert.Equal(new Rect(new(0, 100), new(1915, 830)), Placed());

        // Gives the area measured from the lower left corner of the canvas. This works because the
        // panel's pivot is its own lower left corner.
        Rect Placed() => new(panel.LocalPosition - m_canvas.Area.Min, panel.Area.Size);
    }
}
