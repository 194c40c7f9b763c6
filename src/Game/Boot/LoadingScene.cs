namespace Tumbloo;

/// <summary>What is seen between two scenes: a creature that hops until all is ready.</summary>
static class LoadingScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var screen = LoadingVisual.Build(out var transition);
        screen.Components.Add(new Loading { LoadingScreen = transition });
        yield return screen;
        // The nickname is asked here.
        yield return new Canvas { Name = "PopupCanvas", Order = 10 };
    }
}
