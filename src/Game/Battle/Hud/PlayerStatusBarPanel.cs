/*
 * Gives each participant a PlayerStatusBar, kept by player index, and feeds the bars with creature
 * counts. Setup stacks them and leaves them outside the screen, so PlayShowAnimations must follow
 * before they are seen. After that each OnGlubCountChanged leads to Refresh, which goes through
 * all players of the match rather than only the one that changed.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>The bars of all participants, below each other.</summary>
public sealed class PlayerStatusBarPanel : Component
{
    readonly OrderedDictionary<int, PlayerStatusBar> m_statusBars = [];

    public required Func<Control> StatusBarTemplate { get; init; }
    public float StatusBarSpace { get; init; } = 10;

    /// <summary>Each bar moves so much later than the one above it.</summary>
    public float AnimationsDelay { get; init; } = 0.2f;

    public void Setup(IReadOnlyList<PlayerManager> players)
    {
        foreach (var player in players)
        {
            var item = Game.Scenes.Add(StatusBarTemplate(), Object);
            // The count is read before this bar is added, so with a height of 60 and a space of 10
            // the bars sit at 0, -70 and -140. This must come before SetupTransition, which takes
            // the current offset as the place to slide back to.
            item.Offset = new(0, -(item.Height + StatusBarSpace) * m_statusBars.Count);
            var bar = item.Get<PlayerStatusBar>();
            bar.Setup(player.playerInfo);
            bar.SetupTransition();
            m_statusBars.Add(player.index, bar);
            player.OnGlubCountChanged += Refresh;
        }

        Refresh();
    }

    public void Refresh()
    {
        if (GameManager.Instance is not { } match) return;
        foreach (var player in match.GetPlayerManagerList)
        {
            if (m_statusBars.TryGetValue(player.index, out var bar)) bar.UpdateValue(player.GlubsCount, match.glubsVictoryAmount);
            else Game.Log.Warn("An attempt to update the glubs number for an unknown player");
        }
    }

    public PlayerStatusBar? GetStatusBar(int index)
    {
        if (m_statusBars.TryGetValue(index, out var bar)) return bar;
        Game.Log.Warn("Unknown player!");
        return null;
    }

    public void PlayShowAnimations()
    {
        for (var i = 0; i < m_statusBars.Count; i++) m_statusBars.GetAt(i).Value.Transition.PlayIn(AnimationsDelay * i);
    }

    public void PlayHideAnimations()
    {
        for (var i = 0; i < m_statusBars.Count; i++) m_statusBars.GetAt(i).Value.Transition.PlayOut(AnimationsDelay * i);
    }
}
