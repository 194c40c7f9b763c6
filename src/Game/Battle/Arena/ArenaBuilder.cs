/*
 * Turns an ArenaPlan into a tree of scene objects: sky, ground with walls, start spots,
 * background, plants and things to use. AddTo registers a template for each plan on disk, and each
 * template runs Build on a new builder. Build calls AddGround first, which fills m_grounds;
 * Places, Around and AddPlants then set things onto those outlines. The dice are shared by the
 * background, trees, bushes and plants, so the order of these steps also decides how the arena
 * looks.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Makes a battlefield from its plan and its sky picture.</summary>
public sealed class ArenaBuilder(string name, ArenaPlan plan)
{
    public const float HalfWidth = 30;

    /// <summary>From the highest ground up to where nobody flies farther.</summary>
    public const float SkyHeight = 17;

    const string Art = "Art/Arenas";

    const float SoilDepth = 7.5f;

    // Wide and tall windows see past the arena's ends.
    const float SeenBeyond = 28;
    const float FrameWidth = 16;
    const float SeenBelow = 6;
    const float WallHeight = 60;

    // Whoever is pressed into a wall must be pushed back in, not out on its other side.
    const float WallWidth = 20;
    /// <summary>
    /// Half of it is added to the height of the sky's centre, so that the box begins exactly
    /// SkyHeight above the highest ground: with ground up to 5 it reaches from 22 to 28.
    /// </summary>
    const float SkyDepth = 6;
    const float DropHeight = 3.5f;

    /// <summary>
    /// Started from the length of the name. One draw more or less shifts what all later steps get.
    /// </summary>
    readonly RandomSource m_dice = new(name.Length);
    /// <summary>
    /// The main ground comes first, then the islands, all as closed outlines.
    /// </summary>
    readonly List<List<Vector2>> m_grounds = [];

    /// <summary>Registers every folder that holds a plan, by its path.</summary>
    public static void AddTo(Resources resources)
    {
        var all = resources.FullPath(Art);
        if (!Directory.Exists(all)) return;
        foreach (var file in Directory.EnumerateFiles(all, "Arena.json", SearchOption.AllDirectories))
        {
            var folder = Path.GetRelativePath(all, Path.GetDirectoryName(file)!).Replace('\\', '/');
            // The plan is read when the template is made, not when it is registered. A folder
            // "a\b" gets the path "Arenas/a/b".
            resources.AddTemplate($"Arenas/{folder}", () => new ArenaBuilder(folder, SettingsFile.Read<ArenaPlan>($"{Art}/{folder}/Arena")).Build());
        }
    }

    public SceneObject Build()
    {
        var arena = new SceneObject(name)
        {
            Depth = 100,
            Children = { new Backdrop { Name = "Background", Picture = Picture.At($"{Art}/{name}/Sky.svg"), Depth = 1000 } },
        };
        // Must come before all that stands on the ground, since heights are looked up in
        // m_grounds.
        AddGround(arena);
        var spots = Places("StartingSpots", plan.spots, _ => new SceneObject());
        foreach (var (i, spot) in spots.Children.Index())
        {
            spot.Name = $"Spot{i + 1}";
            // Added after Places, which has put the spot on the ground, so that creatures begin in
            // the air above it.
            spot.LocalPosition += new Vector2(0, DropHeight);
        }

        arena.Children.Add(spots);
        arena.Components.Add(new Arena
        {
            ArenaID = name,
            StartingSpots = spots,
            PhysicsMaterial = new() { Friction = plan.friction, Bounce = 0.1f },
            leavesColor = plan.leaf,
            // The sky fills every window by itself.
            BackgroundSize = Vector2.One,
        });
        new ArenaBackground(plan, m_dice, name.Length).AddTo(arena);
        var trees = Places("Trees", plan.trees, _ => TreeLook.Tree(plan.crown, plan.leaf, m_dice), depth: 200);
        // Such a plan needs at least one tree, or First throws.
        if (plan.teachesEating) trees.All<Tree>().First().Object.Tag = "TutorialLeaf";
        arena.Children.Add(trees);
        arena.Children.Add(Places("Bushes", plan.bushes, _ => TreeLook.Bush(plan.bush, plan.leaf, m_dice), depth: 190));
        arena.Children.Add(Places("FruitBugs", plan.fruitBugs, place => FruitBugLook.Build(plan.fruitBug, Around(place, 0.55f))));
        arena.Children.Add(Places("Sunflowers", plan.sunflowers, _ => SunflowerLook.Build()));
        arena.Children.Add(Places("Trampolines", plan.trampolines, place => TrampolineLook.Build(Around(place, 0.9f))));
        foreach (var plant in plan.plants) AddPlants(arena, plant, m_grounds.SelectMany(ground => Outline.Tops(ground)));
        // The strips behind the walls are level and go on from the ends of the surface: from (-30,
        // 2) to (-46, 2), for example.
        foreach (var end in (Vector2[])[plan.surface[0], plan.surface[^1]])
        {
            var beyond = end + new Vector2(MathF.Sign(end.X) * FrameWidth, 0);
            foreach (var plant in plan.frame) AddPlants(arena, plant, [[end, beyond]]);
        }

        return arena;
    }

    void AddGround(SceneObject arena)
    {
        var surface = Outline.Round(plan.surface, plan.roundness, closed: false);
        var bottom = surface.Min(point => point.Y) - SoilDepth;
        // The surface runs from left to right, so the lower right corner has to come before the
        // lower left one, or the outline would cross itself. What is drawn reaches farther to the
        // sides and down than this solid outline.
        m_grounds.Add([.. surface, new(HalfWidth, bottom), new(-HalfWidth, bottom)]);
        var far = HalfWidth + SeenBeyond;
        Vector2[] drawn = [new(-far, surface[0].Y), .. surface, new(far, surface[^1].Y), new(far, bottom - SeenBelow), new(-far, bottom - SeenBelow)];
        arena.Children.Add(new GroundShape(plan.ground, m_grounds[0], drawn) { Depth = -10 });
        foreach (var island in plan.islands)
        {
            m_grounds.Add(Outline.Round(island, plan.roundness, closed: true));
            arena.Children.Add(new GroundShape(plan.ground, m_grounds[^1]) { Depth = -10 });
        }

        // Nobody leaves sideways, however high they fly.
        foreach (var side in (int[])[-1, 1])
        {
            // The centre is at 40 or -40, which puts the inner face exactly at the ground's end,
            // 30 or -30.
            arena.Children.Add(new SceneObject("Wall")
            {
                Layer = Runtime.Current.Physics.Layers.Number(PhysicsLayers.Border),
                LocalPosition = new(side * (HalfWidth + WallWidth / 2), bottom + WallHeight / 2),
                Components = { new BoxCollider { Size = new(WallWidth, WallHeight) } },
            });
        }

        // Nobody leaves upwards either: their own spells would throw creatures out of the match.
        arena.Children.Add(new SceneObject("Sky")
        {
            Layer = Runtime.Current.Physics.Layers.Number(PhysicsLayers.Border),
            LocalPosition = new(0, m_grounds.Max(ground => ground.Max(point => point.Y)) + SkyHeight + SkyDepth / 2),
            Components = { new BoxCollider { Size = new(2 * HalfWidth, SkyDepth) } },
        });
    }

    /// <summary>
    /// The height of a place is where the search for ground below it starts. The position is set
    /// after build has run, so any offset must be added to the finished item, as Build does for the
    /// spots.
    /// </summary>
    SceneObject Places(string group, List<Vector2> places, Func<Vector2, SceneObject> build, float depth = 0)
    {
        var all = new SceneObject(group) { Depth = depth };
        foreach (var place in places)
        {
            var ground = place with { Y = HeightBelow(place) };
            var item = build(ground);
            item.LocalPosition = ground;
            all.Children.Add(item);
        }

        return all;
    }

    /// <summary>The ground on both sides of a place, seen from there.</summary>
    List<Vector2> Around(Vector2 place, float reach)
    {
        List<Vector2> line = [];
        // Five points: a reach of 0.9 gives x from -0.9 to 0.9 in steps of 0.45. Each search
        // starts 1 above the place, so that rising ground is found too; where there is none, the
        // height is 0.
        for (var x = -2; x <= 2; x++)
        {
            var point = place + new Vector2(x * reach / 2, 1);
            var height = (Outline.GroundBelow(m_grounds, point) ?? place.Y) - place.Y;
            // Where the ground drops away, the line ends in depth.
            line.Add(new(point.X - place.X, Math.Max(height, -reach)));
        }

        return line;
    }

    /// <summary>Where a broad foot stands: on a slope its lower side must not hang in the air.</summary>
    float HeightBelow(Vector2 place)
    {
        const float halfFoot = 0.35f;
        const float deepest = 0.3f;
        var height = Outline.GroundBelow(m_grounds, place) ?? place.Y;
        var sides = Math.Min(Outline.GroundBelow(m_grounds, place - new Vector2(halfFoot, 0)) ?? height,
            Outline.GroundBelow(m_grounds, place + new Vector2(halfFoot, 0)) ?? height);
        // With 2 in the middle, 1.8 on the left and 2.3 on the right the foot stands at 1.8.
        // Beside a cliff it sinks to 1.7 and no deeper.
        return Math.Clamp(sides, height - deepest, height);
    }

    /// <summary>
    /// Spots whose up has a Y of 0.8 or less are too steep and left out. At least one must remain
    /// if the growth has a count, since one is picked for each plant.
    /// </summary>
    void AddPlants(SceneObject arena, Growth growth, IEnumerable<IReadOnlyList<Vector2>> lines)
    {
        (Vector2 place, Vector2 up)[] ground = [.. lines.SelectMany(line => Outline.Along(line, 0.3f)).Where(spot => spot.up.Y > 0.8f)];
        for (var i = 0; i < growth.count; i++)
        {
            var plant = Scenery.Standing(growth.picture, growth.size * m_dice.Range(0.67f, 1));
            // Each plant gets its own stretch of the spots and stands in the first nine tenths of
            // it, which spreads them and keeps the index in range. With 4 plants and 100 spots,
            // the second one at a roll of 0.5 takes spot 37.
            var (place, up) = ground[(int)((i + m_dice.Range(0, 0.9f)) / growth.count * ground.Length)];
            var isSoft = growth.sway > 0;
            // Half of what is soft grows in front. The ground's edge hides the foot of everything else, deeper on a slope.
            plant.Depth = isSoft && m_dice.Range(0, 2) == 0 ? -20 : 150;
            // For a stiff plant 2 wide, where up.X is half of up.Y, the slope adds 0.4 to the
            // depth.
            plant.Center -= new Vector2(0, plant.Size.Y * growth.sunk + (isSoft ? 0 : plant.Size.X * 0.4f * MathF.Abs(up.X / up.Y)));
            plant.LocalPosition = place;
            plant.Tint = growth.color;
            plant.FlipX = m_dice.Range(0, 2) == 0;
            if (isSoft) plant.Components.Add(new Sway { Angle = growth.sway, Seconds = m_dice.Range(2.2f, 3.6f) });
            arena.Children.Add(plant);
        }
    }
}
