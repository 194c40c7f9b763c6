namespace Tumbloo;

/// <summary>What offers promised that were not delivered yet. A store may answer after the game was closed, or never.</summary>
public static class PurchaseOrders
{
    const string Key = "shop_orders";

    // Whoever cancels by closing the game leaves one behind.
    const int MostOpen = 20;

    public static void Add(string gameItemId, PurchaseOrder order)
    {
        order.gameItemId = gameItemId;
        Write([.. Read().TakeLast(MostOpen - 1), order]);
    }

    /// <summary>The newest for a product, without taking it.</summary>
    public static PurchaseOrder? Find(string gameItemId) => Read().FindLast(order => order.gameItemId == gameItemId);

    /// <summary>The newest for a product, which is then crossed off.</summary>
    public static PurchaseOrder? Take(string gameItemId)
    {
        var orders = Read();
        var index = orders.FindLastIndex(order => order.gameItemId == gameItemId);
        if (index < 0) return null;
        var order = orders[index];
        orders.RemoveAt(index);
        Write(orders);
        return order;
    }

    static List<PurchaseOrder> Read() => StoredRecord.Read<List<PurchaseOrder>>(Key) ?? [];

    static void Write(List<PurchaseOrder> orders) => StoredRecord.Write(Key, orders);
}
