/*
 * Shows inside the menu how coins, trophies and gifts arrive, although the player owns them
 * already. ShowEarnings takes the waiting gifts and the LastSeen note, sets counters and card back
 * to the earlier state, and runs Steps if there is anything to show. The queue of gifts holds the
 * counters back: each gift taken from it raises what WithoutGifts returns.
 */
namespace Tumbloo;

// What a match brought arrives before the player's eyes: the counters go on from what the menu showed last.
public sealed partial class StageSelection
{
    const double SecondsBeforeCoins = 0.4;
    const double SecondsBeforeTrophies = 0.5;
    const double SecondsForTrophies = 0.8;
    const double SecondsForEachGift = 1.1;

    void ShowEarnings()
    {
        var (bank, seen) = (Metagame.CurrencyManager, Game.Managers.Get<LastSeen>());
        // Copied before the list is cleared, so a second call doesn't show the same gifts again.
        var gifts = new Queue<TrophyRoadMilestone>(Metagame.lastEarntTrophyRoadMilestones);
        Metagame.lastEarntTrophyRoadMilestones.Clear();
        var (coinsBefore, trophiesBefore) = (seen.Coins, seen.Trophies);
        seen.Forget();
        var counters = Object.All<CurrencyPlate>(alsoInactive: false).SelectMany(plate => plate.Amounts).ToDictionary();
        var coins = WithoutGifts(CurrencyType.Soft);
        // False when nothing was noted, as a comparison with null is. With 200 seen, 450 stored
        // and a gift of 100, the counter starts at 200, goes to 350 and reaches 450 with the gift.
        var isPaid = coinsBefore < coins;
        foreach (var (currency, number) in counters) number.Set(currency == CurrencyType.Soft && isPaid ? coinsBefore!.Value : WithoutGifts(currency));
        var card = Carousel.items.ElementAtOrDefault(Carousel.GetSelectedIndex()) as StageSelectionCard;
        var trophies = MasteryManager.GetTotalMasteryPoints();
        // From here on a value in trophiesBefore means that the trophies have changed.
        if (trophiesBefore is { } before && before != trophies) card?.ShowTrophies(before);
        else trophiesBefore = null;
        if (isPaid || trophiesBefore != null || gifts.Count > 0) Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.UnscaledSeconds(SecondsBeforeCoins);
            if (isPaid) Fly(CurrencyType.Soft, PlayButton);
            if (trophiesBefore is { } from && card != null)
            {
                // After a loss no trophies fly, but the bar still moves down.
                if (from < trophies) FlyingSigns.Show(Icons.Trophy, PlayButton.WorldArea.Center, card.ProgressBar, depth: 1);
                yield return Wait.UnscaledSeconds(SecondsBeforeTrophies);
                // The tween runs by itself; the wait after it has the same length.
                Tween.Run(this, SecondsForTrophies, Ease.InOut, part => card.ShowTrophies(float.Lerp(from, trophies, part)));
                yield return Wait.UnscaledSeconds(SecondsForTrophies);
            }

            while (gifts.TryDequeue(out var gift))
            {
                card?.ShowGift(gift);
                var place = card?.BackPlate ?? PlayButton;
                FadeOutUI.ShowCurrency(gift.amount, gift.currencyType, place.WorldArea.Center);
                Fly(gift.currencyType, place);
                yield return Wait.UnscaledSeconds(SecondsForEachGift);
            }
        }

        void Fly(CurrencyType currency, Control from)
        {
            if (!counters.TryGetValue(currency, out var number) || number.Sign is not Image sign) return;
            // The target is worked out on arrival, not at the start.
            FlyingSigns.Show(sign.Picture, from.WorldArea.Center, sign, depth: 1, arrived: () => number.CountTo(WithoutGifts(currency)));
        }

        // Asked anew each time, as the player may be spending meanwhile.
        int WithoutGifts(CurrencyType currency) =>
            Math.Max(0, bank.GetStoredAmount(currency) - gifts.Where(gift => gift.currencyType == currency).Sum(gift => gift.amount));
    }

    /// <summary>What the menu showed when the player left it for a match; nothing when there is none to come back from.</summary>
    sealed class LastSeen
    {
        public int? Coins { get; private set; }
        public int? Trophies { get; private set; }

        public void Note() =>
            (Coins, Trophies) = (MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft), MasteryManager.GetTotalMasteryPoints());

        public void Forget() => (Coins, Trophies) = (null, null);
    }
}
