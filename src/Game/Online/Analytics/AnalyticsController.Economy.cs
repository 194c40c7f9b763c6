/*
 * Turns changes in currency, energy and shards, and opened chests, into product analytics events
 * by filling a parameter map and handing it to Track. OnCurrencyBalanceChanged is the exception:
 * it sends nothing and adds to stored soft-currency counters, which GetGlobalProperties later
 * copies into the player's properties. Both energy popup events start from GetEnergyEventParams,
 * so they describe the offer in the same way.
 */
using Events = Tumbloo.AnalyticsKeys.Events;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    /// <summary>Call it before a balance changes; it only counts.</summary>
    public void OnCurrencyBalanceChanged(CurrencyType currencyType, int value)
    {
        // Zero is dropped and the sign picks the counter, while Math.Abs keeps both totals
        // growing: a value of -30 adds 30 to TotalSoftSpent, and 30 adds 30 to TotalSoftGot.
        if (currencyType != CurrencyType.Soft || value == 0) return;
        IncrementPrefsInt(value > 0 ? User.TotalSoftGot : User.TotalSoftSpent, Math.Abs(value));
    }

    public void OnCurrencyGained(CurrencyType currencyType, int value, string reason, string purchaseType, string subreason)
    {
        Dictionary<string, object?> parameters = new()
        {
            ["currency_type"] = CurrencyId(currencyType),
            ["value"] = value.ToString(),
            ["reason"] = reason,
            ["type"] = purchaseType,
        };
        // Without a subreason the key is left out, not sent empty.
        if (!string.IsNullOrEmpty(subreason)) parameters["subreason"] = subreason;
        Track(Events.CurrencyGained, parameters);
        // More than a report: battle points are also passed on to GlubPassManager, after the event
        // has been sent.
        if (currencyType == CurrencyType.BattlePoint) GlubPassManager.OnBPsEarned(value);
    }

    public void OnCurrencyPurchaseSucceded(CurrencyType currencyType, string reason, int value, string type) =>
        Track(Events.CurrencySpent, new()
        {
            ["currency_type"] = CurrencyId(currencyType),
            ["reason"] = reason,
            ["value"] = value,
            ["type"] = type,
        });

    public void OnCurrencyPurchaseLacked(CurrencyType currencyType, string reason) =>
        Track(Events.CurrencyLack, new() { ["currency_type"] = CurrencyId(currencyType), ["reason"] = reason });

    public void OnEnergyGained(int value, string reason) => Track(Events.EnergyEnergyGained, new() { ["value"] = value, ["reason"] = reason });

    public void OnEnergyPopupShown() => Track(Events.EnergyPopupShown, GetEnergyEventParams());

    public void OnEnergyPopupPressed(string result)
    {
        var parameters = GetEnergyEventParams();
        parameters["result"] = result;
        Track(Events.EnergyPopupPressed, parameters);
    }

    public void OnShardsGained(GlubRaceID raceID, int value, string reason) =>
        Track(Events.ShardsShardsGained, new() { ["glub_id"] = GlubId(raceID), ["value"] = value, ["reason"] = reason });

    public void OnShardsSpent(GlubRaceID raceID, int value, int level) =>
        Track(Events.ShardsShardsSpent, new() { ["glub_id"] = GlubId(raceID), ["value"] = value, ["level"] = level });

    public void GachaChestOpened(string chestId, string reason) =>
        Track(Events.GachaChestOpened, new() { ["chest_type"] = chestId, ["reason"] = reason });

    static Dictionary<string, object?> GetEnergyEventParams()
    {
        // The ad reward is capped by the room left: with 27 of 30 energy and a reward of 5,
        // ads_energy and refill_energy are both 3. Without energy settings the reward and the
        // price become 0 and the currency an empty text.
        var lacking = EnergyManager.Instance.maxEnergy - EnergyManager.Instance.currentEnergy;
        var settings = Temp.Settings.energy;
        return new()
        {
            ["ads_energy"] = Math.Min(settings?.adsEnergyReward ?? 0, lacking),
            ["refill_energy"] = lacking,
            ["refill_price"] = settings?.refillCurrencyAmount ?? 0,
            ["refill_currency"] = settings?.refillCurrencyType ?? "",
        };
    }
}
