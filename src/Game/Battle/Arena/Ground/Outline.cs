using System.Numerics;

namespace Tumbloo;

/// <summary>The line around a piece of ground, and what can be asked of it.</summary>
public static class Outline
{
    // Finer than anybody sees, and few enough for the physics.
    const float StepLength = 0.4f;

    /// <summary>Cuts every corner round, at most this far from it; never leaves the area between the given points.</summary>
    public static List<Vector2> Round(IReadOnlyList<Vector2> points, float reach, bool closed)
    {
        List<Vector2> line = [];
        for (var i = 0; i < points.Count; i++)
        {
            var corner = points[i];
            if (!closed && (i == 0 || i == points.Count - 1))
            {
                line.Add(corner);
                continue;
            }

            var start = Towards(corner, points[(i + points.Count - 1) % points.Count], reach);
            var end = Towards(corner, points[(i + 1) % points.Count], reach);
            var steps = 2 + (int)(Vector2.Distance(start, end) / StepLength);
            for (var step = 0; step <= steps; step++)
            {
                var t = step / (float)steps;
                var point = Vector2.Lerp(Vector2.Lerp(start, corner, t), Vector2.Lerp(corner, end, t), t);
                // Long bends meet in the middle between two corners: one point there is enough.
                if (line.Count == 0 || Vector2.DistanceSquared(line[^1], point) > 0.0004f) line.Add(point);
            }
        }

        if (closed && Vector2.DistanceSquared(line[0], line[^1]) < 0.0004f) line.RemoveAt(line.Count - 1);
        return line;
    }

    /// <summary>The height of the first ground below this place, or none.</summary>
    public static float? GroundBelow(IEnumerable<IReadOnlyList<Vector2>> outlines, Vector2 place)
    {
        float? highest = null;
        foreach (var outline in outlines)
        {
            foreach (var (a, b) in Tops(outline).SelectMany(top => top.Zip(top.Skip(1))))
            {
                var (left, right) = a.X < b.X ? (a, b) : (b, a);
                if (place.X < left.X || place.X > right.X || right.X - left.X < 0.0001f) continue;
                var height = left.Y + (right.Y - left.Y) * (place.X - left.X) / (right.X - left.X);
                if (height <= place.Y && !(height <= highest)) highest = height;
            }
        }

        return highest;
    }

    /// <summary>The parts that look upwards, each from end to end. Walls up to this length belong to the parts that they join.</summary>
    public static IEnumerable<List<Vector2>> Tops(IReadOnlyList<Vector2> outline, float shortWall = 0)
    {
        var turn = IsCounterClockwise(outline) ? 1 : -1;
        List<Vector2> line = [], wall = [];
        var wallLength = 0f;
        // It begins below, so that a line over the end of the list stays whole.
        for (int i = FirstBelow(outline, turn), left = outline.Count; left > 0; i++, left--)
        {
            var (a, b) = (outline[i % outline.Count], outline[(i + 1) % outline.Count]);
            if (LooksUp(a, b, turn))
            {
                if (line.Count == 0) line.Add(a);
                line.AddRange(wall);
                line.Add(b);
                wall.Clear();
                wallLength = 0;
            }
            else if (line.Count > 0)
            {
                wall.Add(b);
                wallLength += Vector2.Distance(a, b);
                if (wallLength <= shortWall) continue;
                yield return line;
                (line, wall, wallLength) = ([], [], 0);
            }
        }

        if (line.Count > 0) yield return line;
    }

    /// <summary>Places along a line, evenly apart, and where up is there.</summary>
    public static IEnumerable<(Vector2 place, Vector2 up)> Along(IReadOnlyList<Vector2> line, float step)
    {
        var rest = 0f;
        for (var i = 1; i < line.Count; i++)
        {
            var (a, way) = (line[i - 1], line[i] - line[i - 1]);
            var length = way.Length();
            var up = new Vector2(-way.Y, way.X) / length;
            if (up.Y < 0) up = -up;
            for (; rest < length; rest += step) yield return (a + way * (rest / length), up);
            rest -= length;
        }
    }

    static Vector2 Towards(Vector2 corner, Vector2 neighbour, float reach)
    {
        var half = (neighbour - corner) / 2;
        var length = half.Length();
        return corner + (length > reach ? half * (reach / length) : half);
    }

    static int FirstBelow(IReadOnlyList<Vector2> outline, int turn)
    {
        for (var i = 0; i < outline.Count; i++)
        {
            if ((outline[(i + 1) % outline.Count].X - outline[i].X) * turn > 0) return i;
        }

        return 0;
    }

    static bool LooksUp(Vector2 a, Vector2 b, int turn) => Vector2.Normalize(b - a).X * turn < -0.35f;

    static bool IsCounterClockwise(IReadOnlyList<Vector2> outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Count; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Count]);
            area += a.X * b.Y - b.X * a.Y;
        }

        return area > 0;
    }
}
