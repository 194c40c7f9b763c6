using Engine;

namespace Tumbloo;

/// <summary>What is seen between two scenes: a creature that hops until all is ready.</summary>
static class LoadingScene
{
    public static IEnumerable<SceneObject> Build()
    {
        var label = new Label { Text = "Loading…", Look = Looks.Title, Place = Places.Bottom, Offset = new(0, 130) };
        yield return new Canvas
        {
            Name = "Loading",
            Plate = new() { Top = Color.Parse("#2b8fe6"), Bottom = Color.Parse("#8fdcf7"), Corner = 0 },
            Children = { label },
            Components = { new Loading() },
        };
    }
}
