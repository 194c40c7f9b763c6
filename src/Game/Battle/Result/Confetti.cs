using System.Numerics;

namespace Tumbloo;

/// <summary>Coloured leaves that fall over a screen when there is something to celebrate.</summary>
static class Confetti
{
    /// <summary>For the upper edge of a canvas.</summary>
    public static Control Build()
    {
        var confetti = new Control { Name = "Confetti", Anchors = Places.Top };
        foreach (var color in (Color[])[Palette.Gold, Palette.Pink, Palette.Green, Palette.Blue]) confetti.Children.Add(Leaves(color));
        return confetti;
    }

    static Particles Leaves(Color color) => new("Leaves")
    {
        Picture = "Art/Effects/Leaf.svg",
        StaysInWorld = false,
        Duration = 2.5f,
        Rate = 22,
        Shape = EmissionShape.Edge(1900),
        Direction = -90,
        Fan = 50,
        StartSpeed = (160, 420),
        StartSize = (18, 34),
        StartRotation = (0, 360),
        Spin = (-360, 360),
        Lifetime = (3, 4.5f),
        StartColor = color,
        Gravity = new Vector2(0, -90),
    };
}
