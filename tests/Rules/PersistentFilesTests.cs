/*
 * Checks that PersistentFiles stays inside its own folder, whatever path it is given, and that the
 * device id DeviceFacts stores there lasts.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class PersistentFilesTests
{
    [Fact]
    public void Files_stay_in_their_folder_and_go_with_it()
    {
        using var files = new PersistentFiles(null);
        files.WriteText("Localization/a/Languages.txt", "é");
        files.WriteText("Localization/a/Languages.txt", "ü");
        Assert.Equal("ü", files.ReadText("Localization/a/Languages.txt"));
        // Writing again replaces the file and leaves no helper file beside it.
        Assert.Single(Directory.GetFiles(files.Folder, "*", SearchOption.AllDirectories));

        files.Delete("Localization");
        Assert.False(files.FolderExists("Localization"));
        // "a/.." and "" mean the folder itself. The last path is a neighbour whose name begins
        // with the folder's own, which a plain comparison of prefixes would let through.
        foreach (var outside in (string[])["../x", "/x", "a/../../x", "", "a/..", "../" + Path.GetFileName(files.Folder) + "x"])
            Assert.Throws<ArgumentException>(() => files.Delete(outside));
    }

    [Fact]
    public void The_device_keeps_its_id()
    {
        using var files = new PersistentFiles(null);
        var id = new DeviceFacts(files).Id;
        Assert.Equal(id, new DeviceFacts(files).Id);

        // An empty stored id counts as none, so a new one of 32 characters is made.
        files.WriteText("device-id", "");
        Assert.Equal(32, new DeviceFacts(files).Id.Length);
    }
}
