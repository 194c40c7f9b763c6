using KModules.ShopCore;
using Keys = Tumbloo.PiggyTierSettings;

namespace Tumbloo;

public sealed partial class PiggyBankController
{
    /// <summary>The jar as it is stored. What follows from its tier is written for reports, and never read.</summary>
    public sealed class CurrentPiggyData : GrowingRecord
    {
        public bool started;

        /// <summary>When a full jar is gone, as <see cref="StoredTime"/>.</summary>
        public string expireDate = StoredTime.Never;

        /// <summary>Won while the jar was full.</summary>
        public int missedGems;

        int m_tier;

        public int secondsLeft
        {
            get
            {
                var left = (StoredTime.Read(expireDate) - Runtime.Current.Clock.LocalNow).TotalSeconds;
                return (int)Math.Clamp(left, int.MinValue, int.MaxValue);
            }
        }

        public int currencyProgress { get; set; }

        /// <summary>From 0 to the last one there is.</summary>
        public int tier
        {
            get => m_tier;
            set => m_tier = Math.Clamp(value, 0, Math.Max(0, LocalSettings.GetInt(PiggyBankDatabase.GetNumTiersKey()) - 1));
        }

        public int gainsPerBattle => LocalSettings.GetInt(Keys.GetGainsPerBattleKey(tier));

        public int capacity => LocalSettings.GetInt(Keys.GetCapacityKey(tier));

        public bool isFull => currencyProgress >= capacity;

        public float progressPercentage => capacity > 0 ? (float)currencyProgress / capacity : 0;

        public void AddProgress(int amount) => currencyProgress = (int)Math.Clamp((long)currencyProgress + amount, 0, capacity);

        /// <summary>Empty while the store doesn't sell it.</summary>
        public string GetPrice() => FindProduct()?.priceString ?? "";

        /// <summary>How full it is, behind the sign of gems.</summary>
        public string Describe() => $"<sprite={MetagameInfo.Instance.CurrencyManager.GetTextIconIndex(CurrencyType.Hard)}> {currencyProgress}/{capacity}";

        internal IShopItemData? FindProduct() =>
            ShopManager.Instance.GetShopItemDataFromGameItemID(LocalSettings.GetString(Keys.GetIAPKey(tier)) ?? "");
    }
}
