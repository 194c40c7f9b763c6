/*
 * Builds short particle effects in code, each call returning a new, independent tree. They are
 * reached in two ways: AddTo registers some under resource names, and Template gives the factory
 * for a pooled effect type; both also draw on SpellEffects. The methods take ready parts such as
 * Scatter, Flash and Halo from EffectParts, or the helpers at the end, and then change gravity,
 * drag or shape for the one effect. Positive y is up, so negative gravity makes things fall.
 * Placing and scaling an effect is left to whoever asks for it.
 */
using static Tumbloo.EffectParts;

namespace Tumbloo;

/// <summary>The short effects of creatures, made for one that is one unit wide: scale them for others.</summary>
public static class BattleEffects
{
    static readonly Color Dust = Color.Parse("#f3e3c3");
    /// <summary>
    /// Shared by Birth, LastOne, SunflowerPetals and Upgrade, so a change here recolours all four.
    /// </summary>
    static readonly Color Sun = Color.Parse("#ffd84a");
    static readonly Color Fresh = Color.Parse("#b8f35a");
    static readonly Color Sky = Color.Parse("#7fd4ff");

    /// <summary>
    /// Passes the methods themselves, not finished effects. The four names are lookup keys, so
    /// renaming one means renaming it wherever it is requested. None of these four can be had
    /// through Template.
    /// </summary>
    public static void AddTo(Resources resources)
    {
        resources.AddTemplate("Effects/ParticleEffectLanding", Landing);
        resources.AddTemplate("Effects/ParticleEffectJump", Jump);
        resources.AddTemplate("Effects/ParticleEffectSplash", Splash);
        resources.AddTemplate("Effects/ParticleEffectLastOne", LastOne);
        SpellEffects.AddTo(resources);
    }

    /// <summary>
    /// Returns the method that builds the effect, so the caller can make as many as it needs. A
    /// type without a case throws, so a new EffectType needs its line here before it is asked for.
    /// </summary>
    public static Func<SceneObject> Template(PoolLocator.EffectType type) => type switch
    {
        PoolLocator.EffectType.Birth => Birth,
        PoolLocator.EffectType.Death => Death,
        PoolLocator.EffectType.Leaves => Leaves,
        PoolLocator.EffectType.Subdivide => SpellEffects.Subdivide,
        PoolLocator.EffectType.Grow => Grow,
        PoolLocator.EffectType.Tower => SpellEffects.Tower,
        PoolLocator.EffectType.Upgrade => Upgrade,
        PoolLocator.EffectType.Shrink => Shrink,
        PoolLocator.EffectType.Fog => SpellEffects.Fog,
        PoolLocator.EffectType.SunflowerPetals => SunflowerPetals,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    /// <summary>Dust that rolls away to both sides of the feet.</summary>
    public static SceneObject Landing() => new("Landing")
    {
        Children =
        {
            DustPuffs(EmissionShape.Edge(0.8f), count: (13, 16), speed: (1, 5)),
            Crumbs(count: (5, 7)),
        },
    };

    /// <summary>A small cloud that stays behind where the feet left the ground.</summary>
    public static SceneObject Jump()
    {
        var cloud = DustPuffs(EmissionShape.Edge(0.5f), count: (8, 10), speed: (0.4f, 2.6f));
        // Replaces the 0.24 to 0.52 of DustPuffs for this cloud alone; Landing keeps the larger
        // puffs because each call makes new particles.
        cloud.StartSize = (0.2f, 0.4f);
        return new("Jump") { Children = { cloud, Crumbs(count: (2, 4)) } };
    }

    /// <summary>Sparks of its own colour around a new creature.</summary>
    public static SceneObject Birth() => new("Birth")
    {
        Children =
        {
            Scatter("Spark", (6, 8), (1.5f, 3.6f), (0.16f, 0.32f), (0.35f, 0.65f), Sun, Color.White),
            Flash("Ring", 1.7f, 0.3f, Color.White),
        },
    };

    /// <summary>A creature pops like a soap bubble; it takes the creature's colour.</summary>
    public static SceneObject Death()
    {
        // White like the other parts of this effect, so that the creature's colour isn't mixed
        // with one from here.
        var drops = Scatter("Dot", (8, 11), (3, 6), (0.1f, 0.22f), (0.4f, 0.7f), Color.White, Color.White);
        (drops.Gravity, drops.Drag, drops.SizeOverLife) = (new(0, -11), 1.5f, Shrinking);
        return new("Death")
        {
            Children =
            {
                Scatter("Puff", (7, 9), (1.4f, 3.6f), (0.32f, 0.6f), (0.35f, 0.6f), Color.White, Color.White),
                Flash("Ring", 2.1f, 0.32f, Color.White),
                drops,
            },
        };
    }

    /// <summary>Stars that fly out of the burst when somebody loses the last creature.</summary>
    public static SceneObject LastOne()
    {
        // Thrown at 5 to 9, where the drops of Death reach 6 at most; the drag then brakes them,
        // and the weak gravity lets them hang before they sink.
        var stars = Scatter("Star", (11, 13), (5, 9), (0.4f, 0.75f), (0.8f, 1.3f), Color.Parse("#fff6b8"), Sun);
        (stars.Gravity, stars.Drag) = (new(0, -4), 2.5f);
        return new("LastOne") { Children = { Halo("Glow", 6, 0.6f, Color.White.WithAlpha(0.5f)), stars } };
    }

    /// <summary>What flies about when a creature eats from a tree.</summary>
    public static SceneObject Leaves()
    {
        // Gravity is less than half that of the drops in Death and the drag higher, so leaves
        // flutter down. The spin range spans zero, so they turn either way.
        var leaves = Scatter("Leaf", (7, 9), (2.2f, 4.6f), (0.18f, 0.32f), (0.7f, 1.1f), Color.Parse("#7fdc4a"), Color.Parse("#3fb52b"));
        (leaves.Gravity, leaves.Drag, leaves.Spin, leaves.SizeOverLife) = (new(0, -5), 2.5f, (-420, 420), Shrinking);
        return new("Leaves") { Children = { leaves } };
    }

    public static SceneObject SunflowerPetals()
    {
        // Lighter than leaves: slower at the start, with a gravity of 3 instead of 5, and visible
        // for up to 1.3 seconds instead of 1.1.
        var petals = Scatter("Petal", (7, 9), (1.8f, 4), (0.2f, 0.34f), (0.8f, 1.3f), Color.Parse("#ffd022"), Color.Parse("#ffa91a"));
        (petals.Gravity, petals.Drag, petals.Spin, petals.SizeOverLife) = (new(0, -3), 2.5f, (-300, 300), Shrinking);
        return new("SunflowerPetals") { Children = { Halo("Glow", 2, 0.4f, Sun.WithAlpha(0.4f)), petals } };
    }

    /// <summary>The creature's outline runs outwards, and sparks rise.</summary>
    public static SceneObject Grow() => new("Grow")
    {
        Children =
        {
            Halo("Glow", 3.4f, 0.35f, Fresh.WithAlpha(0.6f)),
            Halo("Outline", 2.7f, 0.4f, Fresh),
            Halo("Outline", 2.4f, 0.4f, Color.White, delay: 0.1f),
            Rising("Spark", Fresh),
        },
    };

    /// <summary>The outline closes in.</summary>
    public static SceneObject Shrink()
    {
        // The negative speed sends the dots inwards. Without drag the farthest way is 2.6 * 0.45 =
        // 1.17, so a dot from the rim of the 1.2 circle ends just short of the middle and doesn't
        // come out on the other side. They move along with the effect, to keep closing in on the
        // creature.
        var dots = Scatter("Dot", (8, 10), (-2.6f, -1.6f), (0.08f, 0.16f), (0.25f, 0.45f), Sky, Color.White);
        (dots.Shape, dots.Drag, dots.StaysInWorld) = (EmissionShape.Circle(1.2f), 0, false);
        return new("Shrink") { Children = { Closing("Outline", 2.2f, 0.4f, Sky), Closing("Ring", 2.6f, 0.5f, Color.White), dots } };
    }

    /// <summary>Stars for something that has become better; they take the colour of what did it.</summary>
    public static SceneObject Upgrade()
    {
        var ring = Halo("Ring", 1.9f, 0.35f, Sun);
        // Halo was given one colour only, so the second one is set afterwards.
        ring.OtherStartColor = Color.White;
        return new("Upgrade") { Children = { Halo("Glow", 2.4f, 0.4f, Sun), ring, Rising("Star", Sun) } };
    }

    /// <summary>Drops that leap from the water where a creature goes under.</summary>
    public static SceneObject Splash()
    {
        // A drop that leaps straight up at 5.5 would, without drag, rise 5.5 * 5.5 / 26 = 1.16
        // units and be back after about 0.85 seconds, close to the longest life of 0.8. Change
        // speed, gravity and lifetime together, or drops vanish in the air or sink below the
        // surface. Rotation and spin are zero to keep them upright.
        var drops = Scatter("Drop", (9, 12), (2.5f, 5.5f), (0.14f, 0.28f), (0.5f, 0.8f), Color.Parse("#c9f4ff"), Color.Parse("#6fcdf7"));
        (drops.Shape, drops.Fan, drops.Gravity, drops.Drag) = (EmissionShape.Edge(0.7f), 80, new(0, -13), 0.5f);
        (drops.StartRotation, drops.Spin, drops.SizeOverLife) = (0, 0, Shrinking);
        // Slow, and spread over a wider edge than the drops, so it marks the surface while they
        // leap. It comes first among the children, to lie behind them.
        var foam = Scatter("Puff", (5, 6), (0.5f, 1.6f), (0.2f, 0.36f), (0.35f, 0.6f), Color.White);
        foam.Shape = EmissionShape.Edge(1);
        return new("Splash") { Children = { foam, drops } };
    }

    /// <summary>
    /// Used by Grow and Upgrade. Gravity points upwards here: in 0.8 seconds it would lift a
    /// particle by 0.5 * 3 * 0.64 = 0.96 units without the drag. The particles stay with the
    /// effect, so they keep around a creature that moves.
    /// </summary>
    static Particles Rising(string picture, Color color)
    {
        var rising = Scatter(picture, (6, 8), (0.8f, 2.2f), (0.16f, 0.32f), (0.45f, 0.8f), color, Color.White);
        (rising.Shape, rising.Gravity, rising.Drag, rising.StaysInWorld) = (EmissionShape.Circle(0.6f), new(0, 3), 2, false);
        return rising;
    }

    /// <summary>
    /// The high drag soon stops the puffs, and the slight upward gravity then lets them float.
    /// Landing and Jump differ in the width of the edge, the count and the speed.
    /// </summary>
    static Particles DustPuffs(EmissionShape shape, Spread count, Spread speed) => new("Dust")
    {
        Picture = "Art/Effects/Puff.svg",
        Duration = 0.1f,
        Bursts = [new(0, count)],
        Shape = shape,
        StartSpeed = speed,
        StartSize = (0.24f, 0.52f),
        StartRotation = (0, 360),
        Spin = (-90, 90),
        Lifetime = (0.4f, 0.8f),
        StartColor = Dust,
        OtherStartColor = Color.White,
        Gravity = new(0, 1.2f),
        Drag = 5,
        SizeOverLife = Puffing,
        ColorOverLife = FadeAtEnd,
    };

    /// <summary>
    /// Heavy bits among the floating dust. One thrown straight up at 3.4 rises 3.4 * 3.4 / 24 =
    /// 0.48 units and is back after about 0.57 seconds, within the longest life of 0.6.
    /// </summary>
    static Particles Crumbs(Spread count) => new("Crumbs")
    {
        Duration = 0.1f,
        Bursts = [new(0, count)],
        Shape = EmissionShape.Edge(0.6f),
        Fan = 130,
        StartSpeed = (1.8f, 3.4f),
        StartSize = (0.05f, 0.1f),
        Lifetime = (0.35f, 0.6f),
        StartColor = Color.Parse("#8a5a36"),
        OtherStartColor = Color.Parse("#7cc633"),
        Gravity = new(0, -12),
        SizeOverLife = Shrinking,
    };
}
