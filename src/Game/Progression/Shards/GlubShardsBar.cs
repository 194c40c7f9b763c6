namespace Tumbloo;

/// <summary>How many shards a race or an artefact has on the way to its next level. Nothing is shown at the highest one.</summary>
public sealed class GlubShardsBar : Component
{
    bool m_showsReady;

    public required ProgressBar Value { get; init; }
    public required Label Text { get; init; }

    /// <summary>Takes the bar's place when there are enough.</summary>
    public required Control FullBar { get; init; }
    public required Label FullBarText { get; init; }

    /// <summary>Whether the full bar tells the numbers too.</summary>
    public bool AlwaysShowShardsAmount { get; init; }

    public bool ShowsReadyForUpgrade() => m_showsReady;

    /// <param name="additionalShards">Shown on top, while they are on their way.</param>
    /// <param name="overrideStartAmount">Shown in place of what the race has; negative for none.</param>
    public void Init(GlubRaceID race, int additionalShards = 0, int overrideStartAmount = -1)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        SetVisuals(new()
        {
            unlocked = progress.IsGlubUnlocked(race),
            currentLevel = progress.GetGlubLevel(race),
            maxLevel = MetagameInfo.Instance.GlubsData.GetMaxLevel(race),
            shardsHave = ShardManager.GetGlubShards(race),
            requiredForUpgrade = ShardManager.GetShardsForUpgrade(race),
            overrideStartAmount = overrideStartAmount,
            additionalShards = additionalShards,
        });
    }

    /// <inheritdoc cref="Init(GlubRaceID, int, int)"/>
    public void Init(string artefactId, int additionalShards = 0, int overrideStartAmount = -1)
    {
        var artefacts = ArtefactManager.Instance;
        var level = artefacts.GetArtefactLevel(artefactId);
        SetVisuals(new()
        {
            unlocked = true,
            currentLevel = level,
            maxLevel = artefacts.GetMaxLevel(artefactId),
            shardsHave = ArtefactShardManager.GetShards(artefactId),
            requiredForUpgrade = artefacts.GetUpgradeCost(artefactId, level + 1).shards,
            overrideStartAmount = overrideStartAmount,
            additionalShards = additionalShards,
        });
    }

    public void SetVisuals(in ProgressBarStats stats)
    {
        if (stats.unlocked && stats.currentLevel >= stats.maxLevel)
        {
            Value.Active = FullBar.Active = m_showsReady = false;
            return;
        }

        var amount = (stats.overrideStartAmount >= 0 ? stats.overrideStartAmount : stats.shardsHave) + stats.additionalShards;
        var text = $"{amount} / {stats.requiredForUpgrade}";
        m_showsReady = stats.unlocked && amount >= stats.requiredForUpgrade;
        (Value.Active, FullBar.Active) = (!m_showsReady, m_showsReady);
        Value.Value = stats.requiredForUpgrade > 0 ? (float)amount / stats.requiredForUpgrade : 0;
        Text.Text = text;
        if (AlwaysShowShardsAmount) FullBarText.Text = text;
    }

    public struct ProgressBarStats
    {
        public bool unlocked;
        public int currentLevel;
        public int maxLevel;
        public int shardsHave;
        public int requiredForUpgrade;

        /// <summary>Negative for none.</summary>
        public int overrideStartAmount;
        public int additionalShards;
    }
}
