/*
 * Draws scenes onto a surface of 1280 by 720 and checks the order and shade of painting, the
 * places cameras give and the colours of single pixels. Things write themselves into m_painted as
 * they are painted, and Draw empties that list before each frame, so Names tells only about the
 * last one. Other tests use real pictures and read the surface instead. Numbers in pixels rest on
 * the size of the surface.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tumbloo.Tests.Play;

public sealed class DrawingTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly SKSurface m_surface = SKSurface.Create(new SKImageInfo(1280, 720));
    /// <summary>
    /// Shared with each Thing, which adds its name and shade when it is painted.
    /// </summary>
    readonly List<(string name, Color shade)> m_painted = [];

    public void Dispose()
    {
        m_surface.Dispose();
        m_game.Dispose();
    }

    [Fact]
    public void Far_things_are_painted_first_and_shades_reach_what_lies_below()
    {
        var half = new Color(0.5f, 1, 1, 0.5f);
        AddCamera(new() { Layers = ~(1u << 9) });
        var group = Thing("group", depth: 1);
        group.Shade = half;
        group.Children.Add(Thing("near child", depth: -1));
        group.Children.Add(Thing("child", shade: half));
        group.Children.Add(Thing("far child", depth: 5));
        // Depth sorts only among siblings: "back" with 2 comes before "group" with 1, yet "far
        // child" with 5 still waits for its parent. At equal depth the order of adding decides, as
        // with "front" and "last".
        SceneObject[] all = [Thing("front"), group, Thing("hidden", visible: false), Thing("other layer", layer: 9), Thing("back", depth: 2), Thing("last")];
        foreach (var item in all) m_game.Add(item);

        Draw();
        Assert.Equal(["back", "group", "far child", "child", "near child", "front", "last"], Names);
        // Shades multiply on the way down: 0.5 * 0.5 leaves "child" with 0.25 in red and alpha,
        // while "near child" has only its parent's.
        Assert.Equal(half * half, m_painted.Single(item => item.name == "child").shade);
        Assert.Equal(half, m_painted.Single(item => item.name == "near child").shade);

        // A new depth holds in the next frame.
        all[^1].Depth = 3;
        Draw();
        Assert.Equal("last", Names[0]);
    }

    [Theory]
    // Camera, half height, window place, world place.
    [InlineData(0, 0, 5, 640, 360, 0, 0)]
    [InlineData(10, -4, 5, 0, 0, 10 - 80 / 9f, -9)]
    [InlineData(10, -4, 2.5f, 1280, 720, 10 + 40 / 9f, -1.5f)]
    public void Window_and_world_places_belong_together(float x, float y, float size, float windowX, float windowY, float worldX, float worldY)
    {
        // Size is half the height in units, so with 5 the 720 pixels show 10 units, 72 pixels
        // each. Window places count from the lower left: (0, 0) lies 640 / 72 = 80 / 9 to the left
        // of the camera and 5 below it, at -9.
        var camera = AddCamera(new() { Size = size }, x, y);
        Assert.True(Vector2.Distance(camera.ToWorld(new(windowX, windowY)), new(worldX, worldY)) < 1e-3f);
        Assert.True(Vector2.Distance(camera.ToWindow(new(worldX, worldY)), new(windowX, windowY)) < 0.1f);
    }

    [Fact]
    public void A_camera_with_a_screen_shows_its_world_there_and_nowhere_else()
    {
        var own = AddCamera(new() { Size = 1, Layers = 1u << 9, Background = new(0, 0, 1) }, 500, 0);
        var main = AddCamera(new() { Layers = ~(1u << 9), Background = new(1, 0, 0) });
        m_game.Add(new Canvas { Children = { new CameraScreen { Camera = own, Size = new(300, 300), Place = Places.LowerLeft } } });
        m_game.Add(Thing("live", layer: 9)).Position = new(500, 0);

        Draw();
        Assert.Equal(["live"], Names);
        // The camera with a screen was added first, but must not become the main one.
        Assert.Same(main, Camera.Main);
        // 300 units are 200 pixels in this window.
        Assert.True(Vector2.Distance(own.ToWindow(new(500, 0)), new(100, 100)) < 0.1f);
        using var pixels = SKBitmap.FromImage(m_surface.Snapshot());
        // Bitmaps count rows from the top. Row 530 is 190 above the bottom and inside the screen
        // of 200 pixels; row 510 is 210 above it and outside, where the main camera's red shows.
        Assert.Equal((SKColors.Blue, SKColors.Red), (pixels.GetPixel(190, 530), pixels.GetPixel(210, 510)));
    }

    [Theory]
    [InlineData("broken.svg", "<svg><g>")]
    [InlineData("text.svg", "no picture")]
    [InlineData("broken.png", "no picture")]
    public void A_broken_picture_is_reported_once_and_shows_nothing(string name, string content)
    {
        var folder = Directory.CreateTempSubdirectory("tumbloo");
        var path = Path.Combine(folder.FullName, name);
        File.WriteAllText(path, content);
        AddCamera(new());
        // Two sprites ask for the same broken file, yet only one error may come of it.
        m_game.Add(new Sprite { Picture = Picture.At(path) });
        m_game.Add(new Sprite { Picture = Picture.At(path) });
        Draw();
        Assert.Contains(name, Assert.Single(m_game.TakeErrors()).Exception!.Message);
        folder.Delete(recursive: true);
    }

    [Theory]
    // Small pictures share their pixels with others, large ones have their own.
    [InlineData(1)]
    [InlineData(8)]
    public void A_picture_is_seen_where_its_object_is(float size)
    {
        AddCamera(new() { Size = 5, Background = new(0, 0, 1) });
        m_game.Add(new Sprite { Picture = RedSquare(), Size = new(size), LocalPosition = new(2, 0) });
        Draw();
        using var pixels = SKBitmap.FromImage(m_surface.Snapshot());
        // A unit is 72 pixels, and the camera looks at the window's middle.
        var (middle, edge) = (640 + 2 * 72, (int)(size * 36));
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Red, SKColors.Blue],
            new[] { middle - edge - 2, middle - edge + 2, middle + edge - 2, middle + edge + 2 }.Select(x => pixels.GetPixel(x, 360)));
    }

    [Fact]
    public void A_crowd_is_drawn_without_waste()
    {
        AddCamera(new());
        var picture = RedSquare();
        // Ten columns and five rows, with ten sprites on each place, all sharing one picture.
        for (var i = 0; i < 500; i++) m_game.Add(new Sprite { Picture = picture, LocalPosition = new(i % 10, i / 100) });
        // The first rounds also pay for what the language's own runtime makes ready.
        Assert.InRange(Enumerable.Range(0, 8).Min(_ => BytesForTenFrames()), 0, 10 * 4096);
    }

    /// <summary>
    /// Counts only what the calling thread allocates. The limit above allows 4096 bytes a frame,
    /// and the best of eight rounds is taken.
    /// </summary>
    long BytesForTenFrames()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) Draw();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    string[] Names => [.. m_painted.Select(item => item.name)];

    /// <summary>
    /// Clearing the list first keeps the names of earlier frames out of the comparison.
    /// </summary>
    void Draw()
    {
        m_painted.Clear();
        m_game.Runtime.Frame(0.02, m_surface.Canvas);
    }

    static Picture RedSquare()
    {
        using var recorder = new SKPictureRecorder();
        recorder.BeginRecording(new(0, 0, 10, 10)).DrawColor(SKColors.Red);
        return new(recorder.EndRecording(), new(0, 0, 10, 10));
    }

    Camera AddCamera(Camera camera, float x = 0, float y = 0)
    {
        m_game.Add(new SceneObject("camera") { LocalPosition = new(x, y), Components = { camera } });
        return camera;
    }

    Thing Thing(string name, float depth = 0, int layer = 0, bool visible = true, Color? shade = null) =>
        new(name, m_painted) { Depth = depth, Layer = layer, Visible = visible, Shade = shade ?? Color.White };
}

/// <summary>Writes down when it is painted.</summary>
sealed class Thing(string name, List<(string, Color)> painted) : SceneObject(name)
{
    /// <summary>
    /// Takes the shade from the painter and not from the object, so that the parents' shades are
    /// included.
    /// </summary>
    protected override void Paint(Painter painter) => painted.Add((Name, painter.Shade));
}
