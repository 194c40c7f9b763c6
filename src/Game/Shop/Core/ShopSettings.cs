using Tumbloo;

namespace KModules.ShopCore;

/// <summary>How the game reaches the store, and what it sells there.</summary>
public sealed class ShopSettings
{
    public const string SettingsResourcePath = "Shopcore/Settings";

    /// <summary>The path of the list of products.</summary>
    public string inventory = "";

    /// <summary>On a desktop: whose ids the products have.</summary>
    public StoreKind storeInEditor = StoreKind.AndroidStore;

    /// <summary>Whether everything is sold at once, without a store.</summary>
    public bool useFakeShop;

    /// <summary>How much play money the practice store gives each month. With 0 there is no store.</summary>
    public decimal monthlyPlayMoney;

    public static ShopSettings Current => SettingsFile.Read<ShopSettings>(SettingsResourcePath);

    public ShopInventory ReadInventory() => SettingsFile.Read<ShopInventory>(inventory);

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (inventory == "") errors.Add("Shop Core Inventory is not set!");
        else if (!ReadInventory().IsValid()) errors.Add("Issues found in Shop Core Inventory");
        return errors.Count == 0;
    }
}
