/*
 * Lists the bare names under which texts and code meet: a text writes the name between percent
 * signs, while code uses it without them. The names must match the texts exactly, because an
 * unmatched one simply makes another variable. The first group gets values that are filled in by
 * the translation; the second stays unset and is replaced afterwards.
 */
namespace KModules.Localization;

/// <summary>Every variable that texts may show.</summary>
public static class VariableNames
{
    // Set through LocalizationVariable.value; the texts follow.
    public const string ClaimMultiplier = "CLAIM_MULTIPLIER";
    /// <summary>
    /// Set to "3", it turns "x%RECEIVE_MULTIPLIER%" into "x3".
    /// </summary>
    public const string ReceiveMultiplier = "RECEIVE_MULTIPLIER";
    public const string StreakPrice = "STREAK_PRICE";
    public const string MatchReward = "MATCH_REWARD";
    public const string DiscountPercent = "DISCOUNT_PERCENT";
    public const string PiggyContent = "PIGGY_CONTENT";
    public const string MoreCurrency = "MORE_CURRENCY";
    public const string ReceivedCurrency = "RECEIVED_CURRENCY";
    public const string PlayersPercent = "PLAYERS_PERCENT";
    public const string GlubsToWin = "GLUBS_TO_WIN";

    // Never set: an unset variable shows its name, which the screens replace in each finished text.
    public const string Days = "TB_STR_VAR_DAYS";
    /// <summary>
    /// "%TB_STR_VAR_HOURS%h" comes out as "TB_STR_VAR_HOURSh", and the screen then replaces the
    /// name. Setting the variable would take away what the screen looks for.
    /// </summary>
    public const string Hours = "TB_STR_VAR_HOURS";
    public const string Minutes = "TB_STR_VAR_MINUTES";
    public const string Seconds = "TB_STR_VAR_SECONDS";
    public const string SpellTitle = "SPELL_TITLE";
    public const string UpgradeValue = "UPGRADE_VALUE";
    public const string NextWins = "NEXT_WINS";
    public const string RaceTitle = "RACE_TITLE";
    public const string WorldNumber = "WORLD_NUMBER";
    public const string MissionReward = "MISSION_REWARD";
    public const string MissionGoal = "MISSION_GOAL";
    public const string MissionRace = "MISSION_RACE";
    public const string VictoryGlubs = "VICTORY_GLUBS";
    public const string RivalName = "RIVAL_NAME";
    public const string UnlockedGlubs = "UNLOCKED_GLUBS";
    public const string TotalGlubs = "TOTAL_GLUBS";
    public const string LevelOfMax = "LEVEL_OF_MAX";
    public const string CurrencyIcon = "CURRENCY_ICON";
}
