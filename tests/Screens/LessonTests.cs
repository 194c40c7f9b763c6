using Engine;
using KEventManager;
using Tumbloo.GameEvents;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Screens;

/// <summary>What all scripts of the tutorial share, tried on the main menu.</summary>
public sealed class LessonTests : IDisposable
{
    /// <summary>
    /// Every test gets its own game and its own lesson, which the constructor starts on the main
    /// menu.
    /// </summary>
    readonly TestGame m_game = new();
    readonly Lesson m_lesson = new();

    public LessonTests()
    {
        m_game.OpenMenu();
        m_game.Play(0.2);
        // The stage counter and a list of three empty tutorials have to be there before Init. With
        // three entries the step from stage 0 to 1 stays inside the list.
        GlubAssetsDatabase.Instance.tutorialDatabase.tutorials = [new(), new(), new()];
        MetagameInfo.Instance.CurrentTutorialStage = 0;
        m_game.Add(new SceneObject { Components = { m_lesson } });
        m_lesson.Init();
    }

    Runtime Game => m_game.Runtime;

    Carousel Worlds => StageSelection.instance!.Carousel;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Only_what_the_lesson_is_about_can_be_used()
    {
        m_game.Play(1);
        Pictures.Save(Game, "Lesson");
        // The key would move the worlds on, as it does once the lesson is over. Here the index
        // must stay 0.
        Press(Key.Right);
        Assert.Equal(0, Worlds.GetSelectedIndex());
        var usable = Game.Scenes.All<Button>().Where(button => button.TakesInput).ToList();
        Assert.Equal(["GoToGlubSelectionButton"], usable.Select(button => button.Tag));

        // Whoever asked to leave the game can answer, even when the lesson goes on meanwhile.
        Press(Key.Escape);
        // Locks the menu again while the question is open. The lesson has to stay hidden and must
        // not lock the popup, or the next Escape could not close it.
        m_lesson.Again();
        Assert.False(m_lesson.Layer.Visible);
        Press(Key.Escape);
        Assert.Empty(Game.Scenes.All<SimplePopup>());

        // The one button left usable is also the way to finish the lesson, which is gone a frame
        // later.
        usable[0].Click();
        m_game.Frame();
        Assert.False(m_lesson.Exists);
    }

    [Fact]
    public void A_stage_ends_once_and_leaves_nothing_behind()
    {
        m_game.Play(1);
        // The event comes twice before a frame and once after it, yet the stage may rise only from
        // 0 to 1.
        for (var i = 0; i < 2; i++) EventManager.Instance.Raise(new GoToGlubSelection());
        m_game.Frame();
        EventManager.Instance.Raise(new GoToGlubSelection());
        Assert.Equal((1, false), (MetagameInfo.Instance.CurrentTutorialStage, m_lesson.Layer.Exists));
        Press(Key.Right);
        Assert.Equal(1, Worlds.GetSelectedIndex());
    }

    void Press(Key key)
    {
        Game.Input.PressKey(key);
        m_game.Frame();
        Game.Input.ReleaseKey(key);
        m_game.Play(0.6);
    }

    /// <summary>
    /// A small script that uses a mask, a tooltip and a hand, all aimed at the same button. The
    /// constructor registers them under names, and StartTutorial calls them up by the same names,
    /// so both have to agree.
    /// </summary>
    sealed class Lesson : BaseTutorialMenuProcessor
    {
        const string Creatures = "GoToGlubSelectionButton";

        public Lesson()
        {
            AddMask("Mask", Creatures);
            AddTooltip("Tooltip", KModules.Localization.Identifiers.TB_STR_TOOLTIP_UPGRADES, Creatures);
            AddHandTarget("Hand", Creatures, Places.Right, 70);
        }

        public void Again()
        {
            // Everything is switched off first and the one button is allowed afterwards. In the
            // other order it would be locked along with the rest.
            SetUIEnabled(false);
            ToggleUiObject(Creatures);
        }

        protected override IEnumerator<Wait> StartTutorial()
        {
            Again();
            ActivateAttentionItem("Mask");
            // Tooltip and hand wait until the dark overlay has faded in. The script then ends, and
            // the event completes the stage later.
            yield return Wait.For(DarkOverlayFadeIn());
            ActivateAndAnimateItem("Tooltip");
            ActivateHandTarget("Hand");
            CompleteAfterEvent<GoToGlubSelection>();
        }
    }
}
