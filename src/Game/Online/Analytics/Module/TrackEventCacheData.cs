/*
 * Keeps one event and the player's facts as paired lists of keys and texts, so that it can be
 * stored as part of a longer record. Fill replaces all of it through EventTexts, and GetEventData
 * builds a new dictionary from the event's own two lists.
 */
using System.Text.Json.Serialization;
using Tumbloo;

namespace KModules.Analytics;

/// <summary>An event that waits to be sent, with the player's facts as they were.</summary>
public sealed class TrackEventCacheData : GrowingRecord
{
    public string eventName = "";
    [JsonInclude] List<string> m_eventDataKeys = [];
    [JsonInclude] List<string> m_eventDataValues = [];
    [JsonInclude] List<string> m_userDataKeys = [];
    [JsonInclude] List<string> m_userDataValues = [];
    public AnalyticsModule.ETrackingEndpoint endPoint;

    public void Fill(string name, Dictionary<string, object?> eventData, Dictionary<string, object?> userData, AnalyticsModule.ETrackingEndpoint endPoint)
    {
        eventName = name;
        this.endPoint = endPoint;
        EventTexts.Write(eventData, m_eventDataKeys, m_eventDataValues);
        EventTexts.Write(userData, m_userDataKeys, m_userDataValues);
    }

    /// <summary>
    /// Values come back as texts: a number 5 given to Fill is read as "5", while a null is null
    /// again.
    /// </summary>
    public Dictionary<string, object?> GetEventData()
    {
        var values = new Dictionary<string, object?>();
        EventTexts.Read(m_eventDataKeys, m_eventDataValues, values);
        return values;
    }
}
