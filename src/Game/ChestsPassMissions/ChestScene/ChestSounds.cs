namespace Tumbloo;

/// <summary>What is heard while chests are opened.</summary>
static class ChestSounds
{
    public static void Play(string name, float pitch = 1)
    {
        if (!Runtime.Current.Resources.Exists($"Sounds/{name}.ogg")) (name, pitch) = StandIn(name, pitch);
        PopupMotion.Sound(name, pitch);
    }

    /// <summary>A chord that grows with the rarity of the best thing.</summary>
    public static void Reveal(IEnumerable<Reward> rewards) => Play($"Reveal{RewardColors.BestRarity(rewards) ?? GlubRarity.Common}");

    /// <summary>For those that nobody has made yet.</summary>
    static (string name, float pitch) StandIn(string name, float pitch) => name switch
    {
        "ChestDrop" => ("Land", 0.7f),
        "ChestShake" => ("Land", 1.1f * pitch),
        "ChestBurst" => ("Boom", 1.2f),
        "CardTurn" => ("Whoosh", 1.3f),
        "CountUp" => ("Tick", pitch),
        "RevealCommon" => ("Reward", 0.9f),
        "RevealRare" => ("Reward", 1),
        "RevealEpic" => ("Reward", 1.12f),
        "RevealLegendary" => ("Reward", 1.26f),
        "RevealAbsolute" => ("Reward", 1.5f),
        _ => (name, pitch),
    };
}
