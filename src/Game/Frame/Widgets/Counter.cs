using System.Numerics;

namespace Tumbloo;

/// <summary>A dark bar over the game with a number, and the sign of what is counted at its beginning.</summary>
public sealed class Counter : Control
{
    public Counter(Picture? sign)
    {
        Size = new(212, 58);
        Plate = Looks.Bar;
        Sign = new() { Picture = sign, Size = new(78), Anchors = Places.Left, Offset = new(6, 0) };
        Children.Add(Label);
        Children.Add(Sign);
    }

    /// <summary>Looks out over the left end.</summary>
    public Image Sign { get; }

    public Label Label { get; } = new()
    {
        Look = Looks.OnBar with { Wrap = false, SmallestSize = 14 },
        Size = new(136, 58),
        Place = Places.Right,
        Alignment = Places.Right,
        Offset = new Vector2(-24, 0),
    };
}
