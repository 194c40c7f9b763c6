/*
 * Checks the stage selection menu: the name question, leaving the game, starting a match,
 * unlocking worlds, trophy road gifts and the artefact and lesson tutorials. The constructor takes
 * a new player through the name entry, so each test begins in StageSelect with a name stored.
 * Tests change the progress through the game's singletons and then often load StageSelect again,
 * since several popups and gifts appear on a visit to the menu. Waits in seconds leave room for
 * animations, and PlayUntil waits for scene changes.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Screens;

public sealed class StageSelectionTests : IDisposable
{
    readonly TestGame m_game = new();

    public StageSelectionTests()
    {
        // Otherwise the first start would forget that the tutorial is over.
        Game.Preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        TumblooGame.Start(Game);
        // A new player is asked for a name first.
        m_game.PlayUntil(() => Game.Interface.Focus is TextInput);
        Game.Input.Type("Mia7");
        Press(Key.Enter);
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        m_game.Play(0.2);
    }

    Runtime Game => m_game.Runtime;

    /// <summary>
    /// Looked up at each use, so after StageSelect was loaded again the tests work with the current
    /// menu and not with the one that was left.
    /// </summary>
    StageSelection Menu => StageSelection.instance!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_name_is_asked_once()
    {
        Assert.Equal("Mia7", Game.Preferences.ReadText(PreferenceKeys.PlayerNickname));
        Game.Scenes.Load(GameScenes.Boot);
        // StageSelect is still the active scene when the load is asked for. Without this frame the
        // wait below could end at once, before the second boot has begun.
        m_game.Frame();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        Assert.Equal("Mia7", Game.Preferences.ReadText(PreferenceKeys.PlayerNickname));
        // Booting twice must not leave a second AppController behind.
        Assert.Single(Game.Scenes.All<AppController>());
    }

    [Fact]
    public void Escape_asks_before_leaving_and_takes_the_question_back()
    {
        // The first Escape opens the question and the second closes it without quitting. The third
        // opens it again, to be answered with Yes.
        Press(Key.Escape);
        Assert.Single(Game.Scenes.All<ExitAppPopup>());
        Press(Key.Escape);
        Assert.Empty(Game.Scenes.All<ExitAppPopup>());
        Assert.False(Game.QuitAsked);

        Press(Key.Escape);
        Game.Scenes.All<TextButton>().Single(button => button.Text == "Yes").Click();
        m_game.Play(0.5);
        Assert.True(Game.QuitAsked);
    }

    [Fact]
    public void Play_costs_energy_once_and_waits_for_a_carousel_at_rest()
    {
        var energy = EnergyManager.Instance.currentEnergy;
        // The click falls between the beginning and the end of a drag and must be dropped, not
        // kept for later: a second after the drag the energy is still the same.
        Menu.Carousel.OnCarouselBeginDrag();
        Menu.PlayButton.Click();
        Menu.Carousel.OnCarouselEndDrag();
        m_game.Play(1);
        Assert.Equal(energy, EnergyManager.Instance.currentEnergy);

        // Three requests come within the same frame. The first one wins: the energy falls by
        // exactly one, and the match starts although the glub selection was asked for too.
        Menu.PlayButton.Click();
        Menu.PlayButton.Click();
        Menu.OnGoToGlubSelectClick();
        // Too late for another world.
        Game.Input.TurnWheel(((Control)Menu.Carousel.Object).WorldArea.Center, new(0, -1));
        Press(Key.Right);
        m_game.PlayUntil(() => GameManager.Instance != null);
        Assert.Equal(WorldID.TutorialWorld, MetagameInfo.Instance.GetSelectedWorldId());
        Assert.Equal(energy - 1, EnergyManager.Instance.currentEnergy);
    }

    [Fact]
    public void Play_asks_first_without_energy_or_without_trophies_to_win()
    {
        var energy = EnergyManager.Instance;
        // Spending all there is brings the energy to zero, which makes the play button open
        // OutOfEnergyPopup instead of a match.
        energy.SpendEnergy(energy.currentEnergy);
        Menu.PlayButton.Click();
        m_game.Play(0.5);
        Game.Scenes.All<OutOfEnergyPopup>().Single().CloseOrOkClicked();

        energy.Refill("");
        // With the energy full again and no more trophies to win, the other question comes. The
        // energy must stay full while it is open.
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Origin, int.MaxValue);
        Menu.PlayButton.Click();
        m_game.Play(0.5);
        Assert.Empty(Game.Scenes.All<OutOfEnergyPopup>());
        Assert.Single(Game.Scenes.All<MaxMasteryPopup>());
        Assert.True(energy.IsFull());

        // Raising this event goes on to the match without an answer to the popup. The energy is
        // taken on this way, not when the question is asked.
        EventManager.Instance.Raise(new ShouldStartGameplay());
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.MatchMaking);
        Assert.False(energy.IsFull());
    }

    [Fact]
    public void Worlds_open_with_trophies_and_are_introduced_once()
    {
        // World 1 needs 50 trophies. Without them its card names the number and play is disabled,
        // while world 0 can still be played.
        Menu.Carousel.SelectItem(1, animated: true);
        m_game.Play(2);
        Assert.Equal((false, true, "50"), (Menu.PlayButton.Interactable, Card(1).NeededTrophies.Active, Card(1).NeededTrophiesText.Text));

        Menu.Carousel.SelectItem(0, animated: true);
        m_game.Play(2);
        Assert.True(Menu.PlayButton.Interactable);
        // Exactly 50 points are enough, so the limit itself counts as reached. The menu is loaded
        // again because the unlock is announced on a visit.
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Origin, 50);
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(1);
        Assert.Single(Game.Scenes.All<WorldUnlockedPopup>());
        Press(Key.Enter);
        m_game.Play(3);
        // Confirming the popup moves both the carousel and the stored selection to the new world,
        // and marks it as introduced so that it isn't announced again.
        Assert.Equal((1, WorldID.LevelOne), (Menu.Carousel.GetSelectedIndex(), MetagameInfo.Instance.GetSelectedWorldId()));
        Assert.True(MetagameInfo.Instance.PlayerProgress.IsWorldIntroduced(1));
        Assert.False(Menu.NeedToShowWorldUnlockPopup());
        Assert.Equal((true, false), (Card(1).ProgressBar.Active, Card(1).NeededTrophies.Active));

        StageSelectionCard Card(int world) => (StageSelectionCard)Menu.Carousel.items[world]!;
    }

    [Theory, InlineData(CurrencyType.Hard), InlineData(CurrencyType.MagicCurrency)]
    public void What_the_trophy_road_gave_last_is_shown_once(CurrencyType currency)
    {
        var (metagame, road) = (MetagameInfo.Instance, MetagameInfo.Instance.WorldsData.GetTrophyRoadMilestones(WorldID.TutorialWorld));
        // The list is changed in place, so the test relies on getting the road the game itself
        // uses. One milestone at 5 trophies remains, which the match below reaches exactly.
        road.Clear();
        road.Add(new() { trophiesToUnlock = 5, currencyType = currency, amount = 3 });
        var before = metagame.CurrencyManager.GetStoredAmount(currency);
        metagame.PlayerProgress.OnMatchCompletedGainedTrophies(5);
        // The first visit shows the gift and the second shows nothing. The balance is before + 3
        // both times, so a gift paid out again would be noticed.
        foreach (var shown in new[] { 1, 0 })
        {
            Game.Scenes.Load(GameScenes.StageSelect);
            m_game.Play(0.3);
            Assert.Equal(shown, Game.Scenes.All<FadeOutUI>().Count());
            Assert.Equal((before + 3, true), (metagame.CurrencyManager.GetStoredAmount(currency), Menu.PlayButton.TakesInput));
        }
    }

    [Fact]
    public void What_another_world_gave_is_not_taken_for_a_gift_still_ahead()
    {
        var ahead = MetagameInfo.Instance.WorldsData.GetTrophyRoadMilestones(WorldID.TutorialWorld)[0];
        // This milestone needs the same number of trophies as the next one of the tutorial world
        // but is another object. Comparing the trophies alone would take it for that gift and show
        // it.
        MetagameInfo.Instance.lastEarntTrophyRoadMilestone = new() { trophiesToUnlock = ahead.trophiesToUnlock };
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(0.3);
        Assert.Empty(Game.Scenes.All<FadeOutUI>());
    }

    [Fact]
    public void Who_has_come_far_is_led_to_artefacts_at_the_next_visit()
    {
        Assert.False(Menu.ArtefactsButton.TakesInput);
        // Level 4 makes the next visit enable the button and open a popup. Closing it leads to
        // GlubInfo, where closing a second one opens the chest and unlocks the artefact.
        PlayerGame.Progress.GetGlubProgress(GlubRaceID.Origin)!.glubLevel = 4;
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(1.5);
        Assert.True(Menu.ArtefactsButton.Enabled);
        Game.Scenes.FindFirst<TutorialPopup>()!.CloseOrOkClicked();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubInfo);
        m_game.Play(1.5);
        Game.Scenes.FindFirst<TutorialPopup>()!.CloseOrOkClicked();
        m_game.Play(1);
        Assert.True(GachaSceneLoad.IsSceneOpen && ArtefactManager.Instance.IsArtefactUnlocked("Caster"));
    }

    [Fact]
    public void The_first_artefact_goes_to_a_race_that_can_carry_it_even_after_a_new_start()
    {
        ArtefactTutorialController.OnArtefactSlotUnlocked(isIntroducedHere: false);
        // Splitter is the selected race but has level 0, while Origin has level 3. The lesson must
        // therefore turn to Origin and not to the selection.
        PlayerGame.Progress.GetGlubProgress(GlubRaceID.Origin)!.glubLevel = 3;
        PlayerGame.Progress.GetGlubProgress(GlubRaceID.Splitter)!.glubLevel = 0;
        MetagameInfo.Instance.PlayerGlubSelected = GlubRaceID.Splitter;
        // The second time the game was left before the gift came.
        for (var i = 0; i < 2; i++)
        {
            // Entering GlubInfo directly must not start the lesson; the way there leads through
            // the popup in StageSelect. The second popup is left open, so the next round begins
            // with the gift still to come.
            Game.Scenes.Load(GameScenes.GlubInfo);
            m_game.Play(1.5);
            Assert.Null(Game.Scenes.FindFirst<TutorialPopup>());
            Game.Scenes.Load(GameScenes.StageSelect);
            m_game.Play(1.5);
            Game.Scenes.FindFirst<TutorialPopup>()!.CloseOrOkClicked();
            m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.GlubInfo);
            m_game.Play(1.5);
            Assert.NotNull(Game.Scenes.FindFirst<TutorialPopup>());
            // Saving writes the race on the screen to the preferences, where the test can read
            // which one the lesson chose.
            Game.Scenes.FindFirst<GlubInfoScreen>()!.SaveRaceId();
            Assert.Equal((int)GlubRaceID.Origin, Game.Preferences.ReadInt(PreferenceKeys.LastSelectedGlubInSelectionScreen));
        }
    }

    [Fact]
    public void A_lesson_waits_until_the_player_knows_the_new_world()
    {
        // The processor is found by its template name, so the tutorial entry below must use the
        // same text. With a single entry in the list, stage 0 points to it.
        Game.Resources.AddTemplate("Lesson", () => new SceneObject("Lesson") { Components = { new BaseTutorialProcessor() } });
        GlubAssetsDatabase.Instance.tutorialDatabase.tutorials = [new() { tutorialProcessor = "Lesson" }];
        MetagameInfo.Instance.CurrentTutorialStage = 0;
        // 50 points unlock a second world, so its popup and the lesson are both due on the next
        // visit. The lesson may appear once the popup was confirmed.
        MasteryManager.AddGlubMasteryPoints(GlubRaceID.Origin, 50);
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(1);
        Assert.Empty(Game.Scenes.All<BaseTutorialProcessor>());
        Game.Scenes.All<WorldUnlockedPopup>().Single().OkButton!.Click();
        m_game.Play(3);
        Assert.Single(Game.Scenes.All<BaseTutorialProcessor>());

        // The lesson isn't finished yet, so another visit must show it again, and just once.
        Game.Scenes.Load(GameScenes.StageSelect);
        m_game.Play(1);
        Assert.Single(Game.Scenes.All<BaseTutorialProcessor>());
    }

    /// <summary>
    /// Holds the key down for one frame so that the game sees it pressed, then gives popups half a
    /// second to open or close.
    /// </summary>
    void Press(Key key)
    {
        Game.Input.PressKey(key);
        m_game.Frame();
        Game.Input.ReleaseKey(key);
        m_game.Play(0.5);
    }
}
