namespace Tumbloo;

/// <summary>What drifts on the rising water.</summary>
static class Flotsam
{
    public static WaterSuddenDeathController.Anchor[] Build() =>
    [
        Floating("RubberDuck", 0.85f, -0.55f, 0.16f),
        Floating("Buoy", 1.25f, -0.14f, 0.3f),
        Floating("PaperBoat", 0.8f, 0.28f, 0.18f),
        Floating("RubberDuck", 0.6f, 0.62f, 0.1f),
    ];

    /// <param name="place">From the left end of the arena (-1) to the right one (1).</param>
    /// <param name="height">How far its middle is above the water.</param>
    static WaterSuddenDeathController.Anchor Floating(string picture, float size, float place, float height)
    {
        var thing = Scenery.Part(picture, size);
        thing.Components.Add(new Sway { Angle = 9, Seconds = 3.1f });
        return new(new SceneObject(picture)
        {
            Children = { new SceneObject("Drifting") { Components = { new Swell { Height = 0.1f } }, Children = { thing } } },
        }, new(0, height), verticalAlignment: 1, horizontalAlignment: place);
    }
}
