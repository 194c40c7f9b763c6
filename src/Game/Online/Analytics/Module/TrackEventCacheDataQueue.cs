/*
 * Keeps the waiting events in one list that is written whole under a single preferences key after
 * each change. Load brings the list back or starts an empty one, Enqueue adds at the end and
 * Dequeue takes from the front.
 */
using System.Text.Json.Serialization;
using Tumbloo;

namespace KModules.Analytics;

/// <summary>The events that wait, oldest first. They outlast the game.</summary>
public sealed class TrackEventCacheDataQueue : GrowingRecord
{
    public const string EVENTS_TO_TRACK_KEY = "Analytics_Events_To_Track";

    [JsonInclude] List<TrackEventCacheData> m_data = [];

    [JsonIgnore] public int Count => m_data.Count;

    public static TrackEventCacheDataQueue Load()
    {
        if (StoredRecord.Read<TrackEventCacheDataQueue>(EVENTS_TO_TRACK_KEY) is { } stored) return stored;
        // Only a stored text that couldn't be read is an error; with no text an empty queue is the
        // ordinary start.
        if (Runtime.Current.Preferences.ReadText(EVENTS_TO_TRACK_KEY) != "") AnalyticsDebug.LogError("Saved data is corrupted, creating new Queue");
        return new();
    }

    public void Enqueue(string eventName, Dictionary<string, object?> eventData, Dictionary<string, object?> userData,
        AnalyticsModule.ETrackingEndpoint endPoint)
    {
        var added = new TrackEventCacheData();
        added.Fill(eventName, eventData, userData, endPoint);
        m_data.Add(added);
        Save();
    }

    /// <summary>
    /// Needs a Count above zero, as the index throws on an empty list. The event has left the
    /// stored queue before the caller gets it, so one that isn't sent doesn't return by itself.
    /// </summary>
    public TrackEventCacheData Dequeue()
    {
        var oldest = m_data[0];
        m_data.RemoveAt(0);
        Save();
        return oldest;
    }

    void Save() => StoredRecord.Write(EVENTS_TO_TRACK_KEY, this);
}
