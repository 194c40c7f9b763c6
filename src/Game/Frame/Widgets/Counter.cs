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

    /// <summary>Puts a plus at its end. A press anywhere on it counts.</summary>
    public void LetAdd(Action pressed)
    {
        const float plus = 44;
        Size += new Vector2(32, 0);
        Label.Offset = new(-24 - plus, 0);
        var button = new TouchArea
        {
            Name = "Add", Anchors = Anchors.Fill,
            Children =
            {
                new Control
                {
                    Size = new(plus), Place = Places.Right, Offset = new(-8, 0), Plate = Looks.Add.Plate with { BorderWidth = 3 }, Touchable = false,
                    Children = { new Image { Picture = Icons.Plus, Size = new(34) } },
                },
            },
        };
        button.Clicked += pressed;
        Children.Add(button);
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
