namespace Tumbloo;

/// <summary>The rewards of every season of the pass.</summary>
public static class GlubPassFullConfig
{
    /// <summary>Needs the game's configuration.</summary>
    public static void Initialize() { }

    /// <summary>The season that beginners play.</summary>
    public static string GetTutorialId() => "reserve_tutorial_season_id";
}
