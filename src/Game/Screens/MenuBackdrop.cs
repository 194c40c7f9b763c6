/*
 * Fills its parent with a sky gradient and puts rays, three swaying clouds and a strip of hills
 * into it, all in the constructor, and takes no touches itself.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>What lies behind every screen of the menu: a sky with slow rays, clouds, and hills below.</summary>
public sealed class MenuBackdrop : Control
{
    public MenuBackdrop()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        Plate = new() { Top = Palette.SkyTop, Middle = Palette.SkyMiddle, Bottom = Palette.SkyBottom, Corner = 0 };
        Children.Add(new SunRays(length: 1450, strength: 0.16f) { Offset = new(0, 70) });
        // The last argument sets size and movement together: a cloud at 0.6 gets a way of 42 and
        // about 67 seconds, against 70 and 40 at full size, so smaller ones drift less far and
        // more slowly.
        Children.Add(Cloud(Places.Left, new(90, 190), 1));
        Children.Add(Cloud(Places.Right, new(-120, 270), 0.9f));
        Children.Add(Cloud(Places.Right, new(-420, -90), 0.6f));
        Children.Add(new Image
        {
            Picture = Picture.At("Art/Interface/Hills.svg"),
            Anchors = Anchors.FillWidth(0), Pivot = Places.Bottom, Size = new(680, 330), Stretches = true,
        });
    }

    static Image Cloud(Vector2 place, Vector2 offset, float scale) => new()
    {
        Picture = Picture.At("Art/Interface/Cloud.svg"),
        Place = place, Offset = offset, LocalScale = new(scale), Tint = Color.White.WithAlpha(0.5f),
        Components = { new Swaying { Way = 70 * scale, Seconds = 40 / scale } },
    };
}
