namespace Tumbloo;

/// <summary>The plants, rocks and buildings that arenas share.</summary>
static class Scenery
{
    public static Picture? Picture(string name) => Engine.Picture.At($"Art/Arenas/Scenery/{name}.svg");

    /// <summary>A picture whose place is the middle of its lower edge.</summary>
    public static Sprite Standing(string name, float height)
    {
        var sprite = Part(name, height);
        sprite.Center = new(0, height / 2);
        return sprite;
    }

    /// <summary>A picture that turns and grows around its place.</summary>
    public static Sprite Part(string name, float height)
    {
        var picture = Picture(name);
        return new(name) { Picture = picture, Size = new(height * (picture?.Aspect ?? 1), height) };
    }
}
