namespace KModules.Analytics;

/// <summary>Values of any kind as texts that can be stored, and back; what was nothing comes back as nothing.</summary>
static class EventTexts
{
    const string Nothing = "__ANALYTICS_MODULE_NULL_VALUE";

    public static void Write(Dictionary<string, object?>? values, List<string> keys, List<string> texts)
    {
        keys.Clear();
        texts.Clear();
        if (values == null) return;
        foreach (var (key, value) in values)
        {
            keys.Add(key);
            texts.Add(Convert.ToString(value ?? Nothing)!);
        }
    }

    public static void Read(List<string> keys, List<string> texts, Dictionary<string, object?> values)
    {
        foreach (var (key, text) in keys.Zip(texts)) values[key] = text == Nothing ? null : text;
    }
}
