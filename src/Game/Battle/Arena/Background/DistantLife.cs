/*
 * Builds the part of a background plant that moves: smoke, something that turns like a mill, or
 * something that sweeps. Of chooses by what the growth has set and leaves smoke and sparks to
 * Smoke. ArenaBackground calls it for each living plant on every repeat of a layer's picture and
 * adds the result to the hills, so positions are relative to those.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>What moves on the hills of the background.</summary>
static class DistantLife
{
    // Windmills and lighthouses are drawn so that what turns is at this part of their height.
    const float Hub = 0.864f;

    /// <param name="plant">What stands there.</param>
    /// <param name="foot">Where it stands.</param>
    /// <param name="height">How high it is.</param>
    /// <param name="hills">Knows the air between here and there.</param>
    public static SceneObject Of(Growth plant, Vector2 foot, float height, HillsDrawing hills)
    {
        // A smoke colour wins over turning and sweeping. The chimney is a part of the height too:
        // at height 2, a chimney of 0.1 puts the smoke at (0.2, 1.9) from the foot.
        if (plant.smoke is { } color) return Smoke(foot + new Vector2(plant.chimney, 0.95f) * height, height, color, plant.burns);
        var isMill = plant.turning != "";
        var part = Scenery.Part(isMill ? plant.turning : plant.sweeping, height * (isMill ? 1.21f : 0.5f));
        // What sweeps keeps its own colours; only what turns gets the haze.
        if (part.Picture != null && isMill) part.Picture = hills.Hazed(part.Picture, plant);
        part.LocalPosition = foot + new Vector2(0, height * Hub);
        if (!isMill)
        {
            part.Components.Add(new Sweep());
            return part;
        }

        // Angle and speed come from the place, so that neighbours don't turn in step and no dice
        // are needed. The speed stays between -20 and -12.
        part.LocalRotation = 40 * foot.X;
        part.Components.Add(new Simple2DRotator { Speed = -16 - 4 * MathF.Sin(foot.X) });
        return part;
    }

    static SceneObject Smoke(Vector2 place, float height, Color color, bool burns)
    {
        // Also sets the edge the smoke rises from: at height 2 it is 0.2 where something burns,
        // otherwise 0.16.
        var width = burns ? height : height * 0.8f;
        var smoke = EffectParts.Scatter("Puff", 0, (0.35f, 0.6f), (0.3f * width, 0.5f * width), (3.5f, 5), color, color.WithAlpha(color.A * 0.8f));
        (smoke.Loops, smoke.Rate, smoke.Bursts, smoke.Direction, smoke.Fan, smoke.Drag, smoke.StaysInWorld) = (true, 1.6f, [], 80, 24, 0, false);
        (smoke.Shape, smoke.Spin, smoke.SizeOverLife, smoke.ColorOverLife) = (EmissionShape.Edge(0.1f * width), (-12, 12),
            new Curve(new(0, 0.3f, 0, 1), new(1, 1)), EffectParts.FadeInAndOut);
        smoke.Skip(5);
        var all = new SceneObject("Smoke") { LocalPosition = place, Children = { smoke } };
        if (!burns) return all;
        var sparks = EffectParts.Scatter("Dot", 0, (0.8f, 1.7f), (0.03f, 0.08f), (0.8f, 1.5f), Color.Parse("#ffd24a"), Color.Parse("#ff7a2e"));
        (sparks.Loops, sparks.Rate, sparks.Bursts, sparks.Direction, sparks.Fan, sparks.Drag, sparks.StaysInWorld) = (true, 5, [], 90, 70, 0, false);
        (sparks.Shape, sparks.Gravity) = (EmissionShape.Edge(0.12f * height), new(0, -1.4f));
        all.Children.Add(sparks);
        return all;
    }
}
