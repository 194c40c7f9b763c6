/*
 * Plays the first minutes of a new player through keys and pointer, from the question for a name
 * to the arena of the stage selection. The constructor starts the game, types the name, waits for
 * that scene and lets the creatures settle, so each test begins there. The tests then cast on the
 * creatures, boot a second time, or ask to leave.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class FirstArenaTests : IDisposable
{
    readonly TestGame m_game = new();

    public FirstArenaTests()
    {
        TumblooGame.Start(Game);
        // A new player is asked for a name first.
        m_game.PlayUntil(() => Game.Interface.Focus is TextInput);
        Game.Input.Type("Mia7");
        Press(Key.Enter);
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        // The creatures need this time to come to rest, as the first test reads their speed right
        // after the constructor and expects less than 1.5.
        m_game.Play(12);
    }

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Creatures_rest_on_the_ground_and_jump_under_the_released_circle()
    {
        var glubs = Game.Scenes.All<Glub>().ToList();
        Assert.Equal(14, glubs.Count);
        Assert.All(glubs, glub => Assert.True(glub.GetPhysics.Body.Velocity.Length() < 1.5f && Arena.Instance!.ComputeArenaBounds().Contains(glub.Object.Position)));

        var chosen = glubs[0].Object.Position;
        // Creatures more than 6 away serve as the comparison: they must not be thrown upwards,
        // while the chosen one rises by more than 2.
        var far = glubs.Where(glub => Vector2.Distance(glub.Object.Position, chosen) > 6).ToList();
        var place = Camera.Main!.ToWindow(chosen);
        Game.Input.PressPointer(place);
        // Time has to pass between press and release, so that the held circle can gather the
        // creatures under it before it is let go.
        m_game.Play(0.1);
        Assert.Contains(glubs[0], glubs[0].playerManager.ActiveSpellGlubs);
        Game.Input.ReleasePointer(place);
        m_game.Play(0.6);

        Assert.True(glubs[0].Object.Position.Y > chosen.Y + 2);
        Assert.All(far, glub => Assert.True(glub.GetPhysics.Body.Velocity.Y < 2));
    }

    [Fact]
    public void The_name_is_asked_once()
    {
        Assert.Equal("Mia7", Game.Preferences.ReadText(PreferenceKeys.PlayerNickname));
        Game.Scenes.Load(GameScenes.Boot);
        // The stage selection is the active scene already, so without this frame the wait below
        // could end before the load has begun.
        m_game.Frame();
        m_game.PlayUntil(() => Game.Scenes.Active.Name == GameScenes.StageSelect);
        Assert.Equal("Mia7", Game.Preferences.ReadText(PreferenceKeys.PlayerNickname));
        Assert.Single(Game.Scenes.All<AppController>());
    }

    [Fact]
    public void Escape_asks_before_leaving_and_takes_the_question_back()
    {
        Press(Key.Escape);
        Assert.Single(Game.Scenes.All<ExitAppPopup>());
        Press(Key.Escape);
        Assert.Empty(Game.Scenes.All<ExitAppPopup>());
        Assert.False(Game.QuitAsked);

        // The second Escape closed the question without leaving, so it is opened anew to be
        // answered, this time with the pointer on the button itself.
        Press(Key.Escape);
        var leave = Game.Scenes.All<TextButton>().Single(button => button.Text == "Yes");
        var place = leave.WorldArea.Center;
        Game.Input.PressPointer(place);
        m_game.Frame();
        Game.Input.ReleasePointer(place);
        m_game.Play(0.5);
        Assert.True(Game.QuitAsked);
    }

    /// <summary>
    /// Holds the key for one frame so that the game sees it down, then plays on until what it set
    /// off, such as a popup opening or closing, is done.
    /// </summary>
    void Press(Key key)
    {
        Game.Input.PressKey(key);
        m_game.Frame();
        Game.Input.ReleaseKey(key);
        m_game.Play(0.5);
    }
}
