namespace Tumbloo;

/// <summary>What each kind of chest may hold.</summary>
public static class GachaSettings
{
    /// <summary>Needs the game's configuration.</summary>
    public static void Initialize() { }
}
