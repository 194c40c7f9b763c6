namespace KModules.ShopCore;

/// <summary>The stores that the client can talk to. Their numbers are the client's own.</summary>
public enum StoreKind
{
    NotSpecified = 0,
    AndroidStore = 1,
    IosStore = 7,

    /// <summary>The client's own one for tests.</summary>
    Fake = 10,
}

public enum StoreProductKind
{
    /// <summary>Bought again and again.</summary>
    Consumable = 0,

    /// <summary>Bought once, and restored where the game is installed anew.</summary>
    NonConsumable = 1,
    Subscription = 2,
}
