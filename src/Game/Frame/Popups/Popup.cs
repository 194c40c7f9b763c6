namespace Tumbloo;

/// <summary>A popup in one file: the class that runs it, the path that names it, and the function that lays it out.</summary>
public interface IPopup
{
    /// <summary>For data and scenes that choose a popup by its name.</summary>
    static abstract string Path { get; }

    static abstract Control Build();
}

/// <summary>Opens popups, by their class or by what builds them.</summary>
public static class Popup
{
    /// <summary>It starts before the next frame, so whoever opened it can still set it up.</summary>
    /// <param name="parent">The scene's own place for popups unless given.</param>
    public static T Open<T>(SceneObject? parent = null) where T : SimplePopup, IPopup => Open<T>(T.Build, parent)!;

    /// <summary>None without a template.</summary>
    public static T? Open<T>(Func<SceneObject>? template, SceneObject? parent = null) where T : class
    {
        var scenes = Runtime.Current.Scenes;
        return template == null ? null : scenes.Add(template(), parent ?? scenes.Find("PopupCanvas")).Find<T>();
    }

    /// <summary>Lets every popup of the game be found by its path.</summary>
    public static void AddTo(Resources resources)
    {
        foreach (var type in typeof(IPopup).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IPopup))))
        {
            var path = (string)type.GetProperty(nameof(IPopup.Path))!.GetValue(null)!;
            resources.AddTemplate(path, type.GetMethod(nameof(IPopup.Build))!.CreateDelegate<Func<SceneObject>>());
        }
    }
}
