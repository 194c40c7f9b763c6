using System.Numerics;

namespace Tumbloo;

/// <summary>A piece of sky with rays on the card of a popup, before which somebody is happy.</summary>
sealed class SkyPanel : Control
{
    public SkyPanel(float height)
    {
        Size = new(720, height);
        Plate = new() { Top = Palette.SkyTop, Bottom = Palette.SkyBottom, Corner = 40 };
        Children.Add(new Image { Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(height), Tint = Color.White.WithAlpha(0.4f) });
    }

    /// <summary>The player's creature, standing here.</summary>
    public Control AddGlub(float size, Vector2 offset)
    {
        var glub = new Control { Size = new(size), Place = Places.Bottom, Offset = offset };
        Children.Add(glub);
        return glub;
    }
}
