namespace KModules.ShopCore;

/// <summary>How a step of a purchase ended.</summary>
public readonly record struct OperationResult(bool isSuccessful, PurchaseFailureReason failureReason = default, string failureMessage = "");

/// <summary>From 0 on the store's own reasons, in its order.</summary>
public enum PurchaseFailureReason
{
    GAME_SPECIFIC = -1,
    PURCHASING_UNAVAILABLE = 0,
    EXISTING_PURCHASE_PENDING = 1,
    PRODUCT_UNAVAILABLE = 2,
    SIGNATURE_INVALID = 3,
    USER_CANCELLED = 4,
    PAYMENT_DECLINED = 5,
    DUPLICATE_TRANSACTION = 6,
    UNKNOWN = 7,
}
