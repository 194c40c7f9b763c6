namespace Tumbloo;

/// <summary>What stands in the shop, from left to right.</summary>
public sealed class ShopSections
{
    public List<ShopSection> sections = [];

    public static ShopSections Current => SettingsFile.Read<ShopSections>("Settings/ShopSections");
}

/// <summary>Blocks that belong together.</summary>
public sealed class ShopSection
{
    public Shop.Section sectionId;
    public List<ShopTab> subsections = [];
}

/// <summary>One block: a stall with its cards.</summary>
public sealed class ShopTab
{
    public Shop.Tab tabId;

    /// <summary>Stands on its roof.</summary>
    public string tabTitleStrId = "";

    /// <summary>The path of the template that builds it.</summary>
    public string blockTemplate = "";
}
