/*
 * Follows the search for opponents from the loaded scene to the start of the match. The screen is
 * described in words on each frame, and the test compares the first, a middle and the last
 * description.
 */
namespace Tumbloo.Tests.Screens;

public sealed class MatchMakingTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Opponents_are_found_one_by_one_and_then_the_match_begins()
    {
        m_game.OpenMenu();
        var game = m_game.Runtime;
        game.Scenes.Load(GameScenes.MatchMaking);
        m_game.PlayUntil(() => game.Scenes.Active.Name == GameScenes.MatchMaking);
        m_game.Frame();
        var screen = game.Scenes.All<MatchMakingScreen>().Single();
        List<string> seen = [];
        // Runs until the game leaves the scene by itself. A state is noted only when it differs
        // from the one before, so the list gives the order of the steps, however many frames each
        // lasts.
        while (game.Scenes.Active.Name == GameScenes.MatchMaking)
        {
            var found = screen.GlubCards.Count(card => card.Object.IsActive);
            var searched = screen.GlubLoadingAnimations.Count(slot => slot.IsActive);
            var state = $"{found} found, {searched} searched{(screen.GlubCards[0].Outline.IsActive ? ", own marked" : "")}{(screen.FinalLoadingAnimation.IsActive ? ", ready" : "")}";
            if (seen.LastOrDefault() != state) seen.Add(state);
            m_game.Frame();
        }

        // The player's own card counts as found from the start, so found and searched add up to
        // three throughout these states.
        Assert.Equal("1 found, 2 searched", seen[0]);
        Assert.Contains(seen, state => state.StartsWith("2 found, 1 searched", StringComparison.Ordinal));
        Assert.Equal("3 found, 0 searched, own marked, ready", seen[^1]);
        Assert.Equal(GameScenes.Gameplay, game.Scenes.Active.Name);
    }
}
