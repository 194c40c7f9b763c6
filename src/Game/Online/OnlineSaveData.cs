namespace Tumbloo;

/// <summary>The copy of the player's progress that the server keeps.</summary>
public sealed class OnlineSaveData(Dictionary<string, string> preferences)
{
    public string? GetPreferences(string key) => preferences.GetValueOrDefault(key);
}
