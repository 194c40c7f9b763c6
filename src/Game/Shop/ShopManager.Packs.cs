using KModules.ShopCore;

namespace Tumbloo;

public sealed partial class ShopManager
{
    /// <summary>A pack of money, and what it costs.</summary>
    public sealed class CurrencyPack
    {
        public IShopItemData? shopItemData;
        public RewardItem? rewardItem;
        public RewardPack? rewardPack;
    }

    /// <summary>The packs suggested to somebody who lacks money, beside a dearer one to compare them with.</summary>
    public sealed class PriceAnchoringItem
    {
        public CurrencyPack? enoughToCover;
        public CurrencyPack? bestValue;
        public float anchorPrice;
        public int anchorReward;
    }
}
