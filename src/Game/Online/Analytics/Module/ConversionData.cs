using System.Text.Json.Serialization;

namespace KModules.Analytics;

/// <summary>How the player came to the game, if anybody tells; events wait for that, but not for ever.</summary>
public sealed class ConversionData : AUserData
{
    public const string PreferencesKey = "Analytics_Conversion_Data";

    [JsonInclude] bool m_hasTimedout;
    [JsonInclude] bool m_hasConversionData;
    [JsonInclude] List<string> m_cachedConversionDataKeys = [];
    [JsonInclude] List<string> m_cachedConversionDataValues = [];

    public bool HasReceivedData() => m_hasConversionData;

    /// <summary>Whether events need no longer wait.</summary>
    public bool CanTrack() => m_hasConversionData || m_hasTimedout;

    public void DoTimeout()
    {
        m_hasTimedout = true;
        Save();
    }

    /// <summary>Takes a JSON object of values; anything else changes nothing.</summary>
    public void SetConversionData(string data)
    {
        if (!Json.Plain.TryRead<Dictionary<string, object?>>(data, out var values, out _))
        {
            AnalyticsDebug.LogWarning("Empty conversionData");
            return;
        }

        EventTexts.Write(values, m_cachedConversionDataKeys, m_cachedConversionDataValues);
        m_hasConversionData = true;
        Save();
    }

    public override bool IsValid()
    {
        if (m_cachedConversionDataKeys.Count == m_cachedConversionDataValues.Count) return true;
        AnalyticsDebug.LogError("Conversion Keys count doesn't match Conversion Values count");
        return false;
    }

    public override void Populate(Dictionary<string, object?> data) => EventTexts.Read(m_cachedConversionDataKeys, m_cachedConversionDataValues, data);
}
