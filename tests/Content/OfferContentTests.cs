/*
 * Opens the menu of a test game and checks that each offer in its online configuration has texts
 * that fit, a known product, an existing look and known conditions. xUnit creates the class anew
 * for each test, so the constructor and Dispose enclose each one with a game of its own.
 */
using Engine;

namespace Tumbloo.Tests;

/// <summary>What designers wrote about the offers of the server that comes with the game.</summary>
public sealed class OfferContentTests : IDisposable
{
    readonly TestGame m_game = new();

    public OfferContentTests() => m_game.OpenMenu();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Every_offer_can_be_shown_in_every_language_and_sold()
    {
        var offers = OnlineController.Instance.GetOnlineConfig()!.GetOffers();
        var looks = NewOfferVisualSettings.Current;
        Assert.Contains(offers, SmartOffersManager.Instance.AreRewardsAvailableForProfile);
        Assert.All(offers, offer =>
        {
            foreach (var (texts, longest) in new[] { (offer.title, 24), (offer.body, 70) })
                Assert.All([texts.EN, texts.ES, texts.IT, texts.FR, texts.DE, texts.RU, texts.PT], text => Assert.InRange(text!.Length, 1, longest));
            Assert.NotNull(ShopManager.Instance.GetShopItemDataFromGameItemID(offer.product_id));
            // Comparing the returned id with the requested one reveals a layout that was replaced
            // by another.
            Assert.Equal(offer.layout, looks.GetLayoutSetting(offer.layout).layoutId);
            Assert.False(looks.GetBackground(offer.background, "").isDefault);
            Assert.True(Color.TryParse(offer.text_color_title!, out _));
            // The id must be spelled exactly like the type it is read as.
            Assert.All(offer.conditions, condition => Assert.Equal(condition.id, $"{condition.GetConditionType()}"));
            Assert.All(offer.first_time_triggers, trigger => Assert.Equal(trigger.id, $"{trigger.GetTriggerType()}"));
        });
    }
}
