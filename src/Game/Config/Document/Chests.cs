namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>One pool that a chest draws from.</summary>
public sealed class Gachas : ABaseConfigClass
{
    public string gachaName = "";
    public float multiplier;
    public string visualId = "";
    public string title = "";
    public string poolName = "";
    public int itemsMin;
    public int itemsMax;
}

/// <summary>Something that a pool can give.</summary>
public sealed class GachaPoolItems : ABaseConfigClass
{
    public string poolName = "";
    public float luckIncrement;
    public bool predetermined;
    public int pullNumber;
    public int weight;
    public float isLucky;
    public string itemType = "";
    public string glubRarity = "";
    public string glubRace = "";
    public int min;
    public int max;
}

/// <summary>How one kind of chest item behaves.</summary>
public sealed class GachaItemSettings : ABaseConfigClass
{
    public float conversionRate;
    public bool repeatable;
    public bool scalable;
    public bool onlyWhenLeaderboard;
    public bool onlyAfterArtefactTutorial;
}

/// <summary>How chests give the shards of one rarity.</summary>
public sealed class GachaRaritySettings : ABaseConfigClass
{
    public int shardsWeight;
    public float shardsCount;
}

/// <summary>How often chests pick one race.</summary>
public sealed class GachaGlubSettings : ABaseConfigClass
{
    public int weight;
}
