/*
 * Turns written lengths of time into seconds and back. ParseToSeconds splits the text,
 * ParseDurationInterval finds the unit and IntervalToSeconds gives its factor; the product is all
 * that is stored, so the unit as written isn't remembered. ToString chooses a unit afresh from the
 * seconds: "90 minutes" is held as 5400 and written as 1.5 hours.
 */
using System.Globalization;
using System.Text;

namespace KModules.GameConfiguration.SpecialTypes;

/// <summary>A length of time in the game's configuration; code reads it as seconds.</summary>
public sealed class Duration
{
    public float secondsValue;

    public Duration() { }

    public Duration(string textDescription) => secondsValue = ParseToSeconds(textDescription);

    public Duration(float seconds) => secondsValue = seconds;

    /// <summary>
    /// The order matters: ToString steps down through the numbers and needs a larger unit to have a
    /// larger number.
    /// </summary>
    public enum Interval
    {
        SECOND = 0,
        MINUTE = 1,
        HOUR = 2,
        DAY = 3,
        WEEK = 4,
    }

    /// <summary>
    /// Implicit, so a Duration can stand wherever seconds are expected; a null one throws. The way
    /// back is explicit, since a bare float doesn't show that it means seconds.
    /// </summary>
    public static implicit operator float(Duration duration) => duration.secondsValue;

    public static explicit operator Duration(float seconds) => new(seconds);

    /// <summary>Reads a number, one space and a unit, such as "1.5 hours"; no number is 0, no unit means seconds.</summary>
    public static float ParseToSeconds(string textDescription)
    {
        // The space is needed even when one side is left out: "5 " is 5 seconds and " hours" is 0,
        // but "5" alone or two spaces throw. "1.5 hours" gives 1.5 × 3600 = 5400.
        var parts = textDescription.Split(' ');
        if (parts.Length != 2) throw new Exception($"\"{textDescription}\" is not a number, one space and a unit.");
        var (number, unit) = (parts[0].Trim(), parts[1].Trim());
        var count = number.Length == 0 ? 0 : float.Parse(number, NumberStyles.Float);
        return count * IntervalToSeconds(unit.Length == 0 ? Interval.SECOND : ParseDurationInterval(unit));
    }

    /// <summary>
    /// Units must be in lower case and spelled as listed; anything else, such as "Hours", throws a
    /// FormatException.
    /// </summary>
    public static Interval ParseDurationInterval(string unit) => unit switch
    {
        "s" or "sec" or "secs" or "second" or "seconds" => Interval.SECOND,
        "m" or "min" or "mins" or "minute" or "minutes" => Interval.MINUTE,
        "h" or "hour" or "hours" => Interval.HOUR,
        "d" or "day" or "days" => Interval.DAY,
        "w" or "week" or "weeks" => Interval.WEEK,
        _ => throw new FormatException($"Incorrect interval '{unit}'"),
    };

    public static int IntervalToSeconds(Interval interval) => interval switch
    {
        Interval.SECOND => 1,
        Interval.MINUTE => 60,
        Interval.HOUR => 60 * 60,
        Interval.DAY => 24 * 60 * 60,
        Interval.WEEK => 7 * 24 * 60 * 60,
        _ => 0,
    };

    /// <summary>The unit as it stands behind this count.</summary>
    public static string? IntervalToString(Interval interval, float count)
    {
        var word = interval switch
        {
            Interval.SECOND => "second",
            Interval.MINUTE => "minute",
            Interval.HOUR => "hour",
            Interval.DAY => "day",
            Interval.WEEK => "week",
            _ => null,
        };
        // The plural starts above 1, so 1.5 gives "hours" but 1 and 0.5 give "hour". An interval
        // outside the enum gives null.
        return word != null && count > 1 ? word + "s" : word;
    }

    /// <summary>In the largest unit that fits, such as "1.5 minutes"; empty below one second.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        var remaining = secondsValue;
        // Goes from weeks down to seconds and ends when the number falls below SECOND.
        for (var unit = Interval.WEEK; unit >= Interval.SECOND; unit--)
        {
            var factor = IntervalToSeconds(unit);
            if (remaining < factor) continue;
            // Not rounded down, so the first unit that fits takes the whole length. For 90 seconds
            // week, day and hour are too large, minute gives 90 / 60 = 1.5, and nothing is left
            // over for seconds.
            var count = remaining / factor;
            if (text.Length > 0) text.Append(' ');
            text.Append($"{count:G7} {IntervalToString(unit, count)}");
            remaining -= factor * count;
        }

        return text.ToString();
    }
}
