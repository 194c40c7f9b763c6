/*
 * Makes the moving part for one plant on a background hill: smoke with sparks if the plant smokes,
 * otherwise turning sails. Both are placed from the plant's foot and height, so they fit the
 * picture that HillsDrawing made of it. Sails also go through its Hazed, or they would stand out
 * brighter than their plant.
 */
using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>What moves on the hills of the background.</summary>
static class DistantLife
{
    /// <param name="plant">What stands there.</param>
    /// <param name="foot">Where it stands.</param>
    /// <param name="height">How high it is.</param>
    /// <param name="hills">Knows the air between here and there.</param>
    public static SceneObject Of(Growth plant, Vector2 foot, float height, HillsDrawing hills) => plant.smokes ? Smoke(foot + new Vector2(0, height * 0.93f), height) : Sails(plant.turning, foot, height, hills);

    /// <summary>
    /// Angle and speed come from the place instead of dice, so neighbours differ but each looks the
    /// same every time. Speed stays between -20 and -12 degrees a second.
    /// </summary>
    static Sprite Sails(string name, Vector2 foot, float height, HillsDrawing hills)
    {
        var sails = ElementLook.Part(name, height * 1.21f);
        if (sails.Picture != null) sails.Picture = hills.Hazed(sails.Picture);
        sails.LocalPosition = foot + new Vector2(0, height * 0.864f);
        sails.LocalRotation = 40 * foot.X;
        sails.Components.Add(new Simple2DRotator { Speed = -16 - 4 * MathF.Sin(foot.X) });
        return sails;
    }

    static SceneObject Smoke(Vector2 place, float height)
    {
        var smoke = EffectParts.Scatter("Puff", 0, (0.35f, 0.6f), (0.3f * height, 0.5f * height), (3.5f, 5), Color.Parse("#7a3a4cb0"), Color.Parse("#5a2a40a0"));
        (smoke.Loops, smoke.Rate, smoke.Bursts, smoke.Direction, smoke.Fan, smoke.Drag, smoke.StaysInWorld) = (true, 1.6f, [], 80, 24, 0, false);
        (smoke.Shape, smoke.Spin, smoke.SizeOverLife, smoke.ColorOverLife) = (EmissionShape.Edge(0.12f * height), (-12, 12), new Curve(new(0, 0.3f, 0, 1), new(1, 1)), EffectParts.FadeInAndOut);
        var sparks = EffectParts.Scatter("Dot", 0, (0.8f, 1.7f), (0.03f, 0.08f), (0.8f, 1.5f), Color.Parse("#ffd24a"), Color.Parse("#ff7a2e"));
        (sparks.Loops, sparks.Rate, sparks.Bursts, sparks.Direction, sparks.Fan, sparks.Drag, sparks.StaysInWorld) = (true, 5, [], 90, 70, 0, false);
        (sparks.Shape, sparks.Gravity) = (EmissionShape.Edge(0.12f * height), new(0, -1.4f));
        // Comes after the settings above, so that a column already stands at the start. Sparks are
        // short-lived and need no such lead.
        smoke.Skip(5);
        return new("Smoke") { LocalPosition = place, Children = { smoke, sparks } };
    }
}
