namespace Tumbloo;

// How the creature comes to where the player is, and what turns gold on the way.
public sealed partial class GlubPassScroll
{
    const double WalkSeconds = 1.2;
    const double HopSeconds = 0.3;
    const float HopHeight = 56;

    Routine? m_walking;

    /// <summary>Where the creature is.</summary>
    float m_curerntProgressX;

    /// <summary>How many checkpoints it has behind it; what lies ahead of it isn't gold yet.</summary>
    int m_shownPoints;

    /// <summary>Where several cards are gold side by side, only the last one sparkles.</summary>
    public void ShowFx()
    {
        var rewards = m_points.Append(m_repeatingPoint).Select(point => point?.FreeRewardObject).OfType<GlubPassReward>().ToList();
        var last = rewards.FindLast(reward => reward.IsCollectable);
        foreach (var reward in rewards) reward.RewardVisual.EnableFx(reward == last);
    }

    /// <summary>Where the player saw the creature last. At first that is the last checkpoint that was reached.</summary>
    float WhereSeenLast()
    {
        var (seen, place) = (Game.Managers.Get<LastSeen>(), m_road!.PlaceOf(Points));
        if (seen.SeasonId == GlubPassSeasonManager.CurrentConfigId) return Math.Min(seen.Place, place);
        return place < m_road.Flag ? m_road.PlaceOfCheckpoint(m_road.CheckpointsUpTo(place) - 1) : m_road.Flag;
    }

    void WalkTo(float place)
    {
        m_walking?.Stop();
        var seen = Game.Managers.Get<LastSeen>();
        (seen.SeasonId, seen.Place) = (GlubPassSeasonManager.CurrentConfigId, place);
        m_walking = Run(Walk(place));
    }

    /// <summary>A touch ends it at once.</summary>
    IEnumerator<Wait> Walk(float to)
    {
        var (from, start, steps) = (m_curerntProgressX, Game.Clock.UnscaledTime, 0);
        for (var passed = 0.0; to > from && passed < WalkSeconds && !(passed > 0 && Game.Input.WentDown()); passed = Game.Clock.UnscaledTime - start)
        {
            var hop = passed / HopSeconds;
            StandAt(float.Lerp(from, to, (float)(passed / WalkSeconds)), HopHeight * MathF.Sin((float)(hop % 1) * MathF.PI));
            // Each a little higher than the one before.
            if (hop >= steps) PopupMotion.Sound("Step", 1 + 0.12f * steps++);
            yield return Wait.NextFrame;
        }

        StandAt(to);
        UpdateRepeatedVisuals();
        ShowStatus(m_road!.StepOf(Points));
    }

    void StandAt(float place, float height = 0)
    {
        m_curerntProgressX = place;
        Walker.Offset = new(place, RoadHeight);
        GlubContainer.Offset = GlubContainer.Offset with { Y = height };
        ProgressBar.Init((place + Overhang) / ProgressBar.Slider.Width);
        ShowStatus(m_road!.StepAt(place));
        var (before, reached) = (m_shownPoints, m_road.CheckpointsUpTo(place));
        if (reached == before) return;
        FillPoints(reached);
        if (before < 0) return;
        for (var i = before; i < reached; i++) m_points[i].FreeRewardObject?.PlayReady();
        GlideTo(m_road.PlaceOfCheckpoint(reached - 1));
    }

    /// <param name="reached">How many look reached.</param>
    void FillPoints(int reached)
    {
        m_shownPoints = reached;
        var checkpoints = m_road!.Season.GetCheckpoints();
        for (var i = 0; i < m_points.Count; i++) m_points[i].Init(i, checkpoints[i], i < reached, this, checkpoints[i].threshold, 0);
        UpdateRepeatedVisuals();
    }

    void UpdateRepeatedVisuals()
    {
        var season = m_road!.Season;
        // Nothing waits there before the creature has come.
        var waiting = m_curerntProgressX < m_road.End ? 0 : m_road.WaitingCopies(Points);
        var copy = waiting > 0 ? GlubPassManager.RepeatedRewardCollected() : season.GetRepeatedCopies(Points);
        m_repeatingPoint?.Init(m_points.Count + copy, season.GetRepeatedCheckpoint(), waiting > 0, this, season.TotalPoints, waiting);
        ShowFx();
    }

    void ShowStatus((int have, int max) step) => SetStatusText(step.have, step.max);

    void SetStatusText(int have, int max)
    {
        StatusPill.Active = max > 0;
        StatusText.Text = $"<sprite=9> {have}/{max}";
    }

    sealed class LastSeen
    {
        public string SeasonId { get; set; } = "";
        public float Place { get; set; }
    }
}
