/*
 * Reads the .svg and .webp files below a fixed list of folders in parallel and puts each through
 * Resources.Get. BootGame.Load starts this early and waits for the task just before it opens the
 * next scene.
 */
namespace Tumbloo;

/// <summary>Reads the pictures and sounds of the first scenes on other threads while something else is shown.</summary>
static class Preloading
{
    static IEnumerable<string> Folders =>
        ["Art/Glubs", "Art/Worlds", "Art/Arenas", "Art/Effects", "Art/Chests", "Art/Pass", "Art/Artefacts", "Art/ArtefactCards", "Art/Shop"];

    public static Task Run()
    {
        var resources = Runtime.Current.Resources;
        return Task.Run(() => Parallel.ForEach(PicturesIn(resources), path => resources.Get(path, Picture.Read)));
    }

    /// <summary>
    /// Skips folders that don't exist, which would make the enumeration throw. Paths come out like
    /// "Art/Glubs/Common/Shadow.svg", relative and with forward slashes, as other code writes them.
    /// </summary>
    static IEnumerable<string> PicturesIn(Resources resources) =>
        from folder in Folders
        where Directory.Exists(resources.FullPath(folder))
        from file in Directory.EnumerateFiles(resources.FullPath(folder), "*.*", SearchOption.AllDirectories)
        where Path.GetExtension(file) is ".svg" or ".webp"
        select Path.GetRelativePath(resources.Folder, file).Replace('\\', '/');
}
