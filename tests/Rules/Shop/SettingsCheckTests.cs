/*
 * Checks the validation of two configurations, the shop's product list and the ad module's
 * settings, on objects built in memory without a running game. The shop cases all pass through one
 * assertion that compares the name of the reported problem with the overall verdict, because a
 * list can be invalid without a single item to blame.
 */
using KModules.Ads;
using KModules.ShopCore;
using static KModules.ShopCore.StoreKind;
using static KModules.ShopCore.StoreProductKind;

namespace Tumbloo.Tests;

/// <summary>What designers are told when their lists can't work.</summary>
public sealed class SettingsCheckTests
{
    [Fact]
    public void A_product_needs_a_name_a_price_and_an_id_of_its_own_in_a_real_store()
    {
        (ShopItemCoreConfigurationData[] items, string? problem, bool isValid)[] cases =
        [
            ([], null, false),
            ([Item("hat"), Item("cap")], null, true),
            ([Item("hat", NonConsumable), Item("cap", NonConsumable)], null, false),
            ([Item("hat", NonConsumable), Item("cap", NonConsumable, IosStore)], null, true),
            ([Item("hat"), Item("cap", Subscription)], "cap", false),
            ([Item("hat", store: Fake)], "hat", false),
            ([Item(" ")], "First item on the list", false),
        ];
        Assert.All(cases, expected =>
        {
            var inventory = new ShopInventory { m_inventory = [.. expected.items] };
            Assert.Equal((expected.problem, expected.isValid), (inventory.HasProblematicItem().name, inventory.IsValid()));
        });

        // The items share the id hat1, so that the cases differ in name, kind and store alone. Two
        // non-consumables in AndroidStore therefore clash, while moving one of them to IosStore
        // makes the same id acceptable.
        static ShopItemCoreConfigurationData Item(string name, StoreProductKind kind = Consumable, StoreKind store = AndroidStore) =>
            new() { gameItemId = name, productType = kind, pricePoint = "0.99", storeIds = [new() { m_id = "hat1", m_store = store }] };
    }

    [Fact]
    public void Ads_need_a_name_for_the_game_and_so_does_one_network()
    {
        var settings = new AdsModuleSettings { networkBSettings = { isAdapterPresent = true } };
        settings.IsValid(out var errors);
        Assert.Equal(2, errors.Count);
    }
}
