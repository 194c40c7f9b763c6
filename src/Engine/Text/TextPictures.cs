using SkiaSharp;

namespace Engine;

/// <summary>The small pictures that texts show by number: the game says which file each number stands for.</summary>
public sealed class TextPictures(Resources resources, Log log)
{
    // Large enough for the largest titles; smaller ones are scaled down smoothly.
    const float PixelHeight = 160;

    readonly Dictionary<int, string> m_paths = [];
    readonly HashSet<int> m_missing = [];

    public void Add(int number, string path) => m_paths[number] = path;

    public IReadOnlyDictionary<int, string> Paths => m_paths;

    /// <summary>The picture with this number, or none; an unknown number is reported once.</summary>
    internal SKImage? Get(int number)
    {
        if (m_paths.TryGetValue(number, out var path)) return resources.Get(path, static file => new Picture(file).ToImage(PixelHeight));
        if (m_missing.Add(number)) log.Warn($"No picture has the number {number} in texts.");
        return null;
    }
}
