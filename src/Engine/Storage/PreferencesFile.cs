using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// The preferences on disk. Each write makes a complete new file that takes the place of the last one, which stays
/// as the previous one: whenever the game is killed, a complete file is left.
/// </summary>
sealed class PreferencesFile : IDisposable
{
    // The first bytes tell our files from others; the last ones are a checksum of all before them.
    static ReadOnlySpan<byte> Mark => "PREF1\n"u8;

    readonly Log m_log;
    readonly string m_path;
    readonly string m_newPath;
    readonly string m_previousPath;
    readonly string m_lockPath;
    readonly Lock m_writing = new();

    // Kept, since a busy minute writes the whole store many times.
    readonly MemoryStream m_bytes = new();
    FileStream? m_lock;
    KeyValuePair<string, PreferenceValue>[]? m_next;
    volatile KeyValuePair<string, PreferenceValue>[]? m_failed;

    // What lies on the disk then belongs to somebody else, or can't be replaced without losing it.
    volatile bool m_mustNotWrite;

    public PreferencesFile(string folder, Log log)
    {
        m_log = log;
        m_path = Target(Path.Combine(folder, "preferences"));
        m_newPath = m_path + ".new";
        m_previousPath = m_path + ".previous";
        m_lockPath = m_path + ".lock";
        try
        {
            HoldFolder();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log.Error(new IOException($"Nothing can be saved: {e.Message}", e));
        }
    }

    public bool InUseElsewhere { get; private set; }
    public bool Unreadable { get; private set; }
    public string? KeptAside { get; private set; }

    public bool Exists => File.Exists(m_path);

    /// <summary>The latest state is not on the disk, and may never be.</summary>
    public bool CannotSave => m_mustNotWrite || m_failed != null;

    public Dictionary<string, PreferenceValue> Read()
    {
        // A complete new file without a current one means that the game was killed between the two moves.
        foreach (var path in (ReadOnlySpan<string>)[m_path, m_newPath, m_previousPath])
        {
            if (!File.Exists(path)) continue;
            try
            {
                var values = Decode(File.ReadAllBytes(path));
                Unreadable = false;
                // The next write would begin by destroying what is the only copy now.
                if (path == m_newPath) Move(path, m_path);
                return values;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
            {
                // An incomplete new file never was the player's store.
                if (path == m_newPath) continue;
                Unreadable = true;
                m_log.Error(new IOException($"The preferences in {path} cannot be read: {e.Message}", e));
                // Only a damaged file is put aside: one that can't be read now may be whole.
                if (e is FormatException) KeepAside(path);
                else m_mustNotWrite = true;
            }
        }

        return [];
    }

    /// <summary>Writes in the background. Of several states that wait, only the latest is written.</summary>
    public void WriteSoon(KeyValuePair<string, PreferenceValue>[] values)
    {
        var waiting = Interlocked.Exchange(ref m_next, values);
        if (waiting == null) ThreadPool.UnsafeQueueUserWorkItem(static file => file.WriteNext(), this, false);
    }

    /// <summary>Returns when the latest state is on disk, or the disk has refused it.</summary>
    public void Finish()
    {
        lock (m_writing)
        {
            Interlocked.CompareExchange(ref m_next, m_failed, null);
            WriteNext();
        }
    }

    public void Dispose()
    {
        lock (m_writing)
        {
            m_mustNotWrite = true;
            m_lock?.Dispose();
        }
    }

    void WriteNext()
    {
        lock (m_writing)
        {
            var values = Interlocked.Exchange(ref m_next, null);
            if (values == null || m_mustNotWrite) return;
            try
            {
                HoldFolder();
                PersistentFiles.WriteToDisk(m_newPath, Encode(values));
                if (File.Exists(m_path)) File.Move(m_path, m_previousPath, overwrite: true);
                File.Move(m_newPath, m_path);
                m_failed = null;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // A full disk would otherwise fill the log as well.
                if (m_failed == null) m_log.Error(new IOException($"The preferences could not be saved: {e.Message}", e));
                m_failed = values;
            }
        }
    }

    /// <summary>Sees to it that there is a folder, and that no other game writes there. Both can vanish while the game runs.</summary>
    void HoldFolder()
    {
        if (m_lock != null && File.Exists(m_lockPath)) return;
        m_lock?.Dispose();
        m_lock = null;
        Directory.CreateDirectory(Path.GetDirectoryName(m_path)!);
        try
        {
            m_lock = OpenLock(FileAccess.ReadWrite);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file may belong to somebody else, after a start with other rights: open for reading it locks as well, except on network drives.
            try
            {
                m_lock = OpenLock(FileAccess.Read);
            }
            catch (IOException) when (File.Exists(m_lockPath))
            {
                m_mustNotWrite = InUseElsewhere = true;
                throw;
            }
        }
    }

    FileStream OpenLock(FileAccess access) => new(m_lockPath, FileMode.OpenOrCreate, access, FileShare.None);

    /// <summary>Where a link leads: a move would put a file in its place.</summary>
    static string Target(string path)
    {
        try
        {
            return File.ResolveLinkTarget(path, returnFinalTarget: true)?.FullName ?? path;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return path;
        }
    }

    void KeepAside(string path)
    {
        var number = 1;
        while (File.Exists($"{m_path}.unreadable-{number}")) number++;
        var aside = $"{m_path}.unreadable-{number}";
        if (Move(path, aside)) KeptAside ??= aside;
    }

    bool Move(string path, string newPath)
    {
        if (m_mustNotWrite) return false;
        try
        {
            File.Move(path, newPath);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // What can't be moved must not be overwritten: this run keeps its changes in memory.
            m_log.Error(e);
            m_mustNotWrite = true;
            return false;
        }
    }

    ReadOnlySpan<byte> Encode(KeyValuePair<string, PreferenceValue>[] values)
    {
        m_bytes.SetLength(0);
        using var writer = new BinaryWriter(m_bytes, Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(values.Length);
        foreach (var (key, value) in values)
        {
            writer.Write(key);
            writer.Write((byte)value.Kind);
            if (value.Kind == PreferenceKind.Text) writer.Write(value.Text);
            else writer.Write(value.Bits);
        }

        writer.Write(SHA256.HashData(Written()));
        return Written();

        ReadOnlySpan<byte> Written() => m_bytes.GetBuffer().AsSpan(0, (int)m_bytes.Length);
    }

    static Dictionary<string, PreferenceValue> Decode(byte[] bytes)
    {
        var end = bytes.Length - SHA256.HashSizeInBytes;
        if (end < Mark.Length || !bytes.AsSpan().StartsWith(Mark) || !SHA256.HashData(bytes.AsSpan(0, end)).AsSpan().SequenceEqual(bytes.AsSpan(end)))
            throw new FormatException("it is damaged or incomplete.");

        using var reader = new BinaryReader(new MemoryStream(bytes, Mark.Length, end - Mark.Length), Encoding.UTF8);
        var values = new Dictionary<string, PreferenceValue>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var key = reader.ReadString();
            var kind = (PreferenceKind)reader.ReadByte();
            values[key] = kind == PreferenceKind.Text ? new(kind, 0, reader.ReadString()) : new(kind, reader.ReadInt32(), "");
        }

        return values;
    }
}
