/*
 * Checks the developers' menu, from its single elements to pressing all it offers. The first test
 * builds a section by hand and compares the elements with the variables behind them in both
 * directions. The largest goes through the real pages with PressAll, saves, and starts a second
 * game on the same folder to see whether what the buttons left behind can be loaded. The others
 * check single buttons and that they appear on ordinary screens only when the menu exists.
 */
using Engine;
using Tumbloo.DebugPages;
using UDM;
using UDM.UI;

namespace Tumbloo.Tests.Screens;

public sealed class DebugMenuTests
{
    [Fact]
    public void Elements_and_pages_tell_the_same()
    {
        using var game = new TestGame();
        game.Runtime.Interface.Theme = Looks.Theme;
        var section = new MenuSection(page: null);
        var container = new DefaultContainer(section);
        // The elements read these through lambdas and write them back, so a change on either side
        // has to reach the other once time passes.
        var (number, whole, isOn, reported) = (7f, 4, false, new List<string>());
        // The limits are given the wrong way round on purpose: the slider must still work from 0
        // to 3, which brings the 7 down to 3.
        container.FloatSlider(() => number).MinMax(3, 0).OnValueChanged(value => number = value);
        container.IntSlider(() => whole).MinMax(0, 10).OnValueChanged(value => whole = value);
        container.CheckBox("On", () => isOn).OnValueChanged(value => reported.Add($"{value}"));
        // The current value isn't among the options, so the first one is taken and reported as a
        // change.
        container.Dropdown("none of them", ["a", "b"]).OnValueChanged(reported.Add);
        List<string> items = ["x", "y", "z"];
        container.ShowForEach(items, (item, name) => item.Label(name), withBackground: false).ShowEverything(true);
        container.ShowIf(() => isOn, shown => shown.Section("Inner", inner => inner.Label("deep")));
        game.Add(new Canvas { Children = { section } });
        game.Play(0.1);

        Assert.Equal(3, number);
        Assert.Equal(["a"], reported);
        Assert.Equal(["x", "y", "z"], Texts());

        // The last slider is the one for whole numbers. 4.7 has to become 4, cut off and not
        // rounded.
        section.All<Slider>().Last().Value = 4.7f;
        isOn = true;
        // The same list is changed in place: reversed it is z, y, x, and without the middle one z,
        // x. The rows must follow in number and order.
        items.Reverse();
        items.RemoveAt(1);
        game.Play(0.1);
        Assert.Equal(4, whole);
        // The box reports a change that came from the variable too, not only one made by a press.
        Assert.Equal(["a", "True"], reported);
        Assert.Equal(["z", "x"], Texts());

        // A section goes with its title, and comes back closed.
        section.All<Toggle>().Last().IsOn = true;
        game.Play(0.1);
        Assert.True(section.SubSections.Children.Single().Active);
        isOn = false;
        game.Play(0.1);
        Assert.False(section.SubSections.Children.Single().Active);

        // Only visible texts of one letter from label elements count, which leaves out titles, the
        // inner label and the dropdown's own text.
        List<string> Texts() => [.. section.Content.All<Label>(alsoInactive: false).Where(label => label.Text.Length == 1 && label.Find<DefaultLabel>() != null).Select(label => label.Text)];
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Everything_can_be_pressed(bool rich)
    {
        var folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
        // The block ends the first game before the second opens the same folder.
        using (var game = new TestGame(dataFolder: folder))
        {
            game.OpenMenu();
            BootGame.CreateDebugMenu();
            if (rich) ArtefactsDebugMenu.SetAllArtefactsMaxLevel();
            var menu = game.Runtime.Managers.Find<DebugMenuController>()!;
            var root = (MenuSection)menu.Object.FindChild("Menu")!;
            // Guards against an empty menu, with which the loop below would press nothing and
            // still pass.
            Assert.True(root.SubSections.Children.Count >= 6);
            foreach (var page in root.SubSections.Children.Cast<MenuSection>().ToList()) PressAll(game, menu, page);

            // Pressing the buttons that take something away must not push a balance below zero.
            foreach (var currency in Enum.GetValues<CurrencyType>())
                Assert.True(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(currency) >= 0, $"{currency}");
            game.Runtime.Preferences.Save();
            game.TakeErrors();
        }

        // A new game reads what was saved after all that pressing, and has to reach the menu with
        // it.
        using var next = new TestGame(dataFolder: folder);
        next.OpenMenu();
        next.Play(0.5);
    }

    [Fact]
    public void A_new_player_sees_what_the_buttons_promise()
    {
        using var game = new TestGame();
        game.OpenMenu();
        var progress = MetagameInfo.Instance.PlayerProgress;
        var worlds = progress.GetWorldsUnlockedNumber();
        progress.UnlockNextWorld();
        Assert.Equal(worlds + 1, progress.GetWorldsUnlockedNumber());

        game.Runtime.Scenes.FindFirst<StageSelection>()!.ShowDebugOffer();
        game.Play(0.5);
        var popup = game.Runtime.Scenes.FindFirst<NewOfferPopup>()!.Object;
        InvisibleUI.ToggleInvisible();
        // The popup is hidden through its parent's shade, so the popup itself still exists.
        Assert.Equal(0, popup.Parent!.Shade.A);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_developers_find_their_buttons_on_ordinary_screens(bool hasMenu)
    {
        using var game = new TestGame();
        game.OpenMenu();
        if (hasMenu) BootGame.CreateDebugMenu();
        game.Runtime.Scenes.Load(GameScenes.GlubPass);
        game.Play(0.5);
        Assert.Equal(hasMenu, Find("+100") != null);
        if (!hasMenu) return;
        Find("+100")!.Click();
        Assert.Equal(100, Points());
        // The second press would lead from 0 to -100; the points must stay at 0.
        for (var i = 0; i < 2; i++) Find("-100")!.Click();
        Assert.Equal(0, Points());

        // Null when no button has this text, which the test takes as its absence. Several would
        // throw.
        TextButton? Find(string text) => game.Runtime.Scenes.All<TextButton>().SingleOrDefault(button => button.Text == text);
        static int Points() => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);
    }

    /// <summary>With all sections in it, and back to the main menu whenever a button left it.</summary>
    static void PressAll(TestGame game, DebugMenuController menu, MenuSection section)
    {
        // Counted anew in each round, as a press can add or remove controls. The index may
        // therefore point past the end, which the pattern below skips.
        for (var i = 0; i < section.Content.All<Control>().Count(); i++)
        {
            // The press before may have closed the menu or left the screen, so menu and section
            // are opened again each time.
            menu.SetDebugMenuShown(true);
            section.Active = true;
            game.Frame();
            if (section.Content.All<Control>().ElementAtOrDefault(i) is not { IsActive: true } control) continue;
            switch (control)
            {
                // It ends the program.
                case TextButton { Text: "Clear PlayerPrefs" }: break;
                case Button button: button.Click(); break;
                case Toggle toggle: toggle.IsOn = !toggle.IsOn; break;
                // The far end of sliders and lists is chosen because limits are where a value is
                // likeliest to break something.
                case Slider slider: slider.Value = slider.Max; break;
                case Dropdown dropdown: dropdown.Index = dropdown.Options.Count - 1; break;
                // Labels and mere containers have nothing to press; this goes straight to the next
                // control without waiting.
                default: continue;
            }

            game.Play(0.1);
            if (game.Runtime.Scenes is { IsLoading: false, Active.Name: GameScenes.StageSelect }) continue;
            // Another scene may still be loading. Only when it has fully arrived is it known
            // whether the way back is needed, which then leads through Boot as at a normal start.
            game.PlayUntil(() => game.Runtime.Scenes is { IsLoading: false, Active.Name: not (GameScenes.Boot or GameScenes.Loading) });
            if (game.Runtime.Scenes.Active.Name == GameScenes.StageSelect) continue;
            game.Runtime.Scenes.Load(GameScenes.Boot);
            game.PlayUntil(() => game.Runtime.Scenes is { IsLoading: false, Active.Name: GameScenes.StageSelect });
        }

        // Inner sections come after the section's own controls, while it is still open. The copy
        // keeps the loop valid if a press changes the children.
        foreach (var inner in section.SubSections.Children.Cast<MenuSection>().ToList()) PressAll(game, menu, inner);
        section.Active = false;
    }
}
