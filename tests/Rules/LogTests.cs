/*
 * Checks that one Log serves two listeners differently: LogMemory keeps the newest entries with
 * their markup, while LogPrinter applies a minimum level and strips the tags.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class LogTests
{
    [Fact]
    public void Listeners_get_the_latest_entries_and_the_console_what_matters_as_plain_text()
    {
        var log = new Log();
        var memory = new LogMemory(log, capacity: 2);
        var console = new StringWriter { NewLine = "\n" };
        _ = new LogPrinter(log, console, LogLevel.Warning);

        // This entry is below Warning for the console, and the two later ones push it out of
        // memory.
        log.Write("<b>one</b>");
        log.Channel("Online", "<color=#FFC700>[Tag] </color>").Warn("two", context: this);
        log.Error("three");

        Assert.Equal("Warning: [Online] [Tag] two\nError: three\n", console.ToString());
        Assert.Equal(
            [new(LogLevel.Warning, "Online", "<color=#FFC700>[Tag] </color>two", this, null), new(LogLevel.Error, "", "three", null, null)],
            memory.Entries);
    }
}
