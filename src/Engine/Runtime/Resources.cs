namespace Engine;

/// <summary>What designers made: files below the assets folder, and templates, both found by their path.</summary>
public sealed class Resources(string folder, Action<Exception> report)
{
    readonly Dictionary<string, Func<SceneObject>> m_templates = [];
    readonly Dictionary<(Type, string), object?> m_loaded = [];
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
            if (m_loaded.TryGetValue(key, out var known)) return (T?)known;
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
            if (m_loaded.TryGetValue(key, out var first)) return (T?)first;
            m_loaded[key] = made;
            return made;
        }
    }

    public void AddTemplate(string path, Func<SceneObject> build) => m_templates[path] = build;

    /// <summary>The function that builds a new tree, or none.</summary>
    public Func<SceneObject>? Template(string path) => m_templates.GetValueOrDefault(path);

    public IEnumerable<string> TemplatePaths => m_templates.Keys;
}
