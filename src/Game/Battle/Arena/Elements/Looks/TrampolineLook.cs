/*
 * Puts together the scene object of a trampoline: two sprites, an animator that bends them, and
 * effects that burst from the mat. Build hands the animator and the effects to the Trampoline
 * element, which starts both when a creature touches it. The trigger and state names used here
 * have to match the constants in Trampoline, or the fling is not shown.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A frame with a mat that gives way and flings back.</summary>
sealed class TrampolineLook
{
    const float MatHeight = 0.55f;

    readonly Sprite m_frame = Scenery.Standing("TrampolineFrame", 0.75f);
    readonly Sprite m_mat = Scenery.Part("TrampolineMat", 0.27f);

    /// <param name="ground">The line it stands on, from its place.</param>
    public static SceneObject Build(IReadOnlyList<Vector2> ground)
    {
        var look = new TrampolineLook { m_mat = { LocalPosition = new(0, MatHeight) } };
        var animator = new Animator
        {
            Target = look,
            States =
            [
                new("TrampolineRest", null, new AnimatorWay("TrampolineEjection") { Trigger = "Ejection" }),
                new("TrampolineEjection", Fling(), new AnimatorWay("TrampolineRest") { AtEnd = true }),
            ],
        };
        List<Particles> particles = [EffectParts.Flash("Ring", 1.9f, 0.35f, Color.White), Gust()];
        var root = ElementLook.Root("Trampoline", new(1.1f, 0.6f), (root, area) => new Trampoline
        {
            Root = root, ColliderTriggerListener = area, Animator = animator, EjectionParticles = particles,
        });
        // Only the first and last points count: ground from (0, 0) to (2, 2) tilts it by 45
        // degrees. They have to run from left to right, since the other way round the angle comes
        // near 180 and turns it upside down.
        var slope = ground[^1] - ground[0];
        root.LocalRotation = MathF.Atan2(slope.Y, slope.X) * 180 / MathF.PI;
        root.Components.Add(animator);
        root.Children.Add(look.m_frame);
        root.Children.Add(look.m_mat);
        foreach (var effect in particles)
        {
            effect.PlaysAtOnce = false;
            effect.LocalPosition = new(0, MatHeight);
            root.Children.Add(effect);
        }

        // A ring that lies flat.
        particles[0].LocalScale = new(1, 0.3f);
        return root;
    }

    /// <summary>
    /// Both curves end at the resting values, height 0 and scale 1, because the rest state has no
    /// clip that could put the sprites back.
    /// </summary>
    static Clip Fling() => new Clip()
        .Change<TrampolineLook>(
            new Curve(new(0, -0.1f), new(0.1f, 0.2f), new(0.2f, -0.08f), new(0.3f, 0.07f), new(0.4f, -0.03f), new(0.5f, 0)),
            (look, height) =>
            {
                // At the peak of 0.2 the mat sits at 0.65 and is 1.6 times as high.
                look.m_mat.LocalPosition = new(0, MatHeight + height / 2);
                look.m_mat.LocalScale = new(1, 1 + 3 * height);
            })
        .Change<TrampolineLook>(
            new Curve(new(0, 0.82f), new(0.12f, 1.1f), new(0.26f, 0.95f), new(0.5f, 1)),
            (look, height) => look.m_frame.LocalScale = new(2 - height, height));

    /// <summary>Air and sparks that are thrown up along with the jumper.</summary>
    static Particles Gust()
    {
        var gust = EffectParts.Scatter("Spark", (7, 9), (4, 8), (0.16f, 0.3f), (0.35f, 0.6f), Color.Parse("#9fe8ff"), Color.White);
        (gust.Shape, gust.Fan) = (EmissionShape.Edge(1.4f), 30);
        return gust;
    }
}
