using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>How seasons follow each other.</summary>
public sealed class GlubPass : ABaseConfigClass
{
    public int seasonMatchesBeforeGlubpassAppearance;
    public bool showGlubPassEverySeason;
    public Duration lengthSeconds = new();
    public string inAppId = "";
    public List<string> sequence = [];
}

/// <summary>A checkpoint of a season.</summary>
public sealed class GlubPassRewards : ABaseConfigClass
{
    public string season = "";
    public bool repeated;
    public int points;
    public string freeRewardId = "";
    public string paidRewardId = "";
}

/// <summary>What a season gives instead of something the player cannot use.</summary>
public sealed class GlubPassFallback : ABaseConfigClass
{
    public string rewardFrom = "";
    public string rewardTo = "";
}

/// <summary>A bundle of gifts.</summary>
public sealed class Rewards : ABaseConfigClass
{
    public List<Currency> currency = [];
    public List<GlubShards> glubShards = [];
    public List<string> gachas = [];
    public List<string> glubs = [];
    public List<string> randomGlubsRarity = [];
    public int shardsForGivenGlub;
    public int energy;
    public int trophies;
}
