/*
 * Puts every arena template into a running game and measures whether a match can be played there.
 * Check gathers sentences about outlines, bounds, starts and plants in one list, so that a single
 * run shows all faults. Crossing, Side and Contains are the plane geometry it rests on, working on
 * closed outlines whose last corner joins the first.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests.Content;

public sealed class ArenaTests
{
    [Fact]
    public void Every_arena_can_be_played_in()
    {
        // A picture that an arena names but nobody drew is an error too, which ends the test.
        using var game = new TestGame();
        WorldTemplates.AddTo(game.Runtime.Resources);
        List<string> faults = [];
        var paths = game.Runtime.Resources.TemplatePaths.Where(path => path.StartsWith("Arenas/", StringComparison.Ordinal)).ToList();
        // Without this, a wrong path prefix would leave nothing to check and the test would pass.
        Assert.NotEmpty(paths);
        foreach (var path in paths) Check(path, game.Add(game.Runtime.Resources.Template(path)!()), faults);
        Assert.Empty(faults);
    }

    static void Check(string path, SceneObject root, List<string> faults)
    {
        // Single throws unless the template holds exactly one Arena.
        var arena = root.All<Arena>().Single();
        List<Vector2[]> grounds = [.. root.All<PolygonCollider>().SelectMany(ground => ground.Outlines)];
        for (var i = 0; i < grounds.Count; i++)
        {
            if (Crossing(grounds[i]) is { } place) faults.Add($"{path}: the outline of ground {i} crosses itself at {place}");
        }

        // Creatures die 15 above the walls and below the ground.
        var bounds = arena.ComputeArenaBounds();
        if (bounds.Min.X != -30 || bounds.Max.X != 30 || bounds.Max.Y > 10) faults.Add($"{path} has the bounds {bounds}");
        var (view, size) = (new GroundView(arena), new Vector2(23, 13));
        foreach (var spot in arena.Spots())
        {
            // A point 1 below the start must still be in the open: for a start at height 5, height
            // 4 is tested.
            var free = spot.Position - new Vector2(0, 1);
            if (grounds.Exists(ground => Contains(ground, free))) faults.Add($"{path}: the start at {spot.Position} is in the ground");
            // The share of the picture's height above the ground, 0.5 being the middle. With a
            // height of 13, ground 1.3 below the middle gives 0.6. Without ground below, the value
            // is null, which fails the next test as well.
            var part = (view.MiddleAt(free.X, size) - Outline.GroundBelow(grounds, free)) / size.Y + 0.5f;
            if (part is not (> 0.48f and < 0.74f)) faults.Add($"{path}: the ground under the start at {spot.Position} lies at {part:0%} of the picture");
        }

        // The water decides most matches: whoever begins in the middle needs a height to flee to as well.
        var isLesson = path.Contains("/Tutorial/", StringComparison.Ordinal);
        // Only corners count. The middle reaches 10 to either side, the ends are the last 2 before
        // the bounds at 30. The middle may be up to 0.5 lower: with ends at 4, 3.5 passes and 3.4
        // doesn't.
        var (middle, ends) = (Highest(corner => MathF.Abs(corner.X) < 10), Highest(corner => MathF.Abs(corner.X) > 28));
        if (!isLesson && middle < ends - 0.5f) faults.Add($"{path}: the middle drowns at {middle}, long before the ends at {ends}");

        // Starts are moved down to the ground and sorted from left to right, so comparing
        // neighbours is enough to find the closest pair.
        List<Vector2> starts = [.. arena.Spots().Select(spot => spot.Position with
        {
            Y = Outline.GroundBelow(grounds, spot.Position) ?? 0,
        }).OrderBy(start => start.X)];
        // Whoever begins beside somebody bigger is eaten before the match has begun; in lessons, nobody is.
        var (nearestStart, nearestBug) = isLesson ? (11, 1.8f) : (18, 5);
        for (var i = 1; i < starts.Count; i++)
        {
            if (starts[i].X - starts[i - 1].X < nearestStart) faults.Add($"{path}: the starts at {starts[i - 1]} and {starts[i]} are too close");
        }

        foreach (var place in root.Children.Where(child => child.Name is "Trees" or "Bushes" or "FruitBugs" or "Sunflowers" or "Trampolines").SelectMany(group => group.Children))
        {
            if (starts.Exists(start => Vector2.Distance(start, place.Position) < (place.Name == "FruitBug" ? nearestBug : 1.8f)))
                faults.Add($"{path}: {place.Name} at {place.Position} belongs to whoever begins there");
            // Testing 0.3 higher lets a thing sink into the ground a little. That point must be
            // outside every outline and have ground somewhere below it.
            var above = place.Position + new Vector2(0, 0.3f);
            if (Outline.GroundBelow(grounds, above) is null || grounds.Exists(ground => Contains(ground, above)))
                faults.Add($"{path}: {place.Name} at {place.Position} doesn't stand on the ground");
        }

        // Takes the arena away before the next one is added to the same game.
        root.Destroy();

        float Highest(Func<Vector2, bool> isMeant) => grounds.SelectMany(ground => ground).Where(isMeant).Max(corner => corner.Y);
    }

    /// <summary>
    /// Compares each pair of edges that share no corner and returns the start of the first edge
    /// that is crossed, or null. Corners (0,0), (2,2), (2,0), (0,2) give (0,0), because the first
    /// and third edges cross.
    /// </summary>
    static Vector2? Crossing(Vector2[] line)
    {
        for (var i = 0; i < line.Length; i++)
        {
            for (var j = i + 2; j < line.Length; j++)
            {
                // The first and the last edge meet in corner 0, which is no crossing.
                if (i == 0 && j == line.Length - 1) continue;
                var (a, b, c, d) = (line[i], line[i + 1], line[j], line[(j + 1) % line.Length]);
                if (Side(a, b, c) != Side(a, b, d) && Side(c, d, a) != Side(c, d, b)) return a;
            }
        }

        return null;
    }

    /// <summary>
    /// True when the point lies to the left of the way from a to b, with Y pointing up; on the line
    /// itself it is false. Two edges cross when each has the other's ends on different sides.
    /// </summary>
    static bool Side(Vector2 a, Vector2 b, Vector2 point) => (b.X - a.X) * (point.Y - a.Y) > (b.Y - a.Y) * (point.X - a.X);

    /// <summary>
    /// Counts the edges to the right of the point; an odd number means inside. In a square from 0
    /// to 2, the point (1,1) meets only the edge at 2.
    /// </summary>
    static bool Contains(Vector2[] outline, Vector2 point)
    {
        var inside = false;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            // Level edges fail the first condition, so the division never has 0 below it.
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) inside = !inside;
        }

        return inside;
    }
}
