namespace Tumbloo;

/// <summary>A sign on a dark plate, to rise and fade as feedback.</summary>
public sealed class FloatingImage : Control
{
    public FloatingImage(Picture? sign)
    {
        Size = new(96);
        Plate = Looks.Bar;
        Children.Add(new Image { Picture = sign, Size = new(54) });
    }
}
