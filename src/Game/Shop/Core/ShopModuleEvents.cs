namespace KModules.ShopCore;

/// <summary>What happens in the shop's module. Listeners can come before it is there.</summary>
public sealed class ShopModuleEvents
{
    public Action<IReadOnlyList<IShopItemData>>? OnInitialized;
    public Action<StoreInitFailureReason>? OnInitializationFailed;
    public Action<IShopItemData>? OnPurchaseStarted;

    /// <summary>The player has it. None for a product that isn't sold any more; true for what was only restored.</summary>
    public Action<IShopItemData?, bool>? OnPurchaseComplete;
    public Action<IShopItemData?, OperationResult>? OnPurchaseFailed;
    public Action? OnRestorePurchaseStarted;
    public Action? OnRestorePurchaseComplete;
    public Action? OnNothingToRestore;

    /// <summary>Something was paid that nobody knows.</summary>
    public Action<StoreProduct>? OnPurchaseLost;
    public Action<bool>? OnShopModuleBusy;
}
