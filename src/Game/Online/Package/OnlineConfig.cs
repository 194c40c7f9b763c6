/*
 * Turns the files of a package into lists of messages, offers, contests and debug texts. Read
 * splits each file name into category and key, and ProcessGameConfigItem uses the category to pick
 * a parse method from the processors table. That method unwraps the text's Data and appends the
 * result to its list, so entries keep the order in which the files came. Afterwards callers take
 * the lists through the getters, and messages and contests can still be added or removed.
 */
using System.Text.Json;

namespace Tumbloo;

/// <summary>What the server's package holds for the players: messages, offers and contests.</summary>
public sealed class OnlineConfig
{
    /// <summary>
    /// Category to parse method, which takes the key and then the text. Lookup is case-sensitive.
    /// </summary>
    readonly Dictionary<string, Action<string, string>> processors;
    readonly List<OnlineMessage> m_messages = [];
    readonly List<OnlineOffer> m_offers = [];
    readonly List<LeaderboardEvent> m_leaderboardEvents = [];
    readonly List<string> m_debugTexts = [];

    /// <summary>
    /// Filled in the constructor because a field initializer can't refer to instance methods.
    /// </summary>
    public OnlineConfig() => processors = new()
    {
        ["MESSAGENOTLOCALIZED"] = ParseMessageNotLocalized,
        ["MESSAGELOCALIZED"] = ParseMessageLocalized,
        ["OFFERNOTLOCALIZED"] = ParseOfferNotLocalized,
        ["OFFERLOCALIZED"] = ParseOfferLocalized,
        ["DEBUGTEXT"] = ParseDebugText,
        ["LEADERBOARDEVENT"] = ParseLeaderboardEvent,
    };

    // The lists themselves: whoever works with offers or contests keeps them.

    public List<OnlineMessage> GetMessages() => m_messages;

    public List<OnlineOffer> GetOffers() => m_offers;

    public List<LeaderboardEvent> GetLeaderboardEvents() => m_leaderboardEvents;

    public List<string> GetDebugTexts() => m_debugTexts;

    /// <summary>Reads the package's files, named by category, "_" and key. One that can't be read costs no other.</summary>
    public static OnlineConfig Read(IEnumerable<KeyValuePair<string, string>> files)
    {
        var config = new OnlineConfig();
        foreach (var (file, text) in files)
        {
            // Passed over before the split, so that such a name without "_" isn't logged as an
            // error.
            if (file.StartsWith("TypeDefinitions", StringComparison.Ordinal)) continue;
            var name = file.EndsWith(".json", StringComparison.Ordinal) ? file[..^".json".Length] : file;
            // Only the first "_" divides: "OFFERLOCALIZED_spring_sale.json" gives the category
            // "OFFERLOCALIZED" and the key "spring_sale".
            if (name.Split('_', 2) is [var category, var key]) config.ProcessGameConfigItem(category, key, text);
            else LogChannels.Online.Error($"The package's file \"{file}\" has no key.");
        }

        return config;
    }

    /// <summary>Takes one file in; a newer server may have categories that this game doesn't know.</summary>
    public void ProcessGameConfigItem(string category, string realKey, string value)
    {
        if (!processors.TryGetValue(category, out var process)) return;
        try
        {
            // Only a JsonException is caught here; any other exception leaves Read as well and
            // ends the loop over the files.
            process(realKey, value);
        }
        catch (JsonException e)
        {
            LogChannels.Online.Error($"{category} \"{realKey}\" can't be read: {e.Message}");
        }
    }

    /// <summary>
    /// Works on what is in the list now; a message added later isn't checked against messagesRead.
    /// </summary>
    public void ClearOnlineMessagesRead(List<string> messagesRead) => m_messages.RemoveAll(message => messagesRead.Contains(message.message_unique_id));

    /// <summary>Adds a message unless it is there already.</summary>
    public void AddMessage(OnlineMessage message)
    {
        // Sameness goes by message_unique_id alone, so the first one stays even if the texts or
        // rewards differ.
        if (!m_messages.Exists(known => known.message_unique_id == message.message_unique_id)) m_messages.Add(message);
    }

    public void AddLeaderboardEvent(LeaderboardEvent lbEvent) => m_leaderboardEvents.Add(lbEvent);

    public void RemoveAllLeaderboardEvents() => m_leaderboardEvents.Clear();

    public void ParseMessageNotLocalized(string key, string text)
    {
        if (Read<OnlineMessageNotLocalizedParser>(text)?.Data is { } message) m_messages.Add(message.ToLocalized());
    }

    public void ParseMessageLocalized(string key, string text)
    {
        if (Read<OnlineMessageLocalizedParser>(text)?.Data is { } message) m_messages.Add(message);
    }

    public void ParseOfferNotLocalized(string key, string text) => AddOffer(key, Read<OnlineOfferNotLocalizedParser>(text)?.Data?.ToLocalized());

    public void ParseOfferLocalized(string key, string text) => AddOffer(key, Read<OnlineOfferLocalizedParser>(text)?.Data);

    public void ParseDebugText(string key, string text)
    {
        if (Read<OnlineDebugTextParser>(text)?.Data is { } note) m_debugTexts.Add($"{key} : {note.text}");
    }

    public void ParseLeaderboardEvent(string key, string text)
    {
        if (Read<LeaderboardEventParser>(text)?.Data is not { } contest) return;
        // The key from the file name replaces any id in the text.
        contest.id = key;
        contest.rewards.RemoveAll(tier => tier == null);
        // A contest whose ParseTimes gives false is left out without a log entry.
        if (contest.ParseTimes()) m_leaderboardEvents.Add(contest);
    }

    /// <summary>
    /// Both kinds of offer end here, with the key as their id; null, from a text without Data, adds
    /// nothing.
    /// </summary>
    void AddOffer(string key, OnlineOffer? offer)
    {
        if (offer == null) return;
        offer.id = key;
        offer.CleanColors();
        m_offers.Add(offer);
    }

    static T? Read<T>(string text) => TumblooJson.DeserializeObject<T>(text);
}

/// <summary>A note to the game's makers.</summary>
public sealed class OnlineDebugText
{
    public string text = "";
}

/// <summary>A debug text as it stands in its file.</summary>
public sealed record OnlineDebugTextParser(OnlineDebugText? Data);
