/*
 * Fills a carousel card with the title, picture, lock and trophy progress of the world at its
 * index. Created measures the bar, then OnAddedToCarousel picks the world and sets the first
 * state; later changes of the mastery points rebuild the progress through UpdateMasteryValue. When
 * the card comes to rest as the selected one, OnAnimationFinishedSelected plays the introduction
 * of a newly opened world, and that clip calls UnLock. The milestones are placed by the measured
 * width, so Created has to run before they are added.
 */
namespace Tumbloo;

/// <summary>Shows one world: what it looks like, and how far the player has come on its part of the trophy road.</summary>
public sealed class StageSelectionCard : CarouselItem
{
    public const string Introduction = "introduction";

    const string HighestWorldTag = "StageSelectionCardProgress";

    const double FillSeconds = 0.8;

    /// <summary>
    /// The milestones now on the bar; each update destroys them and builds new ones.
    /// </summary>
    readonly List<StageSelectionChunk> m_rewards = [];
    Routine? m_filling;
    float m_progressBarWidth;
    WorldID m_worldId;

    public required ProgressBar ProgressBar { get; init; }
    public required Label ProgressText { get; init; }
    public required Label StageTitleText { get; init; }
    public required Func<Control> ProgressMilestoneTemplate { get; init; }
    public required Func<Control> StageRewardTemplate { get; init; }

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
        // An index without a world gets only a title and skips the rest, which needs the world's
        // data.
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
            // The template's own size is dropped, so that the anchors alone fit the picture to the
            // plate.
            icon.Anchors = Anchors.Fill;
            icon.Size = default;
            BackPlate.Children.Add(icon);
        }

        var world = WorldProgress.GetWorldInfo(m_worldId);
        NeededTrophiesText.Text = world.leftBound.ToString();
        NeededTrophies.Active = !world.isUnlocked;
        // An open world that hasn't been introduced looks locked too, so that the introduction has
        // a lock to take off. The needed trophies are hidden for it all the same, since they
        // depend on isUnlocked alone.
        if (!world.isUnlocked || !Progress.IsWorldIntroduced(index)) Lock();
    }

    public override void OnAnimationFinishedSelected()
    {
        // Plays only for a world that is open but not yet introduced; coming back to the card
        // later stops here.
        if (m_worldId == WorldID.Undefined || !WorldProgress.GetWorldInfo(m_worldId).isUnlocked || Progress.IsWorldIntroduced(index)) return;
        Animation.Play(Introduction);
        // Noted as soon as the clip begins, not when it ends, so selecting the card again doesn't
        // start it twice.
        Progress.OnWorldIntroduced(index);
    }

    public void Lock() => SetLocked(true);

    /// <summary>The introduction calls it.</summary>
    public void UnLock() => SetLocked(false);

    protected override void Created() => m_progressBarWidth = ProgressBar.Width;

    protected override void OnEnabled() => this.Listen<MastryPointsChanged>(OnMastryPointsChanged);

    /// <summary>
    /// Padlock and bar take turns: whenever one is switched on here, the other goes off.
    /// </summary>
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
        // Stays true up to the first locked milestone. With open, open, locked, locked, the third
        // is the next one; it turns the flag false, so the fourth is not.
        var isNext = true;
        foreach (var milestone in Worlds.GetTrophyRoadMilestones(m_worldId))
        {
            var info = WorldProgress.GetMilestoneInfo(world, milestone);
            AddMilestone(milestone, info, isNext && !info.isUnlocked);
            isNext &= info.isUnlocked;
        }
    }

    void FillTo(float progress)
    {
        // A fill still under way would write to the bar at the same time. The new one starts from
        // the value now shown, so the bar doesn't jump: from 0.2 to 0.6 it passes 0.4 when the
        // eased part is 0.5.
        m_filling?.Stop();
        var from = ProgressBar.Value;
        m_filling = Tween.Run(this, FillSeconds, Ease.Out, part => ProgressBar.Value = float.Lerp(from, progress, part));
    }

    void AddMilestone(TrophyRoadMilestone milestone, WorldProgress.MilestoneInfo info, bool isNext)
    {
        var chunk = ProgressMilestoneTemplate();
        chunk.Anchors = Places.Left;
        // Progress is a part of the bar's width: 0.5 on a bar 530 wide puts the milestone 265 from
        // the left.
        chunk.Offset = new(info.progress * m_progressBarWidth, 0);
        chunk.LocalScale = new(2);
        var reward = StageRewardTemplate();
        chunk.Children.Add(reward);
        RewardsContainer.Children.Add(chunk);

        var marker = reward.Get<StageRewardMilestone>();
        marker.Setup(milestone.currencyType);
        // The last one of a world may stand at as many trophies as one ahead in the next.
        var isNew = info.isUnlocked && TakeIfLastEarned(milestone);
        // An open milestone is either claiming or claimed; a locked one is neither.
        marker.SetState(claiming: isNew, claimed: info.isUnlocked && !isNew);
        if (isNext) reward.Components.Add(StageSelectionCards.Trembling(reward));
        m_rewards.Add(chunk.Get<StageSelectionChunk>());
        m_rewards[^1].SetChunkColor(Worlds.GetChunkColor(m_worldId));
    }

    /// <summary>What the last match earned on the road is shown once, on the chosen world.</summary>
    bool TakeIfLastEarned(TrophyRoadMilestone milestone)
    {
        var metagame = MetagameInfo.Instance;
        if (metagame.lastEarntTrophyRoadMilestone is not { } last) return false;
        // A milestone that doesn't match leaves the value in place for the one that does.
        if (last.trophiesToUnlock != milestone.trophiesToUnlock || m_worldId != metagame.GetSelectedWorldId()) return false;
        // Emptied once taken, so the next rebuild shows this milestone as claimed and doesn't fly
        // the reward again.
        metagame.lastEarntTrophyRoadMilestone = null;
        FadeOutUI.ShowCurrency(last.amount, last.currencyType, Game.Device.ScreenSize / 2);
        return true;
    }
}
