using KModules.ShopCore;

namespace Tumbloo;

/// <summary>
/// Stands in for a platform's store, and takes no money: each player has a purse that gets some play money every month. It asks
/// before it sells, and keeps what was paid in a file of its own, so that it can deliver again whatever the game has lost.
/// </summary>
public sealed class PracticeStore : Component, IStoreClient
{
    const string AccountKey = "account";

    // Nothing else knows what was paid: should the first be damaged, this has the same.
    const string TwinKey = "account-twin";

    Preferences m_file = null!;
    IStoreListener m_listener = null!;
    Dictionary<string, decimal> m_prices = [];
    PracticeAccount m_account = new();

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public bool IsAsking { get; private set; }

    /// <summary>Answers in the player's place, given a product's id. None asks the player.</summary>
    public Func<string, Task<PracticeAnswer>>? Disturbance { get; set; }

    /// <summary>What the player can spend: all that was due until this month and isn't spent. Setting the clock ahead and back gains nothing.</summary>
    public decimal Purse => Math.Max(0, m_account.purse + ShopSettings.Current.monthlyPlayMoney * Math.Max(0, ThisMonth - m_account.filledInMonth));

    static int ThisMonth
    {
        get
        {
            var now = ProtectedTime.Instance.Now;
            return now.Year * 12 + now.Month;
        }
    }

    public async void Initialize(IStoreListener listener, IReadOnlyDictionary<string, StoreProductKind> products)
    {
        m_listener = listener;
        // The next frame at the earliest, as from any store.
        await Task.Yield();
        if (ShopSettings.Current.monthlyPlayMoney <= 0)
        {
            listener.OnInitializeFailed(StoreInitFailureReason.PurchasingUnavailable);
            return;
        }

        var settings = ShopSettings.Current;
        m_prices = settings.ReadInventory().GetItemsForStore(settings.storeInEditor).DistinctBy(item => item.storeItemId)
            .ToDictionary(item => item.storeItemId, item => decimal.Parse(item.pricePoint));
        Products = [.. products.Where(product => m_prices.ContainsKey(product.Key)).Select(product => new StoreProduct(product.Key, product.Value))];
        if (m_account.filledInMonth == 0)
        {
            (m_account.purse, m_account.filledInMonth) = (settings.monthlyPlayMoney, ThisMonth);
            Store();
        }

        listener.OnInitialized();
        foreach (var payment in m_account.open.ToList()) Deliver(payment);
    }

    public IReadOnlyDictionary<string, string> GetProductDetails() => m_prices.ToDictionary(price => price.Key, price => TumblooJson.SerializeObject(
        new ShopItemRuntimeDataIOS.IOSDataFormat
        {
            localizedPrice = Write(price.Value),
            // The code of no currency.
            isoCurrencyCode = "XXX",
            localizedPriceString = WritePrice(price.Value),
        }));

    /// <summary>With the note that stands for play money.</summary>
    public static string WritePrice(decimal price) => $"<sprite={TextIcons.PlayMoney}> {Write(price)}";

    public async void InitiatePurchase(StoreProduct product)
    {
        var price = m_prices[product.id];
        StoreFailureReason? obstacle = m_account.owned.Exists(IsFor) ? StoreFailureReason.DuplicateTransaction
            // Whoever pays again because nothing came yet would have two of what is of use only once.
            : m_account.open.Exists(IsFor) ? StoreFailureReason.ExistingPurchasePending : null;
        if (obstacle is { } known)
        {
            m_listener.OnPurchaseFailed(product, known);
            return;
        }

        var answer = await (Disturbance?.Invoke(product.id) ?? AskPlayer(product.id, price));
        if (answer.Refusal == null && Purse < price) answer = new(StoreFailureReason.PaymentDeclined);
        if (answer.Refusal is { } reason)
        {
            m_listener.OnPurchaseFailed(product, reason);
            return;
        }

        var payment = new PracticePayment { id = Guid.NewGuid().ToString("N"), product = product.id };
        m_account.purse -= price;
        m_account.open.Add(payment);
        Store();
        // Whoever pays gets the goods, even if the machine stops now.
        m_file.Save();
        for (var i = 0; i < answer.Deliveries; i++) Deliver(payment);

        bool IsFor(PracticePayment payment) => payment.product == product.id;
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        if (m_account.open.Find(payment => payment.id == product.transactionID) is not { } payment) return;
        m_account.open.Remove(payment);
        if (product.type == StoreProductKind.NonConsumable) m_account.owned.Add(payment);
        Store();
    }

    public async void RestoreTransactions(Action<bool> willRestore)
    {
        await Task.Yield();
        willRestore(m_account.owned.Count > 0);
        foreach (var payment in m_account.owned) Deliver(payment);
    }

    protected override void Created()
    {
        m_file = new(Game.Files.FullPath("Store"), Game.Log);
        m_account = StoredRecord.Read<PracticeAccount>(AccountKey, m_file) ?? new();
        if (!TumblooJson.TryDeserializeObject<PracticeAccount>(m_file.ReadText(AccountKey), out _))
            m_account = StoredRecord.Read<PracticeAccount>(TwinKey, m_file) ?? m_account;
    }

    protected override void LateFrame() => m_file.FlushIfChanged();

    protected override void OnPaused(bool paused) => m_file.Save();

    protected override void OnQuit() => m_file.Dispose();

    static string Write(decimal price) => price.ToString("0.00");

    void Store()
    {
        foreach (var key in new[] { AccountKey, TwinKey }) m_file.WriteText(key, TumblooJson.SerializeObject(m_account));
    }

    void Deliver(PracticePayment payment)
    {
        if (Products.FirstOrDefault(product => product.id == payment.product) is { } product)
            m_listener.ProcessPurchase(product with { transactionID = payment.id });
    }

    async Task<PracticeAnswer> AskPlayer(string productId, decimal price)
    {
        IsAsking = true;
        try
        {
            return await PracticeStoreSheet.Ask(productId, price, Purse) ? new() : new(StoreFailureReason.UserCancelled);
        }
        finally
        {
            IsAsking = false;
        }
    }
}

/// <param name="Refusal">Why nothing was paid; none when it was.</param>
/// <param name="Deliveries">How often it is delivered now. Without any it comes at the next start.</param>
public sealed record PracticeAnswer(StoreFailureReason? Refusal = null, int Deliveries = 1);

/// <summary>What the practice store knows of its player.</summary>
public sealed class PracticeAccount : GrowingRecord
{
    /// <summary>What was in it in that month, less all that was spent since.</summary>
    public decimal purse;

    /// <summary>Months since the year 0; 0 before the first start.</summary>
    public int filledInMonth;

    /// <summary>Paid, and not yet confirmed by the game.</summary>
    public List<PracticePayment> open = [];

    /// <summary>What is bought only once.</summary>
    public List<PracticePayment> owned = [];
}

public sealed class PracticePayment : GrowingRecord
{
    public string id = "";
    public string product = "";
}
