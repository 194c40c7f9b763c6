/*
 * Builds one card for each sample reward and checks that it settles on a single text and at most
 * one picture, however much the reward holds. All cards stand in one row, which is saved as a
 * picture after the last check, so a failing card leaves no new picture.
 */
using Engine;

namespace Tumbloo.Tests.Screens;

public sealed class RewardVisualTests
{
    [Fact]
    public void A_card_shows_the_first_kind_of_thing_that_a_reward_holds()
    {
        using var game = new TestGame();
        game.OpenMenu();
        game.Runtime.Device.ScreenSize = new(1920, 1080);
        // The mixed rewards fix the order of precedence: a chest goes before a race, coins and
        // energy, a race before energy, shards before coins, a currency before energy, and energy
        // before trophies.
        var everything = new Reward { glubs = [GlubRaceID.Turtle], currencies = { [CurrencyType.Soft] = 5 }, energy = 3, gachas = ["Rare", "Free"] };
        (Reward reward, string text)[] cards =
        [
            (everything, "Silver chest"),
            (new() { glubs = [GlubRaceID.Turtle], energy = 3 }, "Turtle"),
            (new() { randomGlubsOfRarity = [GlubRarity.Epic] }, "Glub"),
            (new() { shards = { [GlubRaceID.Blob] = 1500 }, currencies = { [CurrencyType.Soft] = 5 } }, "<sprite=8> 1\u00A0500"),
            (new() { currencies = { [CurrencyType.MagicCurrency] = 120 }, energy = 3 }, "<sprite=14> 120"),
            (new() { energy = 3, trophies = 2 }, "<sprite=4> 3"),
            (new() { artefactIds = ["Chompet"] }, "Chompet"),
            (new() { artefactShards = { ["Lightning"] = 4 } }, "<sprite=15> 4"),
            (new() { trophies = 30 }, ""),
        ];
        var page = game.Add(new Canvas { Order = 100, Plate = Plate.Flat(Palette.SkyMiddle, 0) });
        var grid = new Row { Spacing = 12 };
        page.Children.Add(grid);
        foreach (var (reward, text) in cards)
        {
            var card = RewardCommonVisual.Build(new(190, 220));
            grid.Children.Add(new Column { Plate = Looks.Card, Children = { card } });
            var visual = card.Get<RewardCommonVisual>();
            // The second showing replaces the first one.
            visual.Init(new() { glubs = [GlubRaceID.Ghost] });
            visual.Init(reward);
            game.Frame();
            Assert.Equal(text, visual.ValueText.Text);
            // A picture may sit in either holder, so both are counted. More than one would mean
            // that the ghost from the first showing was left behind; trophies alone have none.
            Assert.Equal(reward.trophies == 30 ? 0 : 1, visual.Picture.Children.Count + visual.GachaPicture.Children.Count);
        }

        Pictures.Save(game.Runtime, "rewards");
    }
}
