namespace Tumbloo;

/// <summary>The first thing that is seen: the game's name on a quiet sky.</summary>
static class BootScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var screen = LoadingVisual.Build(out var transition);
        // The screen's own picture is for loading only.
        var logo = LoadingVisual.Logo();
        logo.Active = false;
        screen.Children.Add(logo);
        screen.Components.Add(new SplashScreen { Logo = logo });
        screen.Components.Add(new BootGame
        {
            DataLoader = new(Runtime.Current.Managers.Find<IBackendClient>()!, BackendSettings.Current),
            LoadingScreen = transition,
        });
        yield return screen;
    }
}
