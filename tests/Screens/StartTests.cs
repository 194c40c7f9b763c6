/*
 * Starts the game under conditions that go wrong and checks that a SimpleTextPopup explains them,
 * or that play goes on where it can. The faults are a data folder in use, missing assets, failing
 * load routines, a folder that can't be written and damaged saves. Tests that need files prepare
 * them in m_folder before they create the TestGame that reads them. Popup looks for the message
 * anew at each call, and GiveUp runs a start that ends in quitting.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

/// <summary>What keeps the game from being played, or from being saved, is said in words.</summary>
public sealed class StartTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("start").FullName;

    /// <summary>
    /// Games declared with using inside a test are disposed when its method returns, so they are
    /// done with the folder by now. Where the folder holds symbolic links, the links are removed
    /// and their targets stay.
    /// </summary>
    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void A_second_start_says_so_and_ends()
    {
        // These preferences stay open during the whole test and keep the folder taken when the
        // game starts on it.
        using var first = new Preferences(m_folder, new Log());
        using var game = new TestGame(dataFolder: m_folder);
        Assert.Equal("Tumbloo is already running.", GiveUp(game));
    }

    [Fact]
    public void A_damaged_installation_says_which_file_it_lacks_and_ends()
    {
        // Links every asset folder except the configuration, which gives an incomplete
        // installation without copying or touching the real one.
        foreach (var part in Directory.GetDirectories(new RuntimeOptions().AssetsFolder).Where(part => !part.EndsWith("GameConfiguration")))
            Directory.CreateSymbolicLink(Path.Combine(m_folder, Path.GetFileName(part)), part);
        using var game = new TestGame(assetsFolder: m_folder);
        Assert.Contains("GameConfiguration/GameConfig.json", GiveUp(game));
        Assert.False(MetagameInfo.HasInstance);
    }

    [Fact]
    public void Loading_that_fails_does_not_go_on_for_ever()
    {
        using var game = new TestGame();
        game.OpenMenu();
        LoadingController.Instance.SetLoadRoutine(Fail);
        LoadingController.Instance.Load();
        game.PlayUntil(() => Popup(game) != null);
        Assert.EndsWith("log.txt.", Popup(game)!.Description.Text);
        game.TakeErrors();

        // Gets through one frame before it throws, so the error comes while the loading is under
        // way.
        static IEnumerator<Wait> Fail()
        {
            yield return Wait.NextFrame;
            throw new InvalidDataException();
        }
    }

    [Fact]
    public void Offers_that_fail_do_not_keep_anybody_from_the_menu()
    {
        using var game = new TestGame();
        game.OpenMenu();
        SmartOffersManager.Instance.SubscribeToOffersUpdate(() => throw new InvalidDataException());
        LoadingController.Instance.SetLoadRoutine(LoadingController.Instance.LoadFlowNextScene);
        LoadingController.Instance.Load();
        // The menu is already active when loading starts. Without waiting for Loading first, the
        // next wait would end at once and prove nothing.
        game.PlayUntil(() => game.Runtime.Scenes.Active.Name == GameScenes.Loading);
        // A popup ends the wait too, so an unwanted message fails in the check below instead of
        // keeping the test waiting for the menu.
        game.PlayUntil(() => game.Runtime.Scenes.Active.Name == GameScenes.StageSelect || Popup(game) != null);
        Assert.Null(Popup(game));
        Assert.NotEmpty(game.TakeErrors());
    }

    [Fact]
    public void The_menu_tells_once_that_nothing_can_be_saved()
    {
        // A plain file stands where the path needs a folder, so the data folder below it can't be
        // created.
        File.WriteAllText(Path.Combine(m_folder, "file"), "");
        using var game = new TestGame(dataFolder: Path.Combine(m_folder, "file", "data"));
        game.OpenMenu();
        game.PlayUntil(() => Popup(game) != null);
        Assert.Equal("Nothing is being saved", Popup(game)!.Title.Text);
        Popup(game)!.OkButton!.Click();
        game.Play(1);
        Assert.Null(Popup(game));
        // Each store reports it once, from another thread: this waits for all of them.
        game.Minimise(0);
        game.TakeErrors();
    }

    /// <summary>And nobody is asked for a name before it was said.</summary>
    [Fact]
    public void Whoever_lost_everything_is_told_until_it_was_read()
    {
        File.WriteAllText(Path.Combine(m_folder, "preferences"), "damaged");
        // The first round leaves the message unread, so the second start on the same folder must
        // show it again. The name is asked for after OK was clicked, hence 0 and then 1 name
        // popups.
        foreach (var reads in new[] { false, true })
        {
            using var game = new TestGame(dataFolder: m_folder);
            TumblooGame.Start(game.Runtime);
            game.PlayUntil(() => Popup(game) != null);
            Assert.StartsWith("None of it", Popup(game)!.Description.Text);
            Assert.Empty(game.Runtime.Scenes.All<UserNamePopup>());
            if (reads) Popup(game)!.OkButton!.Click();
            game.Play(1);
            Assert.Equal(reads ? 1 : 0, game.Runtime.Scenes.All<UserNamePopup>().Count());
            game.TakeErrors();
        }

        // A third start on the same folder shows that a message once read doesn't come back.
        using var last = new TestGame(dataFolder: m_folder);
        last.OpenMenu();
        last.Play(1);
        Assert.Null(Popup(last));
    }

    [Fact]
    public void Whoever_lost_a_part_is_told_once()
    {
        using var game = new TestGame();
        // A single brace is not valid JSON. One entry is damaged and the rest is sound, so the
        // text speaks of some of it and not of everything.
        game.Runtime.Preferences.WriteText("dailyMissionsProgress", "{");
        game.OpenMenu();
        game.PlayUntil(() => Popup(game) != null);
        Assert.StartsWith("Some of it", Popup(game)!.Description.Text);
        Popup(game)!.OkButton!.Click();
        game.Play(1);
        Assert.Null(Popup(game));
    }

    static SimpleTextPopup? Popup(TestGame game) => game.Runtime.Scenes.All<SimpleTextPopup>().FirstOrDefault();

    /// <summary>
    /// Returns the text of the message after confirming it and seeing the game quit. The text is
    /// read before the click, since the popup may be gone afterwards.
    /// </summary>
    static string GiveUp(TestGame game)
    {
        TumblooGame.Start(game.Runtime);
        game.PlayUntil(() => Popup(game) != null);
        game.Play(1);
        var text = Popup(game)!.Description.Text;
        Popup(game)!.OkButton!.Click();
        game.PlayUntil(() => game.Runtime.QuitAsked);
        game.TakeErrors();
        return text;
    }
}
