/*
 * Checks how a mastery bar turns points and level into a filled part and a text.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class CardTests
{
    /// <summary>
    /// The bar begins at the rank already reached: at level 4 it runs from 60 to 160, so 110 points
    /// fill (110 - 60) / 100 = 0.5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0f, "0/60")]
    [InlineData(30, 0, 0.5f, "30/60")]
    // As high as the creature's level lets it climb.
    [InlineData(160, 0, 1f, "160/160")]
    [InlineData(110, 4, 0.5f, "110/160")]
    public void The_trophies_of_others_are_shown_on_the_way_to_their_next_rank(int points, int level, float filled, string text)
    {
        using var game = new TestGame();
        _ = LocalSettings.instance;
        var bar = new GlubMasteryProgressBar { Value = new(), Text = new() };
        bar.SetValue(GlubRaceID.Origin, points, level);
        Assert.Equal((filled, "<sprite=2> " + text), (bar.Value.Value, bar.Text.Text));
    }
}
