using System.Text.Json.Serialization;
using Tumbloo;

namespace KModules.Analytics;

/// <summary>A few facts about the player that one tracker keeps and adds to every event.</summary>
public abstract class AUserData : GrowingRecord
{
    [JsonPropertyName("playerPrefsKey")] public string preferencesKey = "";

    /// <summary>Fills a record that was never stored.</summary>
    public virtual void InitializeUserData() { }

    /// <summary>A stored record that is not valid gives way to a new one.</summary>
    public virtual bool IsValid() => true;

    public abstract void Populate(Dictionary<string, object?> data);

    public void Save() => StoredRecord.Write(preferencesKey, this);

    public override string ToString() => Json.Plain.Write(this);
}
