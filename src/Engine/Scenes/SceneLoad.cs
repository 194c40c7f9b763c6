namespace Engine;

/// <summary>A scene on its way in. <see cref="Completed"/> runs after its objects were created and before they start.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(string name, bool additive, long earliestFrame)
    {
        Name = name;
        Additive = additive;
        EarliestFrame = earliestFrame;
    }

    public event Action<Scene>? Completed;

    public string Name { get; }
    public Scene? Scene { get; private set; }

    /// <summary>Also true when there is no such scene: every wait ends.</summary>
    public bool IsDone { get; private set; }

    internal bool Additive { get; }
    internal long EarliestFrame { get; }

    internal void Finish(Scene? scene)
    {
        Scene = scene;
        IsDone = true;
        if (scene != null) Completed?.Invoke(scene);
    }
}
