/*
 * Plays random jumps in an endless chain. Start hangs the dust, this component and a ClipPlayer on
 * the creature; the player begins with "wait", and the end of each clip calls OnAnimEnded, which
 * picks the next one. The jumps write only to Pose, Hop and Lean of the GlubFace.
 */
namespace Tumbloo;

/// <summary>Keeps a creature jumping, each time in another way, with some dust where it lands.</summary>
public sealed class JumpingGlub : Component
{
    readonly List<string> m_animationList = [];

    public required GlubFace Face { get; init; }
    public ClipPlayer? m_animation { get; set; }
    public Particles? m_dustFx { get; set; }

    /// <summary>Brings a creature to jump.</summary>
    public static void Start(SceneObject creature, float delay = 0)
    {
        var dust = new Particles("Dust") { LocalPosition = new(0, -0.5f) };
        if (Runtime.Current.Resources.Template("Effects/ParticleEffectLanding") is { } build) dust.Children.Add(build());
        // Holds back the whole tree of effects until OnAnimEnded plays it.
        foreach (var effect in dust.All<Particles>()) effect.PlaysAtOnce = false;
        creature.Children.Add(dust);
        var jumping = creature.Components.Add(new JumpingGlub { Face = creature.Get<GlubFace>(), m_dustFx = dust });
        // The player needs the component as its target, so the link back can only be set
        // afterwards; OnAnimEnded relies on it.
        jumping.m_animation = creature.Components.Add(new ClipPlayer { Target = jumping, PlaysFirst = "wait", Clips = Jumps(delay) });
    }

    /// <summary>The end of each clip.</summary>
    public void OnAnimEnded()
    {
        // Filled at the first end and kept from then on. Should it stay empty, the chain stops
        // here.
        if (m_animationList.Count == 0) InitAnims();
        if (m_animationList.Count == 0) return;
        m_animation!.Stop();
        m_animation.Play(m_animationList[Game.Managers.Get<EffectDice>().Random.Range(0, m_animationList.Count)]);
        m_dustFx?.Play();
    }

    /// <summary>
    /// Leaves "wait" out, so the delay counts only once, before the first jump.
    /// </summary>
    public void InitAnims() => m_animationList.AddRange(m_animation?.Clips.Keys.Where(name => name != "wait") ?? []);

    static Dictionary<string, Clip> Jumps(float delay) => new()
    {
        ["wait"] = new Clip().Lasting(delay).AtEnd<JumpingGlub>(glub => glub.OnAnimEnded()),
        ["hop"] = Jump(0.5f, 0.6f, 0),
        ["leap"] = Jump(1.1f, 0.9f, 0),
        ["sway"] = Jump(0.7f, 0.75f, 14),
    };

    /// <param name="height">In its own heights.</param>
    /// <param name="lean">To one side and to the other, in degrees.</param>
    static Clip Jump(float height, float seconds, float lean)
    {
        // Seconds of take-off and landing: a "hop" of 0.6 leaves the ground at 0.15 and is back at
        // 0.57.
        var (off, down) = (0.15f, 0.15f + seconds * 0.7f);
        // The slope at take-off of a parabola that peaks at height halfway: for "hop" 4 * 0.5 /
        // 0.42, about 4.8. The landing takes the same slope downwards.
        var rise = 4 * height / (down - off);
        return new Clip()
            .Change<JumpingGlub>(
                new Curve(new(0, 0), new(off, -0.2f), new(off + 0.1f, 0.15f), new(down - 0.02f, 0.04f), new(down + 0.1f, -0.2f), new(seconds + 0.3f, 0)),
                (glub, value) => glub.Face.Pose = value)
            .Change<JumpingGlub>(new Curve(new(off, 0, 0, rise), new((off + down) / 2, height), new(down, 0, -rise, 0)), (glub, value) => glub.Face.Hop = value)
            .Change<JumpingGlub>(new Curve(new(off, 0), new(off + 0.2f, lean), new(down - 0.1f, -lean), new(down + 0.1f, 0)),
                (glub, value) => glub.Face.Lean = value)
            .AtEnd<JumpingGlub>(glub => glub.OnAnimEnded());
    }
}
