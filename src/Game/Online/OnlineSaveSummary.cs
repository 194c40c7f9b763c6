namespace Tumbloo;

/// <summary>A player's progress in a few numbers, to tell two copies of it apart.</summary>
public sealed record OnlineSaveSummary(int CurrentSoft, int CurrentHard, int WorldsUnlocked, int NumPurchases, int NumGlubs, string Version);
