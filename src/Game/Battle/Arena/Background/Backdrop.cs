using Engine;

namespace Tumbloo;

/// <summary>A picture that always fills what the camera sees.</summary>
public sealed class Backdrop : SceneObject
{
    public Picture? Picture { get; set; }

    protected override void Paint(Painter painter)
    {
        if (Picture == null || Camera.Main is not { } camera) return;
        var view = camera.View;
        // Never squeezed: what doesn't fit lies outside.
        var height = Math.Max(view.Size.Y, view.Size.X / Picture.Aspect);
        painter.Draw(Picture, view.Center - Position, new(height * Picture.Aspect, height), Color.White);
    }
}
