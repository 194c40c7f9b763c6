/*
 * Holds one configuration row of switches and amounts for rewarded videos; the base class offers
 * these public fields by name, so renaming one also changes the name it is looked up by.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>Where a video may be watched for a reward.</summary>
public sealed class Ads : ABaseConfigClass
{
    public bool mainScreenActive;
    public Currency mainScreenReward = new();
    public int mainScreenSequenceLength;
    public bool resultScreenActive;
    public float resultScreenMultiplier;
    public bool refreshMissionActive;
    public bool multiplyMissionRewardActive;
    public float multiplyMissionRewardPercentage;
    public List<DailyMissionMultiplier> multiplyMissionRewardMultipliers = [];
    public bool shopFreeGachaBoxActive;
}
