/*
 * Checks that Preferences loses nothing through damage, kills, a second running game, a vanished
 * folder or a link. The usual path is to open one instance, write, dispose it, which saves what
 * has changed, and read the values back with another. Disposing first matters: while one instance
 * is open it holds the folder, and a second can read but not write. Some tests reach past the
 * class and change its file on the disk directly.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// Fresh for each test case, as xUnit makes a new instance of the class for it, so no stored
    /// value leaks from one into another.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("preferences").FullName;
    readonly Log m_log = new();

    /// <summary>
    /// Must match the name Preferences gives its file; a save in progress uses the same name with
    /// ".new" added.
    /// </summary>
    string MainFile => Path.Combine(m_folder, "preferences");

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void Values_come_back_exactly_and_only_as_what_they_are()
    {
        using (var first = new Preferences(m_folder, m_log))
        {
            first.WriteInt("int", int.MinValue);
            // This sum is not exactly 0.3, so it comes back equal only if no digit is lost on the
            // way.
            first.WriteFloat("float", 0.1f + 0.2f);
            first.WriteText("text", "Grüße\n\"🙂\"");
            first.WriteInt("gone", 1);
            first.FlushIfChanged();
            // Deleted after the flush, so the deletion itself has to reach the disk when the
            // instance is disposed.
            first.Delete("gone");
        }

        using var second = new Preferences(m_folder, m_log);
        Assert.Equal(int.MinValue, second.ReadInt("int"));
        Assert.Equal(0.1f + 0.2f, second.ReadFloat("float"));
        Assert.Equal("Grüße\n\"🙂\"", second.ReadText("text"));
        Assert.False(second.Has("gone"));
        // A value is not converted to another type: asking for the wrong one gives the default
        // passed in.
        Assert.Equal((7, 7f, "7"), (second.ReadInt("float", 7), second.ReadFloat("int", 7), second.ReadText("int", "7")));
    }

    [Fact]
    public void A_text_that_often_changes_is_made_once_when_it_is_needed()
    {
        var (matches, made) = (0, 0);
        using (var first = new Preferences(m_folder, m_log))
        {
            for (; matches < 20; matches++) Note("progress");
            // The tuple is evaluated from left to right: after twenty writes nothing has been
            // made, the read makes the text once, and it shows the count of that moment, 20.
            Assert.Equal((0, "20", 1), (made, first.ReadText("progress"), made));
            Note("progress");
            Note("gone");
            first.Delete("gone");
            Note("replaced");
            first.WriteInt("replaced", 7);
            // Raised after the last write, yet the file will say 21, since the text is made at
            // disposal. The functions for "gone" and "replaced" have been dropped by then, so made
            // ends at 2.
            matches++;

            // Hands over a function, not a text. It reads matches when it is called, not when it
            // is written.
            void Note(string key) => first.WriteText(key, () =>
            {
                made++;
                return $"{matches}";
            });
        }

        using var second = new Preferences(m_folder, m_log);
        Assert.Equal(("21", false, 7, 2), (second.ReadText("progress"), second.Has("gone"), second.ReadInt("replaced"), made));
    }

    [Fact]
    public void A_text_that_cannot_be_made_keeps_no_other_from_the_disk()
    {
        var memory = new LogMemory(m_log);
        using (var first = new Preferences(m_folder, m_log))
        {
            first.WriteText("spoilt", "old");
            // Takes the place of "old", which has not been saved yet. As the function fails, the
            // older text must be kept and written.
            first.WriteText("spoilt", () => throw new InvalidOperationException());
            first.WriteText("progress", () => "new");
            first.FlushIfChanged();
        }

        using var second = new Preferences(m_folder, m_log);
        Assert.Equal(("old", "new"), (second.ReadText("spoilt"), second.ReadText("progress")));
        // The flush and the disposal could both try the failing function, but a single error is
        // logged.
        Assert.Equal(LogLevel.Error, Assert.Single(memory.Entries).Level);
    }

    /// <summary>
    /// The second save keeps the first as a previous copy, so a damaged main file falls back to
    /// level 1. After a single save there is no such copy: the level reads 0 and Unreadable is set,
    /// so that the caller can tell this from a first start.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_damaged_file_is_kept_aside_and_never_taken_for_a_first_start(bool hasPrevious)
    {
        using (var first = new Preferences(m_folder, m_log))
        {
            Assert.False(first.Unreadable);
            first.WriteInt("level", 1);
            first.Save();
            if (hasPrevious)
            {
                first.WriteInt("level", 2);
                first.Save();
            }
        }

        // Cuts off the last five bytes, as a broken write might.
        var damaged = File.ReadAllBytes(MainFile)[..^5];
        File.WriteAllBytes(MainFile, damaged);

        var memory = new LogMemory(m_log);
        using var second = new Preferences(m_folder, m_log);
        Assert.Equal(!hasPrevious, second.Unreadable);
        Assert.Equal(hasPrevious ? 1 : 0, second.ReadInt("level"));
        // The damaged bytes are kept unchanged in a file of their own, beside whatever is loaded
        // instead.
        Assert.Equal(damaged, File.ReadAllBytes(second.KeptAside!));
        Assert.Equal(LogLevel.Error, Assert.Single(memory.Entries).Level);
    }

    [Fact]
    public void A_kill_between_the_two_moves_loses_nothing()
    {
        using (var first = new Preferences(m_folder, m_log)) first.WriteInt("level", 1);
        // The state between the moves: the new file is complete, but the main one is already out
        // of the way.
        File.Move(MainFile, MainFile + ".new");
        using (var second = new Preferences(m_folder, m_log)) Assert.Equal(1, second.ReadInt("level"));

        // Nor does another kill, while the next start writes.
        File.WriteAllText(MainFile + ".new", "");
        // Reading 1 here shows that the second instance put the main file back, and that an empty
        // ".new" does not win over it.
        using var third = new Preferences(m_folder, m_log);
        Assert.Equal(1, third.ReadInt("level"));
    }

    [Fact]
    public void A_second_running_game_reads_but_does_not_write()
    {
        using (var first = new Preferences(m_folder, m_log))
        {
            first.WriteInt("level", 1);
            first.Save();
            using var second = new Preferences(m_folder, m_log);
            Assert.True(second.InUseElsewhere);
            Assert.Equal(1, second.ReadInt("level"));
            // Lost on purpose. The second instance is disposed at the end of this block before the
            // first, while the folder is still held.
            second.WriteInt("level", 5);
        }

        using var third = new Preferences(m_folder, m_log);
        Assert.Equal(1, third.ReadInt("level"));
    }

    [Fact]
    public void What_is_held_goes_back_to_where_its_folder_was()
    {
        var folder = Path.Combine(m_folder, "data");
        using (var first = new Preferences(folder, m_log))
        {
            first.WriteInt("level", 1);
            first.Save();
            Directory.Delete(folder, recursive: true);
            // Nothing has changed since the last save, but the folder is gone, so this has to
            // write it all again and take hold of it anew.
            first.Save();
            using var second = new Preferences(folder, m_log);
            Assert.True(second.InUseElsewhere);

            // Nor can it be made again.
            Directory.Delete(folder, recursive: true);
            // A plain file now has the folder's name, so the folder cannot be made. The save
            // reports this through CannotSave without throwing, and level 2 stays in memory until
            // a later save succeeds.
            File.WriteAllText(folder, "");
            first.WriteInt("level", 2);
            first.Save();
            Assert.True(first.CannotSave);
            File.Delete(folder);
            first.Save();
            Assert.False(first.CannotSave);
        }

        using var third = new Preferences(folder, m_log);
        Assert.Equal(2, third.ReadInt("level"));
    }

    [Fact]
    public void A_link_stays_a_link()
    {
        var real = Path.Combine(m_folder, "elsewhere", "mine");
        // The target and its folder do not exist yet, so the first save has to make them.
        File.CreateSymbolicLink(MainFile, real);
        // The first round creates the target and the second replaces it; neither may put a plain
        // file in place of the link.
        for (var level = 1; level < 3; level++)
        {
            using var preferences = new Preferences(m_folder, m_log);
            preferences.WriteInt("level", level);
        }

        // Fails if the saves did not reach the target. Moved over the link, the target's content
        // is then read as an ordinary file.
        File.Move(real, MainFile, overwrite: true);
        using var last = new Preferences(m_folder, m_log);
        Assert.Equal(2, last.ReadInt("level"));
    }
}
