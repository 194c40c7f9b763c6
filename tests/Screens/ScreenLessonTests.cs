/*
 * Leads the player through the lessons outside a match and checks that none of them gets stuck.
 * Open sets the stage and loads the scene its lesson belongs to; the tests then let time pass,
 * press what the lesson offers and watch Stage, which reads the progress kept in MetagameInfo.
 * Balances, shards and unlocked races are set before Open, so that the lesson meets them when its
 * scene loads.
 */
using System.Numerics;
using Engine;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Screens;

/// <summary>The lessons on the season pass and on the screens of the races lead through, whatever was done before.</summary>
public sealed class ScreenLessonTests : IDisposable
{
    readonly TestGame m_game = new();

    public ScreenLessonTests()
    {
        m_game.OpenMenu();
        // From here on, loading the Gacha scene builds just this one object with its Display.
        Game.Scenes.Register(GameScenes.Gacha, () => [new SceneObject { Components = { new PassScreenTests.Display { Shown = [] } } }]);
    }

    Runtime Game => m_game.Runtime;

    static int Stage => MetagameInfo.Instance.CurrentTutorialStage;

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// The presses are split at spaces and name a tag or a button text. 20 points go with one
    /// Collect, 40 with two. The upgrade is offered only with both 5 shards and 100 coins; with
    /// just one of them the lesson goes straight to the select button.
    /// </summary>
    [Theory]
    [InlineData(3, "Collect GlubPassBackButton", 20)]
    // Nothing was claimed, or not in time.
    [InlineData(3, "GlubPassBackButton")]
    [InlineData(10, "Collect Collect GlubPassBackButton", 40)]
    [InlineData(17, "Collect GlubPassBackButton", 20)]
    [InlineData(5, "GlubInfoButton")]
    [InlineData(6, "GlubUpgradeButton OK GlubSelectButton", 0, 5, 100)]
    [InlineData(13, "GlubSelectButton", 0, 5)]
    [InlineData(13, "GlubSelectButton", 0, 0, 100)]
    public void There_is_always_one_thing_to_press(int stage, string presses, int points = 0, int shards = 0, int coins = 0)
    {
        var currencies = MetagameInfo.Instance.CurrencyManager;
        currencies.SetBalance(CurrencyType.BattlePoint, points);
        currencies.SetBalance(CurrencyType.Soft, coins);
        ShardManager.AddGlubShards(GlubRaceID.Origin, shards, "");
        // The game ended before this one was seen.
        if (points > 0) GachaManager.SaveUnopenedGacha("Free", "");
        Open(stage);
        foreach (var press in presses.Split(' '))
        {
            // The stage may move on only after the last press, never halfway.
            Assert.Equal(stage, Stage);
            m_game.Play(4);
            var button = Assert.Single(Game.Scenes.All<Button>(), button => button.TakesInput && button is not TouchArea);
            // Buttons without a tag, such as the OK of a popup, are known by their text and must
            // be a TextButton for the cast to hold.
            Assert.Equal(press, button.Tag.Length > 0 ? button.Tag : ((TextButton)button).Text);
            button.Click();
        }

        m_game.Play(0.1);
        Assert.Equal((stage + 1, 0), (Stage, GachaManager.GetUnopenedGachas().Count));
    }

    /// <summary>Buttons breathe, so whoever presses at the fingertip must hit them well inside their edge.</summary>
    [Fact]
    public void Every_hand_points_well_into_what_it_wants_pressed()
    {
        PlayerGame.Progress.UnlockGlub(GlubRaceID.Splitter, "", sendVisualEvent: false);
        DailyMissionsManager.instance.GenerateMissions(isTutorial: true);
        DailyMissionsManager.instance.CompleteAllActiveMissions();
        MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.Soft, 1000);
        var hands = new HashSet<string>();
        // Index numbers the entries before the filter drops those played in a match, so stage
        // stays the position in the full list.
        foreach (var (stage, settings) in GlubAssetsDatabase.Instance.tutorialDatabase.tutorials.Index().Where(entry => !entry.Item.IsGameplayTutorial))
        {
            ShardManager.AddGlubShards(GlubRaceID.Origin, 10, "");
            Open(stage);
            // Runs until the lesson moves the stage on; the limit of 20 rounds turns a stuck
            // lesson into a failure instead of an endless loop.
            for (var i = 0; Stage == stage; i++)
            {
                Assert.True(i < 20, $"Stage {stage} never ended.");
                m_game.Play(4);
                // Without a hand the lesson waits for something else: a popup to confirm or,
                // failing that, the carousel to be moved. The next round looks again.
                if (Game.Scenes.All<Control>().FirstOrDefault(control => control.Name.StartsWith("TutorialHand_")) is not { } hand)
                {
                    if (Game.Scenes.FindFirst<SimplePopup>()?.OkButton is { } ok) ok.Click();
                    else GlubSelectionController.instance?.Carousel.SelectItem(1, animated: false);
                    continue;
                }

                var tip = hand.WindowArea.Center;
                var button = Game.Interface.At(tip)?.FindAbove<Button>();
                Assert.True(button is { TakesInput: true }, $"{hand.Name} of stage {stage} points beside its button.");
                // Where the tip lies as a share of the button, from 0 to 1 on each axis. On a
                // button 200 wide, a tip at 20 gives 0.1 and fails, one at 30 gives 0.15 and
                // passes.
                var part = (button!.FromWindow(tip) - button.Area.Min) / button.Area.Size;
                Assert.True(part == Vector2.Clamp(part, new(0.14f), new(0.86f)), $"{hand.Name} of stage {stage} points at the edge of its button: {part}");
                hands.Add(hand.Name);
                // A match would begin.
                if (hand.Name.EndsWith("GoToPlay")) break;
                button.Click();
            }
        }

        // A set counts a hand once even if several lessons show it, so this number changes only
        // with the distinct names met.
        Assert.Equal(12, hands.Count);
    }

    [Fact]
    public void A_new_race_is_brought_to_the_middle_and_chosen()
    {
        // There is none.
        Open(19);
        m_game.Play(0.1);
        Assert.Equal(20, Stage);

        PlayerGame.Progress.UnlockGlub(GlubRaceID.Splitter, "", sendVisualEvent: false);
        Open(19);
        m_game.Play(0.5);
        var select = (Button)Game.Scenes.FindTagged("GlubSelectButton")!;
        Assert.False(select.TakesInput);
        // Pulled too far, and then tapped.
        var cards = GlubSelectionController.instance!.Carousel;
        // The new race is at index 1, so going to 2 overshoots it, and choosing must stay blocked
        // until the tap on its card brings it back.
        cards.SelectItem(2, animated: false);
        m_game.Play(0.5);
        Assert.False(select.TakesInput);
        var card = ((Control)cards.items[1]!.Object).WindowArea.Center;
        Game.Input.PressPointer(card);
        m_game.Frame();
        Game.Input.ReleasePointer(card);
        m_game.Play(2);
        Assert.True(select.TakesInput);
        select.Click();
        Assert.Equal((20, GlubRaceID.Splitter), (Stage, MetagameInfo.Instance.PlayerGlubSelected));
    }

    [Fact]
    public void The_last_hint_opens_the_whole_menu()
    {
        Open(20);
        m_game.Play(2);
        Game.Scenes.FindFirst<TutorialPopup>()!.OkButton!.Click();
        m_game.Play(1);
        Assert.True(MetagameInfo.Instance.TutorialStagesFinished && StageSelection.instance!.PlayButton.TakesInput);
    }

    /// <summary>
    /// The stage is set first because CurrentTutorialEntry, which decides the scene, is read right
    /// after it. The stage must have an entry; processor types not named here lead to the race
    /// selection.
    /// </summary>
    void Open(int stage)
    {
        MetagameInfo.Instance.CurrentTutorialStage = stage;
        Game.Scenes.Load(MetagameInfo.Instance.CurrentTutorialEntry!.processorType switch
        {
            TutorialSettings.ProcessorType.GlubPassScreen => GameScenes.GlubPass,
            TutorialSettings.ProcessorType.GlubInfoScreen => GameScenes.GlubInfo,
            TutorialSettings.ProcessorType.StageSelectionScreen => GameScenes.StageSelect,
            _ => GameScenes.GlubSelection,
        });
    }
}
