using System.Security.Cryptography;
using KModules.ShopCore;

namespace Tumbloo;

public sealed partial class OnlineController
{
    const int PlayerStringLength = 10;

    readonly OnlinePersistentData m_persistentData = StoredRecord.Read<OnlinePersistentData>(PreferenceKeys.OnlinePersistentData) ?? new();

    /// <summary>The player's own code, made when it is first asked for.</summary>
    public string GetRandomPlayerString()
    {
        if (string.IsNullOrEmpty(m_persistentData.randomPlayerString))
        {
            m_persistentData.randomPlayerString = GenerateRandomString();
            SavePersistentData();
        }

        return m_persistentData.randomPlayerString;
    }

    /// <summary>Whether the server knows the player's code.</summary>
    public bool IsRandomPlayerStringSet() => m_persistentData.playerStringSaved;

    public void SavePersistentData() => StoredRecord.Write(PreferenceKeys.OnlinePersistentData, m_persistentData);

    public void OnOfferShown(OnlineOffer offer)
    {
        LogChannels.Online.Write("Offer shown");
        m_persistentData.RecordOfferShown(offer.id);
        SavePersistentData();
    }

    public void OnOfferPurchased(OnlineOffer offer)
    {
        LogChannels.Online.Write("Offer purchased");
        m_persistentData.RecordOfferPurchased(offer.id);
        SavePersistentData();
    }

    /// <summary>For the store, whenever something was paid for or brought back.</summary>
    /// <param name="shopItemData">None for what isn't sold any more.</param>
    public void OnPurchaseComplete(IShopItemData? shopItemData, bool isRestore)
    {
        LogChannels.Online.Write("Purchase complete");
        if (shopItemData != null && m_persistentData.RecordPurchase(shopItemData.pricePointDecimal)) SavePersistentData();
        StorePlayerProfile(PurchaseSlot);
    }

    // No screen shows messages yet.

    public void TryToShowMessages()
    {
        if (m_currentConfig?.GetMessages() is not [var message, ..])
        {
            LogChannels.Online.Write("No messages to read");
            return;
        }

        LogChannels.Online.Write($"Message {message.message_unique_id} should be shown:\n\tTitle: {message.title.GetLocalized()}\n"
            + $"\tBody: {message.body.GetLocalized()}\n\tNum rewards: {message.rewards.Count}");
    }

    /// <summary>The next package comes without it.</summary>
    public void MarkMessageAsRead(OnlineMessage message)
    {
        m_persistentData.AddMessageRead(message.message_unique_id);
        SavePersistentData();
    }

    // Not the game's dice: no two players may share a code.
    static string GenerateRandomString() => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", PlayerStringLength);
}
