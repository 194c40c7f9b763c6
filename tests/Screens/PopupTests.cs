/*
 * Tests what popups have in common, and the nickname popup in detail. The constructor sets up
 * theme, templates, common popups and back button without opening the menu. Open creates a popup
 * from its template, while Add puts a hand-made one with a single button on the canvas; both play
 * half a second, because a popup takes no press beside it until it is open. Click presses for one
 * frame and then waits long enough for a popup to close.
 */
using System.Numerics;
using Engine;
using KModules.Localization;

namespace Tumbloo.Tests.Screens;

public sealed class PopupTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Canvas m_canvas;

    public PopupTests()
    {
        Game.Interface.Theme = Looks.Theme;
        Popup.AddTo(Game.Resources);
        GlubTemplates.AddTo(Game.Resources);
        CommonPopups.Load("Settings/CommonPopups");
        BackButtonListener.Init();
        m_canvas = m_game.Add(new Canvas { Name = "PopupCanvas" });
    }

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Theory, InlineData(1920, 1080), InlineData(1280, 720)]
    public void Every_popup_draws(int width, int height)
    {
        Game.Device.ScreenSize = new(width, height);
        Localization.StartDebugMode(DebugMode.LONGEST);
        // Taken from the registered paths, so a new template under Popups/ is drawn without a
        // change here. The list below adds those that are built by a method instead.
        var popups = Game.Resources.TemplatePaths.Where(path => path.StartsWith("Popups/")).ToDictionary(path => path, path => Game.Resources.Template(path)!);
        Func<SceneObject>[] others =
        [
            WaitingOverlay.Build, ArtefactTutorialPopups.Slots, ArtefactTutorialPopups.Kinds, ArtefactTutorialPopups.Chests, ArtefactTutorialPopups.Tribes,
        ];
        foreach (var (path, build) in popups.Concat(others.ToDictionary(build => $"{build.Method.DeclaringType!.Name}{build.Method.Name}")))
        {
            var popup = Game.Scenes.Add(build(), m_canvas);
            // Some popups need data before they can be drawn. Find gives null on the others, and
            // the call is skipped.
            popup.Find<EndGamePopup>()?.StartAnimationRoutine(humanPlayerRank: 0, byAmount: true);
            popup.Find<SimpleTextPopup>()?.Setup("Keine Verbindung zum Server möglich",
                string.Concat(Enumerable.Repeat("Bitte überprüfe deine Internetverbindung und versuche es noch einmal. ", 4)));
            popup.Find<PopupGlubArtefacts>()?.Init(GlubRaceID.Spike);
            popup.Find<PopupArtefactDetails>()?.Init("Repel");
            popup.Find<PopupArtefactUpgraded>()?.Init("Repel", newLevel: 1);
            m_game.Play(0.85);
            // Nothing is compared, so this test fails only if building or drawing throws. The
            // height in the name keeps the two screen sizes from overwriting each other.
            Pictures.Save(Game, $"{Path.GetFileName(path)}-{height}");
            // Removed at once, so that the next popup is drawn alone.
            popup.DestroyNow();
        }
    }

    [Fact]
    public void A_nickname_needs_3_to_12_letters_or_digits()
    {
        var popup = Open<UserNamePopup>();
        // Each step: what is typed, and what the field holds then.
        foreach (var (typed, held) in new[] { ("a", "a"), (" ", "a"), ("b", "ab") }) TypeAndCheck(typed, held);
        // \"ab\" has two letters and three are needed: the popup stays and no name is stored.
        Click(popup.OkButton!);
        Assert.True(popup.Exists && !Game.Preferences.Has("PlayerNickname"));

        // Who almost left and stays can go on typing.
        Game.Interface.Focus = popup.InputField;
        PressEscape();
        Assert.Single(Game.Scenes.All<ExitAppPopup>());
        PressEscape();
        // Foreign letters, spaces and dashes are dropped one by one, not with the whole text.
        // \"ab\" and what is left of the long input make 12 characters at the 2, so the last 3 and
        // the X find no room.
        foreach (var (typed, held) in new[] { ("ö", "ab"), ("c4 567-89ö0123", "abc456789012"), ("X", "abc456789012") }) TypeAndCheck(typed, held);
        Game.Input.PressKey(Key.Enter);
        m_game.Play(0.5);
        Assert.False(popup.Exists);
        Assert.Equal("abc456789012", Game.Preferences.ReadText("PlayerNickname"));

        void PressEscape()
        {
            Game.Input.PressKey(Key.Escape);
            m_game.Frame();
            Game.Input.ReleaseKey(Key.Escape);
            m_game.Play(0.5);
        }

        void TypeAndCheck(string typed, string held)
        {
            Game.Input.Type(typed);
            m_game.Frame();
            Assert.Equal(held, popup.InputField.Text);
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Only_the_topmost_popup_hears_the_back_key_or_a_press_outside(bool byKey)
    {
        var lower = Add(new SimplePopup { Area = Panel() });
        var upper = Add(new SimplePopup { Area = Panel() });
        WaitingOverlay.Instance.Init(WaitingOverlay.Build);
        // While the overlay is shown, neither key nor press may reach the popups beneath it.
        WaitingOverlay.Instance.Show();
        Ask();
        Assert.True(upper.Exists);
        WaitingOverlay.Instance.Hide();
        // The lower one steps back meanwhile.
        Assert.Equal((0, 1), (lower.Area.Shade.A, upper.Area.Shade.A));
        // Closes the upper one alone; the lower one must then be fully visible again.
        Ask();
        Assert.True(lower.Exists && !upper.Exists);
        Assert.Equal(1, lower.Area.Shade.A);
        Ask();
        Assert.False(lower.Exists);

        void Ask()
        {
            if (byKey) Game.Input.PressKey(Key.Escape);
            else Game.Input.PressPointer(new(10, 10));
            m_game.Play(0.1);
            // Let go each time, so that the next call is a new press.
            if (byKey) Game.Input.ReleaseKey(Key.Escape);
            else Game.Input.ReleasePointer(new(10, 10));
            m_game.Play(0.4);
        }
    }

    [Fact]
    public void A_popup_with_a_start_of_its_own_closes_like_any_other()
    {
        // Greeting overrides Opened without calling the base method, and closing must not depend
        // on that call.
        var popup = Add(new Greeting { Area = Panel() });
        Assert.Equal(1, popup.Greetings);
        Click(popup.CloseButton!);
        Assert.False(popup.Exists);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_press_beside_a_popup_closes_it_once_it_is_open(bool hasBackgroundButton)
    {
        var popup = Popup.Open<SimpleTextPopup>();
        if (!hasBackgroundButton) popup.BackgroundButton = null;
        // Comes right after Open, while the popup is still on its way in, and must be ignored. By
        // the second click, 0.4 s later, it is open.
        Click(new Vector2(10, 10));
        Assert.True(popup.Exists);
        Click(new Vector2(10, 10));
        Assert.False(popup.Exists);
    }

    [Fact]
    public void A_popup_closes_once_after_its_button_and_then_runs_what_was_hung_on_it()
    {
        var heard = "";
        var popup = Add(new SimplePopup { Area = Panel(), ButtonClip = new Clip().Lasting(0.3f) });
        popup.AddCloseOrOkClickedAction(() => heard += "a");
        popup.AddCloseOrOkClickedAction(() => heard += "b");
        // Popups also close over a match that stands still.
        Game.Clock.Scale = 0;
        // Both calls come before any time passes, yet each action may run only once.
        popup.CloseOrOkClicked();
        popup.CloseOrOkClicked();
        // Just short of the button clip's 0.3 s: the popup must not have begun to fade. It is gone
        // 0.4 s later.
        m_game.Play(0.28);
        Assert.Equal(1, popup.PopupGroup!.Shade.A);
        m_game.Play(0.4);
        Assert.False(popup.Exists);
        Assert.Equal("ab", heard);

        var kept = Add(new SimplePopup { Area = Panel() });
        kept.AddCloseOrOkClickedAction(() => heard += "c");
        // The override takes the place of the usual ending: the popup stays, and \"c\" is never
        // added.
        kept.SetOnCloseFinishedOverride(() => heard += "!");
        kept.CloseOrOkClicked();
        m_game.Play(0.5);
        Assert.True(kept.Exists);
        Assert.Equal("ab!", heard);
    }

    /// <summary>
    /// Holds exactly one button, as Add looks for a single one.
    /// </summary>
    static Control Panel() => new PopupCard { Children = { new TextButton { Text = "Close" } } };

    T Open<T>() where T : SimplePopup, IPopup
    {
        var popup = Popup.Open<T>();
        m_game.Play(0.5);
        return popup;
    }

    /// <summary>One without background button, that its only button and the back key close.</summary>
    T Add<T>(T popup) where T : SimplePopup
    {
        popup.CloseButton = popup.Area.All<Button>().Single();
        popup.CloseButton.Components.Add(new BackButton());
        Game.Scenes.Add(PopupMotion.OnVeil(popup), m_canvas);
        // Set to null after OnVeil has wrapped the popup, so that a press outside must be noticed
        // without a button behind it.
        popup.BackgroundButton = null;
        m_game.Play(0.5);
        return popup;
    }

    void Click(Control control) => Click(control.WorldArea.Center);

    void Click(Vector2 place)
    {
        Game.Input.PressPointer(place);
        m_game.Frame();
        Game.Input.ReleasePointer(place);
        m_game.Play(0.4);
    }

    sealed class Greeting : SimplePopup
    {
        public int Greetings;

        protected override void Opened() => Greetings++;
    }
}
