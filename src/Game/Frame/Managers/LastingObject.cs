namespace Tumbloo;

/// <summary>Gives the game's long-lived components an object that survives every change of scene.</summary>
public static class LastingObject
{
    /// <summary>Names the object after the component's type; from then on the component is the game's one of this type.</summary>
    public static T Add<T>(T component, string? name = null) where T : Component
    {
        // Known before it is created, since that may already ask for it.
        Runtime.Current.Managers.Set(component);
        Runtime.Current.Scenes.KeepForever(new SceneObject(name ?? typeof(T).FullName!) { Components = { component } });
        return component;
    }
}
