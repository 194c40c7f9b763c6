namespace Engine;

/// <summary>A tree of objects that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name)
    {
        Name = name;
        Root = new SceneObject(name);
    }

    public string Name { get; }
    public SceneObject Root { get; }

    /// <summary>True from the moment its objects are alive until it is unloaded.</summary>
    public bool IsLoaded { get; internal set; }

    public override string ToString() => Name;
}
