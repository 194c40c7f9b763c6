using System.Text.Json.Serialization;

namespace Tumbloo;

// What is stored of the game's own offers.
public sealed partial class OffersManager
{
    public sealed class OffersProgress : GrowingRecord
    {
        public TimedOffer timedOffer = new();
        public WorldOffer worldOffer = new();

        /// <summary>The worlds that have had their offer.</summary>
        public List<WorldID> worldOffersShown = [];
    }

    /// <summary>What both kinds have in common. There is no offer while it names no product.</summary>
    public abstract class LocalOffer : GrowingRecord
    {
        public string? gameItemId;
        public bool popupShown;
        public CurrencyType currencyType;
        public int currencyAmount;

        [JsonIgnore] public bool IsActive => !string.IsNullOrEmpty(gameItemId);

        /// <summary>Tells it from others that sell the same product.</summary>
        [JsonIgnore] public abstract string Id { get; }

        /// <summary>Whether the player shall hear of it now. The store may be gone meanwhile.</summary>
        [JsonIgnore] public bool IsNews => IsActive && !popupShown && ShopManager.Instance.GetShopItemDataFromGameItemID(gameItemId!) != null;

        /// <summary>As the player sees it: a race that isn't known yet is one of a rarity.</summary>
        public abstract Reward GetGoods();

        /// <summary>Draws what is still open; none when there is no such race left.</summary>
        public abstract PurchaseOrder? GetOrder();
    }

    /// <summary>A race for sale until a certain time.</summary>
    public sealed class TimedOffer : LocalOffer
    {
        /// <summary>When it ends, as <see cref="StoredTime"/>.</summary>
        public string resetTime = StoredTime.Never;

        /// <summary>Since the last offer ended.</summary>
        public int matchesPlayed;
        public GlubRaceID glubRaceId;

        public TimedOffer() { }

        public TimedOffer(DateTimeOffset end) => resetTime = StoredTime.Write(end);

        [JsonIgnore] public override string Id => $"{glubRaceId}";

        /// <summary>As the configuration has it for the race's rarity.</summary>
        [JsonIgnore]
        public int DiscountPercent =>
            (int)MathF.Round(100 * (Temp.Settings.Offers.TimedOffer(Meta.GlubsData.GetGlubRarity(glubRaceId))?.discount ?? 0));

        public double SecondsLeft() => (StoredTime.Read(resetTime) - Now).TotalSeconds;

        public override Reward GetGoods()
        {
            var goods = new Reward();
            goods.AddGlub(glubRaceId, surprise: false);
            goods.AddCurrency(currencyType, currencyAmount);
            return goods;
        }

        public override PurchaseOrder GetOrder() => new() { kind = PurchaseKind.TimedOffer, offerId = Id, goods = GetGoods() };
    }

    /// <summary>A race of some rarity for sale, since the player came far in a world.</summary>
    public sealed class WorldOffer : LocalOffer
    {
        public WorldID worldId;
        public GlubRarity glubRarity;

        [JsonIgnore] public override string Id => $"{worldId}";

        /// <summary>One that the player lacks.</summary>
        public GlubRaceID GetGlubRaceID()
        {
            var races = Temp.Settings.Offers.GlubsWeights(glubRarity).Where(entry => !PlayerProgress.IsGlubUnlocked(entry.Key)).ToList();
            if (races.Count > 0) return Helper.Distribution.GetRandomButWeight(races);
            LogChannels.Offers.Warn("An attempt to offer an glub when all glubs for a rarity are already unlocked");
            return GlubRaceID.Origin;
        }

        public override Reward GetGoods()
        {
            var goods = new Reward();
            goods.AddRandomGlubOfRarity(glubRarity);
            goods.AddCurrency(currencyType, currencyAmount);
            return goods;
        }

        public override PurchaseOrder? GetOrder()
        {
            var race = GetGlubRaceID();
            if (PlayerProgress.IsGlubUnlocked(race)) return null;
            var goods = new Reward();
            goods.AddGlub(race, surprise: true);
            goods.AddCurrency(currencyType, currencyAmount);
            return new() { kind = PurchaseKind.WorldOffer, offerId = Id, goods = goods };
        }
    }
}
