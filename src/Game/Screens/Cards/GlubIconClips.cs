/*
 * Collects the clips that a GlubIcon plays by name: a celebration, a wake-up and an awake loop
 * built here, and the idle motions taken over from GlubClips. The clips run on the icon's
 * GlubFace, where they set pose, lean, mouth and sleep. Jumps go through the GlubIcon on the same
 * object, which turns the height into a position.
 */
namespace Tumbloo;

/// <summary>What races do in menus: the same little things as in a match, and some that are only for show.</summary>
sealed class GlubIconClips
{
    public const string Celebrate = "celebrate";
    public const string UnlockStart = "unlock_start";
    public const string UnlockIdle = "unlock_idle";

    /// <summary>
    /// This initialiser runs before the constructor's body, so the dictionary is already there when
    /// the idles are added.
    /// </summary>
    public Dictionary<string, Clip> Clips { get; } = new() { [Celebrate] = Cheer(), [UnlockStart] = WakeUp(), [UnlockIdle] = Rock() };

    public GlubIconClips()
    {
        foreach (var (name, clip) in Runtime.Current.Managers.Get<GlubClips>().Clips)
        {
            // Cuts the prefix off, so "unit_idle_3" would become "idle_3", the form that
            // GlubIcon.PlayRegular asks for.
            if (name.StartsWith("unit_idle", StringComparison.Ordinal)) Clips[name["unit_".Length..]] = clip;
        }
    }

    /// <summary>Three jumps for joy, each a little lower.</summary>
    static Clip Cheer() => new Clip()
        .At<GlubFace>(0, face => face.Mouth = GlubMouth.Grin)
        .Change<GlubFace>(
            new Curve(new(0, 0), new(0.12f, -0.2f), new(0.26f, 0.16f), new(0.55f, -0.18f), new(0.68f, 0.14f), new(0.95f, -0.15f), new(1.07f, 0.1f),
                new(1.3f, -0.1f), new(1.5f, 0)),
            (face, value) => face.Pose = value)
        .Change<GlubFace>(
            new Curve(new(0, 0), new(0.12f, 0, 0, 4.5f), new(0.33f, 0.42f), new(0.54f, 0, -4.5f, 0), new(0.58f, 0, 0, 4), new(0.76f, 0.33f),
                new(0.94f, 0, -4, 0), new(0.98f, 0, 0, 3), new(1.14f, 0.22f), new(1.3f, 0, -3, 0)),
            (face, value) => face.Object.Get<GlubIcon>().Height = value)
        .At<GlubFace>(2.4f, face => face.Relax());

    /// <summary>Sleeps, trembles, and jumps with its eyes wide open.</summary>
    static Clip WakeUp() => new Clip()
        .At<GlubFace>(0, face => face.Asleep = true)
        .Change<GlubFace>(
            new Curve(new(0.3f, 0), new(0.36f, 3), new(0.42f, -3), new(0.48f, 3), new(0.54f, -3), new(0.6f, 0)), (face, value) => face.Lean = value)
        .Change<GlubFace>(new Curve(new(0, -0.15f), new(0.5f, -0.2f), new(0.7f, 0.2f), new(1.1f, -0.16f), new(1.25f, 0)), (face, value) => face.Pose = value)
        .Change<GlubFace>(new Curve(new(0.6f, 0, 0, 5), new(0.85f, 0.5f), new(1.1f, 0, -5, 0)), (face, value) => face.Object.Get<GlubIcon>().Height = value)
        .At<GlubFace>(0.6f, face =>
        {
            // The eyes open at 0.6, just as the height curve leaves the ground; it peaks at 0.5
            // and lands at 1.1.
            face.Asleep = false;
            face.Brace();
        });

    /// <summary>
    /// Lean and pose both start and end at 0 over 1.2 seconds, so the loop has no jerk at its seam.
    /// </summary>
    static Clip Rock() => new Clip { Wrap = ClipWrap.Loop }
        .At<GlubFace>(0, face =>
        {
            // Set here as well as in WakeUp, so the eyes are open however much of that clip has
            // run.
            face.Asleep = false;
            // Wide awake.
            face.Brace();
            face.Mouth = GlubMouth.Grin;
            face.LookAt(System.Numerics.Vector2.Zero, 1.2f);
        })
        .Change<GlubFace>(new Curve(new(0, 0), new(0.3f, 8), new(0.9f, -8), new(1.2f, 0)), (face, value) => face.Lean = value)
        .Change<GlubFace>(new Curve(new(0, 0), new(0.3f, 0.05f), new(0.6f, -0.04f), new(0.9f, 0.05f), new(1.2f, 0)), (face, value) => face.Pose = value);
}
