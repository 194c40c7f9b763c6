namespace Tumbloo.GameEvents;

/// <summary>A tab of the shop has nothing left to sell.</summary>
public sealed class ShopBlockRemoved : GameEvent
{
    public Shop.Tab tab;
}

/// <summary>The player lacks what this tab sells.</summary>
public sealed class ShopLack(Shop.Tab tab) : GameEvent
{
    public Shop.Tab tabId = tab;
}
