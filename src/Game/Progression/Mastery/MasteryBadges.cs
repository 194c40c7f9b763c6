using KModules.Logger;

namespace Tumbloo;

/// <summary>The badge and the name of each mastery level.</summary>
public static class MasteryBadges
{
    public const int HighestLevel = 10;

    /// <param name="bigBadge">The one with wings and ribbons, for popups.</param>
    public static Picture? GetSprite(int masteryLevel, bool bigBadge)
    {
        if (masteryLevel is >= 0 and <= HighestLevel) return Picture.At($"Art/Interface/Mastery/{(bigBadge ? "LargeBadge" : "Badge")}{masteryLevel}.svg");
        KDebug.LogError($"requesting mastery badge for level {masteryLevel}");
        return null;
    }

    public static string? GetMasteryName(int masteryLevel)
    {
        if (masteryLevel is >= 0 and <= HighestLevel) return Localization.GetTranslation($"TB_STR_MASTERY_NAME_LEVEL_{masteryLevel}");
        KDebug.LogError($"requesting mastery name for level {masteryLevel}");
        return null;
    }
}
