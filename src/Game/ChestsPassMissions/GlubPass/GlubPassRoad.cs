namespace Tumbloo;

/// <summary>
/// Where things stand on the road of a season, from its left end. Behind the last checkpoint is a flag, and from there on a
/// way that is walked again and again.
/// </summary>
public sealed class GlubPassRoad(GlubPassConfig season)
{
    public const float PointSpacing = 340;

    const float LeftSpacing = 300;
    const float FlagSpacing = 220;
    const float RepeatedWay = 500;
    const float RightSpacing = 360;

    public GlubPassConfig Season => season;

    public float Flag => PlaceOfCheckpoint(Count - 1) + FlagSpacing;

    /// <summary>The last medal.</summary>
    public float End => season.GetRepeatedCheckpoint().pointsToReach > 0 ? Flag + RepeatedWay : Flag;

    public float Length => End + RightSpacing;

    int Count => season.GetCheckpoints().Count;

    public float PlaceOfCheckpoint(int index) => LeftSpacing + PointSpacing * index;

    /// <summary>Where points lead. At the last medal the player waits as long as copies of its reward do.</summary>
    public float PlaceOf(int points)
    {
        var reached = season.GetReachedCheckpoints(points).Count();
        if (reached == 0) return PlaceOfCheckpoint(0);
        if (reached < Count) return PlaceOfCheckpoint(reached - 1) + PointSpacing * Part(StepOf(points));
        return float.Lerp(Flag, End, Math.Min(1, Part(StepOf(points))));
    }

    /// <summary>The points of the step that the player is on, and how many it takes. More than that when copies of the repeated reward wait.</summary>
    public (int have, int max) StepOf(int points)
    {
        var (checkpoints, reached) = (season.GetCheckpoints(), season.GetReachedCheckpoints(points).Count());
        if (reached == 0) return (0, 0);
        if (reached < Count) return (points - checkpoints[reached - 1].threshold, checkpoints[reached].pointsToReach);
        var step = season.GetRepeatedCheckpoint().pointsToReach;
        if (step <= 0) return (0, 0);
        var (over, waiting) = (points - season.TotalPoints, WaitingCopies(points));
        return (over % step + waiting * step, step);
    }

    /// <summary>The same for whoever is still on the way.</summary>
    public (int have, int max) StepAt(float place)
    {
        var reached = CheckpointsUpTo(place);
        if (reached == 0) return (0, 0);
        var (start, way, max) = reached < Count
            ? (PlaceOfCheckpoint(reached - 1), PointSpacing, season.GetCheckpoints()[reached].pointsToReach)
            : (Flag, RepeatedWay, season.GetRepeatedCheckpoint().pointsToReach);
        return ((int)(Math.Clamp((place - start) / way, 0, 1) * max), max);
    }

    /// <summary>How many checkpoints lie behind whoever stands here.</summary>
    public int CheckpointsUpTo(float place) => Math.Clamp((int)MathF.Floor((place - LeftSpacing) / PointSpacing + 0.001f) + 1, 0, Count);

    /// <summary>Copies of the repeated reward that were reached, but not collected.</summary>
    public int WaitingCopies(int points) => Math.Max(0, season.GetRepeatedCopies(points) - GlubPassManager.RepeatedRewardCollected());

    static float Part((int have, int max) step) => step.max > 0 ? (float)step.have / step.max : 0;
}
