namespace Tumbloo;

/// <summary>The copy of the player's progress that the server keeps.</summary>
public sealed class OnlineSaveData(Dictionary<string, string> preferences)
{
    public string? GetPreferences(string key) => preferences.GetValueOrDefault(key);
}

/// <summary>A player's progress in a few numbers, to tell two copies of it apart.</summary>
public sealed record OnlineSaveSummary(int CurrentSoft, int CurrentHard, int WorldsUnlocked, int NumPurchases, int NumGlubs, string Version);
