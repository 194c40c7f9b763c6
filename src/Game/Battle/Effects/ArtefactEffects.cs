using System.Numerics;
using static Tumbloo.EffectParts;

namespace Tumbloo;

/// <summary>What is seen when an artefact is cast; each has a colour of its own.</summary>
static class ArtefactEffects
{
    public static readonly Color Pink = Color.Parse("#ff5cb0");
    public static readonly Color Lime = Color.Parse("#c6ff3a");
    public static readonly Color Lilac = Color.Parse("#c9a4ff");
    public static readonly Color Straw = Color.Parse("#f2cf62");
    static readonly Color s_turquoise = Color.Parse("#3ff0d8");
    static readonly Color s_moon = Color.Parse("#cfe2ff");
    static readonly Color s_smoke = Color.Parse("#fff0c2");

    /// <summary>Behind the creatures, whose faces tell the rest, or before them.</summary>
    public static SceneObject Play(SceneObject effect, Vector2 position, double seconds, bool inFront = false)
    {
        var match = GameManager.Instance;
        effect.LocalPosition = position;
        Runtime.Current.Scenes.Add(effect, inFront ? match?.GetFXContainer : match?.GetObjectsContainer).DestroyAfter(seconds);
        return effect;
    }

    /// <summary>A golden bolt from the clouds to the middle, then a burst that leaves smoke and a scorched patch.</summary>
    public static SceneObject Strike(float delay)
    {
        const float height = 11;
        var bolt = Still("Strike", height, delay + 0.2f);
        (bolt.LocalPosition, bolt.LocalScale) = (new(0, height / 2), new(0.6f, 1));
        var scorch = Still("Scorch", 0.5f, 3, delay);
        scorch.LocalPosition = new(0, -0.5f);
        var smoke = Scatter("Puff", (7, 9), (0.6f, 2.4f), (0.4f, 0.7f), (0.6f, 1.1f), s_smoke, Color.White);
        (smoke.Duration, smoke.Bursts, smoke.Gravity) = (delay + 0.1f, [new(delay, (7, 9))], new(0, 1.5f));
        return new("Strike") { Children = { bolt, scorch, Flash("StrikeBurst", 3, 0.35f, Color.White, delay), smoke } };
    }

    /// <summary>Curling waves that run over the surface for as long as the sea rises.</summary>
    public static SceneObject Crests(WaterSuddenDeathController water, float seconds) => new("Crests")
    {
        Components = { new WaterRow(water, () => Standing("Crest", 0.85f, 0.16f), 3.4f, seconds) { Speed = 2, Appearing = 0.5f, Sinking = 0.5f } },
    };

    /// <summary>A cord of stoppers over the whole sea, with a plug here and there.</summary>
    public static SceneObject Stoppers(WaterSuddenDeathController water, float seconds)
    {
        return new("Stoppers") { Children = { Row("Stoppers", height: 0.45f, above: 0.5f, gap: 1), Row("Plug", height: 1.5f, above: 0.36f, gap: 12) } };

        SceneObject Row(string picture, float height, float above, float gap) => new(picture)
        {
            Components = { new WaterRow(water, () => Standing(picture, height, above), gap, seconds) { Appearing = 0.3f, Sinking = 1.5f } },
        };
    }

    /// <summary>Soft rays and stars that rise from the feet until shortly before the fall.</summary>
    public static SceneObject Stars(float seconds)
    {
        var stars = Scatter("LiftStar", 0, (1.6f, 3.2f), (0.5f, 0.9f), (0.7f, 1.1f), Color.White);
        (stars.Duration, stars.Rate, stars.Bursts, stars.Shape) = (Math.Max(0.1f, seconds - 0.5f), 7, [], EmissionShape.Box(1.4f, 0.4f));
        (stars.Fan, stars.Drag, stars.StartRotation, stars.Spin) = (10, 0, 0, 0);
        var ray = Still("LiftRay", 4.5f, seconds);
        (ray.LocalPosition, ray.ColorOverLife) = (new(0, 1.7f), FadeInAndOut);
        return new("Stars") { Children = { ray, stars } };
    }

    /// <summary>Turns behind a creature of size 1 that eats its friends.</summary>
    public static SceneObject Swirl() => Sprite("MergeSwirl", 3.4f);

    /// <summary>A friend is sucked into the mouth, head first.</summary>
    public static SceneObject Morsel(Glub meal, SceneObject eater)
    {
        var (from, size) = (meal.Object.Position, meal.sizeFactor);
        var (morsel, face) = Likeness(meal);
        var way = eater.Position - from;
        face.Lean = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
        var flight = new Clip()
            .Change<SceneObject>(Curve.Smooth(0, 1, 0.22f), (item, part) =>
            {
                item.Position = Vector2.Lerp(from, eater.Position, part);
                item.LocalScale = new(size * (1 - 0.75f * part));
            })
            .AtEnd<SceneObject>(item => item.Destroy());
        morsel.Components.Add(new ClipPlayer { Target = morsel, PlaysFirst = "Fly", Clips = { ["Fly"] = flight } });
        return morsel;
    }

    /// <summary>Runs outwards from behind a creature that grows.</summary>
    public static SceneObject Swelling() => Halo("Ring", 2.6f, 0.35f, Pink);

    /// <summary>A ring and ten stars around the giant.</summary>
    public static SceneObject Merged() => new("Merged")
    {
        Children = { Halo("Ring", 2.8f, 0.45f, Pink), Scatter("Star", 10, (4, 7), (0.25f, 0.4f), (0.6f, 0.9f), Pink, Color.White) },
    };

    /// <summary>Shuts like a shutter over those it takes, or sags when there is nobody.</summary>
    public static SceneObject RainPointer()
    {
        var (pointer, look) = (FingerCircle.Template(), Sprite("RainCircle", 2.15f));
        foreach (var line in pointer.Children) line.Active = false;
        pointer.Children.Add(look);
        pointer.Components.Add(new ClipPlayer
        {
            Target = look,
            Clips = { ["closed"] = Shrink(0.12f, 0), ["cancelled"] = Shrink(0.2f, 0.8f) },
        });
        return pointer;

        static Clip Shrink(float seconds, float size) => new Clip()
            .Change<SceneObject>(Curve.Smooth(1, size, seconds), (item, scale) => item.LocalScale = new(scale))
            .Change<SceneObject>(Curve.Smooth(1, 0, seconds), (item, alpha) => item.Shade = Color.White.WithAlpha(alpha));
    }

    /// <summary>Left where a creature was shot up from.</summary>
    public static SceneObject ShotUp(Glub glub)
    {
        const float height = 12;
        var trail = Still("RainTrail", 6, 0.35f);
        trail.LocalPosition = new(0, 3);
        var (likeness, face) = Likeness(glub);
        (likeness.LocalPosition, face.Pose, face.Mouth) = (default, 0.33f, GlubMouth.Open);
        var flight = new Clip()
            .Change<SceneObject>(new Curve(new(0, 0, 0, 10), new(0.4f, height, 45, 0)), (item, up) => item.LocalPosition = new(0, up))
            .AtEnd<SceneObject>(item => item.Destroy());
        likeness.Components.Add(new ClipPlayer { Target = likeness, PlaysFirst = "Fly", Clips = { ["Fly"] = flight } });
        return new("Shot") { Children = { trail, likeness, Puffs() } };
    }

    public static SceneObject Puffs() => Scatter("Puff", 7, (1, 3), (0.3f, 0.5f), (0.3f, 0.6f), s_turquoise, Color.White);

    /// <summary>Follows a creature that falls.</summary>
    public static SceneObject RainTrail()
    {
        var trail = Scatter("Drop", 0, 0.2f, (0.25f, 0.45f), (0.35f, 0.6f), s_turquoise, Color.White);
        (trail.Duration, trail.Rate, trail.Bursts, trail.Spin, trail.StartRotation) = (2, 26, [], 0, 0);
        return trail;
    }

    public static SceneObject Ring(float radius) => Sprite("RepelRing", 2.2f * radius);

    /// <summary>Run outwards from the ring, again and again.</summary>
    public static SceneObject Arrows(float radius, float seconds)
    {
        const int count = 8;
        var arrows = new SceneObject("Arrows");
        for (var i = 0; i < count; i++)
        {
            var angle = i * 360f / count;
            var arrow = Flash("RepelArrow", 0.55f, 0.6f, Color.White);
            (arrow.Duration, arrow.Rate, arrow.Bursts, arrow.StartSpeed, arrow.Fan) = (seconds, 2, [], 3.5f, 0);
            (arrow.SizeOverLife, arrow.ColorOverLife) = (null, FadeInAndOut);
            (arrow.LocalRotation, arrow.LocalPosition) = (angle, GlubPhysics.RotateVector(new(0, radius + 0.6f), angle));
            arrows.Children.Add(arrow);
        }

        return arrows;
    }

    /// <summary>Soft rings that run from a creature over the arena.</summary>
    public static SceneObject Calm() => new("Calm") { Children = { Flash("Ring", 16, 0.7f, s_moon), Flash("Ring", 12, 0.7f, s_moon, 0.12f) } };

    /// <summary>Sits on a head, and snores. "Off" lets it pop off.</summary>
    public static SceneObject Nightcap()
    {
        var snores = Scatter("Snooze", 0, (0.5f, 0.8f), (0.18f, 0.34f), (1.2f, 1.7f), Color.White);
        (snores.Duration, snores.Rate, snores.Bursts, snores.Fan, snores.Drag) = (60, 0.5f, [], 30, 0);
        (snores.StartRotation, snores.Spin, snores.LocalPosition) = ((-15, 15), 0, new(0.4f, 0.3f));
        var cap = new Sprite("Nightcap")
        {
            Picture = Picture.At("Art/Effects/Nightcap.svg"), Size = new(1.05f, 0.76f), LocalPosition = new(0.06f, 0.12f), Children = { snores },
        };
        cap.Components.Add(new ClipPlayer
        {
            Target = cap, PlaysFirst = "On",
            Clips =
            {
                ["On"] = new Clip().Change<SceneObject>(new(new(0, 0.3f), new(0.12f, 1.2f), new(0.22f, 1)), (item, size) => item.LocalScale = new(size)),
                ["Off"] = new Clip()
                    .Change<SceneObject>(new(new(0, 0.12f, 0, 6), new(0.3f, 1.1f), new(0.5f, 0.8f)), (item, up) => item.LocalPosition = new(0.06f, 1 + up))
                    .Change<SceneObject>(new(new(0, 1), new(0.25f, 1), new(0.5f, 0)), (item, alpha) => item.Shade = Color.White.WithAlpha(alpha))
                    .AtEnd<SceneObject>(item => item.Destroy()),
            },
        });
        return cap;
    }

    /// <summary>Two that dance around a head.</summary>
    public static SceneObject DizzyStars(Color color)
    {
        var (left, right) = (Star(), Star());
        var stars = new SceneObject("DizzyStars") { Children = { left, right } };
        var dance = new Clip { Wrap = ClipWrap.Loop }.Change<SceneObject>(Curve.Line(0, MathF.Tau, 0.6f), (_, angle) =>
        {
            var (sin, cos) = MathF.SinCos(angle);
            (left.LocalPosition, right.LocalPosition) = (new(0.5f * cos, 0.2f + 0.12f * sin), new(-0.5f * cos, 0.2f - 0.12f * sin));
        });
        stars.Components.Add(new ClipPlayer { Target = stars, PlaysFirst = "Dance", Clips = { ["Dance"] = dance } });
        return stars;

        Sprite Star()
        {
            var star = Sprite("Star", 0.36f);
            star.Tint = color;
            return star;
        }
    }

    /// <summary>Burnt ground where a meteor came down.</summary>
    public static SceneObject Crater() => Still("Scorch", 0.7f, 4);

    /// <summary>Fly up from what breaks out of the ground.</summary>
    public static SceneObject TornLeaves()
    {
        var leaves = Scatter("Leaf", (8, 11), (2.5f, 5), (0.22f, 0.38f), (0.7f, 1.2f), Color.Parse("#7fdc4a"), Color.Parse("#3fb52b"));
        (leaves.Gravity, leaves.Drag) = (new(0, -5), 2);
        return leaves;
    }

    /// <summary>Looks as a creature does, but is only a picture.</summary>
    static (SceneObject item, GlubFace face) Likeness(Glub glub)
    {
        var (look, face, visual) = GlubLook.Build(glub.GetGlubRaceId);
        visual.colorPreset = glub.GetVisual.colorPreset;
        return (new("Likeness") { LocalPosition = glub.Object.Position, LocalScale = new(glub.sizeFactor), Components = { face }, Children = { look } }, face);
    }

    static Sprite Sprite(string name, float size) => new(name) { Picture = Picture.At($"Art/Effects/{name}.svg"), Size = new(size) };

    /// <param name="above">How far its middle is above the water, as a part of its height.</param>
    static SceneObject Standing(string name, float height, float above)
    {
        var picture = Picture.At($"Art/Effects/{name}.svg");
        return new Sprite(name) { Picture = picture, Size = new(height * (picture?.Aspect ?? 1), height), Center = new(0, above * height) };
    }

    static Particles Still(string picture, float size, float seconds, float delay = 0)
    {
        var still = Flash(picture, size, seconds, Color.White, delay);
        still.SizeOverLife = null;
        return still;
    }
}
