/*
 * Builds a mana sunflower out of its looks, an animator and the ManaSunflower element. The flags
 * Glow, Idle and Empty move the animator between three states, whose clips change the sprites and
 * sparks held here. Stalk and head sway together under "Swaying", while the root with the sensor
 * stands still beside them. The head is also the container given to the element, so the stalk is
 * not part of what shrinks.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A flower with a drop of mana in its middle: it shines while creatures drink, then its stalk wilts.</summary>
sealed class SunflowerLook
{
    static readonly Color s_mana = Color.Parse("#7fe0ff");
    static readonly Color s_dry = Color.Parse("#ffd090");

    readonly Sprite m_stalk = Scenery.Standing("SunflowerStalk", 1.24f);
    readonly Sprite m_petals = Scenery.Part("SunflowerPetals", 1);
    readonly Sprite m_heart = Scenery.Part("SunflowerHeart", 0.46f);
    readonly Sprite m_shine = new("Shine") { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(2.4f) };
    readonly Particles m_sparks = Sparks();
    readonly SceneObject m_head;

    SunflowerLook()
    {
        // Only the angle is turned here; Breathe sets the scale of the same petals, so the two do
        // not disturb each other.
        m_petals.Components.Add(new Simple2DRotator { Speed = 14 });
        m_head = new("Container") { LocalPosition = new(0, 1.1f), Children = { m_shine, m_petals, m_heart, m_sparks } };
    }

    public static SceneObject Build()
    {
        var look = new SunflowerLook();
        look.m_stalk.LocalPosition = new(0, -0.1f);
        var animator = new Animator { Target = look, States = States() };
        var root = ElementLook.Root("Sunflower", new(0.8f, 1.4f), (root, area) => new ManaSunflower
        {
            Root = root, ObjectContainer = look.m_head, ColliderTriggerListener = area, Animator = animator,
        });
        return new("Sunflower")
        {
            Components = { animator },
            Children =
            {
                new SceneObject("Swaying") { Components = { new Sway { Angle = 4, Seconds = 2.7f } }, Children = { look.m_stalk, look.m_head } },
                root,
            },
        };
    }

    /// <summary>
    /// Breathe switches the sparks off at time 0, and Glow adds its own switch at the same time to
    /// turn them on, so it must be added after Breathe's. Empty has no way out.
    /// </summary>
    static List<AnimatorState> States() =>
    [
        new("Idle", Breathe(2.4f, 0.04f, 0.3f), new AnimatorWay("Empty") { Flag = "Empty" }, new AnimatorWay("Glow") { Flag = "Glow" }),
        new("Glow", Breathe(0.5f, 0.16f, 1).At<SunflowerLook>(0, look => look.m_sparks.Emits = true), new AnimatorWay("Empty") { Flag = "Empty" },
            new AnimatorWay("Idle") { Flag = "Idle" }),
        new("Empty", Wilt()),
    ];

    /// <summary>The drop of mana swells, and its light with it.</summary>
    static Clip Breathe(float seconds, float swelling, float light) => new Clip { Wrap = ClipWrap.Loop }
        .At<SunflowerLook>(0, look => look.m_sparks.Emits = false)
        .Change<SunflowerLook>(new Curve(new(0, 0), new(seconds / 2, 1), new(seconds, 0)), (look, part) =>
        {
            // Part runs from 0 to 1 and back in each loop. Petals go against the heart: in Glow
            // the heart grows from 1 to 1.16 while they shrink from 1.08 to 1.
            look.m_heart.LocalScale = new(1 + swelling * part);
            look.m_petals.LocalScale = new(1 + swelling / 2 * (1 - part));
            // Even at its weakest the shine keeps 55 percent of its light: 0.165 to 0.3 when idle,
            // 0.55 to 1 when glowing.
            look.m_shine.Tint = s_mana.WithAlpha(light * (0.55f + 0.45f * part));
        });

    /// <summary>
    /// Hiding the head takes petals, heart, shine and sparks away at once. The stalk then leans by
    /// 16 degrees, shortens to three quarters and dries, and holding the end leaves it so.
    /// </summary>
    static Clip Wilt() => new Clip { Wrap = ClipWrap.HoldEnd }
        .At<SunflowerLook>(0, look => look.m_head.Active = false)
        .Change<SunflowerLook>(Curve.Smooth(0, 1, 1.2f), (look, part) =>
        {
            look.m_stalk.LocalRotation = 16 * part;
            look.m_stalk.LocalScale = new(1, 1 - 0.25f * part);
            look.m_stalk.Tint = Color.Blend(Color.White, s_dry, part);
        });

    /// <summary>
    /// Loops but emits nothing at first, so that the clips need only flip Emits to start and stop
    /// it.
    /// </summary>
    static Particles Sparks() => new("Sparks")
    {
        Picture = "Art/Effects/Spark.svg",
        Loops = true,
        Emits = false,
        Rate = 14,
        Shape = EmissionShape.Circle(0.4f),
        Direction = 90,
        Fan = 60,
        StartSpeed = (0.8f, 1.8f),
        StartSize = (0.14f, 0.3f),
        Lifetime = (0.5f, 0.9f),
        StartColor = s_mana,
        OtherStartColor = Color.White,
        ColorOverLife = EffectParts.FadeInAndOut,
    };
}
