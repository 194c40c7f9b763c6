/*
 * Assembles the SunnyHollow arena from code. Build smooths the points of Surface once and uses
 * that line for the ground's outline and, through HeightAt, for the starting spots, trees, plants
 * and stones, so they all agree. Layer, Band, Sprite and Cloud make the background. Greater depths
 * lie farther back, from the sky at 1000 to the tufts at -20. The scattered things use fixed seeds
 * and look the same each time.
 */
using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>The first battlefield: green hills in the morning sun.</summary>
static class SunnyHollow
{
    const string Art = "Art/Arenas/SunnyHollow";

    // A band repeats after the width of the screen it was drawn for.
    const float BandWidth = 19.2f;

    /// <summary>Where the grass runs, from the left wall to the right one.</summary>
    static Vector2[] Surface =>
    [
        new(-30, 9), new(-28.5f, 8.2f), new(-27.6f, 5), new(-27, 1.6f), new(-25, 0.4f), new(-22, 0), new(-18, -0.6f), new(-14.5f, -0.9f), new(-11, -0.6f),
        new(-8, 0.4f), new(-5, 1.5f), new(-2, 1.8f), new(1, 1.3f), new(3.5f, 0.6f), new(5.5f, 1.2f), new(7.5f, 2.2f), new(9.5f, 2),
        new(11.5f, 0.7f), new(14, -0.4f), new(17, -0.8f), new(20, -0.5f), new(23, 0.2f), new(25.4f, 0.9f), new(27, 2.2f), new(27.6f, 5), new(28.5f, 8.2f), new(30, 9),
    ];

    public static SceneObject Build()
    {
        var colors = GroundColors.Of("SunnyHollow");
        // The 27 points become 105: four for each of the 26 gaps and the last one.
        var surface = Smooth(Surface);
        var spots = new SceneObject("StartingSpots");
        // Four units above the ground: at x = 5.5 the line is 1.2 high, so the spot is at 5.2.
        foreach (var x in (float[])[-19, -7, 5.5f, 18]) spots.Children.Add(new SceneObject("Spot") { LocalPosition = new(x, HeightAt(surface, x) + 4) });
        var arena = new SceneObject("SunnyHollow")
        {
            Components =
            {
                new Arena
                {
                    ArenaID = "SunnyHollow",
                    StartingSpots = spots,
                    PhysicsMaterial = new() { Friction = 0.5f, Bounce = 0.1f },
                    leavesColor = Color.Parse(colors.leaf),
                },
            },
            Children =
            {
                new Backdrop { Picture = Picture.At($"{Art}/Sky.svg"), Depth = 1000 },
                Layer("Sun", 0.97f, 900, Sprite("Sun", new(4.3f, 2.3f), 2)),
                Layer("Clouds", 0.88f, 880, Cloud(1, -6.4f, 3.9f, 1.2f), Cloud(3, 1.2f, 4.7f, 0.7f), Cloud(2, 7.4f, 3.1f, 0.75f), Cloud(3, -1.6f, 2.4f, 0.55f), Cloud(1, 15, 4.4f, 1), Cloud(2, -15, 3.4f, 0.9f)),
                Layer("FarHills", 0.8f, 800, Band("FarHills", -0.5f, 3.6f)),
                Layer("MiddleHills", 0.62f, 700, Band("MiddleHills", -0.4f, 4.8f)),
                Layer("NearHills", 0.4f, 600, Band("NearHills", -0.5f, 5.2f)),
                Layer("Bushes", 0.2f, 500, Band("Bushes", -1, 3)),
                spots,
                new GroundShape(colors, [.. surface, new(30, -14), new(-30, -14)]) { Layer = Runtime.Current.Physics.Layers.Number(PhysicsLayers.Terrain), Depth = -10 },
            },
        };
        // Trees are given as x and size; their height comes from the line, so they follow when
        // Surface changes.
        foreach (var (x, size) in ((float, float)[])[(-22.5f, 1), (-2.4f, 1.15f), (16.2f, 0.95f), (24, 1.1f)]) arena.Children.Add(Tree(surface, x, size));
        AddPlants(arena, surface);
        AddStones(arena, surface);
        return arena;
    }

    /// <summary>
    /// The depth belongs to the layer, and the content is placed relative to it.
    /// </summary>
    static SceneObject Layer(string name, float factor, float depth, params SceneObject[] content)
    {
        var layer = new SceneObject(name) { Depth = depth, Components = { new ParallaxCameraFollow { ParallaxFactor = factor } } };
        foreach (var item in content) layer.Children.Add(item);
        return layer;
    }

    static SceneObject Band(string name, float y, float height)
    {
        var band = new SceneObject(name);
        var picture = Picture.At($"{Art}/{name}.svg");
        // Five copies with centres from -38.4 to 38.4 cover about 48 units on each side of the
        // middle.
        for (var i = -2; i <= 2; i++)
        {
            // A hair too wide, so that no gap shows between two.
            band.Children.Add(new Sprite { Picture = picture, LocalPosition = new(i * BandWidth, y), Size = new(BandWidth + 0.02f, height) });
        }

        return band;
    }

    static Sprite Sprite(string name, Vector2 place, float height)
    {
        var picture = Picture.At($"{Art}/{name}.svg");
        // The width follows from the picture's shape; without a picture it is a square.
        return new(name) { Picture = picture, LocalPosition = place, Size = new(height * (picture?.Aspect ?? 1), height) };
    }

    static Sprite Cloud(int kind, float x, float y, float size)
    {
        var cloud = Sprite($"Cloud{kind}", new(x, y), size);
        cloud.Shade = Color.White.WithAlpha(0.85f);
        // Small clouds drift faster, at 0.22 for a size of 0.55 against 0.1 for 1.2. The size must
        // not be 0.
        cloud.Components.Add(new Drift { Speed = 0.12f / size, Range = 24 });
        return cloud;
    }

    static SceneObject Tree(IReadOnlyList<Vector2> surface, float x, float size)
    {
        // A height of 1.7 around 0.75 puts the foot at -0.1, a little inside the ground.
        var trunk = Sprite("TreeTrunk", new(0, 0.75f), 1.7f);
        var crown = Sprite("TreeCrown", Vector2.Zero, 1.9f);
        // Moves the picture up from its place, so the crown sways around a point near its lower
        // end instead of its middle.
        crown.Center = new(0, 0.75f);
        crown.LocalPosition = new(0, 1.2f);
        // The remainder keeps the sign of x, so the trees rock at different paces: 3.5 seconds at
        // -22.5, 4.2 at 16.2.
        crown.Components.Add(new Sway { Angle = 2.2f, Seconds = 4 + x % 1 });
        return new SceneObject("Tree") { Depth = 200, LocalPosition = new(x, HeightAt(surface, x)), LocalScale = new(size * 1.25f), Children = { trunk, crown } };
    }

    static void AddPlants(SceneObject arena, IReadOnlyList<Vector2> surface)
    {
        // The rolls follow each other in one sequence, so an added or removed roll changes all
        // plants after it.
        var dice = new RandomSource(12);
        for (var x = -26f; x < 26; x += dice.Range(0.7f, 2.2f))
        {
            var flower = dice.Range(0, 4) == 0;
            var plant = flower ? Sprite($"Flower{dice.Range(1, 4)}", default, dice.Range(0.5f, 0.7f)) : Sprite($"GrassTuft{dice.Range(1, 4)}", default, dice.Range(0.32f, 0.5f));
            // Tufts are wide: on a slope one side would float.
            plant.Center = new(0, plant.Size.Y * (flower ? 0.42f : 0.3f));
            // A centre at half the height would set the lower edge on the line. With 0.42 a flower
            // sinks by 8 percent of its height, with 0.3 a tuft by 20.
            plant.LocalPosition = new(x, HeightAt(surface, x));
            // Flowers and about half of the tufts stand behind the ground at -10, the other tufts
            // in front of it. For a flower the second roll is skipped.
            plant.Depth = flower || dice.Range(0, 2) == 0 ? 150 : -20;
            plant.Components.Add(new Sway { Angle = 6, Seconds = dice.Range(2.2f, 3.6f) });
            arena.Children.Add(plant);
        }
    }

    static void AddStones(SceneObject arena, IReadOnlyList<Vector2> surface)
    {
        var dice = new RandomSource(7);
        for (var x = -27f; x < 27; x += dice.Range(0.5f, 1.5f))
        {
            var stone = Sprite($"Stone{dice.Range(1, 5)}", default, dice.Range(0.16f, 0.42f));
            // At least 1.1 units down, below the teeth of grass that GroundDrawing hangs 0.72
            // units deep at most.
            stone.LocalPosition = new(x, HeightAt(surface, x) - dice.Range(1.1f, 5.5f));
            stone.LocalRotation = dice.Range(-14f, 14f);
            // Just in front of the ground at -10, yet behind the tufts at -20.
            stone.Depth = -11;
            arena.Children.Add(stone);
        }
    }

    /// <summary>
    /// Needs points whose x rises. Takes the first piece that ends at or after x and goes straight
    /// between its ends: from (0, 1) to (2, 2), x = 0.5 gives 1.25. An x before the first point
    /// extends the first piece; one beyond the last point gets the last height.
    /// </summary>
    static float HeightAt(IReadOnlyList<Vector2> surface, float x)
    {
        for (var i = 1; i < surface.Count; i++)
        {
            var (a, b) = (surface[i - 1], surface[i]);
            if (x <= b.X) return a.Y + (b.Y - a.Y) * (x - a.X) / (b.X - a.X);
        }

        return surface[^1].Y;
    }

    /// <summary>A round line through the given points.</summary>
    static List<Vector2> Smooth(Vector2[] points)
    {
        List<Vector2> line = [];
        for (var i = 0; i + 1 < points.Length; i++)
        {
            // At both ends a neighbour is missing, and the end point itself takes its place.
            var (before, a, b, after) = (points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(points.Length - 1, i + 2)]);
            // Stops before t = 1, because that point is the next piece's start and would be in the
            // line twice.
            for (var t = 0f; t < 1; t += 0.25f) line.Add(CatmullRom(before, a, b, after, t));
        }

        // No piece follows the last point, so it is added here.
        line.Add(points[^1]);
        return line;
    }

    /// <summary>
    /// Runs from p1 at t = 0 to p2 at t = 1, while p0 and p3 bend the way between them. Heights of
    /// 0, 0, 1, 1 give about 0.2 at t = 0.25 and 0.5 at t = 0.5, a soft start where a straight line
    /// would have 0.25.
    /// </summary>
    static Vector2 CatmullRom(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t) =>
        0.5f * (2 * p1 + (p2 - p0) * t + (2 * p0 - 5 * p1 + 4 * p2 - p3) * (t * t) + (3 * p1 - p0 - 3 * p2 + p3) * (t * t * t));
}
