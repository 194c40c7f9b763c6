/*
 * Prepares theme, button sounds and battle effects, then loads a scene whose one object paints a
 * disc.
 */
using Engine;
using SkiaSharp;

namespace Tumbloo;

/// <summary>Where the game begins.</summary>
public static class TumblooGame
{
    public static void Start(Runtime runtime)
    {
        runtime.Interface.Theme = Looks.Theme;
        ButtonSounds.Connect(runtime);
        BattleEffects.AddTo(runtime.Resources);
        // Comes before the load, which asks for the scene by this same name.
        runtime.Scenes.Register("Arena", () => [new Spot()]);
        runtime.Scenes.Load("Arena");
    }

    sealed class Spot : SceneObject
    {
        protected override void Paint(Painter painter)
        {
            using var paint = new SKPaint { Color = new(0xff, 0xc7, 0x00), IsAntialias = true };
            // With radius 120 it spans x 180 to 420 and y -320 to -80.
            painter.Canvas.DrawCircle(300, -200, 120, paint);
        }
    }
}
