namespace Tumbloo;

/// <summary>How far a race is on its way to the next rank.</summary>
public sealed class GlubMasteryProgressBar : Component
{
    public required ProgressBar Value { get; init; }
    public required Label Text { get; init; }

    /// <summary>Shows the best rank that the race ever had.</summary>
    public Image? BadgePlace { get; init; }

    public void ShowBadge(bool shown) => BadgePlace?.Active = shown;

    /// <param name="forcedMasteryPoints">Negative for the race's own.</param>
    /// <param name="forcedGlubLevel">Negative for the race's own.</param>
    public void SetValue(GlubRaceID race, int forcedMasteryPoints = -1, int forcedGlubLevel = -1)
    {
        if (MasteryManager.GetMasteryInfo(race, forcedMasteryPoints) is not { } info) return;
        if (forcedMasteryPoints >= 0) (info.maxLevel, info.maxReachedLevel) = (MasteryManager.GetMaxMasteryLevel(race, forcedGlubLevel), info.currentLevel);

        var (fill, bound) = (0f, info.rightBound);
        if (info.currentLevel >= 1 && info.currentLevel == info.maxLevel) (fill, bound) = (1, BoundBefore(info.currentLevel));
        // Whoever fell far first has to climb back to the best rank.
        else if (info.currentLevel < info.maxReachedLevel - 1) bound = BoundBefore(info.maxReachedLevel);
        else if (info.leftBound < info.rightBound) fill = (info.points - info.leftBound) / (float)(info.rightBound - info.leftBound);
        BadgePlace?.Picture = MasteryBadges.GetSprite(Math.Max(info.currentLevel, info.maxReachedLevel), bigBadge: false);
        Value.Value = fill;
        Text.Text = $"<sprite=2> {info.points}/{bound}";

        int BoundBefore(int level) => MasteryManager.GetMasteryInfoForPreviousLevel(race, level)?.rightBound ?? 0;
    }
}
