using Engine;

namespace Tumbloo;

/// <summary>Finds opponents as strong as the player.</summary>
public static class MMRManager
{
    /// <summary>Back to a beginner's rating.</summary>
    public static void ResetPlayerMMR()
    {
        Runtime.Current.Preferences.WriteFloat("mmr_player_skill", Temp.Settings.matchMaking?.startingPlayerSkill ?? 0);
        Runtime.Current.Preferences.WriteText("mmr_player_matches_history", "");
    }
}
