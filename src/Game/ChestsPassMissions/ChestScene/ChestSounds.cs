namespace Tumbloo;

/// <summary>What is heard while chests are opened.</summary>
static class ChestSounds
{
    /// <summary>A chord that grows with the rarity of the best thing.</summary>
    public static void Reveal(IEnumerable<Reward> rewards) => PopupMotion.Sound($"Reveal{RewardColors.BestRarity(rewards) ?? GlubRarity.Common}");
}
