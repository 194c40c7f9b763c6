using System.Numerics;
using static Tumbloo.EffectParts;

namespace Tumbloo;

/// <summary>What is seen when an artefact is cast; each has a colour of its own.</summary>
static class ArtefactEffects
{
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
        Components = { new WaterRow(water, () => Standing("Crest", 0.85f), 3.4f, seconds) { Speed = 2, Appearing = 0.5f, Sinking = 0.5f } },
    };

    /// <summary>A cord of stoppers over the whole sea, with a plug here and there.</summary>
    public static SceneObject Stoppers(WaterSuddenDeathController water, float seconds) => new("Stoppers")
    {
        Children =
        {
            new SceneObject("Cord") { Components = { new WaterRow(water, () => Standing("Stoppers", 0.45f), 1, seconds) { Appearing = 0.3f, Sinking = 1.5f } } },
            new SceneObject("Plugs") { Components = { new WaterRow(water, () => Standing("Plug", 1.5f), 12, seconds) { Appearing = 0.3f, Sinking = 1.5f } } },
        },
    };

    static SceneObject Standing(string name, float height)
    {
        var picture = Picture.At($"Art/Effects/{name}.svg");
        return new Sprite(name) { Picture = picture, Size = new(height * (picture?.Aspect ?? 1), height), Center = new(0, height / 6) };
    }

    static Particles Still(string picture, float size, float seconds, float delay = 0)
    {
        var still = Flash(picture, size, seconds, Color.White, delay);
        still.SizeOverLife = null;
        return still;
    }
}
