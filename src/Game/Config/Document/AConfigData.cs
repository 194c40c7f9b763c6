using System.Text.Json.Serialization;

namespace KModules.GameConfiguration;

/// <summary>A configuration document. The one read last answers those who ask for single values by name.</summary>
public abstract class AConfigData : IJsonOnDeserialized
{
    /// <summary>Tells the players of one trial from the others.</summary>
    public string variant = "";

    /// <param name="fullPath">Such as "Energy.settings.maxEnergy".</param>
    public static bool TryGetValue<T>(string fullPath, out T value)
    {
        var parts = fullPath.Split('.');
        return TryGetValue(parts[0], parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "", out value);
    }

    public static bool TryGetValue<T>(string tab, string itemId, string field, out T value)
    {
        value = default!;
        try
        {
            return Runtime.Current.Managers.Find<AConfigData>()?.InternalTryGetValue(tab, itemId, field, out value) ?? false;
        }
        catch (Exception e) when (e is KeyNotFoundException or InvalidCastException)
        {
            GameConfigDebug.LogException(e);
            return false;
        }
    }

    // Tools read documents without a game.
    void IJsonOnDeserialized.OnDeserialized() => Runtime.CurrentOrNone?.Managers.Set(this);

    protected abstract bool InternalTryGetValue<T>(string tab, string id, string field, out T value);
}
