using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo;

/// <summary>The configuration's numbers for matches; all are 0 in a damaged one.</summary>
static class BattleConfig
{
    public static General General => Temp.Settings.general ?? new();

    public static MatchMaking MatchMaking => Temp.Settings.matchMaking ?? new();
}
