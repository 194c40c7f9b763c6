/*
 * Holds the settings of daily missions. Goal weights and battle point rewards both come in small,
 * medium and large, so a further size needs a field in each group.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How many missions there are, and what they pay.</summary>
public sealed class DailyMissionsSettingsData : ABaseConfigClass
{
    public int cycleDuration;
    public int prematurityNotificationOffset;
    public string missionsByWorlds = "";
    public int goalWeightSmall;
    public int goalWeightMedium;
    public int goalWeightLarge;
    public int battlePointRewardsSmall;
    public int battlePointRewardsMedium;
    public int battlePointRewardsLarge;
    public int glubPassMissionAmount;
    public bool refreshable;
    public string refreshCurrencyType = "";
    public int refreshPrice;
}
