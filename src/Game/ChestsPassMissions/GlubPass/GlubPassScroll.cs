namespace Tumbloo;

/// <summary>The strip of the pass: a road with presents beside it, on which a creature walks to where the player is.</summary>
public sealed partial class GlubPassScroll : Component
{
    const double GlideSeconds = 0.35;

    readonly List<GlubPassCheckPoint> m_points = [];
    GlubPassCheckPoint? m_repeatingPoint;
    GlubPassRoad? m_road;
    Routine? m_gliding;

    public required ScrollView ScrollRect { get; init; }

    /// <summary>What lies behind each other on the strip, the farthest first.</summary>
    public required Control Ground { get; init; }
    public required GlubPassProgressBar ProgressBar { get; init; }
    public required Control PointsContainer { get; init; }

    /// <summary>Goes along the road.</summary>
    public required Control Walker { get; init; }

    /// <summary>Hops on the way.</summary>
    public required Control GlubContainer { get; init; }
    public required Control RewardsContainer { get; init; }

    /// <summary>The points of the step that the player is on.</summary>
    public required Label StatusText { get; init; }
    public required Control StatusPill { get; init; }
    public required Button LeftArrow { get; init; }
    public required Button RightArrow { get; init; }

    public GlubPassScene? GlubPassScene { get; set; }

    public bool CanCollectRewards => GlubPassScene is { CanCollectRewards: true };

    static int Points => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);

    float ViewWidth => ScrollRect.Area.Size.X;

    /// <summary>Builds the strip of the season that runs as it was seen last; then the creature sets out.</summary>
    public void Init()
    {
        m_walking?.Stop();
        foreach (var layer in new[] { Ground, PointsContainer, RewardsContainer })
        {
            foreach (var old in layer.Children.ToArray()) old.DestroyNow();
        }

        m_points.Clear();
        (m_repeatingPoint, m_shownPoints) = (null, -1);
        if (GlubPassSeasonManager.GetCurrentPassConfig() is not { } season) return;
        m_road = new(season);
        CreatePoints(m_road);
        // Points alone decide what the rewards are; the walk, how they look.
        StandAt(m_road.PlaceOf(Points));
        m_shownPoints = -1;
        StandAt(WhereSeenLast());
        ScrollToProgress(ScrollFor(m_curerntProgressX));
        WalkTo(m_road.PlaceOf(Points));
    }

    /// <summary>For points that change while the screen is open.</summary>
    public void UpdateVisual()
    {
        if (m_road != null) WalkTo(m_road.PlaceOf(Points));
    }

    /// <summary>After a copy of the repeated reward was collected: the way to the next one begins at the flag.</summary>
    public void UpdateRepeated()
    {
        if (m_road == null) return;
        var place = m_road.PlaceOf(Points);
        if (place < m_curerntProgressX) StandAt(m_road.Flag);
        WalkTo(place);
    }

    public void OnActiveRewardPressed(Reward reward, Action onGranted) => GlubPassScene?.CollectReward(reward, onGranted);

    /// <summary>Brings the creature back into view.</summary>
    public void OnScrollToCentre() => GlideTo(m_curerntProgressX);

    /// <summary>What the tutorial points at.</summary>
    public SceneObject? GetCheckpointVisualObject(int index, bool isFree)
    {
        if (index >= 0 && index < m_points.Count) return isFree ? m_points[index].FreeRewardObject?.Object : null;
        Game.Log.Error($"Invalid index for scroll checkpoint! index: {index}");
        return null;
    }

    protected override void Created()
    {
        ScrollRect.Moved += _ => OnScroll();
        ScrollRect.DragBegan += () => m_gliding?.Stop();
        LeftArrow.Clicked += OnScrollToCentre;
        RightArrow.Clicked += OnScrollToCentre;
    }

    void OnScroll()
    {
        var place = InView(m_curerntProgressX);
        (LeftArrow.Active, RightArrow.Active) = (place < 0, place > ViewWidth);
        ApplyCulling();
    }

    /// <summary>Texts cost time even where nobody sees them.</summary>
    void ApplyCulling()
    {
        foreach (var point in m_points)
        {
            var place = InView(((Control)point.Object).Offset.X);
            var isSeen = place > -GlubPassReward.Width && place < ViewWidth + GlubPassReward.Width;
            point.Object.Visible = isSeen;
            point.FreeRewardObject?.Object.Visible = isSeen;
        }
    }

    float InView(float place) => place - ScrollRect.ScrollPosition.X * ScrollRect.Hidden.X;

    void GlideTo(float place)
    {
        m_gliding?.Stop();
        var (from, to) = (ScrollRect.ScrollPosition.X, ScrollFor(place));
        m_gliding = Tween.Run(this, GlideSeconds, Ease.InOut, part => ScrollToProgress(float.Lerp(from, to, part)));
    }

    /// <summary>Brings a place into the middle, as far as the strip reaches.</summary>
    float ScrollFor(float place) => ScrollRect.Hidden.X <= 0 ? 0 : Math.Clamp((place - ViewWidth / 2) / ScrollRect.Hidden.X, 0, 1);

    void ScrollToProgress(float progress)
    {
        ScrollRect.ScrollPosition = new(progress, 0);
        OnScroll();
    }
}
