namespace KModules.ShopCore;

/// <summary>The platform's store as the game sees it. It answers its listener, always on the game's thread.</summary>
public interface IStoreClient
{
    /// <summary>What it sells; empty before it started.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>The sheet in which it asks the player is open: nobody has to hurry.</summary>
    bool IsAsking { get; }

    void Initialize(IStoreListener listener, IReadOnlyDictionary<string, StoreProductKind> products);

    /// <summary>A JSON text for each product's id, with its price.</summary>
    IReadOnlyDictionary<string, string> GetProductDetails();

    void InitiatePurchase(StoreProduct product);

    /// <summary>The player has the goods. Until it hears so, the store delivers again at each start.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    /// <summary>Delivers again what is bought only once. The callback hears first whether there is anything.</summary>
    void RestoreTransactions(Action<bool> willRestore);
}

public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(StoreInitFailureReason error);

    /// <summary>Something was paid, now or earlier.</summary>
    void ProcessPurchase(StoreProduct product);
    void OnPurchaseFailed(StoreProduct product, StoreFailureReason reason);
}

/// <summary>A product of the store, or one that it delivers.</summary>
/// <param name="transactionID">Of the payment; empty for what isn't paid.</param>
public sealed record StoreProduct(string id, StoreProductKind type, bool availableToPurchase = true, string transactionID = "");

public enum StoreInitFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}

public enum StoreFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
