namespace Engine;

/// <summary>The scenes of the running game: what is loaded, what is on its way in, and what outlives them all.</summary>
public sealed class SceneSet
{
    readonly Dictionary<string, Func<IEnumerable<SceneObject>>> m_builders = [];
    readonly HashSet<string> m_passages = [];
    readonly List<Scene> m_loaded = [];
    readonly List<SceneLoad> m_loads = [];
    readonly List<Scene> m_unloads = [];
    readonly Runtime m_runtime;

    internal SceneSet(Runtime runtime)
    {
        m_runtime = runtime;
        Lasting = new Scene("Lasting") { IsLoaded = true };
        Active = Lasting;
    }

    /// <summary>Holds what survives every change of scene.</summary>
    public Scene Lasting { get; }

    /// <summary>Where new objects without a parent go; the last scene loaded alone, unless set.</summary>
    public Scene Active { get; set; }

    public IReadOnlyList<Scene> Loaded => m_loaded;
    public bool IsLoading => m_loads.Count > 0;
    internal bool IsInPassage => m_passages.Contains(Active.Name);

    /// <summary>Names a scene and says how its objects are made.</summary>
    public void Register(string name, Func<IEnumerable<SceneObject>> build) => m_builders[name] = build;

    /// <summary>Names a scene that leads from one to another, and is seen only if that takes long.</summary>
    public void RegisterPassage(string name, Func<IEnumerable<SceneObject>> build)
    {
        Register(name, build);
        m_passages.Add(name);
    }

    /// <summary>Replaces all scenes at the end of this frame.</summary>
    public SceneLoad Load(string name) => Request(name, additive: false, framesToWait: 0);

    /// <summary>Loads while the old scenes go on for at least one more whole frame.</summary>
    public SceneLoad LoadSoon(string name, bool additive = false) => Request(name, additive, framesToWait: 1);

    /// <summary>Takes one scene away at the end of this frame.</summary>
    public void Unload(Scene scene) => m_unloads.Add(scene);

    /// <summary>Moves an object, with all below it, out of reach of scene changes.</summary>
    public void KeepForever(SceneObject item) => item.Parent = Lasting.Root;

    /// <summary>Makes the tree alive below a parent, or in the active scene: created and enabled inside this call.</summary>
    public T Add<T>(T item, SceneObject? parent = null) where T : SceneObject
    {
        item.Parent = parent ?? Active.Root;
        return item;
    }

    // Searches start in the active scene, since two can live side by side for a while.

    public SceneObject? Find(string name) => Search(scene => scene.Root.FindChild(name));

    public SceneObject? FindTagged(string tag) => AllTagged(tag).FirstOrDefault();

    public IEnumerable<SceneObject> AllTagged(string tag) => All<SceneObject>().Where(item => item.Tag == tag);

    public T? FindFirst<T>() where T : class => All<T>().FirstOrDefault();

    /// <summary>All objects or components of a type, on active objects unless asked otherwise.</summary>
    public IEnumerable<T> All<T>(bool alsoInactive = false) where T : class =>
        InSearchOrder().SelectMany(scene => scene.Root.All<T>(alsoInactive));

    internal void Begin() => Lasting.Root.EnterScene(Lasting);

    /// <summary>At the end of a frame: unloads and loads what is due. True when any scene came or went.</summary>
    internal bool Change()
    {
        var isOther = m_unloads.Count > 0;
        foreach (var scene in m_unloads) Remove(scene);
        m_unloads.Clear();
        for (var i = 0; i < m_loads.Count; i++)
        {
            var load = m_loads[i];
            if (load.EarliestFrame > m_runtime.Clock.FrameCount) continue;
            m_loads.RemoveAt(i--);
            isOther = true;
            Bring(load);
        }

        return isOther;
    }

    internal void EndAll()
    {
        foreach (var scene in m_loaded.ToArray()) Remove(scene);
        Lasting.Root.DestroyNow();
    }

    SceneLoad Request(string name, bool additive, int framesToWait)
    {
        var load = new SceneLoad(name, additive, m_runtime.Clock.FrameCount + framesToWait);
        m_loads.Add(load);
        return load;
    }

    void Bring(SceneLoad load)
    {
        if (!m_builders.TryGetValue(load.Name, out var build))
        {
            m_runtime.Report(new ArgumentException($"There is no scene \"{load.Name}\"."));
            load.Finish(null);
            return;
        }

        if (!load.Additive)
        {
            foreach (var old in m_loaded.ToArray()) Remove(old);
        }

        var scene = new Scene(load.Name);
        m_loaded.Add(scene);
        if (!load.Additive || Active == Lasting) Active = scene;
        try
        {
            foreach (var item in build()) scene.Root.Children.Add(item);
        }
        catch (Exception e)
        {
            m_runtime.Report(e);
        }

        scene.IsLoaded = true;
        scene.Root.EnterScene(scene);
        try
        {
            load.Finish(scene);
        }
        catch (Exception e)
        {
            m_runtime.Report(e);
        }
    }

    void Remove(Scene scene)
    {
        if (!m_loaded.Remove(scene)) return;
        scene.IsLoaded = false;
        if (Active == scene) Active = m_loaded.Count > 0 ? m_loaded[^1] : Lasting;
        scene.Root.DestroyNow();
    }

    T? Search<T>(Func<Scene, T?> find) where T : class => InSearchOrder().Select(find).FirstOrDefault(found => found != null);

    IEnumerable<Scene> InSearchOrder()
    {
        yield return Active;
        foreach (var scene in m_loaded)
        {
            if (scene != Active) yield return scene;
        }

        if (Active != Lasting) yield return Lasting;
    }
}
