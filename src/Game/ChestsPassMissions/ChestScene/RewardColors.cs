namespace Tumbloo;

/// <summary>The colours in which something is won: those of its rarity or tribe, or its own.</summary>
readonly record struct RewardColors(Color Pale, Color Body, Color Dark)
{
    /// <summary>For what isn't precious.</summary>
    public static RewardColors Usual => Of(GlubRarity.Common);

    static RewardColors Gold => new(Color.Parse("#ffe08a"), Color.Parse("#f9ac2b"), Color.Parse("#c9700c"));

    public static RewardColors Of(GlubRarity rarity) =>
        GlubCardVisual.GetSettings(rarity) is { } colors ? new(colors.topColor, colors.midColor, colors.bottomColor) : Usual;

    public static RewardColors Of(Reward reward) => reward switch
    {
        { shards.Count: > 0 } => OfRace(reward.shards.First().Key),
        { glubs: [var race, ..] } => OfRace(race),
        { artefactIds: [var id, ..] } => OfArtefact(id),
        { artefactShards.Count: > 0 } => OfArtefact(reward.artefactShards.First().Key),
        _ when reward.GetCurrency(CurrencyType.Soft) > 0 => Gold,
        _ => Usual,
    };

    /// <summary>The sky over a chest promises the best thing inside, and nothing more than that.</summary>
    public static RewardColors OfSky(IReadOnlyList<Reward> rewards) =>
        BestRarity(rewards) is { } rarity ? Of(rarity)
        : rewards.All(reward => reward.GetCurrency(CurrencyType.Soft) > 0) ? Gold
        : Usual;

    /// <summary>Of the new races and artefacts; none without any.</summary>
    public static GlubRarity? BestRarity(IEnumerable<Reward> rewards) => rewards
        .SelectMany(reward => reward.glubs.Select(MetagameInfo.Instance.GlubsData.GetGlubRarity).Concat(reward.artefactIds.Select(RarityOfArtefact)))
        .Select(rarity => (GlubRarity?)rarity)
        .Max();

    static RewardColors OfRace(GlubRaceID race) => Of(MetagameInfo.Instance.GlubsData.GetGlubRarity(race));

    static RewardColors OfArtefact(string id) => ArtefactVisualSettings.GetTribeSettings(ArtefactManager.Instance.GetArtefactData(id).tribe) is { } tribe
        ? new(Color.Blend(tribe.baseColor, Color.White, 0.6f), tribe.baseColor, Color.Blend(tribe.baseColor, Color.Black, 0.35f))
        : Of(RarityOfArtefact(id));

    static GlubRarity RarityOfArtefact(string id) =>
        ArtefactVisualSettings.GetRaritySettings(ArtefactManager.Instance.GetArtefactData(id).rarity)?.Colors.rarity ?? default;
}
