namespace Tumbloo;

/// <summary>Opens chests.</summary>
public static class GachaManager
{
    public static bool HasUnopenedGachas() => false;

    public static string GetAnalyticsId(string gachaId) => gachaId.ToLowerInvariant() + "_chest";
}
