/*
 * Opens the menu of a test game and checks the shop's data across its sources: products sold in
 * the store, products sold inside the game, reward packs and the stalls that show them. Products
 * and packs are joined by their gameItemId, packs and cards by the pack's name. The tests build on
 * this from ids and prices up to the built cards and the marks for good value.
 */
using KModules.Ads;
using KModules.ShopCore;

namespace Tumbloo.Tests;

/// <summary>What designers wrote about the shop: products, packs and stalls.</summary>
public sealed class ShopContentTests : IDisposable
{
    readonly TestGame m_game = new();

    public ShopContentTests() => m_game.OpenMenu();

    static List<ShopItemCoreConfigurationData> Products => ShopSettings.Current.ReadInventory().m_inventory;

    static IReadOnlyList<IngameProductDescription> IngameProducts => GlubAssetsDatabase.Instance.ingameProducts.GetInventory();

    static RewardInventory Packs => GlubAssetsDatabase.Instance.rewardInventory;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_shop_and_the_ads_find_their_settings_in_order()
    {
        Assert.True(ShopSettings.Current.IsValid(out var errors), $"{string.Join(' ', errors)} {ShopSettings.Current.ReadInventory().HasProblematicItem().name}");
        Assert.True(AdsModuleSettings.Load().IsValid(out errors), string.Join(' ', errors));
    }

    [Fact]
    public void Every_product_has_an_id_in_the_store_a_price_and_a_pack()
    {
        List<string> ids = [.. Products.Select(product => product.gameItemId), .. IngameProducts.Select(product => product.gameItemId)];
        // Both kinds of product share one set of ids, so an id may not appear twice, not even once
        // in each list.
        Assert.Equal(ids.Distinct(), ids);
        // With the ids known to be distinct, equal sorted lists mean one pack for each product and
        // no pack without one.
        Assert.Equal(ids.Order(), Packs.rewardPacks.Select(entry => entry.gameItemID).Order());
        // Reports take the kind of a product from the letters before its number.
        Assert.All(Products, product => Assert.Matches("^[a-z]+[0-9]+$", Assert.Single(product.storeIds).m_id));
        // Taking the first store id is sound only after the check above, which asks for exactly
        // one per product.
        Assert.Equal(Products.Count, Products.Select(product => product.storeIds[0].m_id).Distinct().Count());
        Assert.All(Products, product => Assert.True(decimal.Parse(product.pricePoint) > 0));
        // The verified list must also keep the order of the inventory, as neither side is sorted.
        Assert.Equal(Products.Select(product => product.gameItemId), ShopManager.Instance.VerifiedProductList!.Select(product => product.gameItemId));
        // Whatever else came back would be worth a level with each time.
        Assert.Equal(["glubvirus"], Products.Where(product => product.productType != StoreProductKind.Consumable).Select(product => product.gameItemId));

        var settings = Temp.Settings.data;
        // Timed offers, world offers and the pass may name only products of the store; an id from
        // IngameProducts would fail here.
        var named = settings.timedOffersRarity.Select(row => row.gameItemId).Concat(settings.worldOffer.Select(row => row.gameItemId)).Append(settings.GlubPass!.inAppId);
        Assert.Empty(named.Except(Products.Select(product => product.gameItemId)));
    }

    [Fact]
    public void Every_pack_stands_on_one_card_and_the_mark_on_it_is_true()
    {
        // The tutorial step has to be set before the stalls are built. They are built late, when
        // the cards are sorted for the comparison, because both queries below are lazy.
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        var stalls = ShopSections.Current.sections.SelectMany(section => section.subsections)
            .Select(tab => m_game.Runtime.Resources.Template(tab.blockTemplate)?.Invoke()).OfType<ShopStall>();
        var cards = stalls.SelectMany(stall => stall.Cards).Where(card => card.Find<ShopItem>() != null).Select(card => card.Name);
        // Sorted lists keep duplicates, so a pack on two cards fails just like one on none. Packs
        // with an empty template are expected on no card.
        Assert.Equal(Packs.rewardPacks.Where(entry => entry.rewardPack.template != "").Select(entry => entry.rewardPack.name).Order(), cards.Order());

        // Takes packs that hold a single item, a currency, and works out how much one unit of the
        // price buys. The price inside the game comes first, the store's price point otherwise.
        // 100 for 2 gives 50 and 300 for 5 gives 60, so the second must carry the mark.
        var offers = from entry in Packs.rewardPacks
                     where entry.rewardPack is { template: not "", itemsInPack: [{ rewardType: RewardType.Currency }] }
                     let item = entry.rewardPack.itemsInPack[0]
                     let gems = IngameProducts.FirstOrDefault(product => product.gameItemId == entry.gameItemID)?.price
                     let price = gems ?? decimal.Parse(Products.Find(product => product.gameItemId == entry.gameItemID)!.pricePoint)
                     group (entry.rewardPack, value: item.currencyAmount / price) by item.currencyType;
        // In each currency exactly one pack has a flavor, the one with the best value. On a tie
        // MaxBy takes the first.
        Assert.All(offers, group => Assert.Equal(
            [group.MaxBy(offer => offer.value).rewardPack], group.Where(offer => offer.rewardPack.rewardFlavor != RewardFlavor.None).Select(offer => offer.rewardPack)));
        Assert.DoesNotContain(Packs.rewardPacks, entry => entry.rewardPack.rewardFlavor == RewardFlavor.MostPopular);
    }
}
