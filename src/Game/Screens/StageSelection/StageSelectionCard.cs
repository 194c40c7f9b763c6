namespace Tumbloo;

/// <summary>Shows one world: what it looks like, and how far the player has come on its part of the trophy road.</summary>
public sealed class StageSelectionCard : CarouselItem
{
    public const string Introduction = "introduction";

    const string HighestWorldTag = "StageSelectionCardProgress";

    const double FillSeconds = 0.8;

    readonly List<StageSelectionChunk> m_rewards = [];
    readonly Dictionary<TrophyRoadMilestone, StageRewardMilestone> m_marks = [];
    Routine? m_filling;
    float m_progressBarWidth;
    WorldID m_worldId;

    public required ProgressBar ProgressBar { get; init; }
    public required Label ProgressText { get; init; }
    public required Label StageTitleText { get; init; }
    public required Func<Control> ProgressMilestoneTemplate { get; init; }
    public required Func<Control> StageRewardTemplate { get; init; }

    /// <summary>Gifts that the player doesn't seem to have yet.</summary>
    public IReadOnlyCollection<TrophyRoadMilestone> Awaited { get; set; } = [];

    /// <summary>Lies where the bar begins to fill.</summary>
    public required Control FillingBegins { get; init; }

    /// <summary>The world's picture fills it.</summary>
    public required Control BackPlate { get; init; }
    public required Control RewardsContainer { get; init; }

    /// <summary>Seen as long as the world is locked.</summary>
    public required Control LockMark { get; init; }

    /// <summary>What it takes to open the world.</summary>
    public required Control NeededTrophies { get; init; }
    public required Label NeededTrophiesText { get; init; }
    public required DisabledEffect DisabledEffect { get; init; }
    public required ClipPlayer Animation { get; init; }

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    static WorldsDataProxy Worlds => MetagameInfo.Instance.WorldsData;

    public override void OnAddedToCarousel(Carousel carousel)
    {
        m_worldId = Worlds.GetWorldIdByIndex(index);
        if (m_worldId == WorldID.Undefined)
        {
            StageTitleText.Text = "UNDEFINED";
            return;
        }

        UpdateMasteryValue();
        ProgressBar.Tag = m_worldId == MetagameInfo.Instance.GetHighestUnlockedWorldId() ? HighestWorldTag : "Untagged";
        LocalizedText.Show(StageTitleText, Worlds.GetStageNameStrId(m_worldId));
        if (Worlds.GetStageIconObject(m_worldId) is { } template)
        {
            var icon = (Control)template();
            icon.Anchors = Anchors.Fill;
            icon.Size = default;
            BackPlate.Children.Add(icon);
        }

        var world = WorldProgress.GetWorldInfo(m_worldId);
        NeededTrophiesText.Text = world.leftBound.ToString();
        NeededTrophies.Active = !world.isUnlocked;
        if (!world.isUnlocked || !Progress.IsWorldIntroduced(index)) Lock();
    }

    public override void OnAnimationFinishedSelected()
    {
        if (m_worldId == WorldID.Undefined || !WorldProgress.GetWorldInfo(m_worldId).isUnlocked || Progress.IsWorldIntroduced(index)) return;
        Animation.Play(Introduction);
        Progress.OnWorldIntroduced(index);
    }

    public void Lock() => SetLocked(true);

    /// <summary>As if the player had so many.</summary>
    public void ShowTrophies(float total)
    {
        m_filling?.Stop();
        var world = WorldProgress.GetWorldInfo(m_worldId);
        ProgressText.Text = $"{Math.Min((int)MathF.Round(total), world.rightBound)}/{world.rightBound}";
        ProgressBar.Value = Math.Clamp((total - world.leftBound) / Math.Max(1, world.rightBound - world.leftBound), 0, 1);
    }

    /// <summary>How many the player needs for a gift of this world.</summary>
    public int? TrophiesFor(TrophyRoadMilestone gift) =>
        m_marks.ContainsKey(gift) ? WorldProgress.GetWorldInfo(m_worldId).leftBound + gift.trophiesToUnlock : null;

    /// <summary>The player gets it in this moment. One of another world has no mark here.</summary>
    public void ShowGift(TrophyRoadMilestone gift) => m_marks.GetValueOrDefault(gift)?.SetState(claiming: true, claimed: false);

    /// <summary>The introduction calls it.</summary>
    public void UnLock() => SetLocked(false);

    protected override void Created() => m_progressBarWidth = ProgressBar.Width;

    protected override void OnEnabled() => this.Listen<MastryPointsChanged>(OnMastryPointsChanged);

    void SetLocked(bool locked)
    {
        LockMark.Active = locked;
        ProgressBar.Active = !locked;
        if (locked) DisabledEffect.On();
        else DisabledEffect.Off();
    }

    void OnMastryPointsChanged(MastryPointsChanged changed) => UpdateMasteryValue();

    /// <summary>Nothing while the world is closed.</summary>
    void UpdateMasteryValue()
    {
        var world = WorldProgress.GetWorldInfo(m_worldId);
        if (!world.isUnlocked) return;
        ProgressText.Text = $"{world.currentDisplayValue}/{world.rightBound}";
        FillTo(world.currentProgress);
        foreach (var old in m_rewards) old.Object.Destroy();
        m_rewards.Clear();
        m_marks.Clear();
        foreach (var milestone in Worlds.GetTrophyRoadMilestones(m_worldId)) AddMilestone(milestone, WorldProgress.GetMilestoneInfo(world, milestone));
        // Just that much is missing.
        if (m_marks.FirstOrDefault(mark => !WorldProgress.RewardEarned(world, mark.Key)).Value is { Object: var next })
            next.Components.Add(StageSelectionCards.Trembling(next));
    }

    void FillTo(float progress)
    {
        m_filling?.Stop();
        var from = ProgressBar.Value;
        m_filling = Tween.Run(this, FillSeconds, Ease.Out, part => ProgressBar.Value = float.Lerp(from, progress, part));
    }

    void AddMilestone(TrophyRoadMilestone milestone, WorldProgress.MilestoneInfo info)
    {
        var chunk = ProgressMilestoneTemplate();
        chunk.Anchors = Places.Left;
        chunk.Offset = new(info.progress * m_progressBarWidth, 0);
        chunk.LocalScale = new(2);
        var reward = StageRewardTemplate();
        chunk.Children.Add(reward);
        RewardsContainer.Children.Add(chunk);

        var marker = reward.Get<StageRewardMilestone>();
        marker.Setup(milestone.currencyType);
        marker.SetState(claiming: false, claimed: info.isUnlocked && !Awaited.Contains(milestone));
        m_marks[milestone] = marker;
        m_rewards.Add(chunk.Get<StageSelectionChunk>());
        m_rewards[^1].SetChunkColor(Worlds.GetChunkColor(m_worldId));
    }
}
