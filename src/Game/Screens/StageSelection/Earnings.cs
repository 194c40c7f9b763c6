namespace Tumbloo;

/// <summary>What the player got since the menu was last seen, and owns already.</summary>
/// <param name="Coins">Those of the match itself, without <paramref name="Gifts"/>.</param>
/// <param name="Gifts">From the trophy road, in its order.</param>
public sealed record Earnings(int Coins, int TrophiesBefore, int Trophies, IReadOnlyList<TrophyRoadMilestone> Gifts)
{
    public bool IsEmpty => Coins == 0 && Trophies == TrophiesBefore && Gifts.Count == 0;

    /// <summary>What the player had of a currency.</summary>
    public int Before(CurrencyType currency) =>
        MetagameInfo.Instance.CurrencyManager.GetStoredAmount(currency) - SumOf(Gifts, currency) - (currency == CurrencyType.Soft ? Coins : 0);

    static int SumOf(IEnumerable<TrophyRoadMilestone> gifts, CurrencyType currency) =>
        gifts.Where(gift => gift.currencyType == currency).Sum(gift => gift.amount);

    /// <summary>Remembers what the menu showed when the player left it for a match.</summary>
    public sealed class Memory
    {
        (int coins, int trophies)? m_seen;

        static (int coins, int trophies) Owned =>
            (MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft), MasteryManager.GetTotalMasteryPoints());

        public void Note() => m_seen = Owned;

        /// <summary>Gives everything once.</summary>
        public Earnings Take()
        {
            var waiting = MetagameInfo.Instance.lastEarntTrophyRoadMilestones;
            var (before, now, gifts) = (m_seen ?? Owned, Owned, waiting.ToList());
            var coins = m_seen == null ? 0 : Math.Max(0, now.coins - SumOf(gifts, CurrencyType.Soft) - before.coins);
            waiting.Clear();
            m_seen = null;
            return new(coins, before.trophies, now.trophies, gifts);
        }
    }
}
