using KModules.Logger;

namespace Tumbloo;

/// <summary>The player's money, stored with every change, and how much of each kind ever came and went.</summary>
public sealed class CurrencyManager
{
    public const string CurrencyPrefsPrefix = "currency_";

    readonly Dictionary<CurrencyType, ElusiveInt> m_currencyBank = [];

    public CurrencyManager()
    {
        foreach (var info in CurrencyDB.GameCurrencies)
        {
            var key = BuildCurrencyPrefsID(info.CurrencyType);
            if (!Preferences.Has(key)) Preferences.WriteInt(key, info.StartingAmount);
            SetCurrencyAmount(info.CurrencyType, Preferences.ReadInt(key));
        }
    }

    static CurrencyDatabase CurrencyDB => GlubAssetsDatabase.Instance.CurrencyDB;

    static Preferences Preferences => Runtime.Current.Preferences;

    public static string BuildCurrencyPrefsID(CurrencyType currency) => CurrencyPrefsPrefix + currency;

    public static string GetCurrencyTotalEarntKey(CurrencyType currency) => BuildCurrencyPrefsID(currency) + "_earnt";

    public static string GetCurrencyTotalSpentKey(CurrencyType currency) => BuildCurrencyPrefsID(currency) + "_spent";

    /// <summary>Stops at the ends, where plain addition would make a rich player poor.</summary>
    public static int Sum(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);

    public int GetStoredAmount(CurrencyType currency) => m_currencyBank.GetValueOrDefault(currency)?.Get() ?? 0;

    public bool CanSpend(CurrencyType currency, int amount) => GetStoredAmount(currency) >= amount;

    /// <summary>A price as text, red for a player who can't pay it.</summary>
    public string ShowPrice(CurrencyType currency, int amount)
    {
        var number = CountingNumber.Format(amount);
        return CanSpend(currency, amount) ? number : $"<color=#FF8A7A>{number}</color>";
    }

    /// <summary>A negative amount is fine, such as for tokens that a contest takes back.</summary>
    public void IncreaseBalance(CurrencyType currency, int amount, string reason, string type, string subreason)
    {
        ModifyAmount(currency, amount);
        AnalyticsController.Instance.OnCurrencyGained(currency, amount, reason, type, subreason);
    }

    /// <summary>All or nothing. A player who has too little is told so.</summary>
    /// <param name="disablePopup">For screens that tell it themselves.</param>
    public bool TryToSpend(CurrencyType currency, int amount, string reason, string type, bool disablePopup = false)
    {
        if (amount < 0)
        {
            KDebug.LogError($"Nobody can spend {amount} {currency}");
            return false;
        }

        if (!CanSpend(currency, amount))
        {
            AnalyticsController.Instance.OnCurrencyPurchaseLacked(currency, reason);
            if (!disablePopup) ShowNotEnough(currency, amount - GetStoredAmount(currency));
            return false;
        }

        ModifyAmount(currency, -amount);
        AnalyticsController.Instance.OnCurrencyPurchaseSucceded(currency, reason, amount, type);
        return true;
    }

    /// <summary>The way of every ordinary change. Gives the new balance.</summary>
    public int ModifyAmount(CurrencyType currency, int byAmount)
    {
        if (!m_currencyBank.ContainsKey(currency)) return 0;
        AnalyticsController.Instance.OnCurrencyBalanceChanged(currency, byAmount);
        var old = GetStoredAmount(currency);
        IncCurrencyAmount(currency, byAmount);
        // What was spent is stored as a negative number.
        var total = byAmount > 0 ? GetCurrencyTotalEarntKey(currency) : GetCurrencyTotalSpentKey(currency);
        Preferences.WriteInt(total, Sum(Preferences.ReadInt(total), byAmount));
        SaveToPrefs();

        var balance = GetStoredAmount(currency);
        EventManager.Instance.Raise(new OnCurrencyChanged { currencyType = currency, oldValue = old, newValue = balance });
        if (byAmount < 0 && currency == CurrencyType.Soft) EventManager.Instance.Raise(new CoinsSpent { amount = -byAmount });
        return balance;
    }

    /// <summary>Beside all totals, for the debug pages and for points that begin anew.</summary>
    public void SetBalance(CurrencyType currency, int amount)
    {
        KDebug.LogWarning("SETTING BALANCE DIRECTLY, THIS SHOULD ONLY BE HAPPENING FROM DEBUG MENU");
        var old = GetStoredAmount(currency);
        SetCurrencyAmount(currency, amount);
        SaveToPrefs();
        EventManager.Instance.Raise(new OnCurrencyChanged { currencyType = currency, oldValue = old, newValue = amount });
    }

    public void ResetBattlePoints()
    {
        SetCurrencyAmount(CurrencyType.BattlePoint, 0);
        SaveToPrefs();
    }

    // These two are stored with the next change.

    public void SetCurrencyAmount(CurrencyType currency, int amount)
    {
        if (m_currencyBank.TryGetValue(currency, out var balance)) balance.Set(amount);
        else m_currencyBank[currency] = new(amount);
    }

    public void IncCurrencyAmount(CurrencyType currency, int difference) => SetCurrencyAmount(currency, Sum(GetStoredAmount(currency), difference));

    public void SaveToPrefs()
    {
        foreach (var (currency, balance) in m_currencyBank) Preferences.WriteInt(BuildCurrencyPrefsID(currency), balance.Get());
    }

    public int GetTotalEarnt(CurrencyType currency) => Preferences.ReadInt(GetCurrencyTotalEarntKey(currency));

    /// <summary>0 or negative.</summary>
    public int GetTotalSpent(CurrencyType currency) => Preferences.ReadInt(GetCurrencyTotalSpentKey(currency));

    public CurrencyInfo? GetCurrencyInfo(CurrencyType currency) => CurrencyDB.GameCurrencies.Find(info => info.CurrencyType == currency);

    public Picture? GetCurrencySprite(CurrencyType currency) => GetCurrencyInfo(currency)?.Sprite;

    /// <summary>The number of a currency's sign among the small pictures in texts.</summary>
    public int GetTextIconIndex(CurrencyType currency) => GetCurrencyInfo(currency)?.TextIconIndex ?? 0;

    public string GetCurrencyAnalyticsID(CurrencyType currency) => GetCurrencyInfo(currency)?.AnalyticsID ?? "";

    static void ShowNotEnough(CurrencyType currency, int lackingAmount)
    {
        if (Runtime.Current.Scenes.Find("PopupCanvas") is not { } canvas) return;
        Popup.Open<NoMoneyPopup>(CommonPopups.GetNotEnoughCurrency(), canvas)?.Setup(currency, lackingAmount);
    }
}
