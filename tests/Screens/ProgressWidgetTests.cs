/*
 * Checks how progress is put into words and pictures: the shards bar, the counters of the currency
 * plate and the badges of the ranks. Every test starts its own TestGame before it touches the
 * managers or builds a widget, and reads the result from labels and active parts.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class ProgressWidgetTests
{
    /// <summary>
    /// A start of -1 leaves the held amount in force. 8 held and 2 added reach the required 10, so
    /// the bar is ready; a start of 3 replaces the 8 and gives 3 + 2 = 5. Level -1 stands for a
    /// locked race, which is not ready even with 12 of 10, and level 4 equals maxLevel, where
    /// neither face of the bar shows.
    /// </summary>
    [Theory]
    [InlineData("8 / 10", false, 2, 8, -1, 0)]
    [InlineData("ready", true, 2, 8, -1, 2)]
    // On the way from what there was to what there is now.
    [InlineData("5 / 10", false, 2, 8, 3, 2)]
    [InlineData("12 / 10", false, -1, 12, -1, 0)]
    [InlineData("", false, 4, 8, -1, 0)]
    public void Shards_fill_a_bar_until_the_next_level_is_ready(string shown, bool ready, int level, int held, int start, int added)
    {
        using var game = new TestGame();
        var bar = ProgressTemplates.GlubShardsBar(300, null).Get<GlubShardsBar>();
        // Shown before for a race that was ready.
        bar.SetVisuals(new() { unlocked = true, maxLevel = 4, shardsHave = 1, requiredForUpgrade = 1, overrideStartAmount = -1 });
        bar.SetVisuals(new()
        {
            unlocked = level >= 0, currentLevel = level, maxLevel = 4, shardsHave = held,
            requiredForUpgrade = 10, overrideStartAmount = start, additionalShards = added,
        });
        Assert.Equal((shown, ready), (bar.Value.Active ? bar.Text.Text : bar.FullBar.Active ? "ready" : "", bar.ShowsReadyForUpgrade()));
    }

    [Fact]
    public void Counters_count_to_what_the_player_has_now()
    {
        using var game = new TestGame();
        var plate = ProgressTemplates.CurrencyPlate(CurrencyType.Soft, CurrencyType.Hard);
        var amounts = plate.Get<CurrencyPlate>().Amounts;
        game.Add(new Canvas()).Children.Add(plate);
        var money = MetagameInfo.Instance.CurrencyManager;
        money.ModifyAmount(CurrencyType.Soft, 50_000);
        money.ModifyAmount(CurrencyType.Soft, 1_250);
        game.Play(0.3);
        // Still counting after 0.3 seconds, and at the sum of both changes after 0.8.
        Assert.NotEqual(Shown(CurrencyType.Soft), CountingNumber.Format(51_250));
        game.Play(0.5);
        Assert.Equal(("51\u00A0250", CountingNumber.Format(money.GetStoredAmount(CurrencyType.Hard))), (Shown(CurrencyType.Soft), Shown(CurrencyType.Hard)));

        // What changed while it was hidden is there at once.
        plate.Active = false;
        money.ModifyAmount(CurrencyType.Soft, -250);
        plate.Active = true;
        // No frame is played after the plate returns, so the label must be right as soon as it is
        // active.
        Assert.Equal("51\u00A0000", Shown(CurrencyType.Soft));

        string Shown(CurrencyType currency) => amounts[currency].Label.Text;
    }

    [Fact]
    public void Every_rank_has_its_badges_and_its_name()
    {
        using var game = new TestGame();
        // Asking with the largest possible number of points yields the top level of each race; the
        // highest of these is the last rank that needs badges.
        var levels = MetagameInfo.Instance.GlubsData.GetGlubsIDs().Max(race => MasteryManager.GetMasteryInfo(race, int.MaxValue)!.currentLevel);
        for (var level = 0; level <= levels; level++)
        {
            Assert.NotNull(MasteryBadges.GetSprite(level, bigBadge: false));
            Assert.NotNull(MasteryBadges.GetSprite(level, bigBadge: true));
            Assert.NotEmpty(MasteryBadges.GetMasteryName(level)!);
        }

        Assert.Null(MasteryBadges.GetSprite(-1, bigBadge: false));
        Assert.Single(game.TakeErrors());
    }
}
