/*
 * Plays lessons of the tutorial from the menu on. Begin sets the stage and waits for its match to
 * start, Cast drags a spell from its button to a creature, and the tests watch the clock, the
 * popups and the progress. Player is looked up anew at each use, because the next match brings
 * another GameManager.
 */
using System.Numerics;
using Engine;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests.Play;

/// <summary>The matches of the tutorial, played with the pointer.</summary>
public sealed class LessonBattleTests : IDisposable
{
    readonly TestGame m_game = new();

    public LessonBattleTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    PlayerManager Player => GameManager.Instance!.HumanPlayer!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_first_match_waits_for_a_spell_and_is_won_by_some_more()
    {
        Begin(stage: 0);
        var began = Game.Clock.Time;
        m_game.PlayUntil(() => Game.Scenes.FindFirst<FingerTutorial>() != null && Player.manaPoints >= 9);
        Assert.InRange(Game.Clock.Time - began, 3, 12);
        // A whole minute without a spell must change nothing.
        m_game.Play(60);
        Assert.Equal(1, Player.GlubsCount);

        while (!GameManager.Instance!.GameHasEnded)
        {
            if (Player.manaPoints >= 9) Cast(SpellID.Offspring);
            m_game.Play(1);
            Game.Scenes.FindFirst<TutorialPopup>()?.CloseOrOkClicked();
            // Also ends the loop with a failure if the match is never won. The 200 seconds include
            // the idle minute.
            Assert.InRange(Game.Clock.Time - began, 0, 200);
        }

        // Straight on to the next lesson.
        Assert.True(GameManager.Instance.PlayerWon);
        m_game.PlayUntil(() => Game.Scenes.FindFirst<Tutorial2BattleProcessor>() != null && GameManager.Instance is { GameHasStarted: true });
        Assert.Equal((1, 10), (MetagameInfo.Instance.CurrentTutorialStage, MetagameInfo.Instance.PlayerProgress.GetGlubMasteryPoints(GlubRaceID.Origin)));
    }

    [Theory, InlineData(1), InlineData(8), InlineData(15)]
    public void A_lost_match_goes_on_like_a_won_one(int stage)
    {
        Begin(stage);
        m_game.Play(1);
        GameManager.Instance!.KillHumanPlayer();
        m_game.Play(0.1);
        Assert.Equal((stage + 1, false), (MetagameInfo.Instance.CurrentTutorialStage, GameManager.Instance.PlayerWon));
        Assert.Null(Game.Scenes.FindFirst<BaseTutorialProcessor>());
        m_game.PlayUntil(() => Game.Scenes.FindFirst<EndGamePopup>() != null);
        Assert.False(Game.Scenes.FindFirst<EndGamePopup>()!.DescriptionText.Active);
        // Passes without any errors too, but allows no other kind.
        Assert.All(m_game.TakeErrors(), error => Assert.Contains("finish again", error.Text));
    }

    [Fact]
    public void Whoever_hesitates_is_helped_and_whoever_has_many_creatures_sees_more()
    {
        Begin(stage: 15);
        var guide = GUIManager.instance!.SpellsPanel.Guide.Finger;
        var began = Game.Clock.Time;
        m_game.PlayUntil(() => guide.Active);
        Assert.InRange(Game.Clock.Time - began, 8, 25);

        var before = Camera.Main!.Size;
        // Puts forty big creatures in four rows of ten, from 0 to 9 across and from 4 to 7 up,
        // which the camera has to make room for.
        for (var i = 0; i < 40; i++) Player.SpawnNewGlub(new(i % 10, 4 + i / 10))!.sizeFactor = 1.6f;
        m_game.Play(3);
        Assert.InRange(Camera.Main.Size, before * 1.2f, before * 1.5f);
    }

    void Begin(int stage)
    {
        // Set before Boot is loaded, because the stage decides which lesson follows.
        MetagameInfo.Instance.CurrentTutorialStage = stage;
        Game.Scenes.Load(GameScenes.Boot);
        m_game.Frame();
        m_game.PlayUntil(() => GameManager.Instance is { GameHasStarted: true });
    }

    void Cast(SpellID spell)
    {
        // The target is taken once, before the drag begins. Frames run between press, movement and
        // release, so that the game meets them one after the other.
        var from = ((Control)GUIManager.instance!.GetSpellButton(spell)).WorldArea.Center;
        var to = Camera.Main!.ToWindow(Player.FirstGlub!.Object.Position);
        Game.Input.PressPointer(from);
        m_game.Frame();
        Game.Input.MovePointer(Vector2.Lerp(from, to, 0.5f));
        m_game.Frame();
        Game.Input.MovePointer(to);
        m_game.Play(0.1);
        Game.Input.ReleasePointer(to);
        m_game.Frame();
    }
}
