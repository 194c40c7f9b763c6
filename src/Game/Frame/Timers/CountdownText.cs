namespace Tumbloo;

/// <summary>How labels write a countdown: two parts, maybe behind a clock.</summary>
static class CountdownText
{
    const int ClockSprite = 3;

    /// <param name="identifier">A text with places for the clock's number and the time; none puts one before the other.</param>
    public static string Of(float seconds, bool withIcon, string identifier = "")
    {
        // What ended a moment ago is a little below 0, which would count back from a whole day.
        var time = TimersManager.Format(Math.Max(0, seconds), 2);
        if (!withIcon) return time;
        var pattern = identifier == "" ? "<sprite={0}> {1}" : Localization.GetTranslation(identifier);
        return string.Format(pattern, ClockSprite, time);
    }
}
