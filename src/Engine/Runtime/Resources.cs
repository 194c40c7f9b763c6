namespace Engine;

/// <summary>What designers made: files below the assets folder, and templates, both found by their path.</summary>
public sealed class Resources(string folder, Action<Exception> report)
{
    // What the last few scenes used is kept, since players mostly go back to one of them.
    const int ReleasesToKeep = 3;

    readonly Dictionary<string, Func<SceneObject>> m_templates = [];
    readonly Dictionary<(Type, string), Loaded> m_loaded = [];
    readonly Lock m_lock = new();

    public string Folder => folder;

    public bool Exists(string path) => File.Exists(FullPath(path));

    public string FullPath(string path) => Path.Combine(folder, path);

    /// <summary>The text of a file, or none.</summary>
    public string? Text(string path) => Get(path, File.ReadAllText);

    /// <summary>Reads a file once and keeps the result; a missing or broken one is reported once and gives none. Any thread may call.</summary>
    public T? Get<T>(string path, Func<string, T> read) where T : class
    {
        var key = (typeof(T), path);
        lock (m_lock)
        {
            if (m_loaded.TryGetValue(key, out var known) && known.TryUse(out var used)) return (T?)used;
        }

        // Outside the lock, so that several threads can read at once.
        T? made = null;
        try
        {
            made = read(FullPath(path));
        }
        catch (Exception e)
        {
            report(new InvalidDataException($"Can't use \"{path}\": {e.Message}", e));
        }

        lock (m_lock)
        {
            if (m_loaded.TryGetValue(key, out var first) && first.TryUse(out var used)) return (T?)used;
            m_loaded[key] = new(made);
            return made;
        }
    }

    /// <summary>
    /// To be called between two scenes: lets go of what nobody asked for in the last two.
    /// Who still holds such a thing keeps it, and whoever asks for it meanwhile gets the same one.
    /// </summary>
    public void ReleaseUnused()
    {
        lock (m_lock)
        {
            foreach (var item in m_loaded.Values) item.Age();
        }

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }

    public void AddTemplate(string path, Func<SceneObject> build) => m_templates[path] = build;

    /// <summary>The function that builds a new tree, or none.</summary>
    public Func<SceneObject>? Template(string path) => m_templates.GetValueOrDefault(path);

    public IEnumerable<string> TemplatePaths => m_templates.Keys;

    /// <summary>What a file gave: none for a broken one, which is not tried again.</summary>
    sealed class Loaded(object? item)
    {
        readonly WeakReference? m_known = item == null ? null : new(item);
        object? m_kept = item;
        int m_releases;

        /// <summary>False if it is gone and has to be read again.</summary>
        public bool TryUse(out object? item)
        {
            item = m_kept ??= m_known?.Target;
            m_releases = 0;
            return item != null || m_known == null;
        }

        public void Age()
        {
            if (++m_releases >= ReleasesToKeep) m_kept = null;
        }
    }
}
