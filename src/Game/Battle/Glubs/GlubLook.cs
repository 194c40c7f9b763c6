using System.Numerics;
using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Puts a creature's picture together from the parts that its race's artist drew.</summary>
public static class GlubLook
{
    // Races share most parts, so files are named from here.
    const string Folder = "Art/Glubs";

    /// <summary>A tree that <see cref="GlubFace"/> moves: it stands up, then squashes, then shows its parts.</summary>
    public static (SceneObject tree, GlubFace face, GlubVisual visual) Build(GlubRaceID race)
    {
        var sprites = new Dictionary<string, Sprite>();
        var squash = new SceneObject("squash") { LocalPosition = new(0, -0.5f) };
        var upright = new SceneObject("upright") { Children = { squash } };
        var visual = GlubRaces.Visual(race);
        // A race without pictures of its own looks like the first one.
        var drawn = Runtime.Current.Resources.Exists(PartsOf(race)) ? race : GlubRaceID.Origin;
        foreach (var part in Runtime.Current.Resources.Get(PartsOf(drawn), ReadParts) ?? [])
        {
            var sprite = new Sprite(part.name)
            {
                Picture = Picture.At($"{Folder}/{part.file}"),
                LocalPosition = new(part.x, part.y + 0.5f),
                Size = new(part.width, part.height),
            };
            sprites[part.name] = sprite;
            if (part.name == "shadow") upright.Children.Add(sprite);
            else squash.Children.Add(sprite);
            visual.Colored.Add((sprite, part.tint));
        }

        if (sprites.TryGetValue("shadow", out var shadow))
        {
            // Behind everything, and it neither squashes nor leaves the ground.
            shadow.LocalPosition -= new Vector2(0, 0.5f);
            upright.Children.Move(shadow, 0);
        }

        // A white rim around a creature that a spell would hit; bodies of another shape bring their own.
        if (!sprites.TryGetValue("rim", out var rim))
        {
            rim = new Sprite("rim") { Picture = Picture.At($"{Folder}/Common/Rim.svg"), LocalPosition = new(0, 0.5f), Size = new(1.2f) };
            sprites["rim"] = rim;
            squash.Children.Add(rim);
        }

        rim.Visible = false;
        squash.Children.Move(rim, 0);

        return (upright, new GlubFace(upright, squash, sprites), visual);
    }

    static string PartsOf(GlubRaceID race) => $"{Folder}/{race}/parts.json";

    // Artists write the colours by name.
    static GlubPart[] ReadParts(string file) => new Json(new JsonStringEnumConverter()).Read<GlubPart[]>(File.ReadAllText(file)) ?? [];
}
