/// <summary>A component of which each running game has one, made on first use on an object that outlives every scene.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    public static T Instance => Runtime.Current.Managers.Find<T>() ?? Tumbloo.LastingObject.Add(new T());
}
