using System.Numerics;

namespace Tumbloo;

/// <summary>A piece of sky with rays on the card of a popup, before which somebody is happy.</summary>
sealed class SkyPanel : Image
{
    public SkyPanel(float height)
    {
        Size = new(720, height);
        Picture = Picture.At("Art/Contest/Sky.svg");
        Stretches = true;
    }

    /// <summary>The player's creature, standing here.</summary>
    public Control AddGlub(float size, Vector2 offset)
    {
        var glub = new Control { Size = new(size), Place = Places.Bottom, Offset = offset };
        Children.Add(glub);
        return glub;
    }
}
