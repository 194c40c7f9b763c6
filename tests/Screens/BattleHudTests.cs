/*
 * Plays a real match through the test game and checks what the player sees and touches on top of
 * it: spell buttons, mana, lessons, hints, news and the way out. The constructor runs before each
 * test case, clicks Play in the menu and waits for a match under way, so the tests start from live
 * creatures and a built interface. They then act through window coordinates, keys or direct
 * changes to the match, let time pass with Frame or Play, and only then look at the result. Cast,
 * Control and PlaceOf are the shared gestures and lookups.
 */
using System.Numerics;
using Engine;
using KEventManager;
using Tumbloo.GameEvents;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Screens;

public sealed class BattleHudTests : IDisposable
{
    readonly TestGame m_game = new();

    public BattleHudTests()
    {
        m_game.OpenMenu();
        m_game.Play(0.1);
        Control("Play").Click();
        // The menu's click only begins the loading, so the wait is for the match itself: there,
        // started, and done preparing. The extra time afterwards lets the opening pass before a
        // test acts.
        m_game.PlayUntil(() => GameManager.Instance is { GameHasStarted: true, GameIsPreparing: false });
        m_game.Play(1.5);
    }

    Runtime Game => m_game.Runtime;

    PlayerManager Player => GameManager.Instance!.HumanPlayer!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_spell_is_pulled_from_its_button_onto_the_creatures()
    {
        // Enough mana for Grow, so that a cast refused further down can't be put down to a lack of
        // it.
        Player.manaPoints = 10;
        m_game.Frame();
        var button = Game.Scenes.All<SpellButton>().Single(spell => spell.Object.Name == "Grow");
        // The creature's place is turned into window coordinates because the pointer works in
        // those, not in the world's.
        var (from, to) = (PlaceOf(button), Camera.Main!.ToWindow(Player.FirstGlub!.Object.Position));

        // A click alone casts nothing, but shows how it is done; nor does a pull from a spell that has to be learned first.
        Cast(from, from);
        m_game.Frame();
        Assert.NotEmpty(Game.Scenes.Find("SpellGuide")!.All<Image>(alsoInactive: false));
        Cast(PlaceOf(Game.Scenes.All<SpellButton>().First(spell => spell.state == SpellButton.State.Locked)), to);
        // Whoever wants to leave while aiming only stops aiming.
        Cast(from, to, beforeLettingGo: Control("Pause").Click);
        // So does whoever turns to another window.
        Cast(from, to, beforeLettingGo: () => Game.ChangeFocus(false));
        // Four gestures have been made by now and none may have cast. The click on Pause in the
        // middle of a pull must also have been used up by the aiming, or a pause popup would be
        // open here.
        Assert.Equal((0, 0), (Player.SpellsUsed, Game.Scenes.All<PauseGamePopup>().Count()));

        // Taken before the pull that succeeds, as a pointer moving over the field could also drag
        // the camera.
        var view = Camera.Main.Object.Position;
        Cast(from, to);
        Assert.Equal(1, Player.SpellsUsed);
        // The cost is taken off once. The range leaves up to one point for mana gained while the
        // gestures ran.
        Assert.InRange(Player.manaPoints, 10 - button.castCost, 11 - button.castCost);
        Assert.DoesNotContain(Game.Scenes.All<FingerCircle>(), circle => circle.IsVisible && circle.CollidesWithPlayer(Player.index));
        // What the pointer pulled was the spell, not the camera.
        Assert.Equal(view.X, Camera.Main.Object.Position.X, 0.1f);
    }

    [Fact]
    public void A_lesson_decides_which_spells_can_be_cast()
    {
        var lesson = new BaseTutorialBattleProcessor();
        m_game.Add(new SceneObject { Components = { lesson } });
        var button = Game.Scenes.All<SpellButton>().Single(spell => spell.Object.Name == "Grow");
        // The button is set up again, at its own cost, now that the lesson is in the scene.
        button.Setup(Player, SpellID.Grow, button.castCost);
        Player.manaPoints = 10;
        m_game.Frame();
        var (from, to) = (PlaceOf(button), Camera.Main!.ToWindow(Player.FirstGlub!.Object.Position));
        Cast(from, to);
        Assert.Equal(0, Player.SpellsUsed);
        // The two casts have the same path, and the mana suffices for the first already. Only this
        // call lies between them, so it alone accounts for the step from 0 to 1.
        lesson.EnableSpell(SpellID.Grow);
        Cast(from, to);
        Assert.Equal(1, Player.SpellsUsed);
    }

    [Fact]
    public void The_match_waits_until_a_lesson_is_read()
    {
        var script = new BaseTutorialBattleProcessor();
        m_game.Add(new SceneObject { Components = { script } });
        // Two lessons lie on top of each other, and only the lower one reports to the script. That
        // shows below whether closing the upper one is wrongly taken for closing the script's own.
        var popups = new[] { Lesson(script), Lesson(null) };
        // Neither the back key nor a press beside it closes what nobody can have read yet, nor do they reach the match below.
        m_game.Play(0.4);
        PressEscape();
        Game.Scenes.All<SimplePopup>().Last().CloseOrOkClicked();
        Assert.Equal((2, true), (Game.Scenes.All<SimplePopup>().Count(), GameManager.Instance!.IsPaused));

        // With the 0.4 from before and the 0.3 within PressEscape, the popups have now been open
        // for about 1.2, and the same key is accepted.
        m_game.Play(0.5);
        PressEscape();
        // One key press closes one popup, the upper. The script hasn't been told yet, since that
        // one had no controller.
        Assert.Equal((popups[0], false, false), (Game.Scenes.All<SimplePopup>().Single(), GameManager.Instance.IsPaused, script.PopupIsClosed()));
        PressEscape();
        Assert.Equal((0, false, true), (Game.Scenes.All<SimplePopup>().Count(), GameManager.Instance.IsPaused, script.PopupIsClosed()));

        TutorialPopup Lesson(BaseTutorialProcessor? controller)
        {
            // The same button has to be both a child of the card, to be on the screen, and the
            // popup's OkButton, to be the one that closes it.
            var ok = PopupCard.Ok();
            var popup = new TutorialPopup { Area = new PopupCard { Children = { ok } }, OkButton = ok, Controller = controller };
            Game.Scenes.Add(PopupMotion.OnVeil(popup), Game.Scenes.Find("PopupCanvas"));
            return popup;
        }

        // The key is let go after one frame so that the next call counts as a new press. The time
        // after it lets a closing popup disappear before the popups are counted.
        void PressEscape()
        {
            Game.Input.PressKey(Key.Escape);
            m_game.Frame();
            Game.Input.ReleaseKey(Key.Escape);
            m_game.Play(0.3);
        }
    }

    /// <summary>
    /// There are ten balls at least, and one more for a point begun above ten. Mana 3.4 gives 10
    /// balls, 3 of them full and the fourth at 0.4; mana 10.5 gives 11, with 10 full and the last
    /// at 0.5.
    /// </summary>
    [Theory]
    [InlineData(3.4f, 10, 3, 0.4f)]
    [InlineData(10.5f, 11, 10, 0.5f)]
    public void Mana_is_counted_in_balls(float mana, int balls, int full, float next)
    {
        // More than usual first, which has to go again.
        Player.manaPoints = 12;
        m_game.Play(0.1);
        Player.manaPoints = mana;
        // Paused, so that mana doesn't refill and blur the fractions while the interface catches
        // up.
        GameManager.Instance!.PauseGame(true);
        m_game.Play(0.1);
        var images = Game.Scenes.Find("Mana")!.All<Image>(alsoInactive: false).ToList();
        // The balls come in order, so the full ones lie at the front and images[full] is the one
        // being filled.
        Assert.Equal((balls, full), (images.Count, images.Count(image => image.Filled == 1)));
        Assert.Equal(next, images[full].Filled, 3);
    }

    [Fact]
    public void A_sign_runs_out_beside_whoever_cannot_cast()
    {
        var bar = GUIManager.instance!.GetPlayerStatusBar(1)!;
        GameManager.Instance!.GetPlayerManager(1)!.DisableSpellCasting(2);
        m_game.Play(1);
        // The sign is kept in a variable because the bar forgets it later, while the test still
        // has to ask whether it exists. One of its two seconds is gone, hence about half.
        var sign = bar.GetArtefactEffect("Tranquility")!;
        Assert.Equal(0.5f, sign.RadialProgress.Filled, 0.05f);
        // 2.5 have passed in sum, beyond the 2 of the ban. The sign must be off the bar and
        // destroyed as well, not merely hidden.
        m_game.Play(1.5);
        Assert.Null(bar.GetArtefactEffect("Tranquility"));
        Assert.False(sign.Exists);
    }

    /// <summary>
    /// The stored number of matches decides whether the hint comes: with 0 and 2 it does, with 3 it
    /// no longer does. Knowing Jump only adds the second sentence and the arrow.
    /// </summary>
    [Theory]
    [InlineData(0, false, "Whoever is low drowns!")]
    [InlineData(2, true, "Whoever is low drowns! When the water gets close, use Jump.")]
    [InlineData(3, true, null)]
    public void The_water_is_explained_before_it_comes(int matchesBefore, bool knowsJump, string? hint)
    {
        Game.Preferences.WriteInt(PreferenceKeys.WaterExplained, matchesBefore);
        if (knowsJump) GUIManager.instance!.GetSpellButton(SpellID.Jump).Get<SpellButton>().state = SpellButton.State.Ready;
        // Other tooltips may be open already, so the new one is found as the difference to this
        // list.
        var before = Game.Scenes.All<Tooltip>().ToList();
        // The last seconds have begun.
        Temp.Settings.general!.suddenDeathBounce.secondsValue = Temp.Settings.general.suddenDeathTimer.secondsValue;
        for (var i = 0; i < 2; i++) m_game.Frame();
        var bubble = Game.Scenes.All<Tooltip>().Except(before).SingleOrDefault();
        // With no new bubble both sides are null, which is what the third case expects.
        Assert.Equal(hint, bubble?.Caption.Text);
        if (bubble != null) Assert.Equal(knowsJump, bubble.ArrowContainers.Any(arrow => arrow.Active));
    }

    [Fact]
    public void Nothing_moves_while_the_player_reads_the_question()
    {
        var (glub, water) = (Player.FirstGlub!, Game.Scenes.FindFirst<WaterSuddenDeathController>()!);
        Game.Scenes.FindFirst<SuddenDeathTimer>()!.ForceSuddenDeath();
        // Three things are set going before the pause: the water rises, mana is low enough to
        // refill, and the creature is thrown upwards.
        Player.manaPoints = 2;
        glub.GetPhysics.Jump(0.1f, 550, 0, 0, 0);
        Control("Pause").Click();
        m_game.Frame();
        var before = State();
        m_game.Play(5);
        // The tuples are compared exactly, so even a tiny step of creature, health, mana or water
        // during the pause fails.
        Assert.Equal(before, State());

        Game.Scenes.All<PauseGamePopup>().Single().ContinueGame();
        m_game.Play(0.6);
        // Shows that creature and water really were on their way. Without this, a scene at rest
        // would pass the check above too.
        Assert.True(glub.Object.Position.Y > before.place.Y + 1);
        Assert.True(water.GetWaterBodyBounds().Max.Y > before.sea);

        (Vector2 place, float health, float mana, float sea) State() =>
            (glub.Object.Position, glub.currentHP, Player.manaPoints, water.GetWaterBodyBounds().Max.Y);
    }

    [Fact]
    public void Rivals_are_told_of_one_after_the_other_and_the_player_finds_the_way_back()
    {
        // One more creature of its own would be news again.
        var leader = GameManager.Instance!.GetPlayerManager(1)!;
        leader.reproductionActive = false;
        leader.DisableSpellCasting(10);
        // Two short of victory, 48 of 50, which is news. With reproduction and spells off the
        // count stays there while the news is read.
        leader.GlubsCount = GameManager.Instance.glubsVictoryAmount - 2;
        // Happens in the same moment as the first news, so it has to wait its turn: the count
        // shows at 0.5, the loss at 2, and at 4 nothing is left.
        GameManager.KillPlayer(GameManager.Instance.GetPlayerManager(2)!);
        m_game.Play(0.5);
        Assert.Equal(["48", "/50"], News());
        m_game.Play(1.5);
        Assert.EndsWith(" is out!", Assert.Single(News()), StringComparison.Ordinal);
        m_game.Play(2);
        Assert.Null(Game.Scenes.Find("News"));

        var camera = Camera.Main!.Object;
        // To the side opposite the creature, so that it is surely out of sight. With the creature
        // at 4, for example, the camera goes to -15.
        var away = Player.FirstGlub!.Object.Position.X > 0 ? -15 : 15;
        camera.LocalPosition = camera.LocalPosition with { X = away };
        m_game.Play(0.5);
        Control("WayBack").Click();
        m_game.Play(1.5);
        Assert.Contains(Player.GetAliveGlubs, glub => Math.Abs(glub.XCoord - camera.Position.X) < 1);

        List<string> News() => [.. Game.Scenes.Find("News")!.All<Label>().Select(label => label.Text)];
    }

    [Fact]
    public void Who_gives_up_comes_last_and_back_to_the_menu()
    {
        Control("Pause").Click();
        m_game.Play(0.5);
        Game.Scenes.All<PauseGamePopup>().Single().ForfeitGame();
        m_game.PlayUntil(() => Game.Scenes.All<EndGamePopup>().Any());
        // A key that comes too early must not stop the banner on its way.
        m_game.Play(0.3);
        Game.Input.PressKey(Key.Escape);
        m_game.Play(2);
        var banner = Game.Scenes.All<EndGamePopup>().Single();
        Assert.Equal("3rd place", banner.LabelText.Text);
        banner.OkButton!.Click();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.Result);
        m_game.Play(1);
        var cards = Game.Scenes.All<ShortGlubCard>().Select(card => card.PlayerName.Text).ToList();
        Assert.Equal((3, "Mia"), (cards.Count, cards[^1]));
        // Two clicks without a frame between them, as from an impatient player. The way to the
        // stage selection must still work.
        Control("Claim").Click();
        Control("Claim").Click();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        // Leaving the match must also clear the static instance, which would otherwise outlive its
        // scene.
        Assert.Null(GameManager.Instance);
    }

    [Fact]
    public void Who_gives_up_too_late_has_won_all_the_same()
    {
        Control("Pause").Click();
        m_game.Play(0.5);
        Game.Scenes.All<PauseGamePopup>().Single().ForfeitGame();
        // No time passes between giving up and winning, so the win arrives before the end is shown
        // and has to cancel the forfeit.
        GameManager.Instance!.ForceWinByAmount();
        m_game.PlayUntil(() => Game.Scenes.All<EndGamePopup>().Any());
        Assert.False(MatchInfo.instance.forfeitedGame);
    }

    /// <summary>
    /// A name that isn't found yields null here and fails only at the caller's Click; a control of
    /// another type fails at the cast.
    /// </summary>
    Button Control(string name) => (Button)Game.Scenes.Find(name)!;

    static Vector2 PlaceOf(SpellButton button) => ((Control)button.Object).WorldArea.Center;

    /// <summary>
    /// Pulls the pointer in two steps with time in between, so that the game sees a movement and
    /// not a jump. The callback runs while the pointer is still down, which is the only moment to
    /// interrupt the aiming. With equal places it is a plain click.
    /// </summary>
    void Cast(Vector2 from, Vector2 to, Action? beforeLettingGo = null)
    {
        Game.Input.PressPointer(from);
        m_game.Frame();
        Game.Input.MovePointer(Vector2.Lerp(from, to, 0.5f));
        m_game.Frame();
        Game.Input.MovePointer(to);
        m_game.Play(0.1);
        beforeLettingGo?.Invoke();
        Game.Input.ReleasePointer(to);
        m_game.Frame();
    }
}
