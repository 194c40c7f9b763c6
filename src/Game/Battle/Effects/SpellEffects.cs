using static Tumbloo.EffectParts;

namespace Tumbloo;

/// <summary>What is seen where a spell is cast.</summary>
public static class SpellEffects
{
    public static readonly Color Sun = Color.Parse("#ffd84a");
    public static readonly Color Ice = Color.Parse("#8fe6ff");

    static readonly Color Fire = Color.Parse("#ff8a3c");
    static readonly Color Violet = Color.Parse("#b06bff");
    static readonly Color Rose = Color.Parse("#ff8fe0");

    public static void AddTo(Resources resources)
    {
        resources.AddTemplate("Effects/ParticleEffectExplosion", Explosion);
        resources.AddTemplate("Effects/ParticleEffectAttract", Attract);
        resources.AddTemplate("Effects/ParticleEffectMirror", Mirror);
        resources.AddTemplate("Effects/ParticleEffectOffspring", Offspring);
    }

    /// <summary>A flash, two rings and a ball of fire that turns to smoke; for a blast of radius 1.</summary>
    public static SceneObject Explosion()
    {
        var smoke = Scatter("Puff", (9, 11), (1, 3.4f), (0.5f, 0.85f), (0.6f, 1), Color.Parse("#fff3dc"), Color.Parse("#d9c7b8"));
        smoke.Gravity = new(0, 1.4f);
        var fire = Scatter("Puff", (11, 13), (1.5f, 4.5f), (0.45f, 0.8f), (0.25f, 0.5f), Sun, Fire);
        var stars = Scatter("Star", (9, 11), (5, 9), (0.16f, 0.3f), (0.45f, 0.8f), Color.Parse("#fff6b8"), Sun);
        stars.Gravity = new(0, -5);
        return new("Explosion")
        {
            Children =
            {
                smoke, fire,
                Flash("Glow", 3.6f, 0.3f, Color.Parse("#fff2b0")),
                Flash("Ring", 2.5f, 0.4f, Color.White), Flash("Ring", 2, 0.45f, Fire, delay: 0.08f), stars,
            },
        };
    }

    /// <summary>Rings that close and sparks that are drawn in, as long as the spell holds.</summary>
    // For a circle of radius 1, around which the spell reaches half as far again.
    public static SceneObject Attract()
    {
        var rings = Closing("Ring", 3, 1, Violet.WithAlpha(0.6f));
        (rings.Duration, rings.Rate) = (3, 1.6f);
        var sparks = Scatter("Spark", 10, (-2.2f, -1.4f), (0.07f, 0.14f), (0.5f, 0.75f), Rose, Color.White);
        (sparks.Duration, sparks.Rate, sparks.Drag, sparks.Shape) = (3.2f, 26, 0, EmissionShape.Circle(1.5f));
        sparks.ColorOverLife = FadeInAndOut;
        var glow = Flash("Glow", 2.2f, 3.8f, Violet.WithAlpha(0.35f));
        glow.ColorOverLife = FadeInAndOut;
        return new("Attract") { Children = { glow, rings, sparks } };
    }

    /// <summary>A pane of cold light stands up in the middle, and glints fly off to both sides; for a circle of radius 1.</summary>
    public static SceneObject Mirror()
    {
        var pane = Flash("Streak", 2, 0.6f, Color.White);
        pane.LocalPosition = new(0, 0.2f);
        return new("Mirror") { Children = { Flash("Glow", 2.2f, 0.45f, Ice), pane, Glints(0), Glints(180) } };
    }

    static Particles Glints(float direction)
    {
        var glints = Scatter("Spark", (7, 9), (1.5f, 4.5f), (0.07f, 0.15f), (0.4f, 0.7f), Ice, Color.White);
        (glints.Shape, glints.Direction, glints.Fan) = (EmissionShape.Box(0.1f, 1.2f), direction, 10);
        return glints;
    }

    /// <summary>Bubbles that burst from a creature when it gets a child.</summary>
    public static SceneObject Offspring()
    {
        var bubbles = Scatter("Bubble", (5, 7), (1.6f, 3.6f), (0.18f, 0.36f), (0.4f, 0.7f), Color.White);
        bubbles.Gravity = new(0, 2);
        return new("Offspring") { Children = { Halo("Ring", 2, 0.35f, Fire), bubbles } };
    }

    /// <summary>A thick cloud of radius 1 that keeps rolling until it is stopped.</summary>
    public static SceneObject Fog()
    {
        var cloud = Scatter("Cloud", 16, (0.05f, 0.22f), (0.75f, 1.15f), (1.6f, 2.6f), Color.White);
        (cloud.Loops, cloud.Duration, cloud.Rate, cloud.Bursts) = (true, 1, 11, [new(0, (12, 14))]);
        cloud.Shape = EmissionShape.Circle(0.75f);
        (cloud.Drag, cloud.Spin, cloud.StartRotation) = (0.5f, (-14, 14), (-25, 25));
        cloud.SizeOverLife = new(new(0, 0.5f, 0, 2.5f), new(0.35f, 1), new(1, 0.8f));
        // Some eight lie over each other in the middle: the player looks through the own fog there, too, and through nobody else's.
        cloud.ColorOverLife = new([new(0, Color.White)], [new(0, 0), new(0.2f, 0.5f), new(0.65f, 0.5f), new(1, 0)]);
        return new("Fog") { Components = { new HaltParticleSystemAfter() }, Children = { cloud } };
    }

    /// <summary>Rays that shoot up beside a creature of a tower.</summary>
    public static SceneObject Tower()
    {
        var rays = Scatter("Streak", (7, 9), (3.5f, 7), (0.9f, 1.6f), (0.35f, 0.6f), Sun, Color.White);
        (rays.Shape, rays.Fan, rays.Drag) = (EmissionShape.Box(1.1f, 0.5f), 0, 3);
        (rays.StartRotation, rays.Spin) = (180, 0);
        var dust = Scatter("Puff", (4, 6), (0.5f, 1.6f), (0.22f, 0.4f), (0.3f, 0.6f), Color.White, Color.Parse("#f3e3c3"));
        return new("Tower") { Children = { dust, rays, Scatter("Spark", (3, 5), (1, 2.4f), (0.14f, 0.28f), (0.3f, 0.6f), Sun, Color.White) } };
    }

    /// <summary>A pop out of which the halves tumble.</summary>
    public static SceneObject Subdivide() => new("Subdivide")
    {
        Children =
        {
            Scatter("Puff", (8, 10), (1.5f, 3.6f), (0.3f, 0.5f), (0.3f, 0.55f), Color.White, Color.Parse("#ffe9a8")),
            Flash("Ring", 2, 0.32f, Color.White),
            Scatter("Star", (5, 6), (3, 5), (0.16f, 0.28f), (0.4f, 0.65f), Sun, Fire),
        },
    };
}
