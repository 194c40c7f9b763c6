namespace Tumbloo;

/// <summary>What is heard while chests are opened.</summary>
static class ChestSounds
{
    public static void Play(string name, float pitch = 1) => PopupMotion.Sound(StandIn(name), pitch);

    /// <summary>A chord that grows with the rarity of the best thing.</summary>
    public static void Reveal(IEnumerable<Reward> rewards) => Play($"Reveal{RewardColors.BestRarity(rewards) ?? GlubRarity.Common}");

    static string StandIn(string name) => name switch
    {
        "ChestDrop" => "Land",
        "ChestShake" => "Squish",
        "ChestBurst" => "Boom",
        "CardTurn" => "Whoosh",
        "CountUp" => "Tick",
        _ when name.StartsWith("Reveal", StringComparison.Ordinal) => "Reward",
        _ => name,
    };
}
