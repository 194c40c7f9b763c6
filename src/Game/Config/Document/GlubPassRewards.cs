/*
 * Holds one checkpoint, with separate ids for its free and paid rewards; an unset id is empty, not
 * null.
 */
namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>A checkpoint of a season.</summary>
public sealed class GlubPassRewards : ABaseConfigClass
{
    public string season = "";
    public bool repeated;
    public int points;
    public string freeRewardId = "";
    public string paidRewardId = "";
}
