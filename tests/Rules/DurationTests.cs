/*
 * Checks that Duration reads a number, one space and a unit, and writes the time in the largest
 * unit that fits. A missing unit means seconds, a missing number zero, and less than a second is
 * written as an empty text.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace Tumbloo.Tests;

public sealed class DurationTests
{
    [Theory]
    [InlineData("90 s", 90, "1.5 minutes")]
    [InlineData("1.5 hours", 5400, "1.5 hours")]
    [InlineData("2 weeks", 2 * 604800, "2 weeks")]
    [InlineData("24 h", 86400, "1 day")]
    [InlineData("5 ", 5, "5 seconds")]
    [InlineData(" min", 0, "")]
    [InlineData("0.5 sec", 0.5f, "")]
    public void Reads_and_writes_texts(string text, float seconds, string written)
    {
        var duration = new Duration(text);
        Assert.Equal(seconds, duration);
        Assert.Equal(written, duration.ToString());
    }

    /// <summary>
    /// Assert.Throws wants the exact type, so the first two cases must throw Exception itself and
    /// not a subclass.
    /// </summary>
    [Theory]
    [InlineData("5", typeof(Exception))]
    [InlineData("5  min", typeof(Exception))]
    [InlineData("5 Minutes", typeof(FormatException))]
    [InlineData("five minutes", typeof(FormatException))]
    [InlineData("1,5 hours", typeof(FormatException))]
    public void Refuses_anything_else(string text, Type error) => Assert.Throws(error, () => new Duration(text));
}
