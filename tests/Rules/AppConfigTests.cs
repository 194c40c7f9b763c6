/*
 * Checks AppConfig's three version comparisons against one expected sign per pair, so that 1.9sl
 * counts as older than 1.0sl although its number is higher.
 */
namespace Tumbloo.Tests;

public sealed class AppConfigTests
{
    /// <summary>
    /// A negative order means older, zero the same and positive newer.
    /// </summary>
    [Theory]
    [InlineData("1.9sl", "1.0sl", -1)]
    [InlineData("1.13sl", "2.0sl", -1)]
    [InlineData("", "sl2", -1)]
    [InlineData("2.4", "later", -1)]
    [InlineData("2.4", AppConfig.CurrentPreferencesVersion, 0)]
    [InlineData("2.3.1", "2.3sl", 1)]
    public void Versions_follow_their_history_not_their_text(string version, string other, int order) => Assert.Equal(
        (order < 0, order > 0, order >= 0),
        (AppConfig.VersionIsLess(version, other), AppConfig.VersionIsGreater(version, other), AppConfig.VersionIsGreaterOrEqual(version, other)));
}
