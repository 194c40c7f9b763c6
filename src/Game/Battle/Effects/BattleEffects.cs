using Engine;

namespace Tumbloo;

/// <summary>The short effects of creatures, made for one that is one unit wide: scale them for others.</summary>
public static class BattleEffects
{
    static readonly Color Dust = Color.Parse("#f3e3c3");
    static readonly Color Leaves = Color.Parse("#7fdc4a");
    static readonly Gradient FadeAtEnd = new([new(0, Color.White)], [new(0, 1), new(0.55f, 1), new(1, 0)]);

    // Out at once, then slowly smaller.
    static readonly Curve Puffing = new(new(0, 0.35f, 0, 5), new(0.25f, 1), new(1, 0.45f, -1.2f));
    static readonly Curve Shrinking = new(new(0, 1), new(0.6f, 1), new(1, 0, -2));

    public static void AddTo(Resources resources)
    {
        resources.AddTemplate("Effects/ParticleEffectLanding", Landing);
        resources.AddTemplate("Effects/ParticleEffectJump", Jump);
        resources.AddTemplate("Effects/ParticleEffectBirth", Birth);
    }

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
        cloud.StartSize = (0.2f, 0.4f);
        return new("Jump") { Children = { cloud, Crumbs(count: (2, 4)) } };
    }

    /// <summary>Leaves and sparks that burst from a new creature.</summary>
    public static SceneObject Birth() => new("Birth")
    {
        Children =
        {
            new Particles("Leaves")
            {
                Picture = "Art/Effects/Leaf.svg",
                Duration = 0.1f,
                Bursts = [new(0, (9, 12))],
                Shape = EmissionShape.Circle(0.3f),
                StartSpeed = (2.5f, 5),
                StartSize = (0.16f, 0.3f),
                StartRotation = (0, 360),
                Spin = (-420, 420),
                Lifetime = (0.7f, 1.1f),
                StartColor = Leaves,
                OtherStartColor = Color.Parse("#3fb52b"),
                Gravity = new(0, -5),
                Drag = 2.5f,
                SizeOverLife = Shrinking,
            },
            new Particles("Sparks")
            {
                Picture = "Art/Effects/Spark.svg",
                Duration = 0.1f,
                Bursts = [new(0, (6, 8))],
                Shape = EmissionShape.Circle(0.45f),
                StartSpeed = (1, 2.4f),
                StartSize = (0.12f, 0.26f),
                StartRotation = (-15, 15),
                Lifetime = (0.35f, 0.7f),
                StartColor = Color.Parse("#fff6b8"),
                Drag = 3,
                SizeOverLife = Puffing,
                ColorOverLife = FadeAtEnd,
            },
        },
    };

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
