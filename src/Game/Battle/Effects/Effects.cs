using System.Numerics;

namespace Tumbloo;

/// <summary>Plays an effect somewhere and takes it away after its time.</summary>
public static class Effects
{
    public static void Play(string path, Vector2 position, double seconds, Color? shade = null, float scale = 1)
    {
        var game = Runtime.Current;
        if (game.Resources.Template(path) is not { } build) return;
        var effect = build();
        effect.LocalPosition = position;
        effect.LocalScale = new(scale);
        if (shade is { } color) effect.Shade = color;
        game.Scenes.Add(effect).DestroyAfter(seconds);
    }
}
