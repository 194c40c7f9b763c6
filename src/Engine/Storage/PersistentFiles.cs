namespace Engine;

/// <summary>The folder where the game keeps files of its own. Names are relative to it and cannot leave it.</summary>
public sealed class PersistentFiles : IDisposable
{
    readonly bool m_temporary;

    /// <param name="folder">None uses a temporary folder that goes with the game.</param>
    public PersistentFiles(string? folder)
    {
        m_temporary = folder == null;
        Folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder ?? Path.Combine(Path.GetTempPath(), Path.GetRandomFileName())));
    }

    public string Folder { get; }

    public bool FileExists(string name) => File.Exists(FullPath(name));

    public bool FolderExists(string name) => Directory.Exists(FullPath(name));

    public string ReadText(string name) => File.ReadAllText(FullPath(name));

    public void WriteText(string name, string text) => WriteBytes(name, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Writes a whole file, and its folder if need be; a kill leaves either the old content or the new.</summary>
    public void WriteBytes(string name, ReadOnlySpan<byte> content)
    {
        var path = FullPath(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        WriteToDisk(path + ".new", content);
        File.Move(path + ".new", path, overwrite: true);
    }

    public void CreateFolder(string name) => Directory.CreateDirectory(FullPath(name));

    /// <summary>Deletes a file, or a folder with everything in it; what does not exist needs no deletion.</summary>
    public void Delete(string name)
    {
        var path = FullPath(name);
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
        else if (File.Exists(path)) File.Delete(path);
    }

    public string FullPath(string name)
    {
        var path = Path.GetFullPath(Path.Combine(Folder, name));
        return path.StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" does not lie within the game's own folder.", nameof(name));
    }

    public void Dispose()
    {
        if (m_temporary && Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Returns when the content is on the disk itself, not only in the system's memory.</summary>
    internal static void WriteToDisk(string path, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }
}
