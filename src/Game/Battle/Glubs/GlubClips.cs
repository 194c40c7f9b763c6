/*
 * Builds the timelines that move a GlubFace: At acts at one moment, and Change feeds a curve's
 * value to the face as time passes. The curves write Pose, Hop, Lean and Propeller, which the face
 * adds to its own springs and blinking. The lambdas get the face as an argument, so one set of
 * clips can serve many creatures. Relax resets mouth, eyes and Lean but neither Pose nor Hop, so a
 * clip that ends has to bring those back to 0 by its own curve.
 */
namespace Tumbloo;

/// <summary>The animations that all creatures share; each plays them on its own face.</summary>
public sealed class GlubClips
{
    /// <summary>
    /// Some entries continue others. Selecting holds Pose at -0.1, and deselecting starts its curve
    /// from there, so the creature rises without a jump. The flying propeller turns 360 degrees in
    /// 0.35 seconds, about 1029 a second; the stopping clip starts at a slope of 1000 and comes to
    /// rest after 720 degrees, two whole turns, where the blades look as they did at 0. Change one
    /// of a pair and the other has to follow.
    /// </summary>
    public Dictionary<string, Clip> Clips { get; } = new()
    {
        ["unit_default"] = new Clip().At<GlubFace>(0, face => face.Relax()),
        ["unit_idle_1"] = LookAround(),
        ["unit_idle_2"] = Bounce(),
        ["unit_idle_3"] = Yawn(),
        ["unit_idle_4"] = Sway(),
        ["unit_select"] = Brace(),
        ["unit_deselect"] = new Clip()
            .At<GlubFace>(0, face => face.Relax())
            .Change<GlubFace>(Curve.Smooth(-0.1f, 0, 0.2f), (face, value) => face.Pose = value),
        ["unit_poisoned"] = Shudder(),
        ["unit_angry"] = Rage(),
        ["unit_eating"] = Munch(),
        ["unit_cheer"] = Cheer(),
        ["unit_mourn"] = Mourn(),
        // On a layer of its own: a bite doesn't end what it does otherwise.
        ["unit_bite"] = Bite(),
        // On a layer of their own: whoever flies still looks around.
        ["unit_hover_fly"] = new Clip { Layer = 2, Wrap = ClipWrap.Loop }
            .Change<GlubFace>(Curve.Line(0, 360, 0.35f), (face, value) => face.Propeller = value),
        ["unit_hover_fly_stop"] = new Clip { Layer = 2 }
            .Change<GlubFace>(new Curve(new CurveKey(0, 0, 0, 1000), new CurveKey(1.5f, 720, 0, 0)), (face, value) => face.Propeller = value),
    };

    /// <summary>
    /// The first look lasts 0.8 seconds from 0.1 and so ends at 0.9, just when the second begins.
    /// Without that the face would pick a random gaze in between. A creature that moves fast looks
    /// where it goes regardless.
    /// </summary>
    static Clip LookAround() => new Clip()
        .At<GlubFace>(0.1f, face => face.LookAt(new(-1, 0.3f), 0.8f))
        .At<GlubFace>(0.9f, face => face.LookAt(new(1, 0.2f), 0.9f))
        .At<GlubFace>(1.9f, face => face.Blink())
        .At<GlubFace>(2.1f, face => face.Relax());

    /// <summary>
    /// A Pose of -0.12 on a resting face makes it 0.88 high and 1 / sqrt(0.88) = 1.07 wide, so it
    /// seems to keep its volume. The grin outlasts the bouncing by 0.6 seconds.
    /// </summary>
    static Clip Bounce() => new Clip()
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Grin)
        .Change<GlubFace>(
            new Curve(new(0, 0), new(0.15f, -0.12f), new(0.3f, 0.1f), new(0.45f, -0.1f), new(0.6f, 0.09f), new(0.8f, -0.04f), new(1, 0)),
            (face, value) => face.Pose = value)
        .At<GlubFace>(1.6f, face => face.Relax());

    /// <summary>Swells, glares and shakes with rage.</summary>
    static Clip Rage() => new Clip()
        .At<GlubFace>(0, face => (face.Angry, face.Mouth) = (true, GlubMouth.Grin))
        .Change<GlubFace>(new Curve(new(0, 0), new(0.2f, -0.14f), new(0.45f, 0.14f), new(1.5f, 0.1f), new(1.8f, 0)), (face, value) => face.Pose = value)
        .Change<GlubFace>(
            new Curve(new(0.4f, 0), new(0.48f, 5), new(0.6f, -5), new(0.72f, 5), new(0.84f, -5), new(0.96f, 5), new(1.08f, -5), new(1.2f, 4),
                new(1.32f, -3), new(1.5f, 0)),
            (face, value) => face.Lean = value)
        .At<GlubFace>(2, face => face.Relax());

    /// <summary>Chews with full cheeks, until it is stopped.</summary>
    static Clip Munch() => new Clip { Wrap = ClipWrap.Loop }
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Open)
        .At<GlubFace>(0.17f, face => face.Mouth = GlubMouth.Grin)
        .Change<GlubFace>(new Curve(new(0, 0.07f), new(0.17f, -0.09f), new(0.34f, 0.07f)), (face, value) => face.Pose = value)
        .Change<GlubFace>(new Curve(new(0, 0), new(0.08f, 3), new(0.25f, -3), new(0.34f, 0)), (face, value) => face.Lean = value);

    /// <summary>
    /// Ends by setting the mouth instead of calling Relax, which would also wipe out the anger,
    /// sleepiness or lean of a clip on another layer.
    /// </summary>
    static Clip Bite() => new Clip { Layer = 1 }
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Open)
        .Change<GlubFace>(new Curve(new(0, 0), new(0.09f, 0.2f), new(0.2f, -0.2f), new(0.33f, 0.09f), new(0.45f, -0.04f), new(0.55f, 0)),
            (face, value) => face.Pose = value)
        .At<GlubFace>(0.18f, face => face.Mouth = GlubMouth.Grin)
        .At<GlubFace>(0.9f, face => face.Mouth = GlubMouth.Smile);

    /// <summary>Jumps for joy, again and again.</summary>
    static Clip Cheer() => new Clip { Wrap = ClipWrap.Loop }
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Grin)
        .At<GlubFace>(0.15f, face => face.Mouth = GlubMouth.Open)
        .Change<GlubFace>(new Curve(new(0, 0), new(0.12f, -0.18f), new(0.24f, 0.14f), new(0.5f, 0.02f), new(0.6f, -0.16f), new(0.75f, 0)),
            (face, value) => face.Pose = value)
        .Change<GlubFace>(new Curve(new(0.12f, 0, 0, 4.4f), new(0.34f, 0.5f), new(0.56f, 0, -4.4f, 0), new(0.75f, 0)), (face, value) => face.Hop = value);

    /// <summary>Hangs its head.</summary>
    static Clip Mourn() => new Clip { Wrap = ClipWrap.HoldEnd }
        .At<GlubFace>(0, face =>
        {
            (face.Sleepy, face.Mouth) = (true, GlubMouth.Worried);
            // Far longer than the 2.6 seconds at most that the face looks one way by itself, so
            // the eyes stay down while the pose is held. Nothing here relaxes the face; a later
            // clip has to.
            face.LookAt(new(0, -1), 60);
        })
        .Change<GlubFace>(Curve.Smooth(0, -0.14f, 0.7f), (face, value) => face.Pose = value)
        .Change<GlubFace>(Curve.Smooth(0, 6, 0.9f), (face, value) => face.Lean = value);

    /// <summary>
    /// The shaking dies down within 0.6 seconds, but the worried mouth stays until Relax at 1.6.
    /// </summary>
    static Clip Shudder() => new Clip()
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Worried)
        .Change<GlubFace>(
            new Curve(new(0, 0), new(0.06f, 8), new(0.16f, -8), new(0.26f, 7), new(0.36f, -6), new(0.46f, 5), new(0.6f, 0)),
            (face, value) => face.Lean = value)
        .At<GlubFace>(1.6f, face => face.Relax());

    /// <summary>
    /// Relax opens the eyes at 1.6, shortly before the body has settled at 1.7; the curve has to
    /// finish that alone.
    /// </summary>
    static Clip Yawn() => new Clip()
        .At<GlubFace>(0.2f, face => (face.Asleep, face.Mouth) = (true, GlubMouth.Open))
        .Change<GlubFace>(new Curve(new(0, 0), new(0.5f, 0.05f), new(1.2f, 0.1f), new(1.7f, 0)), (face, value) => face.Pose = value)
        .At<GlubFace>(1.6f, face => face.Relax());

    /// <summary>
    /// Relax sets Lean to 0 just as the curve arrives there, so nothing jumps.
    /// </summary>
    static Clip Sway() => new Clip()
        .Change<GlubFace>(
            new Curve(new(0, 0), new(0.35f, 7), new(0.9f, -7), new(1.45f, 6), new(1.9f, 0)),
            (face, value) => face.Lean = value)
        .At<GlubFace>(1.9f, face => face.Relax());

    /// <summary>Crouches with wide eyes, ready for what comes.</summary>
    static Clip Brace() => new Clip { Wrap = ClipWrap.HoldEnd }
        .At<GlubFace>(0, face => face.Brace())
        .Change<GlubFace>(new Curve(new(0, 0), new(0.1f, -0.16f), new(0.2f, -0.1f)), (face, value) => face.Pose = value);
}
