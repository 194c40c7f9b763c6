/*
 * Turns a product's identifier into text or a picture. Both ways look at the newest stored order
 * and at the reward pack. Words prefers the order, as that is what will be delivered. Picture goes
 * through a fixed ranking of both, in which creatures come first, and builds a control that the
 * caller places.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Products in words and pictures, wherever they are shown.</summary>
static class ProductDescription
{
    /// <summary>What the player would get now.</summary>
    public static string Words(string gameItemId)
    {
        // An order with several goods gives one line for each part, written by the overload that
        // takes a Reward.
        if (PurchaseOrders.Find(gameItemId) is { goods.IsEmpty: false } order) return string.Join('\n', order.goods.SplitSorted().Select(Words));
        // An unknown product shows its bare identifier rather than nothing.
        if (ShopManager.Instance.GetRewardPack(gameItemId) is not { } pack) return gameItemId;
        return pack.inGameName != "" ? Localization.GetTranslation(pack.inGameName) : pack.GetRewardString();
    }

    /// <summary>Shows the most precious thing that is in it.</summary>
    public static Control Picture(string gameItemId, float size)
    {
        var place = new Control { Size = new(size), Touchable = false };
        var goods = PurchaseOrders.Find(gameItemId)?.goods;
        var items = ShopManager.Instance.GetRewardPack(gameItemId)?.itemsInPack ?? [];
        // The surprise must be tested before the next case, which would show the very creature
        // that was drawn.
        if (goods is { glubs.Count: > 0, isSurprise: true }) place.Children.Add(CardTemplates.Surprise(Palette.Ink));
        else if (goods is { glubs: [var race, ..] }) place.Components.Add(new UIGlub(race));
        else if (items.Find(item => item.rewardType == RewardType.Glub) is { } glub) place.Components.Add(new UIGlub(glub.glubRaceID));
        else place.Children.Add(new Image { Picture = Find(), Anchors = Anchors.Fill });
        return place;

        Picture? Find()
        {
            // Runs only when no creature was found. The pass has its own picture, whatever its
            // pack holds.
            if (gameItemId == GlubPassFullConfig.GetInappId()) return Engine.Picture.At("Art/Pass/Tickets.svg");
            // A first item exists only if the pack was found, so the pack can't be null here.
            if (items is [var first, ..]) return PictureOf(first, ShopManager.Instance.GetRewardPack(gameItemId)!.priceTier);
            if (goods is { gachas: [var chest, ..] }) return ChestPicture(chest);
            // Of several currencies the one with the highest enum value is shown, as a heap of
            // tier 3. Heap limits that to the pictures there are: magic currency gets Magic2.
            return goods is { currencies.Count: > 0 } ? Heap(goods.currencies.Keys.Max(), 3) : Icons.Shop;
        }
    }

    /// <summary>
    /// Null for other kinds of reward, creatures among them, which Picture handles itself.
    /// </summary>
    public static Picture? PictureOf(RewardItem item, int tier) => item.rewardType switch
    {
        RewardType.Gacha => ChestPicture(item.gachaId),
        RewardType.Currency => Heap(item.currencyType, tier),
        _ => null,
    };

    static Picture? ChestPicture(string gachaId) => GachaSettings.GetGachaVisuals(GachaSettings.GetGachaVisualId(gachaId))?.gachaIcon;

    /// <param name="tier">From 1; there are as many pictures as packs.</param>
    static Picture? Heap(CurrencyType currency, int tier) => currency switch
    {
        CurrencyType.Soft => Engine.Picture.At($"Art/Shop/Coins{Math.Clamp(tier, 1, 4)}.svg"),
        CurrencyType.Hard => Engine.Picture.At($"Art/Shop/Gems{Math.Clamp(tier, 1, 6)}.svg"),
        CurrencyType.MagicCurrency => Engine.Picture.At($"Art/Shop/Magic{Math.Clamp(tier, 1, 2)}.svg"),
        _ => MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency),
    };

    /// <summary>
    /// Names one kind of thing, the first that is there in this order: creature, chest, currency,
    /// shards, energy. A part with none of them is called an artefact, so a new kind of reward
    /// needs its own case before the end.
    /// </summary>
    static string Words(Reward part)
    {
        var meta = MetagameInfo.Instance;
        if (part.glubs is [var race, ..])
        {
            // Before it is paid, nobody can see which one was drawn and try again.
            var rarity = meta.GlubsData.GetRarityStrId(meta.GlubsData.GetGlubRarity(race));
            // A surprise tells its rarity, anything else its title.
            return RewardItem.GetGlubString(part.isSurprise ? Localization.GetTranslation(rarity) : meta.GlubsData.GetTitle(race));
        }

        if (part.gachas is [var chest, ..]) return Localization.GetTranslation(GachaSettings.GetGachaTitleStringId(chest) ?? TB_STR_REWARD_GACHA);
        if (part.currencies.Count > 0)
        {
            var (currency, amount) = part.currencies.First();
            return $"<sprite={meta.CurrencyManager.GetTextIconIndex(currency)}> {CountingNumber.Format(amount)}";
        }

        if (part.shards.Count > 0) return $"<sprite=8> {part.shards.First().Value}";
        return part.energy > 0 ? $"<sprite=4> {part.energy}" : Localization.GetTranslation(TB_STR_REWARD_TYPE_ARTEFACT);
    }

    /// <summary>A creature can only be built where it is seen.</summary>
    sealed class UIGlub(GlubRaceID race) : Component
    {
        protected override void Started() => GlubFactory.CreateUIGlub(race, (Control)Object);
    }
}
