using System.Numerics;

namespace Tumbloo;

/// <summary>Everything between the sky and the ground: clouds, hills, animals and weather.</summary>
/// <param name="plan">What there is.</param>
/// <param name="dice">Spreads the clouds.</param>
/// <param name="seed">Shapes the hills.</param>
sealed class ArenaBackground(ArenaPlan plan, RandomSource dice, int seed)
{
    // The camera usually looks from here: layers lie as planned then.
    const float CameraHeight = 2.6f;

    // Between the lower end of a layer and what covers it, for when the camera rises.
    const float Overlap = 1.2f;
    const float SeenBelow = 20;

    public void AddTo(SceneObject arena)
    {
        arena.Children.Add(Clouds());
        for (var i = 0; i < plan.layers.Count; i++) arena.Children.Add(Layer(i));
        foreach (var kind in plan.wildlife) arena.Children.Add(Animals(kind));
        foreach (var weather in plan.weather)
        {
            var item = weather.Build();
            item.Depth = weather.kind switch { WeatherKind.Lightning => 850, WeatherKind.Fog => 400, _ => 100 };
            arena.Children.Add(item);
        }
    }

    SceneObject Clouds()
    {
        const float range = 24;
        var clouds = new SceneObject("Clouds") { Depth = 900, Components = { new ParallaxCameraFollow { ParallaxFactor = 0.9f } } };
        for (var i = 0; i < plan.clouds; i++)
        {
            var size = dice.Range(0.55f, 1.25f);
            var cloud = Scenery.Standing($"Cloud{i % 3 + 1}", size);
            cloud.LocalPosition = new(((i + dice.Range(0.2f, 0.8f)) / plan.clouds * 2 - 1) * range, dice.Range(1.6f, 4.4f));
            cloud.Shade = plan.cloudColor;
            cloud.Components.Add(new Drift { Speed = 0.12f / size, Range = range });
            clouds.Children.Add(cloud);
        }

        return clouds;
    }

    SceneObject Layer(int index)
    {
        var layer = plan.layers[index];
        // Nothing is painted that a nearer layer or the ground hides.
        var covered = index + 1 < plan.layers.Count ? plan.layers[index + 1].height - plan.layers[index + 1].rise : plan.surface.Min(point => point.Y);
        var bottom = Math.Min(covered - Overlap - layer.height, -layer.rise - 0.1f);
        var top = layer.rise + 0.1f + layer.plants.Select(plant => plant.size * (1 - plant.sunk)).DefaultIfEmpty().Max();
        var drawing = new HillsDrawing(layer, index + seed);
        var picture = drawing.Draw(bottom, top);
        var middle = layer.height - CameraHeight * layer.follow;
        var hills = new SceneObject("Hills") { Components = { new Swell { Height = layer.swell } } };
        hills.Children.Add(new HillsFoot
        {
            SeenFrom = CameraHeight + Overlap, Color = layer.foot,
            Size = new(5 * HillsDrawing.Width, SeenBelow),
            LocalPosition = new(0, middle + bottom + 0.02f - SeenBelow / 2),
        });
        for (var i = -2; i <= 2; i++)
        {
            var left = (i - 0.5f) * HillsDrawing.Width;
            hills.Children.Add(new Sprite
            {
                Picture = picture,
                LocalPosition = new(i * HillsDrawing.Width, middle + (top + bottom) / 2),
                // A hair too wide, so that no gap shows between two.
                Size = new(HillsDrawing.Width + 0.02f, top - bottom),
            });
            foreach (var (plant, foot, height) in drawing.Living) hills.Children.Add(DistantLife.Of(plant, new Vector2(left, middle) + foot, height, drawing));
        }

        return new($"Layer {index + 1}")
        {
            Depth = 800 - index,
            Components = { new ParallaxCameraFollow { ParallaxFactor = layer.follow } },
            Children = { hills },
        };
    }

    static SceneObject Animals(Wildlife kind)
    {
        // In front of the hills that move like them.
        var animals = new SceneObject(kind.picture)
        {
            Depth = 700 - 100 * kind.follow,
            LocalPosition = new(0, -CameraHeight * kind.follow),
            Components = { new ParallaxCameraFollow { ParallaxFactor = kind.follow } },
        };
        for (var i = 0; i < kind.count; i++)
        {
            var animal = Scenery.Part(kind.picture, kind.size);
            animal.Components.Add(new Roaming { Kind = kind });
            animals.Children.Add(animal);
        }

        return animals;
    }
}
